/*
 * Copies the limits for typed amounts from the server's configuration into the deposit context. An
 * empty list leaves the present limits as they are.
 */
#pragma once

#include "features/wallet/DepositContext.h"
#include "net/ConfigService.h"

namespace wallet {

class DepositLimitConfigStrategy : public net::IConfigStrategy {
 public:
  explicit DepositLimitConfigStrategy(DepositContext& context) : _context(context) {}

  // Only the first row counts.
  void ProcessConfig(const net::ConfigListValue& config) override {
    if (config.depositLimits.empty()) return;
    const DepositLimitConfigValue& limits = config.depositLimits.front();
    // Found by its lower limit, which is written below, so a second configuration replaces the
    // values of the first instead of adding another entity.
    DepositEntity* entity = _context.LowerLimitEntity();
    (entity ? *entity : _context.CreateEntity())
        .ReplaceLowerLimit(limits.lowerLimit)
        .ReplaceUpperLimit(limits.upperLimit)
        .ReplaceMaxIntegerCharacters(limits.maxIntegerCharactersAmount)
        .ReplaceMaxFractionCharacters(limits.maxFractionCharactersAmount);
  }

 private:
  DepositContext& _context;
};

}  // namespace wallet
