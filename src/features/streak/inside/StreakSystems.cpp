/*
 * Carries changes of the streak entities to the rest of the game. One system turns the income
 * bonus command into economy parameters; the others react to components that DayStreakService
 * sets, and refresh calendars and views, ask the server again, correct the achievement counter or
 * offer to save a lost streak. Entities may be there before the game scene starts, so several
 * systems also do their work once in Initialize. Filters test the entity as it is when the system
 * runs, which may differ from when the change was noted.
 */
#include "features/streak/inside/StreakSystems.h"

#include "ecs/ReactiveSystemPooled.h"
#include "engine/Scope.h"
#include "features/economy/IParameterService.h"
#include "features/progress/ACommandSystem.h"
#include "features/quests/IGameEventManager.h"
#include "features/streak/IStreakDayHandler.h"
#include "features/streak/inside/StreakSaveService.h"
#include "features/streak/view/StreakSaveController.h"
#include "ui/IPopUpQueueService.h"
#include "ui/WindowSignals.h"

namespace streak {

namespace {

using Days = ecs::Batch<DayStreakEntity>;
using DaySystem = ecs::ReactiveSystemPooled<DayStreakEntity>;

// Every reply brings the income bonus anew, which seldom changes.
class ApplyIncomeBonusSystem : public progress::ACommandSystem {
 public:
  ApplyIncomeBonusSystem(progress::CommandContext& commands, DayStreakContext& streak,
                         economy::IParameterService& parameters)
      : ACommandSystem(commands, progress::CommandMatcher::ApplyIncomeBonus),
        _streak(streak),
        _parameters(parameters) {}

 private:
  void Run(const progress::CommandEntity& command) override {
    const core::Decimal before = _streak.IncomeBonus().Value;
    const auto told = core::Decimal::Parse(command.ApplyIncomeBonus().Value);
    if (!told) throw std::invalid_argument("[ApplyIncomeBonusSystem] " + command.ApplyIncomeBonus().Value);
    // A negative percentage counts as 0, which adds no factor.
    const core::Decimal bonus = std::max(core::Decimal(), *told);
    if (bonus == before) return;
    for (const auto type : {economy::EParameterType::Income, economy::EParameterType::OfflineEarning}) {
      // IncomeBonus tells which factor is in force, so the same one can be built again to take it
      // out. Going from 10 to 25 removes 0.1 and adds 0.25 for both types. A bonus of 0 was never
      // added, so there is nothing to remove.
      if (before > 0) _parameters.Remove(Factor(type, before));
      if (bonus > 0) _parameters.Add(Factor(type, bonus));
    }
    // Comes last, as the next command learns from it which factors to remove.
    _streak.ReplaceIncomeBonus(bonus);
  }
  static economy::ParameterVo Factor(economy::EParameterType type, const core::Decimal& percent) {
    return {type, economy::EOperationType::Multiply, percent / 100};
  }

  DayStreakContext& _streak;
  economy::IParameterService& _parameters;
};

// Another day has begun.
class StreakCooldownFinishedSystem : public DaySystem {
 public:
  StreakCooldownFinishedSystem(DayStreakContext& streak, StreakSaveService& service)
      : ReactiveSystemPooled(streak, {DayStreakMatcher::Timer.Removed()}), _service(service) {}

 private:
  bool Filter(const DayStreakEntity& data) override {
    // If a timer is there again by now, the wait goes on and nothing is asked.
    return !data.IsDestroyed() && !data.HasTimer() && !data.HasTimerTimeLeft();
  }
  // One question serves the whole batch, however many entities are in it.
  void Execute(const Days&) override { _service.AskForStreak(); }

  StreakSaveService& _service;
};

// Gives each view the data entity first and the current day second. Both are dereferenced without
// a check, which relies on DayStreakService setting them within the handling of one reply.
class StreakInitializeSystem : public DaySystem {
 public:
  StreakInitializeSystem(DayStreakContext& streak, std::vector<IStreakInitializable*> views)
      : ReactiveSystemPooled(streak, {DayStreakMatcher::Data.Added()}),
        _streak(streak),
        _views(std::move(views)) {}

