#include "features/cards/inside/CoachCommandSystems.h"

#include "ecs/ReactiveSystemPooled.h"
#include "engine/Scope.h"
#include "features/cards/CardContext.h"
#include "features/cards/CoachSignals.h"
#include "features/cards/ICardService.h"
#include "features/progress/CommandContext.h"
#include "net/IAnalyticsWrapper.h"

// What the card service and a save ask of the coaches. The coaches' other systems run earlier in a frame, so
// they see the outcome in the next one.
namespace cards {

namespace {

using progress::CommandContext;
using progress::CommandEntity;
using progress::CommandMatcher;

CardEntity& Need(CardContext& cards, int id) {
  if (CardEntity* card = cards.GetEntityWithId(id)) return *card;
  throw std::out_of_range("there is no card " + std::to_string(id));
}

// Ends a coach's work early: without his timer he begins to rest.
class CoachDeactivationSystem : public ecs::ReactiveSystemPooled<CommandEntity> {
 public:
  CoachDeactivationSystem(CommandContext& commands, CardContext& cards)
      : ReactiveSystemPooled(commands, {CommandMatcher::DeactivateCoach.Added()}), _cards(cards) {}

 private:
  bool Filter(const CommandEntity& command) override {
    return command.HasDeactivateCoach() && !command.IsDestroyed();
  }
  void Execute(CommandEntity& command) override {
    CardEntity* coach = _cards.GetEntityWithId(command.DeactivateCoach().CardId);
    command.IsDestroyed(true);
    if (!coach || !coach->IsActive() || !coach->HasTimer() || !coach->HasTimerTimeLeft()) return;
    coach->RemoveTimer();
    coach->RemoveTimerTimeLeft();
  }

  CardContext& _cards;
};

class CoachActivationSystem : public ecs::ReactiveSystemPooled<CommandEntity> {
 public:
  CoachActivationSystem(CommandContext& commands, CardContext& cards, engine::SignalBus& bus,
                        net::IAnalyticsWrapper& analytics)
      : ReactiveSystemPooled(commands, {CommandMatcher::ActivateCoach.Added()}),
        _cards(cards),
        _bus(bus),
        _analytics(analytics) {}

 private:
  bool Filter(const CommandEntity& command) override {
    return command.HasActivateCoach() && !command.IsDestroyed();
  }
  void Execute(CommandEntity& command) override {
    const int id = command.ActivateCoach().CardId;
    command.IsDestroyed(true);
    Need(_cards, id).IsActive(true);
    _bus.Fire(SignalCoachActivated{id});
    _analytics.Event(net::EventKey::CardActivate, {{"typeId", id}});
  }

  CardContext& _cards;
  engine::SignalBus& _bus;
  net::IAnalyticsWrapper& _analytics;
};

// Comes with each choice, also with that of another coach.
class CoachUnselectionSystem : public ecs::ReactiveSystemPooled<CommandEntity> {
 public:
  CoachUnselectionSystem(CommandContext& commands, CardContext& cards, engine::Timers& timers)
      : ReactiveSystemPooled(commands, {CommandMatcher::UnselectCoach.Added()}),
        _commands(commands),
        _cards(cards),
        _timers(timers) {}

 private:
  bool Filter(const CommandEntity& command) override { return !command.IsDestroyed(); }
  void Execute(CommandEntity& command) override {
    command.IsDestroyed(true);
    if (CardEntity* selected = _cards.SelectedEntity()) selected->IsSelected(false);
    // By then who was at work has begun to rest.
    _save = _timers.NextFrame([this] { _commands.CreateEntity().IsSaveGame(true); });
  }

  CommandContext& _commands;
  CardContext& _cards;
  engine::Timers& _timers;
  engine::Subscription _save;
};

class CoachSelectionSystem : public ecs::ReactiveSystemPooled<CommandEntity> {
 public:
  CoachSelectionSystem(CommandContext& commands, CardContext& cards, engine::SignalBus& bus,
                       engine::Timers& timers)
      : ReactiveSystemPooled(commands, {CommandMatcher::SelectCoach.Added()}),
        _cards(cards),
        _bus(bus),
        _timers(timers) {}

 private:
  bool Filter(const CommandEntity& command) override {
    return command.HasSelectCoach() && !command.IsDestroyed();
  }
  void Execute(CommandEntity& command) override {
    const int id = command.SelectCoach().CoachId;
    command.IsDestroyed(true);
    CardEntity& coach = Need(_cards, id);
    // Another one was chosen in the same frame.
    if (CardEntity* other = _cards.SelectedEntity(); other && other != &coach) other->IsSelected(false);
    coach.IsSelected(true);
    _selected = _timers.NextFrame([this, id] { _bus.Fire(SignalCoachSelected{id}); });
  }

  CardContext& _cards;
  engine::SignalBus& _bus;
  engine::Timers& _timers;
  engine::Subscription _selected;
};

// Brings back a coach from the save.
class CoachRecoverySystem : public ecs::ReactiveSystemPooled<CommandEntity> {
 public:
  CoachRecoverySystem(CommandContext& commands, CardContext& cards, ICardService& service)
      : ReactiveSystemPooled(commands, {CommandMatcher::RecoveryCoach.Added()}),
        _cards(cards),
        _service(service) {}

 private:
  bool Filter(const CommandEntity& command) override {
    return command.HasRecoveryCoach() && !command.IsDestroyed();
  }
  void Execute(CommandEntity& command) override {
    CardState state = command.RecoveryCoach().CardState;
    // First of all, since nothing is saved while one is left.
    command.IsDestroyed(true);
    CardEntity& coach = Need(_cards, state.CardId);
    if (coach.State().Value != ECardState::Available || coach.Type().Value != ECardType::Coach) {
      throw std::invalid_argument("card " + std::to_string(state.CardId) + " is no coach of this player");
    }
    _service.UpdateCoachActivity(coach, state);
    coach.IsSelected(state.IsSelected && !_cards.SelectedEntity());
  }

  CardContext& _cards;
  ICardService& _service;
};

}  // namespace

void BindCoachProjectSystems(engine::Scope& scope) { ecs::BindSystems<CoachRecoverySystem>(scope); }

void BindCoachGameSystems(engine::Scope& scope) {
  ecs::BindSystems<CoachDeactivationSystem, CoachActivationSystem, CoachUnselectionSystem,
                   CoachSelectionSystem>(scope);
}

}  // namespace cards
