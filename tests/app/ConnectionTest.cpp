/*
 * Checks the connection twice. The first test uses the driver's server and looks at what arrived
 * there after the start. The second runs the real game against a local server in a temporary
 * folder, logs in with a password made for this run, and then searches the log and the files for
 * it.
 */
#include <gtest/gtest.h>

#include <fstream>
#include <random>

#include "app/Contexts.h"
#include "features/account/AccountSignals.h"
#include "net/ConnectionSettingsDatabase.h"
#include "net/IWebSockets.h"
#include "server/LocalServer.h"
#include "session/server/Catalogue.h"
#include "tests/GameDriver.h"

TEST(ConnectionTest, TheGameReachesItsServer) {
  GameDriver game;
  auto& sockets = game.Get<net::IWebSockets>();
  ASSERT_FALSE(sockets.UserId().empty());
  const auto calls = game.Server().Received(session::calls::GetUsersCards);
  // The start asks for the cards exactly once, and under the user id that the game itself holds.
  ASSERT_EQ(calls.size(), 1u);
  EXPECT_EQ(calls.front().userId, sockets.UserId());
}

// The game as it is shipped, with the server it starts itself and its files on the disk.
TEST(ConnectionTest, APasswordIsInNoFileAndInNoLogLine) {
  const std::string password = "tiger-" + std::to_string(std::random_device{}());
  // mkdtemp writes the folder's real name over the X's, so it needs a string that can be changed.
  std::string pattern = (std::filesystem::temp_directory_path() / "hangar-cats-XXXXXX").string();
  const std::filesystem::path folder = mkdtemp(pattern.data());
  std::string log;
  std::mutex logMutex;  // the server writes from a thread of its own
  const auto logging = engine::Log::Listen([&](const engine::LogEntry& entry) {
    const std::lock_guard lock(logMutex);
    log += entry.Text + "\n";
  });
  {
    // Everything in this block ends before the files are read, so what is written at the end is
    // searched as well. The game is declared after the server, the contexts and the clock, and so
    // goes before them.
    engine::SystemClock clock;
    app::Contexts contexts;
    const server::LocalServer server({.Data = folder / "world"});
    app::Game game({.Data = folder, .IsQuiet = true}, clock, contexts);
    auto& connection = game.Project().Get<net::ConnectionSettingsDatabase>();
    connection.MainDomains = {server.Addresses().Game, server.Addresses().Game, server.Addresses().Game};
    connection.StatusServerDomains = {server.Addresses().Status, server.Addresses().Status,
                                      server.Addresses().Status};
    bool isAnswered = false;
    const auto reply = game.Project().Signals().Subscribe<account::SignalOnLogin>([&] { isAnswered = true; });
    // Runs frames for up to 120 seconds of real time. The condition is asked once more at the end,
    // so running out of time returns false.
    const auto playUntil = [&](const auto& condition) {
      for (const double end = clock.Seconds() + 120; !condition() && clock.Seconds() < end;) {
        game.RunFrame();
        std::this_thread::sleep_for(std::chrono::milliseconds(5));
      }
      return condition();
    };
    auto& sockets = game.Project().Get<net::IWebSockets>();
    ASSERT_TRUE(playUntil([&] { return !sockets.UserId().empty(); }));
    // Any answer will do, even a refusal: the password has been sent by then.
    sockets.Login("mia@example.org", password);
    EXPECT_TRUE(playUntil([&] { return isAnswered; }));
  }
  int files = 0;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
    if (!entry.is_regular_file()) continue;
    std::ifstream file(entry.path(), std::ios::binary);
    const std::string content(std::istreambuf_iterator<char>(file), {});
    EXPECT_EQ(content.find(password), content.npos) << entry.path();
    ++files;
  }
  // Without this an empty folder would pass.
  EXPECT_GE(files, 2) << "the saves and the server's world";
  EXPECT_EQ(log.find(password), log.npos);
  std::filesystem::remove_all(folder);
}
