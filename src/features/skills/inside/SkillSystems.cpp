/*
 * Moves skills through their life by commands and component changes. A UseSkill command, some of
 * them made from a membership's status, is cast through ISkillService; saved skills come back with
 * their old timer. When a timer goes, Apply is cleared, and a cleared Apply leads to removal,
 * which takes the effect back and marks the entity destroyed. The display systems follow the same
 * Apply flag. A destroyed entity keeps its id until the frame ends, so a new cast of that id has
 * to wait.
 */
#include "features/skills/inside/SkillSystems.h"

#include "core/TimerSystems.h"
#include "engine/Scope.h"
#include "features/cards/CardDatabases.h"
#include "features/economy/GameplayBonusesDatabase.h"
#include "features/economy/ISpeedBoostController.h"
#include "features/progress/ACommandSystem.h"
#include "features/skills/ISkillService.h"
#include "features/skills/SkillVariables.h"
#include "features/skills/SkillsDatabase.h"
#include "ui/IBackgroundView.h"

namespace skills {

namespace {

using Commands = ecs::Batch<progress::CommandEntity>;
using Skills = ecs::Batch<SkillEntity>;

// What somebody has cleared or what has run out, before its effect is taken back.
bool IsEnding(const SkillEntity& skill) {
  // Either sign is enough, because the systems that react to them may not have run yet when the
  // same skill is cast again.
  return !skill.IsApply() || (skill.Strategy().Value == ESkillStrategy::DefaultLimited && !skill.HasTimer());
}

// Brings a saved timed skill back into force with the end it had.
class RecoverySkillSystem : public progress::ACommandSystem {
 public:
  RecoverySkillSystem(progress::CommandContext& commands, const SkillsDatabase& settings,
                      ISkillService& skills)
      : ACommandSystem(commands, progress::CommandMatcher::RecoverySkill),
        _settings(settings),
        _skills(skills) {}

 private:
  void Run(const progress::CommandEntity& command) override {
    const SkillState state = command.RecoverySkill().State;
    // What the settings have made a present since then would be given again at every start.
    if (_settings.Get(state.SkillId, state.SkillLevel).skillStrategy != ESkillStrategy::DefaultLimited) {
      throw std::invalid_argument("skill " + std::to_string(state.SkillId) + " doesn't run for a time");
    }
    // Apply sets a timer counted from now, and the saved one then replaces it: with now 4000,
    // Duration 600 and a saved end of 5000, the timer is 4600 for a moment, then 5000. Only
    // DefaultLimited gets this far, so Apply returns an entity and not nullptr.
    _skills.Apply(state.SkillId, state.SkillLevel)
        ->ReplaceTimer(state.EndTime)
        .ReplaceTimerTimeLeft(state.TimeLeft);
  }

  const SkillsDatabase& _settings;
  ISkillService& _skills;
};

// A membership's two skills; their level is the status.
class UseStatusSkillsSystem : public ecs::ReactiveSystemPooled<progress::CommandEntity> {
 public:
  explicit UseStatusSkillsSystem(progress::CommandContext& commands)
      : ReactiveSystemPooled(commands, {progress::CommandMatcher::UseStatusSkills.Added()}),
        _commands(commands) {}

 private:
  bool Filter(const progress::CommandEntity& command) override {
    return command.HasUseStatusSkills() && !command.IsDestroyed();
  }
  void Execute(const Commands& commands) override {
    // Only the last status of a batch counts; the earlier commands are used up without a cast.
    // With statuses 1 and 2 in one batch, both skills are asked for at level 2.
    memberships::StatusGameplayBonusVo last;
    for (progress::CommandEntity& command : commands) {
      last = command.UseStatusSkills().StatusGameplayBonus;
      command.IsDestroyed(true);
    }
    // These go through UseSkillSystem, so its checks on a running skill hold for them too.
    _commands.CreateEntity().AddUseSkill(last.OfflineEarningSkillId, last.Id);
    _commands.CreateEntity().AddUseSkill(last.IncomeUnitSkillId, last.Id);
  }

