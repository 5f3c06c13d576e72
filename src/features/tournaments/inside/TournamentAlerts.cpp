/*
 * Turns the state of the tournament into notification signals at the moment the game is paused.
 * Announce handles the end and the start of a tournament, AnnouncePool the reminders for a running
 * pool, and CanRise decides whether urging the player on makes sense. Everything is read afresh
 * from the contexts at each pause; only the unlock flag is remembered.
 */
#include "features/tournaments/inside/TournamentAlerts.h"

#include "core/LifecycleSignals.h"

namespace tournaments {

using notifications::EAlertType;
using notifications::SignalNotificationCancel;

void TournamentAlerts::Initialize() {
  _subscriptions +=
      _bus.Subscribe<ui::SignalContentUnlocked>([this](const ui::SignalContentUnlocked& signal) {
        if (signal.GameContent.Key == ui::EGameContentType::Tournament) _mayTakePart = true;
      });
  _subscriptions +=
      _bus.Subscribe<core::SignalApplicationPause>([this](const core::SignalApplicationPause& signal) {
        if (signal.IsPause && _mayTakePart) Announce();
      });
}

void TournamentAlerts::Announce() {
  const GroupTournamentEntity* tournament = _tournament.ActiveTournamentEntity();
  if (!tournament) return;
  if (tournament->HasTimerTimeLeft()) {
    const std::int64_t left = tournament->TimerTimeLeft().Seconds;
    _bus.Fire(notifications::SignalTournamentEndNotification{static_cast<int>(left)});
    if (tournament->IsPoolStarted()) AnnouncePool(left);
  }
  // This stands outside the timer check, so an unregistered player is told even when no time is
  // left.
  if (!tournament->IsRegistered()) _bus.Fire<notifications::SignalTournamentStartNotification>();
}

void TournamentAlerts::AnnouncePool(std::int64_t secondsLeft) {
  // A reminder due at or after the end would be pointless. With 3600 seconds left and a delay of
  // 7200, both reminders are cancelled.
  if (secondsLeft <= _settings.GetDelay(EAlertType::TournamentPlayerInactivity).Seconds) {
    _bus.Fire(SignalNotificationCancel{EAlertType::TournamentPlayerInactivity});
    _bus.Fire(SignalNotificationCancel{EAlertType::TournamentIncreaseActivity});
    return;
  }
  _bus.Fire<notifications::SignalTournamentInactivityNotification>();
  const GroupTournamentLeagueEntity* league = _leagues.CurrentLeagueEntity();
  const GroupTournamentEntity* own = _tournament.UserPlaceEntity();
  if (!league || !own) return;
  if (CanRise(*league, own->Place().Value)) {
    _bus.Fire<notifications::SignalTournamentActivityNotification>();
  } else {
    _bus.Fire(SignalNotificationCancel{EAlertType::TournamentIncreaseActivity});
  }
}

bool TournamentAlerts::CanRise(const GroupTournamentLeagueEntity& league, int place) const {
  const EGroupTournamentLeagueType type = league.LeagueId().Value;
  // With upward place 3 and downgrade place 10, a Silver player can rise from places 4 to 10. In
  // Bronze nobody falls, so place 11 counts too.
  const bool falls = place > league.DowngradePlace().Value && type != EGroupTournamentLeagueType::Bronze;
  return type != EGroupTournamentLeagueType::Diamond && place > league.UpwardPlace().Value && !falls;
}

}  // namespace tournaments
