/*
 * Creates the parameter entities from the defaults and passes later changes on to the shop's
 * units, the hangars and the units on the board. The filters pick the type, since the triggers
 * watch a component and not a type.
 */
#include "features/economy/inside/ParameterSystems.h"

namespace economy {

void InitializeParameterSystem::Initialize() {
  // Relies on values without gaps and on AdditionalHangars being the last one: a type after it
  // would get no entity.
  for (int i = 0; i <= static_cast<int>(EParameterType::AdditionalHangars); ++i) {
    const auto type = static_cast<EParameterType>(i);
    const DefaultParameterVo& value = _defaults.GetDefaultParameter(type);
    _parameters.CreateEntity().AddType(type).AddAdd(value.Add).AddMultiplier(value.Multiply);
  }
}

bool SetDiscountSystem::Filter(const ParameterEntity& parameter) {
  return !parameter.IsDestroyed() && parameter.Type().Value == EParameterType::UnitShopDiscount;
}

void SetDiscountSystem::Execute(ParameterEntity& parameter) {
  for (unit_shop::UnitShopEntity& unit : _onSale) {
    // Overwrites the old multiplier, so repeated runs don't pile up.
    unit.ReplaceDiscountMultiplier(parameter.Multiplier().Value);
  }
}

bool SetAdditionalHangarsSystem::Filter(const ParameterEntity& parameter) {
  return !parameter.IsDestroyed() && parameter.Type().Value == EParameterType::AdditionalHangars;
}

void SetAdditionalHangarsSystem::Execute(ParameterEntity&) {
  if (_hangars) _hangars->UpdateHangarsAmount();
}

void UnitSpeedTrailSystem::Initialize() {
  if (ParameterEntity* speed = _parameters.GetEntityWithType(EParameterType::Speed)) Execute(*speed);
}

bool UnitSpeedTrailSystem::Filter(const ParameterEntity& parameter) {
  // Removing a component triggers this too, so both must be there before Execute reads them.
  return !parameter.IsDestroyed() && parameter.Type().Value == EParameterType::Speed && parameter.HasAdd() &&
         parameter.HasMultiplier();
}

void UnitSpeedTrailSystem::Execute(ParameterEntity& speed) {
  // One raised part is enough: Add 0 with Multiplier 1 is not boosted, 0 with 1.5 is.
  const bool isBoosted = speed.Add().Value > 0 || speed.Multiplier().Value > 1;
  for (board::ItemEntity& unit : _units) unit.IsBoosted(isBoosted);
}

}  // namespace economy
