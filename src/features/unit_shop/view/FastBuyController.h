/*
 * Splits the quick-purchase button in two: a view that is tied to one shop unit and writes that
 * unit's price, and a controller that picks the unit, handles the click and dims the button. The
 * unit is kept in the view's link and not in the controller, so the controller asks the view
 * whether there is one before it buys. Signals and clicks have no effect until Initialize has
 * subscribed to them.
 */
#pragma once

#include "ecs/LinkableView.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/board/SpriteUnitsDatabase.h"
#include "features/tutorial/ElementViews.h"
#include "features/unit_shop/IUnitShopService.h"
#include "features/unit_shop/UnitShopSignals.h"
#include "features/unit_shop/UnitShopStyles.h"
#include "ui/UiView.h"

namespace unit_shop {

// Buys one unit straight from the home screen. It is hidden until there is one to buy.
class FastBuyButtonView : public ui::UiView,
                          public ecs::LinkableView<UnitShopEntity>,
                          public ICurrentCurrencyAddedListener {
 public:
  using UiView::UiView;
  ui::Button Button{this, "button"};
  tutorial::SelectElementView SelectElement{&Button};
  ui::Image ItemIconImage{this, "itemIconImage"};
  ui::Text ItemPrice{this, "itemPrice"};
  ui::Image LevelColor{this, "levelColor"};
  ui::Text PellorLevel{this, "pellorLevel"};

  void OnCurrentCurrencyAdded(UnitShopEntity& unit, const core::BigInteger& value) override;

 private:
  void Listen(UnitShopEntity& unit) override;
  void Clear() override {}
};

class FastBuyController : public engine::IInitializable, public engine::ITickable {
 public:
  FastBuyController(FastBuyButtonView& view, IUnitShopService& service,
                    const board::SpriteUnitsDatabase& sprites, const UnitLevelColorDatabase& levelColors,
                    engine::SignalBus& bus)
      : _view(view), _service(service), _sprites(sprites), _levelColors(levelColors), _bus(bus) {}

  void Initialize() override;
  void Tick() override;

 private:
  void OnNewFastBuyUnit(const SignalNewFastBuyUnit& signal);
  void OnFastItemBuy();

  FastBuyButtonView& _view;
  IUnitShopService& _service;
  const board::SpriteUnitsDatabase& _sprites;
  const UnitLevelColorDatabase& _levelColors;
  engine::SignalBus& _bus;
  // Declared last and so destroyed first, while the other fields that its callbacks use still
  // exist.
  engine::Subscriptions _subscriptions;
};

}  // namespace unit_shop
