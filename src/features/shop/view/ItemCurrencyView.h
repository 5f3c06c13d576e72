#pragma once

#include "ui/UiView.h"

namespace shop {

// A pack of gems or science points, wherever it is sold.
class ItemCurrencyView : public ui::UiView {
 public:
  using UiView::UiView;

  ui::Image CountIcon{this, "countIcon"};
  ui::Image RewardIcon{this, "rewardIcon"};
  ui::Text RewardCount{this, "rewardCount"};
  ui::Text DiscountText{this, "discountText"};
  ui::Button Button{this, "button"};
  ui::Image PriceIcon{this, "priceIcon"};
  ui::Text Price{this, "price"};
  ui::Object Shadow{this, "shadow"};  // over what can't be bought yet
  ui::Text LockText{this, "lockText"};

  template <class TBuy>
  void OnBuy(TBuy buy) {
    _buying = Button.OnClick(std::move(buy));
  }

 private:
  engine::Subscription _buying;
};

}  // namespace shop
