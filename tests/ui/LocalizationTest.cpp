/*
 * Checks how texts are found, how a language is chosen and how views and templates follow it. The
 * fixture holds a tiny table in two languages, a detector that keeps the current language and
 * announces changes on the bus, and a provider that looks texts up in that language. Later tests
 * put more on top: the choice at startup with its stored preference, the injector that turns
 * patterns in views into words, and the texts that QML reads. Logged errors are counted
 * throughout, since some misses must be silent and others not.
 */
#include <gtest/gtest.h>

#include <QTemporaryDir>

#include "core/DataService.h"
#include "core/DateTimeHelper.h"
#include "core/PreferenceKeys.h"
#include "core/SIUtils.h"
#include "engine/EnumNames.h"
#include "engine/FrameLoop.h"
#include "engine/Log.h"
#include "engine/RecordingDevice.h"
#include "ui/localization/LocalizationServices.h"
#include "ui/localization/StringUtils.h"
#include "ui/localization/TemplateTexts.h"
#include "ui/localization/UiLocalizationInjector.h"

namespace {

using ui::Language;
using ui::LocalizationType;
using ui::StringUtils;

class LocalizationTest : public testing::Test {
 protected:
  LocalizationTest() {
    // The signal is declared before anything is fired or subscribed on the bus.
    _bus.Declare<ui::SignalLanguageChanged>();
    _data.Languages = {Language::English, Language::Russian};
    _data.Add(Language::English, {{"Ui.Level", "Level"}, {"Ui.Row", "{0}: {1}"}, {"Ui.New", "New"}});
    // Russian lacks Ui.New on purpose, to tell a key without a translation from one that no
    // language has.
    _data.Add(Language::Russian, {{"Ui.Level", "Уровень"}, {"Ui.Row", "{0} — {1}"}});
  }

  engine::SignalBus _bus;
  ui::LocalizationData _data;
  ui::LanguageDetector _language{_data, _bus};
  ui::LocalizationProvider _texts{_data, _language};
  int _errors = 0;
  // Adds 1 for an error and 0 for other entries.
  engine::Subscription _listening = engine::Log::Listen(
      [this](const engine::LogEntry& entry) { _errors += entry.Type == engine::ELogType::Error; });
};

TEST_F(LocalizationTest, FindsTextsInTheCurrentLanguage) {
  EXPECT_EQ(_texts.Find("Ui.Level"), "") << "no language is chosen yet";
  _language.SetLanguage(Language::Russian);
  // The two parts are joined with a dot into Ui.Level.
  EXPECT_EQ(_texts.Find("Ui", "Level"), "Уровень");
  EXPECT_EQ(_texts.Find("Ui.New"), "") << "no text in this language";
  EXPECT_EQ(_texts.TryFind("Ui.Old"), std::nullopt);
  EXPECT_EQ(_errors, 0);
  // Find and TryFind differ for an unknown key: Find answers with the key itself and logs an
  // error, TryFind returns nothing and stays silent.
  EXPECT_EQ(_texts.Find("Ui.Old"), "Ui.Old");
  EXPECT_EQ(_errors, 1);
}

TEST_F(LocalizationTest, GoesRoundTheAvailableLanguages) {
  int changes = 0;
  const auto listening = _bus.Subscribe<ui::SignalLanguageChanged>([&] { ++changes; });
  // German isn't among the available languages, so English is taken.
  _language.SetLanguage(Language::German);
  EXPECT_EQ(_language.CurrentLanguage(), Language::English);
  // English is the first of two, so going back wraps round to Russian, and the next step wraps to
  // English again.
  _language.PreviousLanguage();
  EXPECT_EQ(_language.CurrentLanguage(), Language::Russian);
  _language.NextLanguage();
  EXPECT_EQ(_language.CurrentLanguage(), Language::English);
  _language.SetCurrentLanguage(Language::English);
  EXPECT_EQ(changes, 4) << "also without a difference";
}

TEST_F(LocalizationTest, GroupsFindASubstitute) {
  const ui::LanguageGroups groups{{{{Language::Ukrainian, Language::Belarusian}, Language::Russian},
                                   {{Language::Danish}, Language::German},
                                   {{Language::Thai}, Language::Thai}}};
  const auto& available = _data.Languages;
  EXPECT_EQ(groups.FindSubstitution(available, Language::Ukrainian), Language::Russian);
  // Danish leads to German, which isn't available and has no group of its own, so the search ends
  // with English.
  EXPECT_EQ(groups.FindSubstitution(available, Language::Danish), Language::English) << "by way of German";
  // Thai is its own substitute; the search must notice this instead of running for ever.
  EXPECT_EQ(groups.FindSubstitution(available, Language::Thai), Language::English) << "a circle ends";
}

TEST_F(LocalizationTest, EachLanguageWritesAmountsAndTimesInItsOwnWay) {
  const ui::LocalizationData texts = ui::LoadLocalization();
  ui::LanguageDetector language(texts, _bus);
  // Takes no language: the static helpers must pick up by themselves what SetLanguage has changed.
  const auto written = [] {
    // 47:59 is one day, 23 hours and 59 minutes. The spaced form splits off the day, the colon
    // form keeps counting hours. The amount 1,061,999 is cut to 1,061K, where rounding would give
    // 1,062K.
    const core::TimeSpan time = std::chrono::hours(47) + std::chrono::minutes(59);
    return core::SIUtils::GetValueWithSuffix(1'061'999, true) + " " +
           core::DateTimeHelper::ToSpaceString_DD_HH_MM(time) + " " +
           core::DateTimeHelper::ToColonString_HH_MM_SS(time);
  };
  language.SetLanguage(Language::Russian);
  EXPECT_EQ(written(), "1\u00A0061K 01д 23ч 59м 47:59:00");
  language.SetLanguage(Language::English);
  EXPECT_EQ(written(), "1,061K 01d 23h 59m 47:59:00");
}

class StartLanguageTest : public LocalizationTest {
 protected:
  // Builds the initialization anew for each call, as a fresh start of the game would, over the
  // same preferences.
  Language Start() {
    ui::LocalizationLanguageInitialization(_preferences, _device, _data, _language).Initialize();
    return _language.CurrentLanguage();
  }
  std::string Stored() const { return _preferences.GetString(core::PreferenceKeys::UserLanguage); }

