/*
 * Reacts to changes of card components and passes them on to the views, the signal bus and the
 * skills. A coach's cycle runs through his components: becoming active gives him a timer, its
 * removal starts his rest with a new timer, and the removal of that one frees him. The coach
 * systems don't call each other but meet in the card entity, and skills are asked for by command.
 * The map, coach selection and platform controllers may be null, and then their part is skipped
 * while the rest goes on.
 */
#include "features/cards/inside/CardSystems.h"

#include "core/TimerSystems.h"
#include "engine/Scope.h"
#include "features/cards/CardDatabases.h"
#include "features/cards/CardSignals.h"
#include "features/cards/ICardService.h"
#include "features/cards/ICoachPlatformController.h"
#include "features/cards/ICoachSelectionController.h"
#include "features/cards/inside/ICardControllers.h"
#include "features/profile/ILevelLocationsController.h"
#include "features/profile/ProfileSystem.h"
#include "features/progress/CommandContext.h"
#include "features/skills/SkillContext.h"

namespace cards {

namespace {

using Cards = ecs::Batch<CardEntity>;

// The command carries the level of this moment, so a later level-up doesn't reach a skill that
// already runs; CardSkillLevelUpSystem sees to that. The card must have a level.
void UseSkill(progress::CommandContext& commands, const CardEntity& card) {
  commands.CreateEntity().AddUseSkill(card.SkillId().Value, card.Level().Value);
}

// Quests count it when the player has them all. A type without cards counts as complete.
void TellOfCompleteTypes(const ecs::Group<CardEntity>& cards, engine::SignalBus& bus) {
  for (const ECardType type : {ECardType::Coach, ECardType::Artifact}) {
    const std::vector<CardEntity*> all = cards.Entities();
    // Cards of another type pass, so they can't spoil the result: with two available coaches and
    // one inaccessible artifact, the signal goes out for coaches alone.
    const bool isComplete = std::all_of(all.begin(), all.end(), [type](const CardEntity* card) {
      return card->Type().Value != type || card->State().Value == ECardState::Available;
    });
    if (isComplete) bus.Fire(SignalAllCardsAvailableByType{type});
  }
}

// The collection

class CardsInitializeSystem : public ecs::System {
 public:
  CardsInitializeSystem(CardContext& cards, ICardService& service, profile::PlayerProfileContext& player,
                        ICardsListController& list, ICoachSelectionController* coaches,
                        ICoachPlatformController* platform, engine::SignalBus& bus)
      : _cards(cards),
        _service(service),
        _player(player),
        _all(cards.GetGroup(CardMatcher::State)),
        _list(list),
        _coaches(coaches),
        _platform(platform),
        _bus(bus) {}

  // Fills the views once from the cards as they stand; later changes reach them through the
  // reactive systems. The states are brought up to date first, so that the views are linked to
  // cards that already fit the player's location.
  void Initialize() override {
    // The cards are younger than the player's location.
    _service.UpdateCardsStates(_player.LocationLevel().Value);
    for (CardEntity& card : _all) {
      _list.LinkView(card);
      const bool isCoach = card.Type().Value == ECardType::Coach;
      // Coaches the player doesn't have yet are linked by CardStateUpdateSystem when they become
      // Available.
      if (_coaches && isCoach && card.State().Value == ECardState::Available) _coaches->LinkView(card);
    }
    // A coach can be selected before this runs, for instance by CoachRecoverySystem, so he is
    // linked here directly.
    if (CardEntity* coach = _cards.SelectedEntity()) {
      if (_platform) _platform->LinkView(*coach);
      if (_coaches) _coaches->SetSelected(*coach, true);
    }
    TellOfProgress();
  }

 private:
  void TellOfProgress() {
    // Holds the highest level of each type. Cards without a level are left out, and reading a type
    // that has no entry gives 0: with artifacts at levels 2 and 5 and no coach owned, the signals
    // say 5 and 0.
    std::map<ECardType, int> best;
    for (const CardEntity& card : _all) {
      if (card.HasLevel()) best[card.Type().Value] = std::max(best[card.Type().Value], card.Level().Value);
    }
    TellOfCompleteTypes(_all, _bus);
    for (const ECardType type : {ECardType::Artifact, ECardType::Coach}) {
      _bus.Fire(SignalCardsProgress{type, best[type]});
    }
  }

