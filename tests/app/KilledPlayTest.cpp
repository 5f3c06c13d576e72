/*
 * Kills a running game at changing moments and checks that the next start has at least what the
 * last reported save held. Victim starts this same program again with a filter for the disabled
 * test, which plays, saves and reports its earnings through a pipe. The test below it kills that
 * process and opens the same folder, round after round.
 */
#include <fcntl.h>
#include <gtest/gtest.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <random>

#include "core/IDataService.h"
#include "core/PreferenceKeys.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/progress/PlayerMigratable.h"
#include "tests/Newcomer.h"

namespace {

// Holds the folder and the number of the pipe's writing end, such as "/tmp/play|5". It is split at
// the last bar, so the folder's name may contain one.
constexpr const char* FolderVariable = "HANGAR_CATS_KILLED_PLAY";

core::BigInteger Earned(GameDriver& game) {
  return game.Get<profile::PlayerProfileContext>().TotalEarningSoftCurrency().Value;
}

// A game in a process of its own, which tells what it has earned whenever a save is complete.
class Victim {
 public:
  explicit Victim(const std::filesystem::path& folder) {
    int ends[2];
    if (pipe(ends) != 0) throw std::runtime_error("no pipe");
    // Has to be set before the spawn, which hands on the environment, and is removed afterwards so
    // that this process doesn't take itself for the victim.
    setenv(FolderVariable, (folder.string() + "|" + std::to_string(ends[1])).c_str(), 1);
    // Its one test would belong to the first part of the tests only.
    unsetenv("GTEST_TOTAL_SHARDS");
    unsetenv("GTEST_SHARD_INDEX");
    std::vector<std::string> words = {"tests", "--gtest_also_run_disabled_tests",
                                      "--gtest_filter=KilledPlayTest.DISABLED_PlaysUntilItIsKilled"};
    char* arguments[] = {words[0].data(), words[1].data(), words[2].data(), nullptr};
    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    posix_spawn_file_actions_addopen(&actions, STDOUT_FILENO, "/dev/null", O_WRONLY, 0);
    posix_spawn_file_actions_addopen(&actions, STDERR_FILENO, "/dev/null", O_WRONLY, 0);
    posix_spawn_file_actions_addclose(&actions, ends[0]);
    if (posix_spawn(&_process, "/proc/self/exe", &actions, nullptr, arguments, environ) != 0) {
      throw std::runtime_error("no second game");
    }
    posix_spawn_file_actions_destroy(&actions);
    unsetenv(FolderVariable);
    // While this process held a writing end, the pipe would never end, and reading on after the
    // kill would wait forever.
    close(ends[1]);
    _news = fdopen(ends[0], "r");
  }
  // Closes the pipe only. It is KillAfter that ends the process, so it has to be called first.
  ~Victim() { std::fclose(_news); }

  // Lets it go on for some moments after its first saves, and returns the last it told of.
  core::BigInteger KillAfter(int saves, std::chrono::milliseconds more) {
    // Stays at -1 if the game ends without a report, which the caller takes as a failed start.
    std::string last = "-1";
    const auto read = [&] {
      char line[256];
      if (!std::fgets(line, sizeof line, _news)) return false;
      last = line;
      return true;
    };
    while (saves-- > 0 && read()) {
    }
    std::this_thread::sleep_for(more);
    kill(_process, SIGKILL);
    // The next game may open the folder only when this process is really gone.
    waitpid(_process, nullptr, 0);
    // Reports written during the extra time still lie in the pipe, and the last of them counts.
    while (read()) {
    }
    return *core::BigInteger::Parse(last);
  }

 private:
  pid_t _process = 0;
  FILE* _news = nullptr;
};

TEST(KilledPlayTest, DISABLED_PlaysUntilItIsKilled) {
  const char* given = std::getenv(FolderVariable);
  if (!given) GTEST_SKIP() << "only for the test below";
  const std::string text = given;
  const int news = std::stoi(text.substr(text.rfind('|') + 1));
  GameDriver game(text.substr(0, text.rfind('|')));
  Newcomer player(game);
  while (true) {
    player.Play(3);
    game.Pause();
    // Reads the saved data back instead of asking the running game, so that it reports just what a
    // next start can be held to.
    const auto save = game.Get<core::IDataService>().GetObject<progress::PlayerMigratable>(
        core::PreferenceKeys::DataProfile);
    const std::string earned = save.TotalEarningSoftCurrency + "\n";
    // Goes straight to the pipe, without a buffer that would be lost with the process.
    if (write(news, earned.data(), earned.size()) < 0) return;
    game.Resume();
  }
}

TEST(KilledPlayTest, EveryNextStartHoldsTheLastCompletedSave) {
  std::string pattern = (std::filesystem::temp_directory_path() / "killed-play-XXXXXX").string();
  const std::filesystem::path folder = mkdtemp(pattern.data());
  {
    GameDriver game(folder);
    Newcomer(game).Play(150);  // the first levels aren't saved
    game.Pause();
  }
  const char* wish = std::getenv("HANGAR_CATS_KILLS");
  // The fixed seed repeats the same numbers of saves and delays in each run, though the exact
  // moment of a kill still varies.
  std::mt19937 random{20261225};
  for (int kills = wish ? std::atoi(wish) : 20; kills > 0; --kills) {
    const int saves = 1 + static_cast<int>(random() % 2);
    // One or two saves, then 0 to 299 milliseconds more, so that the kill can fall into play or
    // into a save.
    const core::BigInteger saved = Victim(folder).KillAfter(saves, std::chrono::milliseconds(random() % 300));
    ASSERT_GE(saved, 0) << "the game didn't start";
    GameDriver next(folder);
    // More is fine, as the game may have saved again without getting to report it. After a report
    // of 500, a start with 700 passes and one with 400 fails.
    ASSERT_GE(Earned(next), saved) << Earned(next).ToString() << " " << saved.ToString();
  }
  std::filesystem::remove_all(folder);
}

}  // namespace
