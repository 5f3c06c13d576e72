/*
 * Declares the shop window in three layers: the widgets, the controller that drives them, and the
 * window type that puts the controller under a window name. The controller receives its list
 * through IShopController and hands purchases to IUnitShopService, so it keeps no prices or
 * balances itself. What it does keep are plain pointers to units and cells that it doesn't own.
 */
#pragma once

#include "core/ISettingsService.h"
#include "engine/ui/LongList.h"
#include "features/ads/IAdsProvider.h"
#include "features/ads/IAdsStateListener.h"
#include "features/economy/CurrencyObserverView.h"
#include "features/economy/IHardCurrencyUseService.h"
#include "features/quests/IGameEventManager.h"
#include "features/unit_shop/IShopController.h"
#include "features/unit_shop/IUnitShopService.h"
#include "features/unit_shop/view/UnitShopItemView.h"
#include "features/unit_shop/view/UnitShopStatusPainter.h"
#include "net/IAnalyticsWrapper.h"
#include "ui/SliderSwitcherView.h"
#include "ui/UiCollections.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace unit_shop {

class UnitShopView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button Close{this, "close"};
  ui::LongList<UnitShopItemView> Scroll{this, "scroll"};
  ui::Nested<ui::SliderSwitcherView> ShowLowLevelCats{this, "showLowLevelCats"};
  ui::Object ShowBestText{this, "showBestText"};
  ui::Object ShowAllText{this, "showAllText"};

 private:
  // Stands before SoftCurrency, which is built from it, because members are constructed in the
  // order of their declaration.
  ui::Text _softText{this, "softCurrency"};

 public:
  economy::CurrencyObserverView SoftCurrency{_softText};
};

// One object behind several interfaces: FixedTick drives the coin counter and the dimming of
// cells, CurrencyViews offers that counter for the Soft currency, and SetVisibleItems takes in the
// list.
class UnitShopController : public ui::UiController<UnitShopView>,
                           public engine::IInitializable,
                           public engine::IFixedTickable,
                           public economy::ICurrencyObserver,
                           public IShopController {
 public:
  UnitShopController(UnitShopView& view, UnitShopContext& shop, IUnitShopService& service,
                     const UnitShopStatusPainter& painter, engine::SignalBus& bus,
                     core::ISettingsService& settings, const ui::SliderSwitcherDatabase& switches,
                     economy::IHardCurrencyUseService& hardCurrency, economy::NuvelUtils& hardPrices,
                     ads::AdvertisementContext& ads, ads::IAdsProvider* videos,
                     quests::IGameEventManager* counters, net::IAnalyticsWrapper& analytics)
      : UiController(view),
        _shop(shop),
        _service(service),
        _painter(painter),
        _bus(bus),
        _settings(settings),
        _switches(switches),
        _hardCurrency(hardCurrency),
        _hardPrices(hardPrices),
        _ads(ads),
        _videos(videos),
        _counters(counters),
        _analytics(analytics) {}

  void Initialize() override;
  void FixedTick() override;
  std::vector<economy::CurrencyView> CurrencyViews() override {
    return {{economy::ECurrencyType::Soft, View.SoftCurrency}};
  }
  void SetVisibleItems(std::vector<UnitShopEntity*> units) override;

 protected:
  void OnShow() override;

 private:
  void OnClick(UnitShopEntity& unit);
  void OnFreeTaken(bool isCounted);
  void WatchVideo(UnitShopEntity& unit);
  void ToggleLowLevelCats();
  void SetStyleSwitcher();
  void StartTutorial();

  UnitShopContext& _shop;
  IUnitShopService& _service;
  const UnitShopStatusPainter& _painter;
  engine::SignalBus& _bus;
  core::ISettingsService& _settings;
  const ui::SliderSwitcherDatabase& _switches;
  economy::IHardCurrencyUseService& _hardCurrency;
  economy::NuvelUtils& _hardPrices;
  ads::AdvertisementContext& _ads;
  // May be null: the unit is then given without a video.
  ads::IAdsProvider* const _videos;
  // May be null: free units are then not counted.
  quests::IGameEventManager* const _counters;
  net::IAnalyticsWrapper& _analytics;

  // Kept so that a change of language or of hard prices can redraw the same list. The units must
  // stay alive as long as they are in it.
  std::vector<UnitShopEntity*> _visible;
  std::vector<UnitShopItemView*> _cells;  // as many as the screen holds
  // The cell pressed last, or null before the first press. It stays set after the click, since
  // SignalBuyUnit may come later than the press, for example after a video.
  UnitShopItemView* _pressed = nullptr;
  // Declared last and so destroyed first, before the lists that its callbacks use.
  engine::Subscriptions _subscriptions;
};

// Adds nothing to PopUpOf; it only gives this set of arguments a name of its own.
struct UnitShopWindow
    : ui::PopUpOf<ui::WindowNames::UNIT_SHOP, UnitShopController, ui::EScreenPart::TutorialFinger> {};

}  // namespace unit_shop
