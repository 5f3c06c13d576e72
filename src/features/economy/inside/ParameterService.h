/*
 * Applies bonuses to the shared parameter entities and takes them back through one common path.
 */
#pragma once

#include "features/economy/IParameterService.h"
#include "features/economy/ParameterContext.h"

namespace economy {

class ParameterService : public IParameterService {
 public:
  explicit ParameterService(ParameterContext& parameters) : _parameters(parameters) {}

  void Add(const ParameterVo& parameter) override { Change(parameter, parameter.value); }
  // Undoes Add only if it gets the same type, operation and value, since nothing remembers what
  // was added.
  void Remove(const ParameterVo& parameter) override { Change(parameter, -parameter.value); }

 private:
  void Change(const ParameterVo& parameter, const core::BigDecimal& amount);

  ParameterContext& _parameters;
};

}  // namespace economy