  CardContext& _cards;
  ICardService& _service;
  profile::PlayerProfileContext& _player;
  const ecs::Group<CardEntity> _all;
  ICardsListController& _list;
  ICoachSelectionController* const _coaches;
  ICoachPlatformController* const _platform;
  engine::SignalBus& _bus;
};

// Brings a new location level to the map and to the cards. The cards are unlocked even where there
// is no map to animate.
class PlayerProfileLocationLevelSystem : public profile::ProfileSystem {
 public:
  PlayerProfileLocationLevelSystem(profile::PlayerProfileContext& profile,
                                   profile::ILevelLocationsController* map, ICardService& cards)
      : ProfileSystem(profile, profile::PlayerProfileMatcher::LocationLevel.Added()),
        _map(map),
        _cards(cards) {}

 private:
  void OnChange() override {
    const int level = _profile.LocationLevel().Value;
    if (_map) _map->StartAnimation(level);
    _cards.UpdateCardsStates(level);
  }

  profile::ILevelLocationsController* const _map;
  ICardService& _cards;
};

// Shows a card's experience in the list after it was set or removed. Cards that aren't Available
// are skipped, as the player has no progress on them to show.
class CardExperienceUpdatedSystem : public ecs::ReactiveSystemPooled<CardEntity> {
 public:
  CardExperienceUpdatedSystem(CardContext& cards, ICardsListController& list)
      : ReactiveSystemPooled(cards, {CardMatcher::Experience.AddedOrRemoved()}), _list(list) {}

 private:
  bool Filter(const CardEntity& card) override {
    return !card.IsDestroyed() && card.State().Value == ECardState::Available;
  }
  void Execute(CardEntity& card) override { _list.UpdateCardExperience(card); }

  ICardsListController& _list;
};

class CardLevelUpSystem : public ecs::ReactiveSystemPooled<CardEntity> {
 public:
  CardLevelUpSystem(CardContext& cards, ICardsListController& list)
      : ReactiveSystemPooled(cards, {CardMatcher::Level.Added()}), _list(list) {}

 private:
  // The trigger tells that a level was added at some point, so it is checked again before the list
  // reads it.
  bool Filter(const CardEntity& card) override { return !card.IsDestroyed() && card.HasLevel(); }
  void Execute(CardEntity& card) override { _list.UpdateCardLevel(card); }

  ICardsListController& _list;
};

// Keeps the ready flag true to its two sources. Both are watched, because either the experience
// can grow or the amount needed can change after a level-up. A card without ExperienceForLevelUp,
// as recovery leaves it at the highest level, is passed over.
class CheckLevelUpReadinessSystem : public ecs::ReactiveSystemPooled<CardEntity> {
 public:
  CheckLevelUpReadinessSystem(CardContext& cards, engine::SignalBus& bus)
      : ReactiveSystemPooled(cards,
                             {CardMatcher::Experience.Added(), CardMatcher::ExperienceForLevelUp.Added()}),
        _bus(bus) {}

 private:
  bool Filter(const CardEntity& card) override {
    return !card.IsDestroyed() && card.HasExperience() && card.HasExperienceForLevelUp();
  }
  void Execute(const Cards& cards) override {
    for (CardEntity& card : cards) {
      // Reaching the amount is enough: 50 of 50 sets the flag, and 49 of 50 clears it.
      card.IsReadyForLevelUp(card.Experience().Value >= card.ExperienceForLevelUp().Value);
    }
    // Sent once for the batch and after the last flag, so that a listener who looks at the cards
    // finds them up to date.
    _bus.Fire<SignalCardNotification>();
  }