  void Initialize() override {
    // The reply came before this scene, so the data entity won't be added again to trigger
    // Execute.
    if (_streak.HasActiveStreakDuration()) InitializeStreak();
  }

 private:
  bool Filter(const DayStreakEntity& data) override { return data.IsData(); }
  void Execute(const Days&) override { InitializeStreak(); }
  void InitializeStreak() {
    for (IStreakInitializable* view : _views) {
      view->InitializeStreak(*_streak.DataEntity());
      view->LinkCurrentDay(*_streak.CurrentDayEntity());
    }
  }

  DayStreakContext& _streak;
  const std::vector<IStreakInitializable*> _views;
};

// Achievements count the days as they are rewarded. The server knows better: the streak may have begun, or
// been given up, without a word to this device.
class StreakCountSystem : public DaySystem {
 public:
  StreakCountSystem(DayStreakContext& streak, engine::SignalBus& bus, quests::IGameEventManager& counters)
      : ReactiveSystemPooled(streak, {DayStreakMatcher::ActiveStreakDuration.Added()}),
        _streak(streak),
        _bus(bus),
        _counters(counters) {}

  void Initialize() override {
    if (_streak.HasActiveStreakDuration()) Count(_streak.ActiveStreakDuration().Value);
  }

 private:
  bool Filter(const DayStreakEntity& data) override { return data.HasActiveStreakDuration(); }
  void Execute(DayStreakEntity& data) override { Count(data.ActiveStreakDuration().Value); }
  void Count(int days) {
    const int counted = _counters.GetKeyValue(quests::EventLifeType::PlayerLife, "game.gainstreak.1");
    // The count is read before the reset, so both lines judge by the old value. Counted 5 and told
    // 3: a reset, then a gain of 3. Counted 0 and told 3: a gain of 3 at once. Counted 3 and told
    // 5: nothing, as DayStreakRewardService adds 1 for each day it pays.
    if (counted > days) _bus.Fire<SignalResetStreakAchievementsProgress>();
    if (counted > days || counted == 0) _bus.Fire(SignalGainStreak{days});
  }

  DayStreakContext& _streak;
  engine::SignalBus& _bus;
  quests::IGameEventManager& _counters;
};

class StreakDayOfWeekInitializeSystem : public DaySystem {
 public:
  StreakDayOfWeekInitializeSystem(DayStreakContext& streak, std::vector<IStreakDayHandler*> calendars)
      : ReactiveSystemPooled(streak, {DayStreakMatcher::DayOfWeek.Added()}),
        _days(
            streak.GetGroup(DayStreakMatcher::AllOf(DayStreakMatcher::DayOfWeek, DayStreakMatcher::DayStatus)
                                .NoneOf(DayStreakMatcher::Destroyed))),
        _calendars(std::move(calendars)) {}

  void Initialize() override { CreateDays(); }

 private:
  bool Filter(const DayStreakEntity& day) override { return day.HasDayOfWeek(); }
  void Execute(const Days&) override { CreateDays(); }
  // Clears and refills each calendar, so a new day lands in its place among the others. The order
  // is that of the enum, Sunday first. Days marked as destroyed are already out of the group.
  void CreateDays() {
    _sorted.clear();
    for (DayStreakEntity& day : _days) _sorted.push_back(&day);
    std::sort(_sorted.begin(), _sorted.end(), [](const DayStreakEntity* a, const DayStreakEntity* b) {
      return a->DayOfWeek().Value < b->DayOfWeek().Value;
    });
    for (IStreakDayHandler* calendar : _calendars) {
      calendar->ClearDays();
      for (DayStreakEntity* day : _sorted) calendar->AddDay(*day);
    }
  }

  const ecs::Group<DayStreakEntity> _days;
  const std::vector<IStreakDayHandler*> _calendars;
  std::vector<DayStreakEntity*> _sorted;
};

// Tells the views that another day is current. On a first reply during the scene
// StreakInitializeSystem links the day as well, so LinkCurrentDay has to bear being called twice
// with the same one.
class StreakCurrentDayAddedSystem : public DaySystem {
 public:
  StreakCurrentDayAddedSystem(DayStreakContext& streak, std::vector<IStreakInitializable*> views)
      : ReactiveSystemPooled(streak, {DayStreakMatcher::CurrentDay.Added()}), _views(std::move(views)) {}