  progress::CommandContext& _commands;
};

// Casts a skill unless a lasting one with the same id is in force; a limited one is prolonged
// instead. One that is ending is removed first, and the cast waits until its entity is gone.
class UseSkillSystem : public ecs::ReactiveSystemPooled<progress::CommandEntity> {
 public:
  UseSkillSystem(progress::CommandContext& commands, SkillContext& running, ISkillService& skills)
      : ReactiveSystemPooled(commands, {progress::CommandMatcher::UseSkill.Added()}),
        _commands(commands),
        _running(running),
        _skills(skills) {}

 private:
  bool Filter(const progress::CommandEntity& command) override {
    return command.HasUseSkill() && !command.IsDestroyed();
  }
  void Execute(progress::CommandEntity& command) override {
    const auto [id, level] = command.UseSkill();
    SkillEntity* running = _running.GetEntityWithId(id);
    // A limited skill without a timer can't be prolonged: Apply would find the entity and read the
    // timer it no longer has.
    if (running && !running->IsDestroyed() && IsEnding(*running)) _skills.Remove(*running);
    if (running && running->IsDestroyed()) {
      // The old one goes at the end of this frame; the command comes again in the next.
      command.ReplaceUseSkill(id, level);
      return;
    }
    // Set before Apply, so a cast that throws isn't tried again.
    command.IsDestroyed(true);
    // One-shot skills leave no entity, so running is nullptr for them and they are cast each time.
    if (running && running->Strategy().Value != ESkillStrategy::DefaultLimited) {
      engine::Log::Warning("[UseSkillSystem] Skill " + std::to_string(id) + " is in force already");
      return;
    }
    _skills.Apply(id, level);
    // Asked for after the cast, so that the save can hold its result. A refused or waiting cast
    // asks for none.
    _commands.CreateEntity().IsSaveGame(true);
  }

  progress::CommandContext& _commands;
  SkillContext& _running;
  ISkillService& _skills;
};

// Finishes an ending that began with a cleared Apply, such as the one from
// SkillTimerDisableSystem.
class RemoveSkillSystem : public ecs::ReactiveSystemPooled<SkillEntity> {
 public:
  RemoveSkillSystem(SkillContext& running, ISkillService& skills)
      : ReactiveSystemPooled(running, {SkillMatcher::Apply.Removed()}), _skills(skills) {}

 private:
  // SkillService::Remove clears Apply as well, but it also marks the entity destroyed, so the
  // effect isn't taken back twice.
  bool Filter(const SkillEntity& skill) override { return !skill.IsDestroyed() && !skill.IsApply(); }
  void Execute(SkillEntity& skill) override { _skills.Remove(skill); }

  ISkillService& _skills;
};

// Turns a lost timer into a cleared Apply. The parameters are still in force after this;
// RemoveSkillSystem takes them back in response.
class SkillTimerDisableSystem : public ecs::ReactiveSystemPooled<SkillEntity> {
 public:
  explicit SkillTimerDisableSystem(SkillContext& running)
      : ReactiveSystemPooled(running, {SkillMatcher::Timer.Removed()}) {}

 private:
  // A timer that was put back before this runs keeps the skill in force.
  bool Filter(const SkillEntity& skill) override { return !skill.IsDestroyed() && !skill.HasTimer(); }
  void Execute(SkillEntity& skill) override { skill.IsApply(false); }
};

class SkillTimerLimitSystem : public core::ATimerLimitSystem<SkillContext> {
 public:
  SkillTimerLimitSystem(SkillContext& running, const SkillsVariablesDatabase& variables)
      : ATimerLimitSystem(running), _variables(variables) {}

 private:
  // The same cap that DefaultLimitedSkillStrategy::Apply uses, looked up by the entity's own id
  // and level. Throws when the record is missing.
  std::int64_t LimitOf(const SkillEntity& skill) const override {
    return _variables.Get<BonusDurationVariables>(skill.Id().Value, skill.Level().Value).MaxDuration;
  }

  const SkillsVariablesDatabase& _variables;
};

class SpeedBoostDisplayListenSystem : public ecs::ReactiveSystemPooled<SkillEntity> {
 public:
  SpeedBoostDisplayListenSystem(SkillContext& running, const economy::GameplayBonusesDatabase& bonuses,
                                economy::ISpeedBoostController* panel)
      : ReactiveSystemPooled(running, {SkillMatcher::Apply.Added()}),
        _skillId(bonuses.Bonuses.SpeedBonus.SpeedBonusSkillId),
        _panel(panel) {}

