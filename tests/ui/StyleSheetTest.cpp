/*
 * Renders the interface in the light and the dark theme and checks that it can be read, that its
 * colours match the palette of the pictures, and that the templates pass the linter. The views
 * declared here only gather components; the tests put them into the states worth seeing and hand
 * the stage to SaveInBothThemes. That method switches the theme, lets time pass, takes a picture
 * and walks the whole item tree with ExpectReadable. While a fixture lives, log entries above the
 * plain type count as failures too.
 */
#include <gtest/gtest.h>

#include <QFile>
#include <QJSValue>
#include <QJsonDocument>
#include <QLibraryInfo>
#include <QPainter>
#include <QProcess>

#include "engine/ContentFolder.h"
#include "engine/ui/Stage.h"
#include "settings/Assets.h"
#include "tests/ui/Readable.h"
#include "ui/ErrorInputFieldView.h"
#include "ui/PageScrollStepper.h"
#include "ui/RibbonedButtonView.h"
#include "ui/SliderSwitcherView.h"
#include "ui/UiCollections.h"

namespace {

// One sheet with buttons, toggles, switches, fields, texts and images, so that a change of style
// shows up in a single picture.
class StyleSheetView : public ui::View {
 public:
  using View::View;
  ui::Button main{this, "main"}, buy{this, "buy"}, calm{this, "calm"}, special{this, "special"},
      danger{this, "danger"}, off{this, "off"}, pressed{this, "pressed"}, spin{this, "spin"},
      gift{this, "gift"}, lock{this, "lock"}, back{this, "back"}, plus{this, "plus"}, close{this, "close"},
      confirm{this, "confirm"}, cancel{this, "cancel"}, shopBuy{this, "shopBuy"}, shopFree{this, "shopFree"},
      claim{this, "claim"}, link{this, "link"};
  ui::Toggle profile{this, "profile"}, statistics{this, "statistics"}, settings{this, "settings"},
      reveal{this, "reveal"};
  ui::Nested<ui::SliderSwitcherView> sound{this, "sound"}, music{this, "music"};
  ui::Slider volume{this, "volume"};
  ui::InputField name{this, "name"}, email{this, "email"};
  ui::Text price{this, "price"}, level{this, "level"}, count{this, "count"}, progress{this, "progress"};
  ui::Image cat{this, "cat"}, levelColor{this, "levelColor"};
  ui::Object dot{this, "dot"}, mark{this, "mark"};
};

class ListCardView : public ui::View {
 public:
  using View::View;
  ui::Image picture{this, "picture"};
  ui::Text title{this, "title"};
};

class ListSheetView : public ui::View {
 public:
  using View::View;
  ui::LongList<ListCardView> pages{this, "pages"}, cards{this, "cards"};
  ui::Nested<ui::PageScrollStepper> stepper{this, "stepper"};
};

class HomeMockup : public ui::View {
 public:
  using View::View;
  ui::Button profile{this, "profile"}, science{this, "science"}, hard{this, "hard"},
      analytics{this, "analytics"}, streak{this, "streak"}, login{this, "login"}, freeSpin{this, "freeSpin"},
      dropDown{this, "dropDown"}, coach{this, "coach"}, speedBonus{this, "speedBonus"},
      fastBuy{this, "fastBuy"}, unitShop{this, "unitShop"}, lootbox{this, "lootbox"},
      shopTab{this, "shopTab"}, questTab{this, "questTab"}, homeTab{this, "homeTab"},
      tournamentTab{this, "tournamentTab"}, withdrawTab{this, "withdrawTab"};
};

class StyleTest : public testing::Test {
 protected:
  // A template's warning is a failure.
  engine::Subscription _errors = engine::Log::Listen([](const engine::LogEntry& entry) {
    if (entry.Type != engine::ELogType::Log) ADD_FAILURE() << entry.Text;
  });
  // Goes in steps of 0.02 s, each with a frame of the loop and then Qt's own events, so that
  // animations on either side advance gradually. Seconds(0.5) makes about 25 steps; zero makes
  // none.
  void Seconds(double seconds) {
    for (double time = 0; time < seconds; time += 0.02) {
      _clock.Advance(0.02);
      _loop.RunFrame();
      QCoreApplication::processEvents();
    }
  }

