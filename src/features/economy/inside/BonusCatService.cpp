/*
 * Combines each unit's own parameters with the bonuses that hold for the whole track, and sums up
 * what the units earn per second. A changed parameter leads through RecalculateParameters to all
 * units, a new unit through OnWorkerAdded to that one alone. Both end by publishing the income,
 * which is read from the parameters just written.
 */
#include "features/economy/inside/BonusCatService.h"

namespace economy {

namespace {

void Apply(const UnitParameters& modifiers, WorkingUnitEntity& unit) {
  // Starts from the defaults, not from the current values, so that repeated runs don't pile the
  // bonuses up.
  const UnitParameters& own = unit.DefaultUnitParameters().Value;
  UnitParameters current{own.Speed + modifiers.Speed, own.Profit + modifiers.Profit};
  // Read before the move below, which may leave current empty.
  const float speed = current.Speed.Value().ToFloat();
  unit.ReplaceCurrentUnitParameters(std::move(current), speed);
}

}  // namespace

void BonusCatService::InitializeAfterLoad() {
  // A restart has made new ones.
  for (const auto type :
       {EParameterType::Speed, EParameterType::Income, EParameterType::MapLocationIncomeEarning}) {
    // The lookup isn't checked: the three parameters must exist by now.
    ParameterEntity& parameter = *_parameters.GetEntityWithType(type);
    parameter.AddAddAddedListener(*this);
    parameter.AddMultiplierAddedListener(*this);
  }
  RecalculateParameters();
}

void BonusCatService::RecalculateParameters() {
  const UnitParameters modifiers = GetModifiers();
  for (WorkingUnitEntity& unit : _units) Apply(modifiers, unit);
  RecalculateIncomePerSec();
}

void BonusCatService::OnWorkerAdded(WorkingUnitEntity& unit) {
  Apply(GetModifiers(), unit);
  RecalculateIncomePerSec();
}

core::BigInteger BonusCatService::GetIncomePerSec() {
  core::BigInteger income;
  for (WorkingUnitEntity& unit : _units) {
    const UnitParameters& current = unit.CurrentUnitParameters().Value;
    // Profit 3 at speed 0.5 adds 1, so two such units earn 2 and not 3. A unit that stands still
    // adds nothing.
    const core::BigDecimal speed = current.Speed.Value();
    // Whole coins for each unit, as it is paid.
    if (speed.Sign() > 0) income += (current.Profit.Value() * speed).GetWholePart();
  }
  return income;
}

UnitParameters BonusCatService::GetModifiers() {
  const auto modifier = [this](EParameterType type) {
    const ParameterEntity& parameter = *_parameters.GetEntityWithType(type);
    return Operation{.add = parameter.Add().Value, .multiply = parameter.Multiplier().Value};
  };
  return {modifier(EParameterType::Speed),
          modifier(EParameterType::Income) * modifier(EParameterType::MapLocationIncomeEarning)};
}

}  // namespace economy
