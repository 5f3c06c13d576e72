/*
 * Checks how DataService keeps values of several types and separates players, and how
 * SettingsService stores the settings on top of it. The fixture gives each test a temporary folder
 * of its own, with Preferences on that folder and DataService on Preferences. The settings fixture
 * adds a SettingsVo that it shares with the service: Load fills it and Save writes it, so tests
 * change the object and then call the service.
 */
#include "core/DataService.h"

#include <gtest/gtest.h>

#include <QTemporaryDir>

#include "core/PreferenceKeys.h"
#include "core/SettingsService.h"
#include "engine/Subscription.h"

namespace {

using core::PreferenceKeys;

struct Counter {
  int Count = 5;
  JSON_FIELDS(Count)
};

class DataServiceTest : public testing::Test {
 protected:
  // The order of the three members matters: each is built from the one before, and the folder is
  // destroyed last.
  QTemporaryDir _folder;
  engine::Preferences _preferences{_folder.path().toStdString()};
  core::DataService _data{_preferences};
};

TEST_F(DataServiceTest, StoresLongsAsTextAndBooleansAsNumbers) {
  EXPECT_EQ(_data.GetLong("time", 7), 7);
  _data.SetLong("time", -5'000'000'000);
  EXPECT_EQ(_data.GetString("time"), "-5000000000");
  EXPECT_EQ(_data.GetLong("time", 7), -5'000'000'000);
  // The default 7 is for absent keys only. Text that is not wholly a number, such as 12x, or does
  // not fit 64 bits reads as 0.
  for (const char* text : {"abc", "", "12x", "99999999999999999999"}) {
    _data.SetString("time", text);
    EXPECT_EQ(_data.GetLong("time", 7), 0) << text;
  }
  _data.SetBool("seen", true);
  EXPECT_EQ(_data.GetInt("seen"), 1);
  // A stored 2 does not count as true, and the default does not step in because the key exists.
  _data.SetInt("seen", 2);
  EXPECT_FALSE(_data.GetBool("seen", true));
  EXPECT_TRUE(_data.GetBool("absent", true));
}

TEST_F(DataServiceTest, StoresRecordsAsJson) {
  EXPECT_EQ(_data.GetObject("day", Counter{7}).Count, 7);
  _data.SetObject("day", Counter{8});
  EXPECT_EQ(_data.GetString("day"), R"({"Count":8})");
  EXPECT_EQ(_data.GetObject<Counter>("day").Count, 8);
  _data.SetString("day", "");
  EXPECT_EQ(_data.GetObject("day", Counter{7}).Count, 7) << "an empty text is no record";
  // A record that is there but does not fit throws instead of falling back to a default.
  _data.SetString("day", R"({"Count":"many"})");
  EXPECT_THROW(_data.GetObject<Counter>("day"), engine::json::Error);
}

TEST_F(DataServiceTest, TriesAndTellsWhetherTheKeyExists) {
  // Starts filled to show that a miss empties it.
  std::string text = "before";
  EXPECT_FALSE(_data.TryGetString("absent", text));
  EXPECT_EQ(text, "");
  _data.SetString("present", "");
  EXPECT_TRUE(_data.TryGetString("present", text));
}

TEST_F(DataServiceTest, EachPlayerHasAStoreOfHisOwn) {
  _data.SetString("player.dataprofile", "nobody's");
  _data.ChangePlayer("mia");
  EXPECT_FALSE(_data.Has("player.dataprofile")) << "what was there before anybody played";
  _data.SetString("player.dataprofile", "Mia's");
  _data.SetFloat("game.Card.Notification7", 0.5f);
  _data.ChangePlayer("tom");
  EXPECT_FALSE(_data.Has("player.dataprofile"));
  _data.SetString("player.dataprofile", "Tom's");
  // Ann in between shows that Mia's store outlives more than one change of player.
  _data.ChangePlayer("ann");
  _data.ChangePlayer("mia");
  EXPECT_EQ(_data.GetString(PreferenceKeys::UserId), "mia");
  EXPECT_EQ(_data.GetString("player.dataprofile"), "Mia's");
  EXPECT_EQ(_data.GetFloat("game.Card.Notification7"), 0.5f);
  _data.ChangePlayer("tom");
  EXPECT_EQ(_data.GetString("player.dataprofile"), "Tom's");
  EXPECT_FALSE(_data.Has("game.Card.Notification7"));
}

class SettingsServiceTest : public DataServiceTest {
 protected:
  // What a restart of the game finds.
  core::SettingsVo Reload() {
    // A fresh object over the same data, so it differs from the defaults only by what was written.
    core::SettingsVo settings;
    core::SettingsService(settings, _data).Initialize();
    return settings;
  }

  core::SettingsVo _settings;
  core::SettingsService _service{_settings, _data};
};

TEST_F(SettingsServiceTest, WritesTheDefaultsAtTheFirstStart) {
  _service.Initialize();
  // The exact text fixes names, order and defaults, so a new stored setting has to be added here.
  // DontShowTwitterAd and DontShowNewBingoSeasonStart are absent because they are not stored.
  EXPECT_EQ(
      _data.GetString(PreferenceKeys::Settings),
      R"({"__version":1,"Sounds":true,"Music":true,"FingerHelper":true,"DropBoxes":true,)"
      R"("ShowLowLevelCats":false,"DontShowSurveys":false,"DontShowAd":false,"DontShowTelegramAd":false,)"
      R"("AutoMerge":false,"DarkTheme":false,"Vibration":true,"AllNotification":true,)"
      R"("LootboxNotification":true,"OfflineEarning":true,"SpinNotification":true,"QuestsUpdated":true,)"
      R"("Tournaments":true,"ForgotReward":true,"GroupTournaments":true})");
}

TEST_F(SettingsServiceTest, KeepsAllButTheTwoSwitchesOfOneRun) {
  _service.Initialize();
  _settings.Music = false;
  _settings.DontShowTwitterAd = true;
  _settings.DontShowNewBingoSeasonStart = true;
  _service.Save();
  const core::SettingsVo restarted = Reload();
  EXPECT_FALSE(restarted.Music);
  EXPECT_TRUE(restarted.Sounds);
  EXPECT_FALSE(restarted.DontShowTwitterAd);
  EXPECT_FALSE(restarted.DontShowNewBingoSeasonStart);

  _service.SetDefault();
  EXPECT_TRUE(_settings.DontShowTwitterAd) << "the defaults leave this one alone";
  EXPECT_FALSE(_settings.DontShowNewBingoSeasonStart);
}

TEST_F(SettingsServiceTest, ReadsWhatIsThereAndReplacesWhatCannotBeRead) {
  _settings.AutoMerge = true;
  _data.SetString(PreferenceKeys::Settings, R"({"Music":true})");
  _service.Load();
  EXPECT_TRUE(_settings.Music);
  EXPECT_TRUE(_settings.AutoMerge) << "absent, so unchanged";

  // Each of these must log one error and bring back the defaults. In the third, AutoMerge is
  // readable and stands before the broken Music, yet its true must not remain.
  for (const char* text : {"", "{", R"({"AutoMerge":true,"Music":"loud"})"}) {
    _data.SetString(PreferenceKeys::Settings, text);
    // Declared before listening, whose lambda holds a reference to it.
    int errors = 0;
    const auto listening = engine::Log::Listen(
        [&](const engine::LogEntry& entry) { errors += entry.Type == engine::ELogType::Error; });
    _service.Load();
    EXPECT_TRUE(_settings.Vibration) << text;
    EXPECT_FALSE(_settings.AutoMerge) << text;
    EXPECT_EQ(errors, 1) << text;
    EXPECT_TRUE(Reload().Vibration) << text;
  }
}

}  // namespace
