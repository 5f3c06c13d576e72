/*
 * Declares the purchase of science packs as a service with two reactive systems around one action
 * entity. The service creates the action, the systems check it and ask the player, and the second
 * one calls back into the service's Order. The order of the two systems matters, since the check
 * stops a purchase only by destroying the action before the other filters it.
 */
#pragma once

#include "core/ActionContext.h"
#include "ecs/ReactiveSystemPooled.h"
#include "engine/Hooks.h"
#include "features/economy/EconomySignals.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/IHardCurrencyUseService.h"
#include "features/economy/ISciencePurchaseService.h"
#include "features/economy/NuvelUtils.h"
#include "features/economy/PurchaseSettings.h"
#include "net/Journal.h"

namespace economy {

// Stands at both ends of the purchase: it starts the action and settles the answer, while the
// steps between belong to the systems below.
class SciencePurchaseService : public ISciencePurchaseService, public engine::IInitializable {
 public:
  SciencePurchaseService(core::ActionContext& actions, engine::SignalBus& bus, net::Journal& journal,
                         net::IWebSockets& webSockets, ICurrencyService& currencies,
                         IHardCurrencyUseService& hardCurrency, const NuvelUtils& prices)
      : _actions(actions),
        _bus(bus),
        _journal(journal),
        _webSockets(webSockets),
        _currencies(currencies),
        _hardCurrency(hardCurrency),
        _prices(prices) {}

  void Initialize() override;

  // Only starts the purchase; an unauthorized player gets no action entity, and no currency moves
  // before OnSold.
  void BuyScience(const std::string& key) override;
  // The player has agreed.
  void Order(const std::string& key);

 private:
  // Relies on the entry that Order has noted, as the signal's request id is looked up in the
  // journal.
  void OnSold(const SignalOnBuyScience& signal);

  core::ActionContext& _actions;
  engine::SignalBus& _bus;
  net::Journal& _journal;
  net::IWebSockets& _webSockets;
  ICurrencyService& _currencies;
  IHardCurrencyUseService& _hardCurrency;
  const NuvelUtils& _prices;
  std::string _request;  // the last one
  engine::Subscriptions _subscriptions;
};

// Shared trigger and filter, so that both systems pick up the same actions and differ only in what
// they do with them.
class ABuyScienceSystem : public ecs::ReactiveSystemPooled<core::ActionEntity> {
 protected:
  explicit ABuyScienceSystem(core::ActionContext& actions)
      : ReactiveSystemPooled(actions, {core::ActionMatcher::BuyScience.Added()}) {}

 private:
  bool Filter(const core::ActionEntity& action) override {
    // The destroyed check is the link between the two systems: what the first one drops, the
    // second one never executes.
    return action.HasBuyScience() && !action.IsDestroyed();
  }
};

// Drops the requests that the player can't pay for.
class CheckHardOnSciencePurchaseSystem : public ABuyScienceSystem {
 public:
  CheckHardOnSciencePurchaseSystem(core::ActionContext& actions, engine::SignalBus& bus,
                                   ICurrencyService& currencies, const NuvelUtils& prices,
                                   const ScienceExchangeDatabase& packs)
      : ABuyScienceSystem(actions), _bus(bus), _currencies(currencies), _prices(prices), _packs(packs) {}

 private:
  void Execute(core::ActionEntity& action) override;

  // Goes to CheckBalance along with the price.
  engine::SignalBus& _bus;
  ICurrencyService& _currencies;
  // The pack's price is converted before the check, to be compared in the same terms in which
  // OnSold charges it.
  const NuvelUtils& _prices;
  const ScienceExchangeDatabase& _packs;
};

// Runs after the check, in the same pass.
class SciencePurchaseSystem : public ABuyScienceSystem {
 public:
  SciencePurchaseSystem(core::ActionContext& actions, engine::SignalBus& bus, SciencePurchaseService& service,
                        const ScienceExchangeDatabase& packs)
      : ABuyScienceSystem(actions), _bus(bus), _service(service), _packs(packs) {}

 private:
  void Execute(core::ActionEntity& action) override;

  engine::SignalBus& _bus;
  // The concrete class and not the interface, since Order is no override.
  SciencePurchaseService& _service;
  const ScienceExchangeDatabase& _packs;
};

}  // namespace economy