  engine::SignalBus& _bus;
};

// Passes a new state on to the list and, when the card is Available, to the place where its type
// is used. An artifact's skill is asked for at once, while a coach can merely be chosen from now
// on and works when he is activated.
class CardStateUpdateSystem : public ecs::ReactiveSystemPooled<CardEntity> {
 public:
  CardStateUpdateSystem(CardContext& cards, progress::CommandContext& commands, ICardsListController& list,
                        ICoachSelectionController* coaches, engine::SignalBus& bus)
      : ReactiveSystemPooled(cards, {CardMatcher::State.Added()}),
        _all(cards.GetGroup(CardMatcher::State)),
        _commands(commands),
        _list(list),
        _coaches(coaches),
        _bus(bus) {}

 private:
  bool Filter(const CardEntity& card) override { return !card.IsDestroyed(); }
  void Execute(const Cards& cards) override {
    // The cards are handled one by one first; completeness is then judged once for the whole
    // batch, so several cards won together don't repeat the signal.
    ReactiveSystemPooled::Execute(cards);
    TellOfCompleteTypes(_all, _bus);
  }
  void Execute(CardEntity& card) override {
    _list.SetCardState(card);
    if (card.State().Value != ECardState::Available) return;
    if (card.Type().Value == ECardType::Artifact) {
      // This needs the card's level, which UpdateState sets before it sets the state.
      UseSkill(_commands, card);
      return;
    }
    if (_coaches) _coaches->LinkView(card);
    engine::Log::Info("Coach card " + card.Name().Value);
  }

  const ecs::Group<CardEntity> _all;
  progress::CommandContext& _commands;
  ICardsListController& _list;
  ICoachSelectionController* const _coaches;
  engine::SignalBus& _bus;
};

// Tells that the marks on the cards have changed: once at the start, and then after a mark was set
// or cleared on a card that has a level. The signal carries no card, so listeners have to look
// through the cards themselves.
class NotificationCardSystem : public ecs::ReactiveSystemPooled<CardEntity> {
 public:
  NotificationCardSystem(CardContext& cards, engine::SignalBus& bus)
      : ReactiveSystemPooled(cards, {CardMatcher::NotificationCard.AddedOrRemoved()}), _bus(bus) {}

  void Initialize() override { _bus.Fire<SignalCardNotification>(); }

 private:
  bool Filter(const CardEntity& card) override { return !card.IsDestroyed() && card.HasLevel(); }
  void Execute(const Cards&) override { _bus.Fire<SignalCardNotification>(); }

  engine::SignalBus& _bus;
};

// Skills

class CardSkillSystem : public ecs::ReactiveSystemPooled<CardEntity> {
 public:
  CardSkillSystem(CardContext& cards, progress::CommandContext& commands, skills::SkillContext& skills)
      : ReactiveSystemPooled(cards, {CardMatcher::Active.AddedOrRemoved()}),
        _commands(commands),
        _skills(skills) {}

 private:
  bool Filter(const CardEntity& card) override { return !card.IsDestroyed(); }
  // The Active flag works as the switch of a skill. Setting it asks for the skill by command, and
  // clearing it takes the apply flag off the skill entity, if there is one. Artifacts that
  // RestoreCards activates come through here as well as coaches.
  void Execute(CardEntity& card) override {
    if (card.IsActive()) {
      UseSkill(_commands, card);
    } else if (skills::SkillEntity* skill = _skills.GetEntityWithId(card.SkillId().Value)) {
      skill->IsApply(false);
    }
  }

  progress::CommandContext& _commands;
  skills::SkillContext& _skills;
};

// What a card does goes on at its new level.
class CardSkillLevelUpSystem : public ecs::ReactiveSystemPooled<CardEntity> {
 public:
  CardSkillLevelUpSystem(CardContext& cards, progress::CommandContext& commands, skills::SkillContext& skills)
      : ReactiveSystemPooled(cards, {CardMatcher::Level.Added()}), _commands(commands), _skills(skills) {}

 private:
  bool Filter(const CardEntity& card) override { return !card.IsDestroyed() && card.HasLevel(); }
  // Restarts a running skill, since its command holds a fixed level: when a card goes from 2 to 3,
  // the old skill is told to end and a new one is asked for at 3. If the skill isn't running
  // nothing happens, because its next use reads the level then.
  void Execute(CardEntity& card) override {
    skills::SkillEntity* skill = _skills.GetEntityWithId(card.SkillId().Value);
    // One that is ending already has ended for another reason.
    if (!skill || !skill->IsApply()) return;
    // Without his timer a coach is on his way to rest.
    if (card.Type().Value == ECardType::Coach && !card.HasTimer()) return;
    skill->IsApply(false);
    UseSkill(_commands, card);
  }

