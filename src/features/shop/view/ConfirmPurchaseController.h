/*
 * Declares the window that asks before a purchase: a view bound by name to the window's parts, and
 * a controller that fills it. What the controller shows comes through references that have to
 * outlive it. The callback is its own copy, kept until the player answers.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/board/SpriteUnitsDatabase.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/NuvelUtils.h"
#include "features/shop/ConfirmPurchaseWindow.h"
#include "features/shop/PurchaseSignals.h"
#include "ui/AIconsDatabase.h"
#include "ui/UiController.h"
#include "ui/localization/ILocalization.h"

namespace shop {

// One layout serves three kinds of purchase: the controller switches TextItem, UnitItem and
// ScienceItem with each alert, so what the last purchase showed doesn't stay.
class ConfirmPurchaseView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Text HeaderText{this, "headerText"};
  ui::Object TextItem{this, "textItem"};  // for what has no picture
  ui::Object UnitItem{this, "unitItem"};
  ui::Image ItemSprite{this, "itemSprite"};
  ui::Text UnitLevelText{this, "unitLevelText"};
  ui::Text UnitName{this, "unitName"};
  ui::Text Income{this, "income"};
  ui::Object ScienceItem{this, "scienceItem"};
  ui::Image RewardIcon{this, "rewardIcon"};
  ui::Text RewardCount{this, "rewardCount"};
  ui::Text Balance{this, "balance"};
  ui::Text ValueText{this, "valueText"};
  ui::Button BuyButton{this, "buyButton"};
  ui::Button CloseButton{this, "closeButton"};
};

class ConfirmPurchaseController : public ui::UiController<ConfirmPurchaseView>,
                                  public engine::IInitializable {
 public:
  ConfirmPurchaseController(ConfirmPurchaseView& view, engine::SignalBus& bus,
                            const ui::ILocalizationProvider& texts, const board::SpriteUnitsDatabase& cats,
                            const ui::ShopIconsDatabase& packs, const economy::NuvelUtils& prices,
                            economy::ICurrencyService& currencies)
      : UiController(view),
        _bus(bus),
        _texts(texts),
        _cats(cats),
        _packs(packs),
        _prices(prices),
        _currencies(currencies) {}

  // Has to run before the first alert is fired, since it is the alert's handler that opens the
  // window.
  void Initialize() override;

 private:
  void OnConfirmPurchase(const SignalConfirmPurchaseAlert& alert);
  // Called for an alert and again at each SignalBalanceWithRoundingUpdate, so the figure follows
  // the balance while the player makes up his mind.
  void ShowBalance();
  // The two overloads fill their own item and the header; OnConfirmPurchase decides which parts
  // are visible.
  void Show(const unit_shop::UnitShopEntity& unit);
  void Show(const economy::ScienceExchangeVo& pack);
  void OnOkClick();
  void OnCancelClick();

  engine::SignalBus& _bus;
  const ui::ILocalizationProvider& _texts;
  const board::SpriteUnitsDatabase& _cats;
  const ui::ShopIconsDatabase& _packs;
  const economy::NuvelUtils& _prices;
  economy::ICurrencyService& _currencies;
  // Null until the first alert, and again once the player has tapped either button.
  std::function<void()> _callback;
  engine::Subscriptions _subscriptions;
};

}  // namespace shop
