/*
 * Copies successful server replies into the profile and the holder of bonuses and offers. Each
 * handler checks the reply's status first, so a failed reply leaves the last known values in
 * place. Locations and free spins are also fitted to the game's own data before they are stored.
 */
#include "features/profile/inside/PlayerProfileService.h"

#include "features/profile/PlayerProfile.h"

namespace profile {

void PlayerProfileService::Initialize() {
  _subscriptions += _bus.Subscribe<account::SignalUserInfo>(this, &PlayerProfileService::OnUserInfo);
  _subscriptions += _bus.Subscribe<account::SignalOnUserNickname>(this, &PlayerProfileService::OnNickname);
  _subscriptions +=
      _bus.Subscribe<offers::SignalOffersAndBonuses>(this, &PlayerProfileService::OnOffersAndBonuses);
  _subscriptions += _bus.Subscribe<SignalAdventureMapStats>(this, &PlayerProfileService::OnLocation);
  _subscriptions += _bus.Subscribe<gamble::SignalSpinRewardsGame>(this, &PlayerProfileService::OnSpins);
}

void PlayerProfileService::OnUserInfo(const account::SignalUserInfo& signal) {
  if (!signal.Value.status.IsSuccess()) return;
  UpdatePlayerProfile(*_profile.PlayerProfileEntity(), signal.Value);
}

void PlayerProfileService::OnNickname(const account::SignalOnUserNickname& signal) {
  if (signal.Value.status.IsSuccess()) _profile.ReplaceNick(signal.Value.nickname);
}

void PlayerProfileService::OnOffersAndBonuses(const offers::SignalOffersAndBonuses& signal) {
  if (!signal.Value.status.IsSuccess()) return;
  _holder.ReplaceActiveBonuses(signal.Value.Bonuses);
  _holder.ReplaceAvailableOffers(signal.Value.Offers);
}

void PlayerProfileService::OnLocation(const SignalAdventureMapStats& signal) {
  // A reply that comes while a claimed move is under way is dropped, and the stored location stays
  // as it is.
  if (!signal.Value.status.IsSuccess() || _claimedMove.IsUnderWay()) return;
  // Settle has the first word on the server's level, and its result is then clamped. With 10 as
  // the last location, 12 is stored as 10 and 0 as 1.
  const int location = _claimedMove.Settle(signal.Value.Level);
  // The server may know of more locations than this version of the game, or of none.
  _profile.ReplaceLocationLevel(std::clamp(location, 1, _locations.GetLastLocation().Id));
}

void PlayerProfileService::OnSpins(const gamble::SignalSpinRewardsGame& signal) {
  // Without a spin database there is no maximum to subtract from. With AdsMax at 5 and 2 ad spins
  // counted, 3 is stored.
  if (!signal.Value.status.IsSuccess() || !_spins) return;
  // Below zero when the server counts more than there are now; that is no free spin either.
  _profile.ReplaceSpinFreeCount(_spins->GetByType(gamble::ESpinType::Ads).AdsMax -
                                signal.Value.AdSpinsAmount);
}

}  // namespace profile
