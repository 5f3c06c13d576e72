#include "session/saves/ProgressSaveService.h"

#include "core/PreferenceKeys.h"
#include "core/StartupSignals.h"
#include "core/TimeSignals.h"
#include "features/board/BoardEntities.h"

namespace session {

namespace {

constexpr int UsualRemoteFrequency = 60;

constexpr int LowestLevel = 2;  // of the player and of the best unit: before that there is nothing to lose

}  // namespace

ProgressSaveService::ProgressSaveService(
    engine::SignalBus& bus, engine::Timers& timers, core::IDataService& data, net::IWebSockets& webSockets,
    PlayerProfileSerializationService& serialization, const settings::GameSettingsDatabase& settings,
    const net::ServerSettingDatabase& serverSettings, board::GameContext& game,
    tutorial::TutorialContext& tutorials, profile::PlayerProfileContext& player,
    progress::CommandContext& commands, net::Journal& journal, core::ITimeProvider& time,
    core::ITimeService& times, core::IGameRestart& restart, const bonuses::IOfflineEarningManager* earnings,
    quests::IGameEventManager* events)
    : _bus(bus),
      _timers(timers),
      _data(data),
      _webSockets(webSockets),
      _serialization(serialization),
      _settings(settings),
      _serverSettings(serverSettings),
      _game(game),
      _tutorials(tutorials),
      _player(player),
      _unfinished(commands.GetGroup(
          progress::CommandMatcher::AnyOf(
              progress::CommandMatcher::RecoverySkill, progress::CommandMatcher::RecoveryCoach,
              progress::CommandMatcher::ClearBuyedItems, progress::CommandMatcher::OfflineEarningCalculate,
              progress::CommandMatcher::UseSkill)
              .NoneOf(progress::CommandMatcher::Destroyed))),
      _journal(journal),
      _time(time),
      _times(times),
      _restart(restart),
      _earnings(earnings),
      _events(events) {}

void ProgressSaveService::Initialize() {
  _localSaveTimeSec = LocalFrequency();
  _remoteSaveTimeSec = RemoteFrequency();
  _subscriptions += _bus.Subscribe<core::SignalApplicationPause>(this, &ProgressSaveService::OnPause);
  // The server may know another player already when the game has started over.
  _subscriptions += _bus.Subscribe<core::SignalApplicationRestart>([this] { Save(false); });
  // Boosts end by the new time, though the absence is still to be paid with them.
  _subscriptions += _bus.Subscribe<core::SignalTimeUpdated>([this] { _left.reset(); });
  _subscriptions += _bus.Subscribe<SignalUseSkill>([this] { Save(false); });
  _subscriptions += _bus.Subscribe<net::SignalDelivered>([this] { MakeSaves(); });
  _subscriptions += _bus.Subscribe<net::SignalRequestEnded>(this, &ProgressSaveService::OnUploadEnded);
  _subscriptions += _timers.Every(1, [this] { OnSecond(); });
}

void ProgressSaveService::Dispose() {
  _subscriptions.Clear();
  for (engine::Subscription& postponed : _postponed) postponed.End();
}

void ProgressSaveService::MakeSaves() {
  _remoteSaveTimeSec = RemoteFrequency();
  Save(true);
  _localSaveTimeSec = LocalFrequency();
  Save(false);
}

void ProgressSaveService::OnPause(const core::SignalApplicationPause& signal) {
  if (!signal.IsPause) _isAway = false;
  if (!_isAway) _left = _time.NetworkTimeMM().Value();
  MakeSaves();
  _isAway = signal.IsPause;
}

void ProgressSaveService::OnSecond() {
  if (_data.HasFailed() && !std::exchange(_hasTold, true)) {
    _bus.Fire(core::SignalError{core::ErrorType::Notification, "Error.NothingSaved"});
  }
  if (--_remoteSaveTimeSec < 1) {
    _remoteSaveTimeSec = RemoteFrequency();
    Save(true);
  }
  if (--_localSaveTimeSec < 1) {
    _localSaveTimeSec = LocalFrequency();
    Save(false);
  }
}

void ProgressSaveService::Save(bool isRemote) {
  // Until the server has answered, only this device is written, and the absence still counts from the pause.
  if (_isAway && (isRemote || !_left)) return;
  // A player who is elsewhere hears of it again with each upload, since the server refuses that.
  if ((_isOutdated && !isRemote) || !MaySave()) return;
  if (!_unfinished.IsEmpty()) {
    _postponed[isRemote] = _timers.NextFrame([this, isRemote] { Save(isRemote); });
    return;
  }
  progress::PlayerMigratable record = _serialization.SerializeProfile();
  record.Delivered = _journal.Delivered();
  if (_tutorials.HasCompletedTutorials()) record.Tutorials = _tutorials.CompletedTutorials().Value;
  if (_earnings) record.Offered = _earnings->OfflineEarnings().Value;
  if (_isAway) record.LastPlay = *_left;
  const std::string text = engine::json::Write(record);
  if (isRemote) {
    _uploaded = record.Delivered;
    _upload = _webSockets.SaveUsersProgress(text);
    return;
  }
  _data.SetString(core::PreferenceKeys::DataProfile, text);
  _times.SaveTime(record.LastPlay, record.Offered);
  _journal.Forget(std::exchange(_safe, {}));
  if (_events) _events->SaveCollectors();
  _data.Save();  // after all changes: the file is written as a whole
}

void ProgressSaveService::OnUploadEnded(const net::SignalRequestEnded& end) {
  if (end.Id != _upload) return;
  _upload.clear();
  if (end.Status.IsSuccess()) _safe = std::move(_uploaded);
  const bool isElsewhere = end.Status == net::ErrorCode::PlayedOnAnotherDevice;
  // The server may have gone back to a copy from before the log-in.
  const bool isAnotherPlayer = end.Status == net::ErrorCode::AuthenticationAndProfileWebIdNotEqual;
  // After a return it is asked for anyway.
  if (!(isElsewhere || isAnotherPlayer) || _isAway) return;
  _isOutdated = isElsewhere;
  _bus.Fire(core::SignalError{.Type = core::ErrorType::Notification,
                              .MessageKey = isElsewhere ? "Error.PlayedElsewhere" : "Error.UnknownError",
                              .Action = [this] { _restart.Restart(); }});
}

bool ProgressSaveService::MaySave() {
  if (!board::IsGameState(_game, board::EGameState::Game) || _tutorials.IsTutorialActive()) return false;
  if (_player.MaxUnitLevel().Value >= LowestLevel && _player.PlayerLevel().Value >= LowestLevel) return true;
  engine::Log::Error("[ProgressSaveService] Too low level for save!");
  return false;
}

int ProgressSaveService::RemoteFrequency() const {
  const int frequency = _serverSettings.Setting.ProgressSaveFrequency;
  return frequency > 0 ? frequency : UsualRemoteFrequency;
}

}  // namespace session
