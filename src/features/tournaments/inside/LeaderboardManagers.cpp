/*
 * Keeps the two leaderboards up to date by timers. One manager shares the player's total earnings
 * and asks for the list; the other asks for the list of gems, takes the period's end from each
 * successful reply and turns clock ticks into a text of the time left. When that reaches zero, a
 * single delayed request fetches the next period.
 */
#include "features/tournaments/inside/LeaderboardManagers.h"

#include "core/DateTimeHelper.h"
#include "core/LifecycleSignals.h"

namespace tournaments {

void LeaderboardManager::Initialize() {
  // Before play begins there is no progress, and the list that the start asks for lacks what is shared here.
  _start = _bus.Subscribe<core::SignalApplicationPause>([this] {
    // The first pause signal, whatever its IsPause value, ends this subscription, so the block
    // runs once.
    _start.End();
    ShareScore();
    _webSockets.GetSoftLeaderboardStats();
  });
  const LeaderboardSettingVo& settings = _settings.LeaderboardSetting;
  _subscriptions += _timers.Every(settings.SoftLeaderboardUpdateIntervalSec,
                                  [this] { _webSockets.GetSoftLeaderboardStats(); });
  _subscriptions += _timers.Every(settings.ShareScoreIntervalSec, [this] { ShareScore(); });
}

void LeaderboardManager::ShareScore() {
  const engine::BigInteger& score = _player.TotalEarningSoftCurrency().Value;
  if (score > 0) _webSockets.ShareScore(score.ToString());
}

void HardLeaderboardManager::Initialize() {
  _subscriptions += _bus.Subscribe<SignalHardCurrencyLeaderboardList>(this, &HardLeaderboardManager::OnList);
  // One second is added to the setting: 60 gives a request every 61 seconds.
  _subscriptions += _timers.Every(_settings.LeaderboardSetting.HardLeaderboardUpdateIntervalSec + 1,
                                  [this] { _webSockets.GetTournamentLeaderboardStats(); });
  _subscriptions += _time.NetworkTimeMM().Subscribe([this](std::int64_t now) { CountDown(now); });
}

void HardLeaderboardManager::OnList(const SignalHardCurrencyLeaderboardList& reply) {
  if (!reply.Value.status.IsSuccess()) return;
  _end = reply.Value.UpdateAt;
  const std::int64_t now = _time.NetworkTimeMM().Value();
  // A reply that repeats an end already reached doesn't restart the count, so it schedules no
  // further request.
  if (now < _end) _isCounting = true;
  CountDown(now);
}

void HardLeaderboardManager::CountDown(std::int64_t now) {
  if (!_isCounting) return;
  const std::int64_t left = std::max<std::int64_t>(0, _end - now);
  _timeLeft.Set(core::DateTimeHelper::ToSpaceString_DD_HH_MM(core::TimeSpan(left)));
  if (left > 0) return;
  // Cleared so that later ticks don't schedule the request again.
  _isCounting = false;
  _nextPeriod = _timers.After(_settings.LeaderboardSetting.HardLeaderboardUpdateEndDelaySec,
                              [this] { _webSockets.GetTournamentLeaderboardStats(); });
}

}  // namespace tournaments
