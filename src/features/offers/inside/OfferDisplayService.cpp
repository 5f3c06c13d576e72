/*
 * Spreads an offer over the places where the player meets it: the shop, the dependent offers, the
 * sidebar and a pop-up window. The two show methods place the views in the same way and differ in
 * when they open the window. Two signals also reach it without the listener, one to add a button
 * and one to open a window.
 */
#include "features/offers/inside/OfferDisplayService.h"

#include "core/PreferenceKeys.h"
#include "features/offers/view/OfferController.h"

namespace offers {

void OfferDisplayService::Initialize() {
  _subscriptions += _bus.Subscribe<SignalAdditionalHangar>([this](const SignalAdditionalHangar& signal) {
    _buttons.AddOfferButton(signal.Item->Offer, signal.Item->TimeLeft);
  });
  _subscriptions += _bus.Subscribe<SignalActivateAdsOffer>([this](const SignalActivateAdsOffer& signal) {
    if (signal.Offer.Conditions.IsShownOnConditionsAchieved) PopUp(signal.Offer, signal.TimeLeft);
  });
}

void OfferDisplayService::InitializeOffer(const OfferSettingsVo& offer, const OfferTimeLeft& timeLeft) {
  // Comes before the checks below, which concern only the window: an offer whose pop-up is held
  // back still gets its shop item and button.
  PlaceViews(offer, timeLeft);
  if (_build.HoldsPopUpsBack()) return;
  if (!offer.Conditions.IsShownOnGameStart) return;
  const std::int64_t now = _times.Now(), cooldown = offer.Conditions.AppearanceCooldown;
  const char* const list = core::PreferenceKeys::OfferAppearanceCooldowns;
  // Without a stored time value_or gives now, and now > now is false, so the window opens. With
  // 1,600 stored it stays closed at 1,000 and opens again from 1,600 on.
  if (_times.Get(list, offer.Key, cooldown).value_or(now) > now) return;
  PopUp(offer, timeLeft);
  // The cooldown runs from the last window opened here. ActivateOffer neither reads nor writes it.
  _times.Set(list, offer.Key, now + cooldown);
}

void OfferDisplayService::ActivateOffer(const OfferSettingsVo& offer, const OfferTimeLeft& timeLeft) {
  // Nobody pays to be rid of what he doesn't see.
  if (offer.Key == _adsSettings.AdsOfferName && PresentAdsState(_ads) == ads::EAdsState::NotActive) return;
  PlaceViews(offer, timeLeft);
  if (offer.Conditions.IsShownOnConditionsAchieved) PopUp(offer, timeLeft);
}

void OfferDisplayService::RemoveOffer(const OfferSettingsVo& offer) {
  // Tests the same flags as PlaceViews, so a place added there needs its counterpart here.
  if (offer.ShopSettings.IsShopItem) _shop.RemoveOfferItem(offer.Key);
  if (offer.IsDependent) _dependents.RemoveOffer(offer);
  if (offer.SidebarSettings.IsSidebarButton) _buttons.RemoveOfferButton(offer.Key);
}

void OfferDisplayService::PlaceViews(const OfferSettingsVo& offer, const OfferTimeLeft& timeLeft) {
  if (offer.ShopSettings.IsShopItem) _shop.AddOfferItem(offer, timeLeft);
  if (offer.IsDependent) {
    // Leaves out the sidebar button as well, while the shop item above stays.
    if (!_dependents.CheckDependent(offer)) return;
    _dependents.DisplayOffer(offer, timeLeft);
  }
  if (offer.SidebarSettings.IsSidebarButton) _buttons.AddOfferButton(offer, timeLeft);
}

void OfferDisplayService::PopUp(const OfferSettingsVo& offer, const OfferTimeLeft& timeLeft) {
  _popUps.AddPopUp<OfferWindow>(SignalShowOffer{offer, timeLeft});
}

}  // namespace offers