  progress::CommandContext& _commands;
  skills::SkillContext& _skills;
};

// Coaches work for a while, rest for a while, and are free then.

class CoachActivatedSystem : public ecs::ReactiveSystemPooled<CardEntity> {
 public:
  // Starts the working time of a coach who became active without a timer. The timer holds the
  // moment of the end, not a duration: at network time 1000 with an ActiveTime of 600 it is 1600.
  CoachActivatedSystem(CardContext& cards, const CoachTimersDatabase& timers, core::ITimeProvider& time)
      : ReactiveSystemPooled(cards, {CardMatcher::Active.Added()}), _timers(timers), _time(time) {}

 private:
  // One that a save brought back has his timer already.
  bool Filter(const CardEntity& card) override {
    // Artifacts can be active too, but they have no working time, hence the check of the type.
    return !card.IsDestroyed() && card.IsActive() && card.Type().Value == ECardType::Coach &&
           !card.HasTimer();
  }
  void Execute(CardEntity& coach) override {
    coach.AddTimer(_time.NetworkTimeS().Value() +
                   _timers.GetByLevel(coach.Id().Value, coach.Level().Value).ActiveTime);
  }

  const CoachTimersDatabase& _timers;
  core::ITimeProvider& _time;
};

// Frees a coach when the timer of his rest is gone. From then on he has neither flag nor timer,
// which is what GetTutorialCoachId looks for.
class CoachCooldownFinishedSystem : public ecs::ReactiveSystemPooled<CardEntity> {
 public:
  explicit CoachCooldownFinishedSystem(CardContext& cards)
      : ReactiveSystemPooled(cards, {CardMatcher::Timer.Removed()}) {}

 private:
  bool Filter(const CardEntity& card) override {
    // A timer is also removed when work ends. A coach who has just been sent to rest has the
    // cooldown flag as well, but he has a new timer by then, and that keeps him from being freed
    // at once.
    return !card.IsDestroyed() && !card.HasTimer() && !card.HasTimerTimeLeft() && card.IsCooldown();
  }
  void Execute(CardEntity& coach) override { coach.IsCooldown(false); }
};

// Turns the end of work into rest, whether the time ran out or CoachDeactivationSystem took the
// timer away.
class CoachDeactivatedSystem : public ecs::ReactiveSystemPooled<CardEntity> {
 public:
  CoachDeactivatedSystem(CardContext& cards, const CoachTimersDatabase& timers, core::ITimeProvider& time)
      : ReactiveSystemPooled(cards, {CardMatcher::Timer.Removed()}), _timers(timers), _time(time) {}

 private:
  bool Filter(const CardEntity& card) override {
    return !card.IsDestroyed() && !card.HasTimer() && !card.HasTimerTimeLeft() && card.IsActive() &&
           card.Type().Value == ECardType::Coach;
  }
  void Execute(CardEntity& coach) override {
    // Clearing the active flag is what makes CardSkillSystem end the skill. The rest counts from
    // now, not from the planned end of work: a coach stopped at 1200 with a Cooldown of 300 rests
    // until 1500.
    coach.IsActive(false).IsCooldown(true).AddTimer(
        _time.NetworkTimeS().Value() + _timers.GetByLevel(coach.Id().Value, coach.Level().Value).Cooldown);
  }

  const CoachTimersDatabase& _timers;
  core::ITimeProvider& _time;
};

class CoachTimerLimitSystem : public core::ATimerLimitSystem<CardContext> {
 public:
  CoachTimerLimitSystem(CardContext& cards, const CoachTimersDatabase& timers)
      : ATimerLimitSystem(cards), _timers(timers) {}

