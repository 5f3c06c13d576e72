/*
 * Puts prices on buttons and leads a wish for a bonus either to the hard currency shop or to a
 * video, whose outcome goes to the caller's callback.
 */
#include "features/bonuses/view/BonusPayments.h"

namespace bonuses {

// The callback keeps a reference to the button, so the subscription must not outlive it.
engine::Subscription BonusPayments::ShowPrice(ui::RibbonedButtonView& button, int price) {
  button.RibbonIcon.Set("icons/hard");
  return _prices.OnUpdate(
      [this, &button, price] { button.RibbonText.Set(_prices.GetCalculatedValue(price).ToString()); });
}

void BonusPayments::Buy(economy::HardPlace place, int price, const std::string& what) {
  _account.UseHardCurrency([&] { _shop.BuyProduct(place, {economy::ECurrencyType::Game, price}, what); });
}

void BonusPayments::Watch(std::function<void(bool isWatched)> reward) {
  if (!_videos) return reward(false);
  _videos->ShowRewardedAd([reward] { reward(true); }, [reward] { reward(false); });
}

}  // namespace bonuses
