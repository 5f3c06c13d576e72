/*
 * Declares the service that shows and removes offers. It keeps no record of what it has placed:
 * the settings in each offer decide which places to fill or clear, so RemoveOffer needs the same
 * settings as the call that showed it. The remaining time is passed on as a shared property and is
 * null for offers without a timer.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/ads/AdvertisementSettingsDatabase.h"
#include "features/ads/IAdsStateListener.h"
#include "features/offers/OfferSignals.h"
#include "features/offers/inside/DependentOfferService.h"
#include "features/offers/inside/OfferTimes.h"
#include "features/offers/view/OfferButtons.h"
#include "settings/BuildSetting.h"
#include "ui/IPopUpQueueService.h"

namespace offers {

// Puts offers before the player, and takes them away again.
class OfferDisplayService : public engine::IInitializable {
 public:
  OfferDisplayService(engine::SignalBus& bus, ui::IPopUpQueueService& popUps, OfferTimes& times,
                      const settings::BuildSetting& build,
                      const ads::AdvertisementSettingsDatabase& adsSettings, ads::AdvertisementContext& ads,
                      IInAppOffersCategoryController& shop, DependentOfferService& dependents,
                      OfferGameplayHudController& buttons)
      : _bus(bus),
        _popUps(popUps),
        _times(times),
        _build(build),
        _adsSettings(adsSettings),
        _ads(ads),
        _shop(shop),
        _dependents(dependents),
        _buttons(buttons) {}

  // Until this has run, the signals for the additional hangar and the ads offer go unheard.
  void Initialize() override;

  // One that is there when play starts.
  void InitializeOffer(const OfferSettingsVo& offer, const OfferTimeLeft& timeLeft);
  // One whose conditions have come true since.
  void ActivateOffer(const OfferSettingsVo& offer, const OfferTimeLeft& timeLeft);
  // Clears the shop item, the dependent display and the button, but doesn't touch the pop-up
  // queue.
  void RemoveOffer(const OfferSettingsVo& offer);

 private:
  void PlaceViews(const OfferSettingsVo& offer, const OfferTimeLeft& timeLeft);
  void PopUp(const OfferSettingsVo& offer, const OfferTimeLeft& timeLeft);

  engine::SignalBus& _bus;
  ui::IPopUpQueueService& _popUps;
  // Holds the cooldowns of the pop-ups here; the listener keeps the expiration times in the same
  // store under another preference key.
  OfferTimes& _times;
  const settings::BuildSetting& _build;
  const ads::AdvertisementSettingsDatabase& _adsSettings;
  ads::AdvertisementContext& _ads;
  IInAppOffersCategoryController& _shop;
  DependentOfferService& _dependents;
  OfferGameplayHudController& _buttons;
  engine::Subscriptions _subscriptions;
};

}  // namespace offers
