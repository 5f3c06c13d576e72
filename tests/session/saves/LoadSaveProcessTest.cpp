/*
 * Checks which saved game the start goes on with: the copy on the device, the one the server
 * sends, or none. Load plays one start of the game: it builds fresh contexts, runs the process and
 * lets the server answer. The device's data in _player outlives it, so several calls in a row are
 * several starts of the same installation. Failures are counted from the error signal, and the
 * completed tutorials are kept for the last test.
 */
#include "session/saves/LoadSaveProcess.h"

#include <gmock/gmock.h>

#include "session/saves/TimeService.h"
#include "tests/session/saves/SavedPlayer.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

// Carries the current version 5, so no migration has a part in the result.
std::string Progress(int level, int lastPlay = 0) {
  return R"({"__version":5,"MaxUnitLevel":)" + std::to_string(level) + R"(,"LastPlay":)" +
         std::to_string(lastPlay) + "}";
}

class LoadSaveProcessTest : public testing::Test {
 protected:
  LoadSaveProcessTest() {
    _player.Bus.Declare<core::SignalError, net::SignalRetrieveServerProgress, net::SignalRequestEnded>();
    _subscription = _player.Bus.Subscribe<core::SignalError>([this] { ++_failures; });
  }

  // The best cat of the loaded progress; 0 for a new player, -1 when the start goes no further.
  int Load(const net::RetrieveProgressValue& server) {
    app::Contexts contexts;
    // Stays -1 unless the process completes, which tells a halted start from a new player's 0.
    int result = -1;
    session::LoadSaveProcess process(_player.Data, _times, _player.Serialization, contexts.Holder,
                                     contexts.Tutorial, _player.Bus, _player.WebSockets);
    process.Do([&] {
      result =
          contexts.Holder.HasPlayerMigratable() ? contexts.Holder.PlayerMigratable().Value.MaxUnitLevel : 0;
      _tutorials = contexts.Tutorial.CompletedTutorials().Value;
    });
    // The process waits for this reply; its completion has run by the time Fire returns.
    _player.Bus.Fire(net::SignalRetrieveServerProgress{server});
    return result;
  }
  void Store(const std::string& text) { _player.Data.SetString(core::PreferenceKeys::DataProfile, text); }

  SavedPlayer _player;
  session::TimeService _times{_player.Data, _player.Time};
  int _failures = 0;
  std::vector<std::string> _tutorials;
  engine::Subscription _subscription;
};

TEST_F(LoadSaveProcessTest, TakesTheCopyThatCounts) {
  // The device's copy wins unless the server insists with IsRemoteSave or has a later LastPlay:
  // 200 against 100 takes the server's level 9. Equal times, here both 0, leave the local copy in
  // place. When the server insists, even a newer local copy gives way.
  const struct {
    std::string Local;
    bool IsRemoteSave;
    std::string Remote;
    int Level;
  } cases[] = {
      {Progress(5), false, Progress(9), 5},
      {Progress(5), true, Progress(9), 9},
      {Progress(5, 200), false, Progress(9, 100), 5},
      {Progress(5, 100), false, Progress(9, 200), 9},  // the disk was full
      {Progress(5, 200), true, Progress(9, 100), 9},
      {"", false, Progress(9), 9},
      {"", false, "", 0},
  };
  for (const auto& c : cases) {
    Store(c.Local);
    EXPECT_EQ(Load({{}, c.IsRemoteSave, c.Remote, ""}), c.Level) << c.Local << c.IsRemoteSave << c.Remote;
  }
  EXPECT_EQ(_failures, 0);
}

TEST_F(LoadSaveProcessTest, ThePlayerBeginsAnewWhenTheServerSaysSo) {
  Store(Progress(5));
  // The server insists on a save and sends an empty one, which means a new game. The old progress
  // moves to FormerDataProfile, so the next start doesn't find it again although the server no
  // longer insists.
  EXPECT_EQ(Load({{}, true, "", ""}), 0);
  EXPECT_EQ(_player.Data.GetString(core::PreferenceKeys::FormerDataProfile), Progress(5));
  EXPECT_EQ(Load({{}, false, "", ""}), 0) << "also at the next start";
}

TEST_F(LoadSaveProcessTest, ADamagedCopyIsKeptAsideAndTheOtherTaken) {
  // The first 15 characters end after the version's comma, so the text isn't valid JSON.
  const std::string half = Progress(5).substr(0, 15);
  Store(half);
  EXPECT_EQ(Load({{}, false, Progress(9), ""}), 9);
  EXPECT_EQ(_player.Data.GetString(core::PreferenceKeys::DamagedDataProfile), half);
  Store(Progress(5));
  // A copy without __version counts as damaged too, and then the local one is taken although the
  // server insists.
  EXPECT_EQ(Load({{}, true, R"({"MaxUnitLevel":9})", ""}), 5);
  EXPECT_EQ(_failures, 0);
}

TEST_F(LoadSaveProcessTest, WithoutAReadableCopyItSaysSoOnceAndThenBeginsAnew) {
  Store("half");
  EXPECT_EQ(Load({{}, false, "a text", ""}), -1);
  EXPECT_EQ(_failures, 1);
  // The second start meets the same unreadable text and goes on as a new player, without another
  // error.
  EXPECT_EQ(Load({{}, false, "a text", ""}), 0);
  EXPECT_EQ(_failures, 1);
  // An error status stops the start even though the reply holds a readable save.
  EXPECT_EQ(Load({{"", "", net::ErrorCode::InternalServerError}, false, Progress(3), ""}), -1);
  EXPECT_EQ(_failures, 2);

  // A version of the game that reads what the last one couldn't.
  Store(Progress(5));
  // Having been put aside as damaged doesn't bar a text for good: it is tried again and now loads.
  _player.Data.SetString(core::PreferenceKeys::DamagedDataProfile, Progress(5));
  EXPECT_EQ(Load({{}, false, "", ""}), 5);
}

TEST_F(LoadSaveProcessTest, KnowsTheCompletedTutorials) {
  Load({{}, false, "", R"({"Name":["merge","buy"]})"});
  EXPECT_THAT(_tutorials, ElementsAre("merge", "buy"));
  // A list of tutorials that can't be read counts as empty and doesn't hold up the start.
  EXPECT_EQ(Load({{}, false, "", "[}"}), 0);
  EXPECT_THAT(_tutorials, IsEmpty());
  Store(R"({"__version":5,"Tutorials":["merge","buy"]})");
  Load({{}, false, "", R"({"Name":["merge"]})"});
  // The names in the save and those from the server are joined, and "merge", known to both,
  // appears once.
  EXPECT_THAT(_tutorials, ElementsAre("merge", "buy")) << "the server hasn't heard of the last one";
}

}  // namespace
