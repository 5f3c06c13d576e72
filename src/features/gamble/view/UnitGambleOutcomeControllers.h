// The two windows in which a duel ends. They lie over it, so that the dice are still seen.
#pragma once

#include "features/ads/IAdsProvider.h"
#include "features/ads/IAdsStateListener.h"
#include "features/economy/EconomySignals.h"
#include "features/economy/IHardCurrencyUseService.h"
#include "features/economy/IHardShopService.h"
#include "features/economy/NuvelUtils.h"
#include "features/gamble/view/UnitGambleController.h"
#include "features/quests/IGameEventManager.h"
#include "net/IAnalyticsWrapper.h"

namespace gamble {

class UnitGambleWinView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image UnitImage{this, "unitImage"};
  ui::Button CloseButton{this, "closeButton"};
  ui::Button ClaimButton{this, "claimButton"};
};

// The prize is a box with one more cat of the same level. It waits on the board already.
class UnitGambleWinController : public ui::UiController<UnitGambleWinView>, public engine::IInitializable {
 public:
  UnitGambleWinController(UnitGambleWinView& view, engine::SignalBus& bus, board::ItemContext& items,
                          const board::SpriteUnitsDatabase& sprites)
      : UiController(view), _bus(bus), _items(items), _sprites(sprites) {}

  void Initialize() override;

 private:
  void Claim();

  engine::SignalBus& _bus;
  board::ItemContext& _items;
  const board::SpriteUnitsDatabase& _sprites;
  core::Uid _unitUid = core::Uid::Empty;
  engine::Subscriptions _subscriptions;
};

class UnitGambleWinWindow : public ui::WindowBase {
 public:
  std::string_view Name() const override { return ui::WindowNames::UNIT_GAMBLE_WIN; }
  void AddControllers() override;
};

class UnitGambleLoseView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image PlayerUnit{this, "playerUnit"};
  ui::Image CurrencyImage{this, "currencyImage"};
  ui::Text UnitPrice{this, "unitPrice"};
  ui::Button CloseButton{this, "closeButton"};
  ui::Button BuyButton{this, "buyButton"};
  ui::Button AdButton{this, "adButton"};
  ui::Button AdOfferButton{this, "adOfferButton"};

  void SetActiveButtons(ads::EAdsState state);
  void SetBuyButtonVisuals(bool isByHard, const std::string& price);
};

// The lost cat can be bought back. For a video, only those come back that cost coins, and a few times a day:
// with nothing at risk, duels would lead to the last cat within two hours.
class UnitGambleLoseController : public ui::UiController<UnitGambleLoseView>,
                                 public engine::IInitializable,
                                 public ads::IAdsStateListener {
 public:
  UnitGambleLoseController(UnitGambleLoseView& view, engine::SignalBus& bus,
                           const board::SpriteUnitsDatabase& sprites, unit_shop::IUnitShopService& shop,
                           economy::IHardCurrencyUseService& account, economy::IHardShopService& hardShop,
                           const economy::NuvelUtils& prices, ads::IAdsProvider& videos,
                           ads::AdvertisementContext& ads, quests::IGameEventManager& counters,
                           net::IAnalyticsWrapper& analytics)
      : UiController(view),
        _bus(bus),
        _sprites(sprites),
        _shop(shop),
        _account(account),
        _hardShop(hardShop),
        _prices(prices),
        _videos(videos),
        _ads(ads),
        _counters(counters),
        _analytics(analytics) {}

  void Initialize() override;
  void SetAdsState(ads::EAdsState state) override;

 private:
  void OnOpened(const SignalUnitGambleOpened& signal);
  void Buy();
  void Watch();
  // As a present.
  void TakeBack();

  engine::SignalBus& _bus;
  const board::SpriteUnitsDatabase& _sprites;
  unit_shop::IUnitShopService& _shop;
  economy::IHardCurrencyUseService& _account;
  economy::IHardShopService& _hardShop;
  const economy::NuvelUtils& _prices;
  ads::IAdsProvider& _videos;
  ads::AdvertisementContext& _ads;
  quests::IGameEventManager& _counters;
  net::IAnalyticsWrapper& _analytics;
  int _unitLevel = 0;
  std::string _receipt;  // tells the purchase of this cat from others
  economy::ECurrencyType _currency = economy::ECurrencyType::Free;  // of the price
  engine::Subscriptions _subscriptions;
};

class UnitGambleLoseWindow : public ui::WindowBase {
 public:
  std::string_view Name() const override { return ui::WindowNames::UNIT_GAMBLE_LOSE; }
  void AddControllers() override;
};

}  // namespace gamble
