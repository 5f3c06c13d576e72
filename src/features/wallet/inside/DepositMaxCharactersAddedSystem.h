/*
 * Derives the longest input allowed from the limits on integer and fraction characters whenever
 * one of them is set.
 */
#pragma once

#include "ecs/ReactiveSystemPooled.h"
#include "features/wallet/DepositContext.h"

namespace wallet {

class DepositMaxCharactersAddedSystem : public ecs::ReactiveSystemPooled<DepositEntity> {
 public:
  explicit DepositMaxCharactersAddedSystem(DepositContext& deposit)
      : ReactiveSystemPooled(deposit, {DepositMatcher::MaxIntegerCharacters.Added(),
                                       DepositMatcher::MaxFractionCharacters.Added()}),
        _deposit(deposit) {}

 private:
  // The two limits are set one after the other, and Execute needs both.
  bool Filter(const DepositEntity& limits) override {
    return !limits.IsDestroyed() && limits.HasMaxIntegerCharacters() && limits.HasMaxFractionCharacters();
  }
  void Execute(const ecs::Batch<DepositEntity>&) override {
    constexpr int point = 1;
    // With 6 integer and 2 fraction characters this gives 6 + 2 + 1 = 9, the 1 being room for the
    // point.
    _deposit.ReplaceMaxInputCharacters(_deposit.MaxIntegerCharacters().Value +
                                       _deposit.MaxFractionCharacters().Value + point);
  }

  DepositContext& _deposit;
};

}  // namespace wallet