 private:
  // A coach whom a time warp sends to rest also rests for what was left of his work.
  std::int64_t LimitOf(const CardEntity& coach) const override {
    const CoachTimersItemVo& times = _timers.GetByLevel(coach.Id().Value, coach.Level().Value);
    // With an ActiveTime of 600 and a Cooldown of 1800, the limit is 600 for a coach at work and
    // 2400 for one at rest.
    return coach.IsActive() ? times.ActiveTime : times.ActiveTime + times.Cooldown;
  }

  const CoachTimersDatabase& _timers;
};

// Takes the views off a coach who is no longer selected. UnlinkView isn't told which coach is
// meant, so when the choice passes to another, this has to run before CoachLinkSystem, or the new
// coach would be taken off the platform.
class CoachUnlinkSystem : public ecs::ReactiveSystemPooled<CardEntity> {
 public:
  CoachUnlinkSystem(CardContext& cards, ICardsListController& list, ICoachSelectionController* coaches,
                    ICoachPlatformController* platform)
      : ReactiveSystemPooled(cards, {CardMatcher::Selected.Removed()}),
        _list(list),
        _coaches(coaches),
        _platform(platform) {}

 private:
  bool Filter(const CardEntity& card) override {
    return !card.IsDestroyed() && card.Type().Value == ECardType::Coach;
  }
  void Execute(CardEntity& coach) override {
    if (_coaches) _coaches->SetSelected(coach, false);
    if (_platform) _platform->UnlinkView();
    _list.SetCardState(coach);
  }

  ICardsListController& _list;
  ICoachSelectionController* const _coaches;
  ICoachPlatformController* const _platform;
};

class CoachLinkSystem : public ecs::ReactiveSystemPooled<CardEntity> {
 public:
  CoachLinkSystem(CardContext& cards, ICardsListController& list, ICoachSelectionController* coaches,
                  ICoachPlatformController* platform)
      : ReactiveSystemPooled(cards, {CardMatcher::Selected.Added()}),
        _list(list),
        _coaches(coaches),
        _platform(platform) {}

 private:
  bool Filter(const CardEntity& card) override {
    // The selection is checked again, because within one frame it can have passed on to another
    // coach, and the platform shows one.
    return !card.IsDestroyed() && card.IsSelected() && card.Type().Value == ECardType::Coach;
  }
  void Execute(CardEntity& coach) override {
    if (_platform) _platform->LinkView(coach);
    if (_coaches) _coaches->SetSelected(coach, true);
    _list.SetCardState(coach);
  }

  ICardsListController& _list;
  ICoachSelectionController* const _coaches;
  ICoachPlatformController* const _platform;
};

// Refreshes a coach's skill data in the selection at a new level. The list is served by
// CardLevelUpSystem, and a skill that already runs by CardSkillLevelUpSystem.
class CoachLevelUpSystem : public ecs::ReactiveSystemPooled<CardEntity> {
 public:
  CoachLevelUpSystem(CardContext& cards, ICoachSelectionController* coaches)
      : ReactiveSystemPooled(cards, {CardMatcher::Level.Added()}), _coaches(coaches) {}

 private:
  bool Filter(const CardEntity& card) override {
    return !card.IsDestroyed() && card.HasLevel() && card.Type().Value == ECardType::Coach;
  }
  void Execute(CardEntity& coach) override {
    if (_coaches) _coaches->UpdateSkillData(coach);
  }

  ICoachSelectionController* const _coaches;
};

}  // namespace

// These two work on contexts alone and need no view or controller, unlike several of the game
// systems below.
void BindCardProjectSystems(engine::Scope& scope) {
  ecs::BindSystems<CardSkillSystem, CardSkillLevelUpSystem>(scope);
}

// The scope has to provide a card list controller, which several of these systems take by
// reference.
void BindCardGameSystems(engine::Scope& scope) {
  ecs::BindSystems<CardExperienceUpdatedSystem, CardLevelUpSystem, CheckLevelUpReadinessSystem,
                   CardsInitializeSystem, PlayerProfileLocationLevelSystem, CardStateUpdateSystem,
                   CoachActivatedSystem, CoachUnlinkSystem, CoachLinkSystem, CoachCooldownFinishedSystem,
                   CoachDeactivatedSystem, CoachTimerLimitSystem, NotificationCardSystem, CoachLevelUpSystem>(
      scope);
}

}  // namespace cards
