/*
 * Turns the context's switches into one EAdsState and hands it to the listeners. A changed switch
 * wakes AdsStateSystem, which has the service write AdsState and then passes it on. AdsState is
 * not among the triggers, so writing it starts no new round.
 */
#include "features/ads/inside/AdsService.h"

namespace ads {

void AdsService::Initialize() {
  _subscription = _bus.Subscribe<SignalAdsData>(
      [this](const SignalAdsData& signal) { _ads.ReplaceAdsActive(signal.Value.isAdsActive); });
}

EAdsState AdsService::CalculateState() const {
  // A true offer wins over everything, even a block. Below, a switch that was never set counts as
  // false: without AdsReady there are no videos, but a missing AdsBlock blocks nothing.
  if (_ads.HasAdsOffer() && _ads.AdsOffer().Value) return EAdsState::OfferActive;
  const bool isAllowed = _ads.HasAdsActive() && _ads.AdsActive().Value;
  const bool isReady = _ads.HasAdsReady() && _ads.AdsReady().Value;
  const bool isBlocked = _ads.HasAdsBlock() && _ads.AdsBlock().Value;
  return isAllowed && isReady && !isBlocked ? EAdsState::Active : EAdsState::NotActive;
}

AdsStateSystem::AdsStateSystem(AdvertisementContext& ads, IAdsService& service,
                               std::vector<IAdsStateListener*> listeners)
    : ReactiveSystemPooled(ads, {AdvertisementMatcher::AdsReady.AddedOrRemoved(),
                                 AdvertisementMatcher::AdsBlock.AddedOrRemoved(),
                                 AdvertisementMatcher::AdsActive.AddedOrRemoved(),
                                 AdvertisementMatcher::AdsOffer.AddedOrRemoved()}),
      _ads(ads),
      _service(service),
      _listeners(std::move(listeners)) {}

void AdsStateSystem::Refresh() {
  // Must come first: the loop reads the AdsState written here.
  _service.RefreshAdsState();
  for (IAdsStateListener* listener : _listeners) {
    engine::Guard(typeid(*listener), [&] { listener->SetAdsState(_ads.AdsState().Value); });
  }
}

}  // namespace ads