  QTemporaryDir _folder;
  engine::Preferences _store{_folder.path().toStdString()};
  core::DataService _preferences{_store};
  engine::RecordingDevice _device;
};

TEST_F(StartLanguageTest, FollowsTheDevice) {
  // Device locale, available languages and the expected choice. A language that is missing is
  // replaced by a related one if there is any, as Hindi for ta-IN, else by English wherever it
  // stands in the list. The last case has neither German nor English, so the only language left is
  // taken.
  const std::tuple<const char*, std::vector<Language>, Language> cases[] = {
      {"be-BY", {Language::English, Language::Russian}, Language::Russian},
      {"kk-KZ", {Language::English, Language::Russian}, Language::Russian},
      {"ja-JP", {Language::Russian, Language::English}, Language::English},
      {"pt-AO", {Language::Russian, Language::English}, Language::English},
      {"ta-IN", {Language::English, Language::Hindi}, Language::Hindi},
      {"ta-IN", {Language::Russian, Language::English}, Language::English},
      {"zh-TW", {Language::ChineseSimplified, Language::English}, Language::ChineseSimplified},
      {"de-AT", {Language::Russian}, Language::Russian},
  };
  for (const auto& [locale, languages, expected] : cases) {
    // Without this the language stored by the case before would count as the player's choice and
    // win over the device.
    _preferences.Clear();
    _device.GivenLocale = locale;
    _data.Languages = languages;
    EXPECT_EQ(Start(), expected) << locale;
    EXPECT_EQ(Stored(), engine::EnumName(expected)) << locale;
  }
}

TEST_F(StartLanguageTest, KeepsThePlayersChoiceWhileItCanBeRead) {
  _preferences.SetString(core::PreferenceKeys::UserLanguage, "Russian");
  EXPECT_EQ(Start(), Language::Russian);
  // A real language that has no texts here, a name that doesn't exist and a number instead of a
  // name: none of them may be kept.
  for (const char* unusable : {"German", "Elvish", "18"}) {
    _preferences.SetString(core::PreferenceKeys::UserLanguage, unusable);
    EXPECT_EQ(Start(), Language::English) << unusable;
    // The unusable entry is overwritten, so the next start finds a valid one.
    EXPECT_EQ(Stored(), "English") << unusable;
  }
}

struct CardView : ui::IUiLocalizable {
  ui::Text title, row, name, either;
  // Hands out pointers to the view's own fields, so they are valid only as long as the view lives.
  std::vector<ui::LocalizedField> LocalizedFields() override {
    return {{&title, "Ui.Level", LocalizationType::Static, ui::TextCase::Upper},
            {&row, "Ui.Row", LocalizationType::DynamicValue},
            {&name, "", LocalizationType::DynamicKey},
            {&either, "Ui.Row", LocalizationType::Switchable}};
  }
};

TEST_F(LocalizationTest, ViewsTurnPatternsIntoWords) {
  _language.SetLanguage(Language::Russian);
  CardView view;
  view.name.Set("%Ui.Level");
  // Lives on the heap so that it can be destroyed before the injector, and joins only after
  // Initialize.
  auto late = std::make_unique<CardView>();
  ui::UiLocalizationInjector injector(_texts, _bus, {&view});
  injector.Initialize();
  injector.Subscribe(*late);
  EXPECT_EQ(view.title.Value(), "УРОВЕНЬ");
  EXPECT_EQ(late->title.Value(), "УРОВЕНЬ");
  EXPECT_EQ(view.name.Value(), "Уровень") << "written before";

  // Ui.Level is looked up and fills {0} of the row's pattern, while 5 matches no key and fills {1}
  // as it is.
  view.row.Set(StringUtils::ToLocalizationPattern({"Ui.Level", "", "5"}));
  EXPECT_EQ(view.row.Value(), "Уровень — 5");
  view.row.Set("%Ui.Level");
  EXPECT_EQ(view.row.Value(), "%Ui.Level") << "this one takes values only";
  view.name.Set("Tom");
  EXPECT_EQ(view.name.Value(), "Tom");
  // An unknown key is shown as it stands, but logs no error here: the count at the end of the test
  // is still 0.
  view.name.Set(StringUtils::ToLocalizationProviderKey("Ui.Old"));
  EXPECT_EQ(view.name.Value(), "Ui.Old");
  // The values after # are separated by | and fill the pattern of the field's own key in order.
  view.either.Set("#1|2");
  EXPECT_EQ(view.either.Value(), "1 — 2");
  view.either.Set("%Ui.Level");
  EXPECT_EQ(view.either.Value(), "Уровень");

  // Destroyed before the language changes, so the injector has to have let go of its fields by
  // then.
  late.reset();
  _language.SetLanguage(Language::English);
  // A static text is written again by the change of language itself, whereas the switchable one
  // below waits for its next Set.
  EXPECT_EQ(view.title.Value(), "LEVEL");
  EXPECT_EQ(view.either.Value(), "Уровень") << "until it is written again";
  EXPECT_EQ(_errors, 0);
}

TEST_F(LocalizationTest, TemplatesReadTextsInTheCurrentLanguage) {
  engine::ManualClock clock;
  engine::FrameLoop loop(clock);
  ui::Stage stage(loop);
  ui::TemplateTexts texts(stage, _data, _language, _bus);
  // Must come before the component is created, whose text refers to Texts by name.
  texts.Initialize();
  QQmlComponent component(&stage.Qml());
  component.setData("import QtQuick; import Style; Text { text: Texts.find('Ui.Level') }", QUrl());
  const std::unique_ptr<QObject> label(component.create());
  ASSERT_TRUE(label) << component.errorString().toStdString();
  for (const auto& [language, text] :
       {std::pair(Language::English, "Level"), {Language::Russian, "Уровень"}}) {
    // The label isn't created again: its binding has to notice the change and call find once more.
    _language.SetLanguage(language);
    EXPECT_EQ(label->property("text").toString().toStdString(), text);
  }
  EXPECT_EQ(_errors, 0);
}

}  // namespace
