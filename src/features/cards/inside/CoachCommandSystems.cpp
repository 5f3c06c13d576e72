/*
 * Carries out commands by changing flags and timers on the coach's card, and leaves the
 * consequences to the reactive systems. A change of coach comes as up to three commands: the old
 * one's work is ended, the selection is cleared, and the new one is selected. They have to be
 * handled in that order, because clearing doesn't ask who is selected. Selecting a coach doesn't
 * set him to work; that takes a command of its own.
 */
#include "features/cards/inside/CoachCommandSystems.h"

#include "engine/Scope.h"
#include "features/cards/CardContext.h"
#include "features/cards/CoachSignals.h"
#include "features/cards/ICardService.h"
#include "features/progress/ACommandSystem.h"
#include "net/IAnalyticsWrapper.h"

// What the card service and a save ask of the coaches. The coaches' other systems run earlier in a frame, so
// they see the outcome in the next one.
namespace cards {

namespace {

using progress::ACommandSystem;
using progress::CommandContext;
using progress::CommandEntity;
using progress::CommandMatcher;

// For commands that can't be carried out without their card. CoachDeactivationSystem looks its
// card up itself, because a missing coach has no work to end.
CardEntity& Need(CardContext& cards, int id) {
  if (CardEntity* card = cards.GetEntityWithId(id)) return *card;
  throw std::out_of_range("there is no card " + std::to_string(id));
}

// Ends a coach's work early: without his timer he begins to rest.
class CoachDeactivationSystem : public ACommandSystem {
 public:
  CoachDeactivationSystem(CommandContext& commands, CardContext& cards)
      : ACommandSystem(commands, CommandMatcher::DeactivateCoach), _cards(cards) {}

 private:
  void Run(const CommandEntity& command) override {
    CardEntity* coach = _cards.GetEntityWithId(command.DeactivateCoach().CardId);
    // The command comes for a selected coach whatever he is doing. One at rest must keep his
    // timer, since removing it would end his rest early.
    if (!coach || !coach->IsActive() || !coach->HasTimer() || !coach->HasTimerTimeLeft()) return;
    // CoachDeactivatedSystem reacts to the loss of the timer but also wants the time left to be
    // gone, so both are removed together.
    coach->RemoveTimer();
    coach->RemoveTimerTimeLeft();
  }

  CardContext& _cards;
};

class CoachActivationSystem : public ACommandSystem {
 public:
  CoachActivationSystem(CommandContext& commands, CardContext& cards, engine::SignalBus& bus,
                        net::IAnalyticsWrapper& analytics)
      : ACommandSystem(commands, CommandMatcher::ActivateCoach),
        _cards(cards),
        _bus(bus),
        _analytics(analytics) {}

 private:
  void Run(const CommandEntity& command) override {
    const int id = command.ActivateCoach().CardId;
    // The flag is enough: CoachActivatedSystem adds the timer, and CardSkillSystem asks for the
    // skill.
    Need(_cards, id).IsActive(true);
    _bus.Fire(SignalCoachActivated{id});
    _analytics.Event(net::EventKey::CardActivate, {{"typeId", id}});
  }

  CardContext& _cards;
  engine::SignalBus& _bus;
  net::IAnalyticsWrapper& _analytics;
};

// Comes with each choice, also with that of another coach.
class CoachUnselectionSystem : public ACommandSystem {
 public:
  CoachUnselectionSystem(CommandContext& commands, CardContext& cards, engine::Timers& timers)
      : ACommandSystem(commands, CommandMatcher::UnselectCoach),
        _commands(commands),
        _cards(cards),
        _timers(timers) {}

 private:
  void Run(const CommandEntity&) override {
    // With nobody selected there is nothing to clear, but the save below is still asked for.
    if (CardEntity* selected = _cards.SelectedEntity()) selected->IsSelected(false);
    // By then the coach who was at work has begun to rest.
    _save = _timers.NextFrame([this] { _commands.CreateEntity().IsSaveGame(true); });
  }

  CommandContext& _commands;
  CardContext& _cards;
  engine::Timers& _timers;
  engine::Subscription _save;
};

// Makes one coach the selected one and keeps it to one at a time. An unknown id throws before
// anything is changed.
class CoachSelectionSystem : public ACommandSystem {
 public:
  CoachSelectionSystem(CommandContext& commands, CardContext& cards, engine::SignalBus& bus,
                       engine::Timers& timers)
      : ACommandSystem(commands, CommandMatcher::SelectCoach), _cards(cards), _bus(bus), _timers(timers) {}

 private:
  void Run(const CommandEntity& command) override {
    const int id = command.SelectCoach().CoachId;
    CardEntity& coach = Need(_cards, id);
    // Another one was chosen in the same frame.
    if (CardEntity* other = _cards.SelectedEntity(); other && other != &coach) other->IsSelected(false);
    coach.IsSelected(true);
    // The id is captured and not the entity, so the signal in the next frame doesn't depend on the
    // card still being there.
    _selected = _timers.NextFrame([this, id] { _bus.Fire(SignalCoachSelected{id}); });
  }

  CardContext& _cards;
  engine::SignalBus& _bus;
  engine::Timers& _timers;
  engine::Subscription _selected;
};

// Brings back a coach from the save.
class CoachRecoverySystem : public ACommandSystem {
 public:
  CoachRecoverySystem(CommandContext& commands, CardContext& cards, ICardService& service)
      : ACommandSystem(commands, CommandMatcher::RecoveryCoach), _cards(cards), _service(service) {}

 private:
  void Run(const CommandEntity& command) override {
    CardState state = command.RecoveryCoach().CardState;
    CardEntity& coach = Need(_cards, state.CardId);
    // Checked before anything is written, so a save that doesn't fit the player's cards leaves the
    // coach as he was.
    if (coach.State().Value != ECardState::Available || coach.Type().Value != ECardType::Coach) {
      throw std::invalid_argument("card " + std::to_string(state.CardId) + " is no coach of this player");
    }
    _service.UpdateCoachActivity(coach, state);
    // If one coach is selected already, another who was saved as selected comes back unselected.
    coach.IsSelected(state.IsSelected && !_cards.SelectedEntity());
  }

  CardContext& _cards;
  ICardService& _service;
};

}  // namespace

// Bound apart from the systems below, which serve choices made during play, while this one serves
// the save.
void BindCoachProjectSystems(engine::Scope& scope) { ecs::BindSystems<CoachRecoverySystem>(scope); }

void BindCoachGameSystems(engine::Scope& scope) {
  ecs::BindSystems<CoachDeactivationSystem, CoachActivationSystem, CoachUnselectionSystem,
                   CoachSelectionSystem>(scope);
}

}  // namespace cards
