/*
 * Runs the life of a working unit: it is announced and counted, gains progress each active frame,
 * and is announced again and destroyed when it leaves. A finished lap only creates a command;
 * another system turns that into a profit signal. The amounts of units and places are kept in the
 * context for the rest to read.
 */
#include "features/economy/inside/TrackSystems.h"

#include "features/economy/EconomySignals.h"

namespace economy {

void WorkingUnitInitializeSystem::Initialize() {
  constexpr int PlacesBeforeTheLevelIsKnown = 20;
  // PlayerLevelUpSystem replaces the 20 with the places of the real level.
  _workingUnits.CreateEntity().AddWorkingUnitsAmount(0).AddMaxWorkingPlacesAmount(
      PlacesBeforeTheLevelIsKnown);
}

void AddWorkingUnitSystem::Execute(const ecs::Batch<WorkingUnitEntity>& units) {
  for (WorkingUnitEntity& unit : units) {
    _bonuses.OnWorkerAdded(unit);
    _bus.Fire(SignalTrackUnit{TrackActionType::Add, &unit});
  }
  // Counted anew from the group, once per batch.
  _workingUnits.ReplaceWorkingUnitsAmount(GetWorkingUnitGroup(_workingUnits).Count());
  if (!_service.HasFreePlaces()) _bus.Fire(SignalTrackIsFull{});
}

void WorkingUnitsProgressSystem::Update() {
  if (!_game.IsActive()) return;
  const float time = _time.DeltaTime();
  for (WorkingUnitEntity& unit : _units) {
    const float speed = unit.CurrentUnitParameters().Speed;
    if (speed <= 0) continue;
    const float progress = unit.Progress().Value + time * speed;
    const float laps = std::floor(progress);
    // Progress 0.5 plus 2 gives 2.5: 0.5 stays and the two laps pay once.
    unit.ReplaceProgress(progress - laps);
    // One frame pays one lap at most.
    if (laps >= 1) _commands.CreateEntity().AddRecalculateWorkingUnitIncome(unit.UnitUid().Value);
  }
}

void RecalculateWorkingUnitIncomeSystem::Run(const progress::CommandEntity& command) {
  const core::Uid uid = command.RecalculateWorkingUnitIncome().WorkingUnitUid;
  const WorkingUnitEntity* unit = _workingUnits.GetEntityWithUnitUid(uid);
  // The unit may have left since its lap ended.
  if (!unit) return;
  // A multiplier of 1.05 means a chance of 0.05.
  const bool isCrit = _random.Value() < (Factor(EParameterType::TrackEarningCritChance) - 1).ToFloat();
  core::BigDecimal reward = unit->CurrentUnitParameters().Value.Profit.Value();
  if (isCrit) reward *= Factor(EParameterType::TrackEarningCritAmount);
  // The fraction goes last: a profit of 3 times 2.5 pays 7.
  _bus.Fire(SignalItemProfit{reward.GetWholePart(), isCrit});
}

void RemoveWorkingUnitSystem::Execute(const ecs::Batch<progress::CommandEntity>& commands) {
  for (progress::CommandEntity& command : commands) {
    command.IsDestroyed(true);
    WorkingUnitEntity* unit = _workingUnits.GetEntityWithUnitUid(command.RemoveWorkingUnit().WorkingUnitUid);
    // A second command for the same unit ends here.
    if (!unit || unit->IsDestroyed()) continue;
    // Sent before the mark, while the unit is still valid for listeners.
    _bus.Fire(SignalTrackUnit{TrackActionType::Remove, unit});
    unit->IsDestroyed(true);
  }
  _bonuses.RecalculateIncomePerSec();
  _workingUnits.ReplaceWorkingUnitsAmount(GetWorkingUnitGroup(_workingUnits).Count());
}

void PlayerLevelUpSystem::OnChange() {
  const int level = _profile.PlayerLevel().Value;
  // Stored first, since SetPlaces gets no number.
  _workingUnits.ReplaceMaxWorkingPlacesAmount(_income.GetPlaces(level));
  if (_track) _track->SetPlaces();
  for (profile::IPlayerLevelListener* listener : _listeners) listener->OnPlayerLevelUpdate(level);
}

}  // namespace economy