 private:
  bool Filter(const SkillEntity& skill) override {
    return !skill.IsDestroyed() && skill.IsApply() && skill.Id().Value == _skillId;
  }
  void Execute(SkillEntity& skill) override {
    if (_panel) _panel->ListenSpeedBoostSkill(skill);
  }

  const int _skillId;
  economy::ISpeedBoostController* const _panel;
};

class SpeedBoostDisplayUnlistenSystem : public ecs::ReactiveSystemPooled<SkillEntity> {
 public:
  SpeedBoostDisplayUnlistenSystem(SkillContext& running, const economy::GameplayBonusesDatabase& bonuses,
                                  economy::ISpeedBoostController* panel)
      : ReactiveSystemPooled(running, {SkillMatcher::Apply.Removed()}),
        _skillId(bonuses.Bonuses.SpeedBonus.SpeedBonusSkillId),
        _panel(panel) {}

 private:
  // Destroyed skills must pass: SkillService::Remove clears Apply and marks the entity destroyed
  // together, so a check like the listener's would leave the panel listening to a skill that is
  // over.
  bool Filter(const SkillEntity& skill) override {
    return skill.HasId() && !skill.IsApply() && skill.Id().Value == _skillId;
  }
  void Execute(SkillEntity& skill) override {
    if (_panel) _panel->UnlistenSpeedBoostSkill(skill);
  }

  const int _skillId;
  economy::ISpeedBoostController* const _panel;
};

// Coins rain while the visitor's income boost or the first coach is at work.
class IncomeFallingCoinTrailSystem : public ecs::ReactiveSystemPooled<SkillEntity> {
 public:
  IncomeFallingCoinTrailSystem(SkillContext& running, const economy::GameplayBonusesDatabase& bonuses,
                               const cards::CardSettingsDatabase& cards, ui::IBackgroundView* background)
      : ReactiveSystemPooled(running, {SkillMatcher::Apply.AddedOrRemoved()}),
        _running(running),
        _bonuses(bonuses),
        _cards(cards),
        _background(background) {}

 private:
  // The server's tables may lack them. That costs the rain, not the start.
  int BoostId() const {
    return _bonuses.Bonuses.MewBonus.GetReward(economy::ERewardType::IncomeBoost).SkillId;
  }
  int CoachId() const { return _cards.Get(1).SkillId; }

  bool Filter(const SkillEntity& skill) override {
    return skill.HasId() && (skill.Id().Value == BoostId() || skill.Id().Value == CoachId());
  }
  void Execute(const Skills&) override {
    // Works the state out from both skills and not from the batch: if the boost ends while the
    // coach stays, false || true keeps the rain on.
    if (_background) _background->IncomeParticle(IsInForce(BoostId()) || IsInForce(CoachId()));
  }
  bool IsInForce(int id) const {
    // An entity that is gone counts as not in force. One that SkillService has removed but that
    // still exists has lost its Apply.
    const SkillEntity* skill = _running.GetEntityWithId(id);
    return skill && skill->IsApply();
  }

  SkillContext& _running;
  const economy::GameplayBonusesDatabase& _bonuses;
  const cards::CardSettingsDatabase& _cards;
  ui::IBackgroundView* const _background;
};

}  // namespace

void BindSkillProjectSystems(engine::Scope& scope) {
  // UseStatusSkillsSystem stands before UseSkillSystem, which takes the commands it makes.
  ecs::BindSystems<RecoverySkillSystem, UseStatusSkillsSystem, UseSkillSystem, RemoveSkillSystem>(scope);
}

// Without these a lost timer doesn't lead to removal by itself, though UseSkillSystem still
// removes such a skill when it is cast again.
void BindSkillGameSystems(engine::Scope& scope) {
  ecs::BindSystems<SkillTimerDisableSystem, SkillTimerLimitSystem, SpeedBoostDisplayListenSystem,
                   SpeedBoostDisplayUnlistenSystem, IncomeFallingCoinTrailSystem>(scope);
}

}  // namespace skills
