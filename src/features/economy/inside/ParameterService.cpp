/*
 * Adds a signed amount to the Add or the Multiplier of a parameter's entity.
 */
#include "features/economy/inside/ParameterService.h"

namespace economy {

void ParameterService::Change(const ParameterVo& parameter, const core::BigDecimal& amount) {
  ParameterEntity* entity = _parameters.GetEntityWithType(parameter.type);
  const bool isKnown =
      parameter.operationType == EOperationType::Add || parameter.operationType == EOperationType::Multiply;
  // Checked before the first write, so a throw leaves the parameters as they were.
  if (!entity || !isKnown)
    throw std::out_of_range("[ParameterService] There is no such parameter or operation");
  if (parameter.operationType == EOperationType::Add) {
    entity->ReplaceAdd(entity->Add().Value + amount);
  } else {
    // Multipliers add up: 1 raised by 0.5 and 0.25 gives 1.75, not 1.875.
    entity->ReplaceMultiplier(entity->Multiplier().Value + amount);
  }
}

}  // namespace economy
