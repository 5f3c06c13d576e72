/*
 * Creates the starting balances, forms the sums of hard currency and links views to the results. A
 * changed part leads to Game or Wallet, and a change of these to Total, after which a signal tells
 * that the sums are ready. The balances must exist before the sums are formed and before views are
 * linked.
 */
#include "features/economy/inside/CurrencySystems.h"

#include "features/economy/CurrencyEntities.h"
#include "features/economy/EconomySignals.h"

namespace economy {

void CurrencyInitializeSystem::Initialize() {
  for (const DefaultCurrencyValueVo& value : _defaults.Values) {
    CreateEntityWithType(_currencies, engine::BigInteger(value.Value), value.CurrencyType);
  }
  // All five start at 0 because the sum systems look their parts up without a check, and a server
  // reply may name just some of them.
  for (const auto type : {EHardCurrencyType::Hard, EHardCurrencyType::PHard, EHardCurrencyType::WHard,
                          EHardCurrencyType::PwHard, EHardCurrencyType::BHard}) {
    CreateEntityWithSubType(_currencies, 0, type);
  }
}

bool HardBalanceSumSystem::Filter(const CurrencyEntity& balance) {
  // The sum is found by its type and the parts by their subtype, so entities without a subtype are
  // passed over.
  if (balance.IsDestroyed() || !balance.HasCurrencySubtype()) return false;
  const EHardCurrencyType type = balance.CurrencySubtype().Value;
  return type == _a || type == _b;
}

// The batch is just the trigger. Both parts are read afresh, so Hard 5 and PHard 2 give Game 7
// whichever of them changed.
void HardBalanceSumSystem::Execute(const ecs::Batch<CurrencyEntity>&) {
  const auto balance = [this](EHardCurrencyType type) {
    return _currencies.GetEntityWithCurrencySubtype(type)->FractionalCurrencyAmount().Value;
  };
  CreateEntityWithType(_currencies, balance(_a) + balance(_b), _sum);
}

bool TotalBalanceAddedSystem::Filter(const CurrencyEntity& balance) {
  if (balance.IsDestroyed() || !balance.HasCurrencyType()) return false;
  const ECurrencyType type = balance.CurrencyType().Value;
  // Total isn't among these, so writing it doesn't start this system again.
  return type == ECurrencyType::Game || type == ECurrencyType::Wallet;
}

void TotalBalanceAddedSystem::Execute(const ecs::Batch<CurrencyEntity>&) {
  const auto balance = [this](ECurrencyType type) {
    return _currencies.GetEntityWithCurrencyType(type)->FractionalCurrencyAmount().Value;
  };
  CreateEntityWithType(_currencies, balance(ECurrencyType::Game) + balance(ECurrencyType::Wallet),
                       ECurrencyType::Total);
  // Fired once per run, even when Game and Wallet have both changed.
  _bus.Fire(SignalBalanceWithRoundingUpdate{});
}

void GameCurrencyInitializeSystem::Initialize() {
  for (ICurrencyObserver* observer : _observers) {
    for (const CurrencyView& view : observer->CurrencyViews()) {
      // GetCurrency throws for a balance that doesn't exist yet.
      view.View.Relink(_currencies.GetCurrency(view.Type));
    }
  }
}

void GameCurrencyInitializeSystem::Dispose() {
  for (ICurrencyObserver* observer : _observers) {
    // Asks the observers for their views again, so they must still be alive here.
    for (const CurrencyView& view : observer->CurrencyViews()) view.View.Unlink();
  }
}

}  // namespace economy
