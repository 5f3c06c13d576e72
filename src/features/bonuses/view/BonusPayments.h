#pragma once

#include "features/ads/IAdsProvider.h"
#include "features/ads/IAdsStateListener.h"
#include "features/economy/IHardCurrencyUseService.h"
#include "features/economy/IHardShopService.h"
#include "features/economy/NuvelUtils.h"
#include "ui/RibbonedButtonView.h"

namespace bonuses {

// What the windows that give a bonus share: it is also to be had for a video or for hard currency.
class BonusPayments {
 public:
  BonusPayments(economy::IHardShopService& shop, economy::IHardCurrencyUseService& account,
                economy::NuvelUtils& prices, ads::AdvertisementContext& ads, ads::IAdsProvider* videos)
      : _shop(shop), _account(account), _prices(prices), _ads(ads), _videos(videos) {}

  // The button's ribbon says what it costs, also when that changes.
  engine::Subscription ShowPrice(ui::RibbonedButtonView& button, int price);
  // Asks the player. `what` is for SignalDebitHardPlace, with which the bonus is given.
  void Buy(economy::HardPlace place, int price, const std::string& what = "");
  // Until the server has answered, the window that sells it takes no other wish.
  bool IsWaiting(economy::HardPlace place) const { return _shop.IsWaiting(place); }

  ads::EAdsState AdsState() const { return ads::PresentAdsState(_ads); }
  // The reward comes after the video, or at once when there is none. It is told whether one was watched.
  void Watch(std::function<void(bool isWatched)> reward);

 private:
  economy::IHardShopService& _shop;
  economy::IHardCurrencyUseService& _account;
  economy::NuvelUtils& _prices;
  ads::AdvertisementContext& _ads;
  ads::IAdsProvider* const _videos;
};

}  // namespace bonuses
