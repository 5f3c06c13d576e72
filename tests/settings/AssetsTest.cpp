/*
 * Checks how JSON assets are read and how settings reach the services that use them. The first
 * test writes good and bad texts to one file, reads each as a small database and compares the
 * error messages. The others bind the settings into a scope, change the bound objects there and
 * look at what services and other settings then see.
 */
#include "settings/Assets.h"

#include <gtest/gtest.h>

#include <QTemporaryDir>
#include <fstream>

#include "engine/FrameLoop.h"
#include "settings/BuildSetting.h"
#include "settings/GameSettingsDatabase.h"
#include "settings/SettingsBindings.h"
#include "settings/UrlSettings.h"

namespace {

struct Box {
  int Id = 0;
  // Being optional, Note may be absent from the text, while a box without Id is refused.
  std::optional<std::string> Note;
  JSON_FIELDS(Id, Note)
};
struct BoxesDatabase {
  std::vector<Box> Boxes;
  std::map<std::string, double> Chances;
  JSON_FIELDS(Boxes, Chances)
};

TEST(AssetsTest, SaysWhichFieldOfWhichFileIsWrong) {
  const QTemporaryDir folder;
  const std::filesystem::path file = folder.filePath("BoxesDatabase.json").toStdString();
  const auto read = [&](const std::string& text) -> std::string {
    // The stream is a temporary, closed at the end of this statement, so the whole text is in the
    // file before it is read.
    std::ofstream(file) << text;
    try {
      settings::ReadAsset<BoxesDatabase>(file);
      return "fine";
    } catch (const engine::json::Error& error) {
      const std::string message = error.what();
      const std::string start = file.string() + ": ";
      // Cuts off the path, which differs from run to run: "<path>: Boxes[0]: lacks Id" becomes
      // "Boxes[0]: lacks Id". A message that doesn't start with the path gets a prefix that
      // matches none of the answers below.
      return message.starts_with(start) ? message.substr(start.size()) : "without the file: " + message;
    }
  };
  const std::pair<const char*, const char*> cases[] = {
      {R"({"Boxes": [{"Id": 1}, {"Id": 2, "Note": "big"}], "Chances": {"Gold": 0.5}})", "fine"},
      {R"({"Boxes": [{"Id": 1}, {"Id": 2, "Size": 3}], "Chances": {}})",
       "Boxes[1].Size: there is no such field"},
      {R"({"Boxes": [{"id": 1}], "Chances": {}})", "Boxes[0].id: there is no such field"},
      {R"({"Boxes": [{"Note": "big"}], "Chances": {}})", "Boxes[0]: lacks Id"},
      {R"({"Boxes": []})", "the whole text: lacks Chances"},
      {R"({"Boxes": [{"Id": "one"}], "Chances": {}})", R"(Boxes[0].Id: "one" instead of a number)"},
      {R"({"Boxes": [null], "Chances": {}})", "Boxes[0]: null is no value"},
      {R"({"Boxes": [], "Chances": {"Gold": 1, "Gold": 2}})", "Chances.Gold: stands here twice"},
  };
  for (const auto& [text, answer] : cases) EXPECT_EQ(read(text), answer) << text;
  std::filesystem::remove(file);
  // A file that can't be opened is reported by the same type of error as a bad text.
  EXPECT_THROW(settings::ReadAsset<BoxesDatabase>(file), engine::json::Error);
}

class SettingsBindingsTest : public testing::Test {
 protected:
  SettingsBindingsTest() { settings::BindSettings(_scope); }

  engine::ManualClock _clock;
  engine::FrameLoop _loop{_clock};
  engine::Scope _scope{"Project", _loop};
};

struct Shop {
  explicit Shop(const settings::GameSettingsDatabase& game) : Game(game) {}
  // A reference, not a copy: the test relies on it to see later changes to the bound object.
  const settings::GameSettingsDatabase& Game;
};

TEST_F(SettingsBindingsTest, ServicesSeeWhatReplacesTheShippedSettings) {
  _scope.Bind<Shop>().AsSelf();
  const Shop& shop = _scope.Get<Shop>();
  EXPECT_GT(shop.Game.GameSetting.GameSaveFrequency, 0);
  // Assigns into the object the scope already holds, so its address stays the same and the shop's
  // reference shows the new values.
  _scope.Get<settings::GameSettingsDatabase>() =
      engine::json::Read<settings::GameSettingsDatabase>(R"({"setting": {"GameSaveFrequency": 77}})");
  EXPECT_EQ(shop.Game.GameSetting.GameSaveFrequency, 77);
  EXPECT_EQ(shop.Game.GameSetting.MinimumNickSize, 0)
      << "what the new text omits isn't taken from the shipped asset";
}

TEST_F(SettingsBindingsTest, TheStoreDecidesWhereLinksLead) {
  EXPECT_EQ(settings::Load<settings::BuildSetting>().StoreType, settings::EStoreType::GooglePlay);
  auto& build = _scope.Get<settings::BuildSetting>();
  EXPECT_EQ(build.StoreType, settings::EStoreType::Editor) << "a developer's run";
  // The store is changed before the links are asked for, because their source is chosen by it.
  build.StoreType = settings::EStoreType::Huawei;
  EXPECT_EQ(_scope.Get<settings::UrlSettings>().ApplicationLink,
            settings::Load<settings::UrlSettings>("UrlAppGallerySettings").ApplicationLink);
}

}  // namespace
