/*
 * Keeps the parameters of the units on the track and their common income in step with the bonuses.
 * It listens to the parameter entities and recalculates within the callback, so no other code has
 * to ask for it after a bonus. InitializeAfterLoad must run first, since it registers the
 * listeners.
 */
#pragma once

#include "core/IInitializeAfterGameLoad.h"
#include "features/economy/IBonusCatService.h"
#include "features/economy/ParameterContext.h"
#include "features/economy/WorkingUnitGroup.h"

namespace economy {

class BonusCatService : public IBonusCatService,
                        public core::IInitializeAfterGameLoad,
                        public IAddAddedListener,
                        public IMultiplierAddedListener {
 public:
  BonusCatService(ParameterContext& parameters, WorkingUnitContext& workingUnits)
      : _parameters(parameters), _units(GetWorkingUnitGroup(workingUnits)) {}

  void InitializeAfterLoad() override;
  void OnAddAdded(ParameterEntity&, const core::BigDecimal&) override { RecalculateParameters(); }
  void OnMultiplierAdded(ParameterEntity&, const core::BigDecimal&) override { RecalculateParameters(); }

  engine::Stream<core::BigInteger>& OnIncomePerS() override { return _incomePerS; }
  // Publishes even when the income is the same as before.
  void RecalculateIncomePerSec() override { _incomePerS.OnNext(GetIncomePerSec()); }
  void RecalculateParameters() override;
  void OnWorkerAdded(WorkingUnitEntity& unit) override;
  core::BigInteger GetIncomePerSec() override;

 private:
  // What the parameters add to each unit.
  UnitParameters GetModifiers();

  // Shared with whoever changes the bonuses; here it is read and listened to.
  ParameterContext& _parameters;
  // Leaves out destroyed units, so they no longer count in the income.
  const ecs::Group<WorkingUnitEntity> _units;
  engine::Subject<core::BigInteger> _incomePerS;
};

}  // namespace economy