 private:
  bool Filter(const DayStreakEntity& day) override { return day.IsCurrentDay() && !day.IsDestroyed(); }
  void Execute(DayStreakEntity& day) override {
    for (IStreakInitializable* view : _views) view->LinkCurrentDay(day);
  }

  const std::vector<IStreakInitializable*> _views;
};

// Redraws single days in place. Losing the CurrentDay flag counts as a change too, so when the day
// moves on both the former and the new one are updated.
class StreakUpdateDaySystem : public DaySystem {
 public:
  StreakUpdateDaySystem(DayStreakContext& streak, std::vector<IStreakDayHandler*> calendars)
      : ReactiveSystemPooled(streak, {DayStreakMatcher::DayStatus.AddedOrRemoved(),
                                      DayStreakMatcher::CurrentDay.AddedOrRemoved()}),
        _calendars(std::move(calendars)) {}

 private:
  bool Filter(const DayStreakEntity& day) override {
    return day.HasDayStatus() && day.HasDayOfWeek() && !day.IsDestroyed();
  }
  void Execute(DayStreakEntity& day) override {
    for (IStreakDayHandler* calendar : _calendars) calendar->UpdateDay(day);
  }

  const std::vector<IStreakDayHandler*> _calendars;
};

class StreakRemoveDaySystem : public DaySystem {
 public:
  StreakRemoveDaySystem(DayStreakContext& streak, std::vector<IStreakDayHandler*> calendars)
      : ReactiveSystemPooled(streak, {DayStreakMatcher::Destroyed.Added()}),
        _calendars(std::move(calendars)) {}

 private:
  // UpdateDay may have taken the mark back before this runs, and then the day stays in the
  // calendars.
  bool Filter(const DayStreakEntity& day) override { return day.IsDestroyed() && day.HasDayOfWeek(); }
  void Execute(DayStreakEntity& day) override {
    for (IStreakDayHandler* calendar : _calendars) calendar->RemoveDay(day.DayOfWeek().Value);
  }

  const std::vector<IStreakDayHandler*> _calendars;
};

// Offers to save a lost streak as long as it is one.
class StreakLostSystem : public DaySystem {
 public:
  StreakLostSystem(DayStreakContext& streak, engine::SignalBus& bus, ui::IPopUpQueueService& popUps)
      : ReactiveSystemPooled(streak, {DayStreakMatcher::StreakLost.AddedOrRemoved()}),
        _streak(streak),
        _bus(bus),
        _popUps(popUps) {}

  void Initialize() override {
    if (IsLost()) Offer();
  }

 private:
  // Lets every entity through, as losing the flag matters as much as getting it, and Execute reads
  // the data entity anew.
  bool Filter(const DayStreakEntity&) override { return true; }
  void Execute(const Days&) override {
    if (IsLost()) {
      Offer();
    } else {
      ui::CloseWindow<StreakSaveWindow>(_bus);
    }
  }
  bool IsLost() const { return _streak.DataEntity() && _streak.DataEntity()->IsStreakLost(); }
  void Offer() {
    _popUps.AddPopUp({.FireData = [this](engine::SignalBus& bus) {
      // The pop-up may have waited in the queue while the streak was saved or given up, so this is
      // checked again.
      if (IsLost()) ui::OpenWindow<StreakSaveWindow>(bus);
    }});
  }

  DayStreakContext& _streak;
  engine::SignalBus& _bus;
  ui::IPopUpQueueService& _popUps;
};

}  // namespace

// Bound for the project, so a reply that comes before the game scene changes the income as well.
void BindStreakProjectSystems(engine::Scope& scope) { ecs::BindSystems<ApplyIncomeBonusSystem>(scope); }

void BindStreakGameSystems(engine::Scope& scope) {
  // These take StreakSaveService, the views and the calendars, which BindStreakGame binds in the
  // same scope.
  ecs::BindSystems<StreakCooldownFinishedSystem, StreakInitializeSystem, StreakCountSystem,
                   StreakDayOfWeekInitializeSystem, StreakCurrentDayAddedSystem, StreakUpdateDaySystem,
                   StreakRemoveDaySystem, StreakLostSystem>(scope);
}

}  // namespace streak
