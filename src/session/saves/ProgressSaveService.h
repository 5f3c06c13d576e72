#pragma once

#include "core/IDataService.h"
#include "core/IGameRestart.h"
#include "core/IProgressSaveService.h"
#include "core/ITimeProvider.h"
#include "core/ITimeService.h"
#include "core/LifecycleSignals.h"
#include "ecs/ReactiveSystemPooled.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "features/board/GameContext.h"
#include "features/bonuses/IOfflineEarningManager.h"
#include "features/progress/CommandContext.h"
#include "features/quests/IGameEventManager.h"
#include "features/tutorial/TutorialContext.h"
#include "net/IWebSockets.h"
#include "net/Journal.h"
#include "net/NetSettings.h"
#include "session/saves/PlayerProfileSerializationService.h"

namespace session {

// Skills were applied: their effect is saved at once.
struct SignalUseSkill {};

class SaveGameSystem : public ecs::ReactiveSystemPooled<progress::CommandEntity> {
 public:
  SaveGameSystem(progress::CommandContext& commands, engine::SignalBus& bus)
      : ReactiveSystemPooled(commands, {progress::CommandMatcher::SaveGame.Added()}), _bus(bus) {}

 private:
  bool Filter(const progress::CommandEntity& command) override {
    return command.IsSaveGame() && !command.IsDestroyed();
  }
  void Execute(const ecs::Batch<progress::CommandEntity>& commands) override {
    for (progress::CommandEntity& command : commands) command.IsDestroyed(true);
    _bus.Fire<SignalUseSkill>();
  }

  engine::SignalBus& _bus;
};

class ProgressSaveService : public core::IProgressSaveService {
 public:
  ProgressSaveService(engine::SignalBus& bus, engine::Timers& timers, core::IDataService& data,
                      net::IWebSockets& webSockets, PlayerProfileSerializationService& serialization,
                      const settings::GameSettingsDatabase& settings,
                      const net::ServerSettingDatabase& serverSettings, board::GameContext& game,
                      tutorial::TutorialContext& tutorials, profile::PlayerProfileContext& player,
                      progress::CommandContext& commands, net::Journal& journal, core::ITimeProvider& time,
                      core::ITimeService& times, core::IGameRestart& restart,
                      const bonuses::IOfflineEarningManager* earnings, quests::IGameEventManager* events);

  void Initialize() override;
  void Dispose() override;
  void MakeSaves() override;

 private:
  void OnPause(const core::SignalApplicationPause& signal);
  void OnSecond();
  void OnUploadEnded(const net::SignalRequestEnded& end);
  void Save(bool isRemote);
  bool MaySave();
  int LocalFrequency() const { return _settings.GameSetting.GameSaveFrequency; }
  int RemoteFrequency() const;

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  core::IDataService& _data;
  net::IWebSockets& _webSockets;
  PlayerProfileSerializationService& _serialization;
  const settings::GameSettingsDatabase& _settings;
  const net::ServerSettingDatabase& _serverSettings;
  board::GameContext& _game;
  tutorial::TutorialContext& _tutorials;
  profile::PlayerProfileContext& _player;
  // What a loaded profile, a new location or a delivery has still to do to the entities. A save before the
  // start's absence is counted would also end that.
  const ecs::Group<progress::CommandEntity> _unfinished;
  net::Journal& _journal;
  core::ITimeProvider& _time;
  core::ITimeService& _times;
  core::IGameRestart& _restart;
  const bonuses::IOfflineEarningManager* const _earnings;
  quests::IGameEventManager* const _events;
  int _remoteSaveTimeSec = 0;
  int _localSaveTimeSec = 0;
  bool _hasTold = false;               // that nothing can be saved
  bool _isAway = false;                // until it is known that the player hasn't been elsewhere
  std::optional<std::int64_t> _left;   // when he went, until the clock has been set right
  bool _isOutdated = false;            // he is elsewhere now
  std::string _upload;                 // the last one's id, until it has ended
  std::vector<std::string> _uploaded;  // what it holds of the journal
  std::vector<std::string> _safe;      // the server has it; the journal forgets it with the next save
  engine::Subscription _postponed[2];
  engine::Subscriptions _subscriptions;
};

}  // namespace session
