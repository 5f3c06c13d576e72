// Units come to the track, run their laps, are paid for them, and leave.
#pragma once

#include "core/ITimeProvider.h"
#include "core/Random.h"
#include "ecs/ReactiveSystemPooled.h"
#include "engine/SignalBus.h"
#include "features/board/GameContext.h"
#include "features/economy/IBonusCatService.h"
#include "features/economy/ITrackController.h"
#include "features/economy/IWorkingUnitService.h"
#include "features/economy/IncomeSettings.h"
#include "features/economy/ParameterContext.h"
#include "features/economy/WorkingUnitGroup.h"
#include "features/profile/IPlayerLevelListener.h"
#include "features/profile/ProfileSystem.h"
#include "features/progress/ACommandSystem.h"

namespace economy {

// Sets up the counters for working units and places. It has to run before the systems that only
// replace these values.
class WorkingUnitInitializeSystem : public ecs::System {
 public:
  explicit WorkingUnitInitializeSystem(WorkingUnitContext& workingUnits) : _workingUnits(workingUnits) {}
  void Initialize() override;

 private:
  WorkingUnitContext& _workingUnits;
};

// Reacts when a unit gets its uid. The bonuses hear of it before the bus does, and the amount is
// refreshed after the whole batch, so listeners of the single signals still see the old one.
class AddWorkingUnitSystem : public ecs::ReactiveSystemPooled<WorkingUnitEntity> {
 public:
  AddWorkingUnitSystem(WorkingUnitContext& workingUnits, engine::SignalBus& bus, IBonusCatService& bonuses,
                       IWorkingUnitService& service)
      : ReactiveSystemPooled(workingUnits, {WorkingUnitMatcher::UnitUid.Added()}),
        _workingUnits(workingUnits),
        _bus(bus),
        _bonuses(bonuses),
        _service(service) {}

 private:
  // A unit that was destroyed before the reaction runs is never announced.
  bool Filter(const WorkingUnitEntity& unit) override { return !unit.IsDestroyed(); }
  void Execute(const ecs::Batch<WorkingUnitEntity>& units) override;

  WorkingUnitContext& _workingUnits;
  engine::SignalBus& _bus;
  IBonusCatService& _bonuses;
  IWorkingUnitService& _service;
};

// Tells the track that the number of working units was set. Units that come and units that leave
// both end up here, since both systems replace the same amount.
class WorkingUnitBusyPlaceSystem : public ecs::ReactiveSystemPooled<WorkingUnitEntity> {
 public:
  WorkingUnitBusyPlaceSystem(WorkingUnitContext& workingUnits, ITrackController* track)
      : ReactiveSystemPooled(workingUnits, {WorkingUnitMatcher::WorkingUnitsAmount.Added()}), _track(track) {}

 private:
  bool Filter(const WorkingUnitEntity& counter) override { return !counter.IsDestroyed(); }
  void Execute(WorkingUnitEntity&) override {
    if (_track) _track->SetBusyPlace();
  }

  // May be null, and then the counter changes without a display.
  ITrackController* const _track;
};

// Moves each unit by its speed times the frame time and keeps the progress as a fraction of a lap,
// from 0 up to but not including 1. It doesn't pay by itself: a finished lap becomes a command for
// RecalculateWorkingUnitIncomeSystem.
class WorkingUnitsProgressSystem : public ecs::System {
 public:
  WorkingUnitsProgressSystem(WorkingUnitContext& workingUnits, board::GameContext& game,
                             progress::CommandContext& commands, core::ITimeProvider& time)
      : _units(GetWorkingUnitGroup(workingUnits)), _game(game), _commands(commands), _time(time) {}
  void Update() override;

 private:
  // The loop replaces the progress of units in this group while walking through it, but neither
  // adds nor removes any.
  const ecs::Group<WorkingUnitEntity> _units;
  board::GameContext& _game;
  progress::CommandContext& _commands;
  core::ITimeProvider& _time;
};

// Turns one command into one profit signal, which TrivialRewardService books as soft currency. The
// profit is read when the command runs, so it is the unit's value at that moment and not at the
// end of the lap.
class RecalculateWorkingUnitIncomeSystem : public progress::ACommandSystem {
 public:
  RecalculateWorkingUnitIncomeSystem(progress::CommandContext& commands, WorkingUnitContext& workingUnits,
                                     ParameterContext& parameters, core::Random& random,
                                     engine::SignalBus& bus)
      : ACommandSystem(commands, progress::CommandMatcher::RecalculateWorkingUnitIncome),
        _workingUnits(workingUnits),
        _parameters(parameters),
        _random(random),
        _bus(bus) {}

 private:
  void Run(const progress::CommandEntity& command) override;
  // Expects the entity to exist, so InitializeParameterSystem must have run. The reference points
  // into the entity's component; use it at once and don't keep it.
  const core::BigDecimal& Factor(EParameterType type) {
    return _parameters.GetEntityWithType(type)->Multiplier().Value;
  }

  // Searched by uid, as the command carries no pointer to a unit that might be gone.
  WorkingUnitContext& _workingUnits;
  ParameterContext& _parameters;
  // Drawn once for each command whose unit is found.
  core::Random& _random;
  engine::SignalBus& _bus;
};

// Works on the whole batch and not on single commands, so that the income per second and the
// amount are recalculated once, however many units leave. It also has to mark the commands as
// destroyed itself.
class RemoveWorkingUnitSystem : public ecs::ReactiveSystemPooled<progress::CommandEntity> {
 public:
  RemoveWorkingUnitSystem(progress::CommandContext& commands, WorkingUnitContext& workingUnits,
                          engine::SignalBus& bus, IBonusCatService& bonuses)
      : ReactiveSystemPooled(commands, {progress::CommandMatcher::RemoveWorkingUnit.Added()}),
        _workingUnits(workingUnits),
        _bus(bus),
        _bonuses(bonuses) {}

 private:
  // Passes over commands that are already used up.
  bool Filter(const progress::CommandEntity& command) override { return !command.IsDestroyed(); }
  void Execute(const ecs::Batch<progress::CommandEntity>& commands) override;

  WorkingUnitContext& _workingUnits;
  engine::SignalBus& _bus;
  IBonusCatService& _bonuses;
};

// A new level brings more places on the track, before anybody else hears of it.
class PlayerLevelUpSystem : public profile::ProfileSystem {
 public:
  PlayerLevelUpSystem(profile::PlayerProfileContext& profile, WorkingUnitContext& workingUnits,
                      const IncomeSettings& income, ITrackController* track,
                      std::vector<profile::IPlayerLevelListener*> listeners)
      : ProfileSystem(profile, profile::PlayerProfileMatcher::PlayerLevel.Added()),
        _workingUnits(workingUnits),
        _income(income),
        _track(track),
        _listeners(std::move(listeners)) {}

 private:
  void OnChange() override;

  WorkingUnitContext& _workingUnits;
  const IncomeSettings& _income;
  // May be null; the places are stored and the listeners called all the same.
  ITrackController* const _track;
  // Called in the order given, after the places are set. The system doesn't own them and doesn't
  // check for null, so each must be valid for as long as it runs.
  const std::vector<profile::IPlayerLevelListener*> _listeners;
};

}  // namespace economy
