/*
 * Declares the shop for hard currency, whose purchases outlive a single call: they are confirmed
 * by the player, kept in the journal and finished by a signal. The journal is the shared state, as
 * it ties the answer to the request and holds back a new purchase while one is waiting.
 */
#pragma once

#include "engine/Hooks.h"
#include "features/economy/EconomySignals.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/IHardShopService.h"
#include "features/economy/NuvelUtils.h"
#include "features/economy/PurchaseSettings.h"
#include "net/IAnalyticsWrapper.h"
#include "net/Journal.h"

namespace economy {

class HardShopService : public IHardShopService, public engine::IInitializable {
 public:
  HardShopService(engine::SignalBus& bus, engine::Timers& timers, net::Journal& journal,
                  net::IWebSockets& webSockets, net::IAnalyticsWrapper& analytics,
                  ICurrencyService& currencies, const NuvelUtils& prices,
                  const SkillPurchaseDatabase& skillPurchases)
      : _bus(bus),
        _timers(timers),
        _journal(journal),
        _webSockets(webSockets),
        _analytics(analytics),
        _currencies(currencies),
        _prices(prices),
        _skillPurchases(skillPurchases) {}

  void Initialize() override;

  // True means that the confirmation was asked for, not that anything was bought.
  bool BuyProduct(HardPlace place, const FractionalCurrency& price, const std::string& what) override;
  bool BuyProduct(unit_shop::UnitShopEntity& unit, HardPlace place, const FractionalCurrency& price,
                  const std::string& what) override;
  // The journal knows only that something waits; _place narrows it down, so a purchase waiting for
  // Shop gives false for another place.
  bool IsWaiting(HardPlace place) const override { return IsWaiting() && _place == place; }
  bool CurrencyCheck(const FractionalCurrency& price, bool isStablePrice) override;
  bool SubtractCurrency(const core::Decimal& value) override;

 private:
  // What the journal keeps.
  struct Purchase {
    HardPlace Place = HardPlace::Shop;
    // Before the conversion by the coefficient.
    core::Decimal Price;
    // Stays 0 if the purchase isn't for a unit.
    int UnitId = 0;
    std::string What;

    JSON_FIELDS(Place, Price, UnitId, What)
  };
  // Keeps these entries apart from those of SciencePurchaseService, which uses a kind of its own.
  static constexpr const char* Kind = "purchase";

  bool IsWaiting() const { return _journal.IsWaiting(Kind); }
  // Also reports the click, so call it once per attempt.
  bool MayBuy(HardPlace place, const FractionalCurrency& price);
  void OnSold(const SignalBuyProduct& signal);
  void Deliver(const Purchase& purchase);

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  net::Journal& _journal;
  net::IWebSockets& _webSockets;
  net::IAnalyticsWrapper& _analytics;
  ICurrencyService& _currencies;
  const NuvelUtils& _prices;
  const SkillPurchaseDatabase& _skillPurchases;
  HardPlace _place = HardPlace::Shop;  // of the last confirmed purchase
  engine::Subscriptions _subscriptions;
};

}  // namespace economy
