/*
 * Copies the server's deposit limits onto one entity, which is found by its lower limit and
 * created when there is none, so a repeated configuration updates it instead of adding a second.
 */
#pragma once

#include "features/wallet/DepositContext.h"
#include "session/server/ConfigService.h"

namespace session {

class DepositLimitConfigStrategy : public IConfigStrategy {
 public:
  explicit DepositLimitConfigStrategy(wallet::DepositContext& context) : _context(context) {}

  // Only the first row counts.
  void ProcessConfig(const ConfigListValue& config) override {
    // An empty list leaves the limits of an earlier configuration as they are.
    if (config.depositLimits.empty()) return;
    const wallet::DepositLimitConfigValue& limits = config.depositLimits.front();
    wallet::DepositEntity* entity = _context.LowerLimitEntity();
    (entity ? *entity : _context.CreateEntity())
        .ReplaceLowerLimit(limits.lowerLimit)
        .ReplaceUpperLimit(limits.upperLimit)
        .ReplaceMaxIntegerCharacters(limits.maxIntegerCharactersAmount)
        .ReplaceMaxFractionCharacters(limits.maxFractionCharactersAmount);
  }

 private:
  wallet::DepositContext& _context;
};

}  // namespace session
