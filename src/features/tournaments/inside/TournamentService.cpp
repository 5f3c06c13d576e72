/*
 * Copies two kinds of server answers into the tournament's entities: the info on the tournament
 * itself and the pool with its places. Failed answers change nothing. The places are cleared by a
 * pool that hasn't started, and by info without a registration in this app.
 */
#include "features/tournaments/inside/TournamentService.h"

namespace tournaments {

void TournamentService::Initialize() {
  _subscriptions += _bus.Subscribe<SignalOnGetTournamentInfo>(this, &TournamentService::OnInfo);
  _subscriptions += _bus.Subscribe<SignalOnGetMyPull>(this, &TournamentService::OnPool);
}

void TournamentService::OnInfo(const SignalOnGetTournamentInfo& signal) {
  const TournamentInfoValue& info = signal.Value;
  if (!info.status.IsSuccess()) return;
  GroupTournamentEntity& tournament =
      UpdateTournament(_tournament, info, _settings.TournamentSettings.TimerOffsetSec);
  UpdateEventInterval(_tournament, info.eventSendingInterval);
  // A registration under another app id clears the places just as none does.
  if (info.isRegistered && info.registeredAppId == _webSockets.AppId()) return;
  RemovePlaces();
  tournament.IsPoolStarted(false);
}

void TournamentService::OnPool(const SignalOnGetMyPull& signal) {
  const PoolValue& pool = signal.Value;
  GroupTournamentEntity* tournament = _tournament.ActiveTournamentEntity();
  if (!pool.status.IsSuccess() || !tournament) return;
  tournament->IsPoolStarted(pool.isPullStarted);
  // Only sets the mark: a pool that hasn't started says nothing against a registration.
  if (pool.isPullStarted) tournament->IsRegistered(true);
  UpdatePool(_tournament, pool);
  if (!pool.isPullStarted) return RemovePlaces();

  StartEventTimer(_tournament, _time.NetworkTimeS().Value());
  // Before another row gets the mark, of which there is one.
  GroupTournamentEntity* own = _tournament.UserPlaceEntity();
  // When the player moves from place 5 to 3, row 5 loses the mark here and row 3 gets it in the
  // loop.
  if (own && own->Place().Value != pool.myPlace.place) own->IsUserPlace(false);
  for (const PlaceInPoolValue& place : pool.places) {
    GroupTournamentEntity& row = UpdatePlace(_tournament, place);
    if (place.place == pool.myPlace.place) row.IsUserPlace(true);
  }
  UpdateCurrentLeague(_leagues, pool.leagueType);
}

void TournamentService::RemovePlaces() {
  // Only marks them; TournamentRemovePlaceSystem then takes their rows off the tab.
  for (GroupTournamentEntity& place : _places) place.IsDestroyed(true);
}

}  // namespace tournaments
