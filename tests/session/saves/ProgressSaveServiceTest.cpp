/*
 * Checks when progress is saved on the device and on the server, and when it must not be. The
 * service runs on the manual clock of a SavedPlayer; Wait moves that clock, and Saves tells how
 * many saves of each kind were made since it was last asked. Server saves are counted from the
 * recorded messages, local ones through the collectors, which the service saves along with the
 * profile. Pauses, direct calls of MakeSaves and the save system lead to the same service.
 */
#include "session/saves/ProgressSaveService.h"

#include <gmock/gmock.h>

#include "core/StartupSignals.h"
#include "core/TimeSignals.h"
#include "features/quests/inside/GameEventManager.h"
#include "session/saves/TimeService.h"
#include "tests/session/saves/SavedPlayer.h"

namespace {

class ProgressSaveServiceTest : public testing::Test {
 protected:
  // The signals are declared before Initialize subscribes to them, and the state is Game because
  // other states allow no save.
  ProgressSaveServiceTest() {
    _player.Bus
        .Declare<core::SignalApplicationPause, core::SignalApplicationRestart, session::SignalUseSkill,
                 core::SignalTimeUpdated, net::SignalDelivered, net::SignalRequestEnded, core::SignalError>();
    _contexts.Game.SetGameState(board::EGameState::Game);
    _server.Setting.ProgressSaveFrequency = 25;
    _service.Initialize();
  }

  // Frames first, then the timers and whatever waits for a frame, four times a second, so that
  // saves put off to a later frame are made too.
  void Wait(int seconds) {
    for (int i = 0; i < seconds * 4; ++i) {
      _player.Clock.Advance(0.25);
      _player.Loop.RunFrame();
      _player.Timers.RunTimers();
      _player.Timers.RunFrames();
    }
  }
  // Since the last call: those to the server, those on the device.
  std::pair<int, int> Saves() {
    const int remote = static_cast<int>(std::exchange(_player.WebSockets.Sent, {}).size());
    return {remote, std::exchange(_localSaves, 0)};
  }

  // Doesn't write the collectors; it only counts how often the service asks for it.
  struct Counters : quests::GameEventManager {
    Counters(core::IDataService& data, int& saves) : GameEventManager(data), Saves(saves) {}
    void SaveCollectors() override { ++Saves; }
    int& Saves;
  };

  SavedPlayer _player;
  app::Contexts& _contexts = _player.Contexts;
  net::ServerSettingDatabase _server;
  struct Restarts : core::IGameRestart {
    void Restart() override { ++Count; }
    int Count = 0;
  };