  // Both themes beside each other.
  void SaveInBothThemes(ui::Stage& stage, const std::string& name) {
    const QSize size = stage.Window().size();
    stage.Window().show();
    // The light picture goes to x = 0 and the dark one to x = width: for a stage 360 wide, the
    // sheet is 720 wide and the dark half starts at 360.
    QImage sheet(size.width() * 2, size.height(), QImage::Format_RGB32);
    QPainter painter(&sheet);
    for (const bool isDark : {false, true}) {
      stage.Theme().setProperty("dark", isDark);
      // The change of theme needs frames and events before it is on the screen, so the picture and
      // the checks wait for half a second.
      Seconds(0.5);
      painter.drawImage(isDark ? size.width() : 0, 0, stage.Window().grabWindow());
      ExpectReadable(*stage.Window().contentItem());
    }
    // The path is relative to the working directory. Saving doesn't create folders, so this has to
    // come first; a folder that already exists is fine.
    std::filesystem::create_directories("build/pictures");
    EXPECT_TRUE(sheet.save(QString::fromStdString("build/pictures/" + name + ".png")));
  }

  engine::ManualClock _clock;
  engine::FrameLoop _loop{_clock};
};

// The relative luminance of WCAG: each sRGB channel is made linear, then weighted by how bright it
// looks to the eye. The weights add up to 1, so black gives 0 and white gives 1.
double Luminance(const QColor& color) {
  const auto linear = [](double part) {
    return part <= 0.04045 ? part / 12.92 : std::pow((part + 0.055) / 1.055, 2.4);
  };
  return 0.2126 * linear(color.redF()) + 0.7152 * linear(color.greenF()) + 0.0722 * linear(color.blueF());
}

// The contrast ratio of WCAG. Dividing the lighter by the darker makes the order of the arguments
// irrelevant, and the added 0.05 keeps black from dividing by zero. Black and white give 1.05 /
// 0.05 = 21, two equal colours give 1.
double Contrast(const QColor& one, const QColor& other) {
  const double a = Luminance(one) + 0.05, b = Luminance(other) + 0.05;
  return std::max(a, b) / std::min(a, b);
}

TEST_F(StyleTest, EveryTextStandsOutFromWhatItIsWrittenOn) {
  ui::Stage stage(_loop);
  const auto color = [&](const char* name) { return stage.Theme().property(name).value<QColor>(); };
  for (const bool isDark : {false, true}) {
    stage.Theme().setProperty("dark", isDark);
    for (const char* text : {"text", "textSoft", "textAccent", "textGood", "textBad"}) {
      for (const char* ground : {"background", "panel", "panelSoft"}) {
        // 4.5 is what WCAG asks for text of normal size at level AA.
        EXPECT_GE(Contrast(color(text), color(ground)), 4.5) << text << " on " << ground << ", " << isDark;
      }
    }
    for (const char* ground : {"activeTab", "inactiveTab", "progress", "progressTrack"}) {
      EXPECT_GE(Contrast(color("text"), color(ground)), 4.5) << ground << ", " << isDark;
    }
  }
  EXPECT_GE(Contrast(Qt::white, color("badge")), 4.5);
}

TEST_F(StyleTest, ScreensHaveTheColoursThatThePicturesAreDrawnWith) {
  ui::Stage stage(_loop);
  QFile file(QString::fromStdString((engine::ContentFolder() / "make/palette.json").string()));
  // Without the palette each comparison below would fail for the wrong reason, so the test stops
  // here.
  ASSERT_TRUE(file.open(QIODevice::ReadOnly));
  const QVariantMap palette = QJsonDocument::fromJson(file.readAll()).toVariant().toMap();
  for (const bool isDark : {false, true}) {
    stage.Theme().setProperty("dark", isDark);
    for (const char* name : {"Background", "Panel", "PanelSoft", "PanelBorder", "Text", "TextSoft",
                             "TextAccent", "TextGood", "TextBad"}) {
      // The palette starts its names with a capital and the theme with a small letter: "PanelSoft"
      // is looked up as "panelSoft".
      const std::string property = std::string(1, std::tolower(*name)) + (name + 1);
      EXPECT_EQ(stage.Theme().property(property.c_str()).value<QColor>(),
                QColor(palette[isDark ? "Dark" : "Gray"].toMap()[name].toString()))
          << name;
    }
  }
  // The theme holds its kinds of button in a JavaScript object, which has to be unwrapped before
  // it can be walked as a map. The loop follows the theme's keys, so a kind added there is
  // compared without a change here.
  const auto buttons = stage.Theme().property("buttons").value<QJSValue>().toVariant().toMap();
  for (auto kind = buttons.begin(); kind != buttons.end(); ++kind) {
    const QString name = kind.key()[0].toUpper() + kind.key().mid(1);
    const QVariantMap drawn = palette["Buttons"].toMap()[name].toMap(), shown = kind->toMap();
    for (const char* part : {"Face", "Light", "Edge", "Text"}) {
      // These are compared as they are stored, not parsed into QColor as above.
      EXPECT_EQ(shown[QString(part).toLower()], drawn[part]) << name.toStdString() << part;
    }
  }
}

TEST_F(StyleTest, EveryComponentIsReadableInBothThemes) {
  ui::Stage stage(_loop, 720, 1010);
  StyleSheetView sheet(&stage.Root());
  // Three buttons show the disabled look and one the look while held down, since a colour that
  // reads well in the normal state may not do so in these.
  sheet.off.SetInteractable(false);
  sheet.lock.SetInteractable(false);
  sheet.shopFree.SetInteractable(false);
  sheet.pressed.SetPressed(true);
  sheet.statistics.Set(true);
  const auto switches = settings::Load<ui::SliderSwitcherDatabase>();
  sheet.sound->SetStyle(switches.Get(true));
  sheet.music->SetStyle(switches.Get(false));
  sheet.volume.Set(0.7);
  sheet.name.Set("Captain Whiskers");
  sheet.price.Set("125,000");
  sheet.cat.Set("cats/09");
  sheet.level.Set("9");
  sheet.levelColor.SetColor({255, 255, 255, 255});
  sheet.mark.SetActive(false);
  sheet.count.Set("7");
  sheet.SetActive(true);
  sheet.progress.Set("7 / 10");
  SaveInBothThemes(stage, "style");
}

TEST_F(StyleTest, ARibbonedButtonAndAFieldsErrorAreReadableInBothThemes) {
  ui::Stage stage(_loop, 360, 170);
  ui::RibbonedButtonView open(&stage.Root()), locked(&stage.Root());
  // The buttons land at x = 94 and 94 + 172 = 266, which is equally far from both edges of a stage
  // 360 wide.
  double x = 94;
  for (ui::RibbonedButtonView* button : {&open, &locked}) {
    button->MainButtonText.Set("Claim");
    button->RibbonText.Set("1,250");
    button->RibbonIcon.Set("icons/hard");
    button->SetActive(true);
    button->SetPosition({x, 60});
    x += 172;
  }
  locked.SetLockState(true);
  ui::ErrorInputFieldView error(&stage.Root());
  // A long message, because ExpectReadable fails when a text outgrows its item.
  error.ErrorText.Set("This address is already taken. Log in, or choose another one.");
  error.SetActive(true);
  error.SetPosition({180, 135});
  SaveInBothThemes(stage, "small-views");
}

TEST_F(StyleTest, ListsAndPagesAreReadableInBothThemes) {
  ui::Stage stage(_loop);
  ListSheetView sheet(&stage.Root());
  // The index counts from zero while the pictures count from one: index 0 takes "cats/01". The
  // fixed "0" in the name holds up to index 8, which is the last of the nine cards.
  const auto fill = [](ListCardView& card, int index) {
    card.picture.Set("cats/0" + std::to_string(index + 1));
    card.title.Set("Капитан Корица " + std::to_string(index + 1));
  };
  sheet.stepper->Follow(sheet.pages);
  sheet.pages.Show(3, fill);
  sheet.cards.Show(9, fill);
  sheet.SetActive(true);
  // Pages count from zero, so this is the last of the three.
  sheet.pages.SetPage(2);
  SaveInBothThemes(stage, "lists");
}

TEST_F(StyleTest, HomeFitsShortAndLongPhones) {
  for (const int height : {640, 840}) {
    // Made anew for each height, and declared before the view, so that the view is destroyed
    // first.
    ui::Stage stage(_loop, 360, height);
    HomeMockup home(&stage.Root());
    home.SetActive(true);
    SaveInBothThemes(stage, "home-" + std::to_string(height));
  }
}

// Runs Qt's own qmllint once over the templates found below src and tests, so a new template is
// covered without being listed.
TEST(TemplatesTest, NoTemplateNamesWhatDoesNotExist) {
  QStringList arguments{"-I", QCoreApplication::applicationDirPath() + "/modules"};
  for (const char* folder : {"src", "tests"}) {
    // The source folders are expected next to the content folder.
    const auto path = engine::ContentFolder().parent_path() / folder;
    for (const auto& file : std::filesystem::recursive_directory_iterator(path)) {
      if (file.path().extension() == ".qml") arguments << QString::fromStdString(file.path().string());
    }
  }
  QProcess lint;
  // Puts errors and normal output into one stream, so the search for warnings below finds them on
  // either. It has to be set before the start.
  lint.setProcessChannelMode(QProcess::MergedChannels);
  lint.start(QLibraryInfo::path(QLibraryInfo::BinariesPath) + "/qmllint", arguments);
  // This is also false when the linter can't be started at all; the error string then tells why.
  // The limit is two minutes.
  ASSERT_TRUE(lint.waitForFinished(120'000)) << lint.errorString().toStdString();
  const std::string said = lint.readAll().toStdString();
  EXPECT_EQ(lint.exitCode(), 0) << said;
  EXPECT_EQ(said.find("Warning: "), std::string::npos) << said;  // newer ones end with 0 all the same
}

}  // namespace
