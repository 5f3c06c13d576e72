/*
 * Plays until there are two saves, copies the folder while that game is still running, and then
 * damages the copied files one at a time. Each is once cut in half and once changed by a single
 * bit, and the game is started on the result. It has to reach the home screen with the progress of
 * at least the earlier save.
 */
#include <gtest/gtest.h>

#include <QTemporaryDir>
#include <fstream>

#include "core/IDataService.h"
#include "engine/Device.h"
#include "engine/RecordingDevice.h"
#include "features/board/GameContext.h"
#include "features/economy/CurrencyContext.h"
#include "features/profile/PlayerProfileContext.h"
#include "tests/GameDriver.h"

namespace {

namespace fs = std::filesystem;

std::string ReadFile(const fs::path& file) {
  std::ifstream stream(file, std::ios::binary);
  return std::string(std::istreambuf_iterator<char>(stream), {});
}

// The game with all its files in one folder, as it is shipped.
struct Installation {
  explicit Installation(const fs::path& folder) : Game(folder, GameDriver::Begun, "is damaged") {
    Game.Server().Load(folder / "world.db");
    // The id comes from the folder's own file, so damage to that file reaches the game, too.
    Game.Get<engine::RecordingDevice>().GivenId = engine::Device(folder / "device").Id();
    // The start may stop at the privacy policy, which has to be accepted before the home screen
    // can come.
    Game.WaitUntil("play", [this] {
      if (Game.Sees("acceptPrivacyPolicy")) Game.Tap("acceptPrivacyPolicy");
      return Game.Sees("HomeView") && !Game.Sees("LoadScreenView");
    });
  }
  economy::CurrencyEntity& Coins() {
    return *Game.Get<economy::CurrencyContext>().GetEntityWithCurrencyType(economy::ECurrencyType::Soft);
  }

  GameDriver Game;
};

TEST(DamagedFilesTest, NoneCostsMoreThanOneSave) {
  const QTemporaryDir temporary;
  const fs::path sound = temporary.filePath("sound").toStdString();
  {
    const fs::path played = temporary.filePath("played").toStdString();
    Installation game(played);
    game.Game.Get<board::GameContext>().ReplaceGameState(board::EGameState::Game);
    game.Game.Get<profile::PlayerProfileContext>().ReplacePlayerLevel(3);
    game.Game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(4);
    // The two pauses are there for two saves. If the one with 6000 is lost, the one with 5000 must
    // still be found.
    for (const int coins : {5000, 6000}) {
      game.Coins().ReplaceCurrencyAmount(coins);
      game.Game.Pause();
    }
    // What lies on the disk now is what a killed game leaves behind.
    fs::copy(played, sound, fs::copy_options::recursive);
  }
  int files = 0;
  for (const auto& entry : fs::recursive_directory_iterator(sound)) {
    // An empty file has no byte to change.
    if (!entry.is_regular_file() || entry.file_size() == 0) continue;
    ++files;
    for (const bool isHalf : {false, true}) {
      const fs::path name = fs::relative(entry.path(), sound);
      SCOPED_TRACE(name.string() + (isHalf ? " by half" : " by a bit"));
      const fs::path folder = temporary.filePath("damaged").toStdString();
      fs::remove_all(folder);
      // A fresh copy for each start, so that just one file is damaged and nothing remains of the
      // start before.
      fs::copy(sound, folder, fs::copy_options::recursive);
      std::string content = ReadFile(entry.path());
      // Of 101 bytes the first 50 remain, or else the byte at index 50 has its lowest bit turned
      // while the length stays.
      if (isHalf) content.resize(content.size() / 2);
      if (!isHalf) content[content.size() / 2] ^= 1;
      std::ofstream(folder / name, std::ios::binary) << content;

      Installation game(folder);
      // Level 4 was set before the first pause, so both saves hold it; the coins may fall back to
      // 5000.
      EXPECT_EQ(game.Game.Get<profile::PlayerProfileContext>().MaxUnitLevel().Value, 4);
      EXPECT_GE(game.Coins().CurrencyAmount().Value, 5000);
    }
  }
  EXPECT_GE(files, 5) << "the saves, the device's id and the server's world";
}

}  // namespace