  core::Random _random{1};
  net::Journal _journal{{}, _player.Data, _player.Bus, _player.Timers, _player.WebSockets, _random};
  session::TimeService _times{_player.Data, _player.Time};
  Restarts _restart;
  int _localSaves = 0;
  Counters _counters{_player.Data, _localSaves};
  // Built after everything it refers to, and so destroyed before it.
  session::ProgressSaveService _service{_player.Bus,
                                        _player.Timers,
                                        _player.Data,
                                        _player.WebSockets,
                                        _player.Serialization,
                                        _player.Settings,
                                        _server,
                                        _contexts.Game,
                                        _contexts.Tutorial,
                                        _contexts.PlayerProfile,
                                        _contexts.Command,
                                        _journal,
                                        _player.Time,
                                        _times,
                                        _restart,
                                        nullptr,
                                        &_counters};
  std::vector<std::string> _errors;
  // Stops listening before _errors is destroyed, being declared after it.
  engine::Subscription _logging =
      engine::Log::Listen([this](const engine::LogEntry& entry) { _errors.push_back(entry.Text); });
};

using Saved = std::pair<int, int>;

TEST_F(ProgressSaveServiceTest, SavesHereAndOnTheServerEachInItsRhythm) {
  // Local saves come every 10 seconds and the server's every 25. So 9 seconds bring nothing, the
  // tenth brings a local save, the next 14 one more at 20, and the 25th second the first message
  // to the server.
  Wait(9);
  EXPECT_EQ(Saves(), Saved(0, 0));
  Wait(1);
  EXPECT_EQ(Saves(), Saved(0, 1));
  EXPECT_EQ(_player.Load(_player.Data.GetString(core::PreferenceKeys::DataProfile)).MaxUnitLevel, 5);
  Wait(14);
  EXPECT_EQ(Saves(), Saved(0, 1));
  Wait(1);
  ASSERT_EQ(_player.WebSockets.Sent.size(), 1u);
  EXPECT_THAT(
      _player.WebSockets.Sent[0],
      testing::StartsWith(R"(vorn_lobby_saveUsersProgress {"userId":"7","dataObject":"{\"__version\":5,)"));
  Saves();

  // Going away and coming back each save in both places, hence 2 and 2.
  _player.Bus.Fire(core::SignalApplicationPause{true});
  _player.Bus.Fire(core::SignalApplicationPause{false});
  EXPECT_EQ(Saves(), Saved(2, 2));
  // 24 seconds hold the local saves at 10 and 20 and end one second before the server's turn.
  Wait(24);
  EXPECT_EQ(Saves(), Saved(0, 2)) << "the pause began both rhythms anew";

  _service.Dispose();
  Wait(60);
  EXPECT_EQ(Saves(), Saved(0, 0));
}

TEST_F(ProgressSaveServiceTest, ServersWithoutRhythmGetASaveEveryMinute) {
  _server.Setting.ProgressSaveFrequency = 0;
  // Begins the rhythm anew, now with the frequency of 0. If the earlier 25 seconds still held, a
  // server save would fall within the next 59.
  _service.MakeSaves();
  Saves();
  Wait(59);
  EXPECT_EQ(Saves().first, 0);
  Wait(1);
  EXPECT_EQ(Saves().first, 1);
}

TEST_F(ProgressSaveServiceTest, SavesOnlyProgressWorthKeeping) {
  _contexts.Game.ReplaceGameState(board::EGameState::BossFight);
  // In a boss fight and during a tutorial the call is passed over silently; that is normal play
  // and not worth an error.
  _service.MakeSaves();
  _contexts.Game.ReplaceGameState(board::EGameState::Game);
  _contexts.Tutorial.IsTutorialActive(true);
  _service.MakeSaves();
  _contexts.Tutorial.IsTutorialActive(false);
  EXPECT_EQ(Saves(), Saved(0, 0));
  EXPECT_THAT(_errors, testing::IsEmpty());

  _contexts.PlayerProfile.ReplacePlayerLevel(1);
  _service.MakeSaves();
  EXPECT_EQ(Saves(), Saved(0, 0));
  EXPECT_THAT(_errors, testing::Each("[ProgressSaveService] Too low level for save!"));
  // One complaint for the local save and one for the server's. The count is needed because Each
  // also accepts an empty list.
  EXPECT_EQ(_errors.size(), 2u);
}

// While either command is pending the contexts don't yet hold the whole progress, so the save is
// put off rather than refused.
TEST_F(ProgressSaveServiceTest, LetsRestoredSkillsAndAResetFinishFirst) {
  auto& recovery = _contexts.Command.CreateEntity().AddRecoverySkill({});
  auto& reset = _contexts.Command.CreateEntity().IsClearBuyedItems(true);
  _service.MakeSaves();
  Wait(1);
  reset.IsDestroyed(true);
  Wait(1);
  // The reset is done, but the recovery alone still holds the save back.
  EXPECT_EQ(Saves(), Saved(0, 0));
  recovery.IsDestroyed(true);
  Wait(1);
  // Nobody asked again: the one call from above is made up for, once in each place, and the next
  // second brings no second save.
  EXPECT_EQ(Saves(), Saved(1, 1));
  Wait(1);
  EXPECT_EQ(Saves(), Saved(0, 0));
}

TEST_F(ProgressSaveServiceTest, TellsOnceThatNothingCanBeWritten) {
  int told = 0;
  const auto telling = _player.Bus.Subscribe<core::SignalError>([&] { ++told; });
  const std::filesystem::path obstacle = _player.Folder.filePath("preferences.new").toStdString();
  // A directory in the place of the file preferences.new makes each attempt to write it fail.
  std::filesystem::create_directory(obstacle);
  for (int save = 0; save < 3; ++save) {
    _service.MakeSaves();
    // Waits until the write has failed, so that the service can learn of it in the frames that
    // follow.
    _player.Preferences.FlushAndWait();
    Wait(1);
  }
  // Three failed saves, but the player is told once and not at every save.
  EXPECT_EQ(told, 1);
  std::filesystem::remove(obstacle);
}

// The system is given only the commands and the bus, so the two requests reach the service as a
// signal. They lead to one local save and none on the server.
TEST_F(ProgressSaveServiceTest, ManySkillsInOneFrameAreOneSave) {
  session::SaveGameSystem system(_contexts.Command, _player.Bus);
  _contexts.Command.CreateEntity().IsSaveGame(true);
  _contexts.Command.CreateEntity().IsSaveGame(true);
  system.Update();
  EXPECT_EQ(Saves(), Saved(0, 1));
  // The requests last until the flagged entities are cleared away; none may remain, or the next
  // update would save again.
  _contexts.Command.DestroyFlagged();
  EXPECT_EQ(_contexts.Command.Count(), 0);
}

}  // namespace
