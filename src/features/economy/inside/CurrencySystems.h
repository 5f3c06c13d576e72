/*
 * Declares the systems that carry hard currency from the server's separate balances to the sums
 * the player sees, and those that set the start values and connect the views. The sum systems
 * react to added fractional amounts and share one context, through which one's result becomes the
 * next one's input. Their order in the frame therefore matters: parts first, then Game and Wallet,
 * then Total.
 */
#pragma once

#include "ecs/ReactiveSystemPooled.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/economy/ICurrencyObserver.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/inside/EconomySettings.h"

namespace economy {

// Gives the other systems balances to find, so it has to run before they do.
class CurrencyInitializeSystem : public ecs::System {
 public:
  CurrencyInitializeSystem(CurrencyContext& currencies, const DefaultCurrencyValuesDatabase& defaults)
      : _currencies(currencies), _defaults(defaults) {}
  void Initialize() override;

 private:
  CurrencyContext& _currencies;
  const DefaultCurrencyValuesDatabase& _defaults;
};

// Keeps a balance that is the sum of two the server tells.
class HardBalanceSumSystem : public ecs::ReactiveSystemPooled<CurrencyEntity> {
 protected:
  // Any fractional amount wakes the system, its own result included; Filter then lets just the two
  // parts through.
  HardBalanceSumSystem(CurrencyContext& currencies, ECurrencyType sum, EHardCurrencyType a,
                       EHardCurrencyType b)
      : ReactiveSystemPooled(currencies, {CurrencyMatcher::FractionalCurrencyAmount.Added()}),
        _currencies(currencies),
        _sum(sum),
        _a(a),
        _b(b) {}

 private:
  bool Filter(const CurrencyEntity& balance) override;
  void Execute(const ecs::Batch<CurrencyEntity>&) override;

  CurrencyContext& _currencies;
  // Where the result goes. It has a currency type, while the two parts are told apart by subtype.
  const ECurrencyType _sum;
  const EHardCurrencyType _a;
  const EHardCurrencyType _b;
};

// Game is what purchases are checked against, so PHard counts towards a price as well as Hard.
class GameBalanceAddedSystem : public HardBalanceSumSystem {
 public:
  explicit GameBalanceAddedSystem(CurrencyContext& currencies)
      : HardBalanceSumSystem(currencies, ECurrencyType::Game, EHardCurrencyType::Hard,
                             EHardCurrencyType::PHard) {}
};

// Kept apart from Game, so what is in here doesn't help to pay a price in Game.
class WalletBalanceAddedSystem : public HardBalanceSumSystem {
 public:
  explicit WalletBalanceAddedSystem(CurrencyContext& currencies)
      : HardBalanceSumSystem(currencies, ECurrencyType::Wallet, EHardCurrencyType::WHard,
                             EHardCurrencyType::PwHard) {}
};

// Runs after these two, so that all sums settle in one frame.
class TotalBalanceAddedSystem : public ecs::ReactiveSystemPooled<CurrencyEntity> {
 public:
  // Has the same trigger as the two sums, but its Filter goes by currency type, so it reacts to
  // their results and not to the server's parts.
  TotalBalanceAddedSystem(CurrencyContext& currencies, engine::SignalBus& bus)
      : ReactiveSystemPooled(currencies, {CurrencyMatcher::FractionalCurrencyAmount.Added()}),
        _currencies(currencies),
        _bus(bus) {}

 private:
  bool Filter(const CurrencyEntity& balance) override;
  void Execute(const ecs::Batch<CurrencyEntity>&) override;

  CurrencyContext& _currencies;
  // Tells listeners that Total has been written, so they needn't watch the entities.
  engine::SignalBus& _bus;
};

// Lets the screens' views follow the balances.
class GameCurrencyInitializeSystem : public ecs::System, public engine::IDisposable {
 public:
  // Takes the service and not the context, so that a view of an unknown balance ends in an
  // exception with the type's name.
  GameCurrencyInitializeSystem(ICurrencyService& currencies, std::vector<ICurrencyObserver*> observers)
      : _currencies(currencies), _observers(std::move(observers)) {}
  void Initialize() override;
  // Undoes Initialize, so that the views no longer follow entities once the scene is gone.
  void Dispose() override;

 private:
  ICurrencyService& _currencies;
  // Not owned. The observers must outlive Dispose, which calls them once more.
  const std::vector<ICurrencyObserver*> _observers;
};

}  // namespace economy
