// Skills that stay in force for a while.
#pragma once

#include "core/ITimeProvider.h"
#include "core/IUidGenerator.h"
#include "engine/Inject.h"
#include "engine/Timers.h"
#include "features/economy/IParameterService.h"
#include "features/progress/CommandContext.h"
#include "features/skills/IAutoMerge.h"
#include "features/skills/SkillVariables.h"
#include "features/skills/inside/ISkillStrategy.h"

namespace skills {

using SkillUids = engine::Identified<core::IUidGenerator, core::EUidGeneratorInjectionType::Skill>;

// Changes parameters until it is taken away.
class DefaultSkillStrategy : public ISkillStrategy {
 public:
  DefaultSkillStrategy(SkillContext& skills, economy::IParameterService& parameters, SkillUids uids)
      : Skills(skills), _parameters(parameters), _uids(*uids) {}

  ESkillStrategy Strategy() const override { return ESkillStrategy::Default; }
  // Needs the id to be free and returns the new entity, never nullptr.
  SkillEntity* Apply(const SkillVo& skill) override;
  // The limited kind inherits this: however often it was prolonged, its parameters were added once
  // and are removed once.
  void Remove(SkillEntity& entity, const SkillVo& skill) override;
  // "+50%" for each parameter.
  std::string GetSkillPower(const SkillVo& skill) override;

 protected:
  // Open to the limited kind, which looks for a running entity before it makes one.
  SkillContext& Skills;

 private:
  economy::IParameterService& _parameters;
  core::IUidGenerator& _uids;
};

// Ends by itself. Applied again, it only lasts longer.
class DefaultLimitedSkillStrategy : public DefaultSkillStrategy {
 public:
  DefaultLimitedSkillStrategy(SkillContext& skills, economy::IParameterService& parameters, SkillUids uids,
                              core::ITimeProvider& time, const SkillsVariablesDatabase& variables)
      : DefaultSkillStrategy(skills, parameters, uids), _time(time), _variables(variables) {}

  ESkillStrategy Strategy() const override { return ESkillStrategy::DefaultLimited; }
  // Finds the entity by id and moves its end. Without one it falls back on the base Apply and then
  // sets the timer.
  SkillEntity* Apply(const SkillVo& skill) override;

 private:
  core::ITimeProvider& _time;
  // Needs a BonusDurationVariables record for the id and level that is cast, or Apply throws.
  const SkillsVariablesDatabase& _variables;
};

// Merges equal units at intervals.
class AutoMergeStrategy : public ISkillStrategy, public IAutoMerge {
 public:
  AutoMergeStrategy(SkillContext& skills, progress::CommandContext& commands,
                    const SwitchableSkillsSettings& settings, SkillUids uids, engine::Timers& timers)
      : _skills(skills), _commands(commands), _settings(settings), _uids(*uids), _timers(timers) {}

  ESkillStrategy Strategy() const override { return ESkillStrategy::AutoMerge; }
  SkillEntity* Apply(const SkillVo& skill) override;
  void Remove(SkillEntity&, const SkillVo&) override { _timer.End(); }
  std::string GetSkillPower(const SkillVo&) override { return {}; }

  // Pauses without ending the timer: the ticks go on but make no command.
  void StopAutoMerge() override { _isAutoMergeActive = false; }
  // Merging resumes at the next tick, not at once, and only if Apply has started the timer.
  void ActiveAutoMerge() override { _isAutoMergeActive = true; }

 private:
  SkillContext& _skills;
  progress::CommandContext& _commands;
  const SwitchableSkillsSettings& _settings;
  core::IUidGenerator& _uids;
  engine::Timers& _timers;
  // Set by Apply and ended by Remove. Its callback uses this object, so the ticks must not outlast
  // it.
  engine::Subscription _timer;
  // Read at each tick. Apply sets it to true, so a pause made before the skill starts doesn't
  // carry over.
  bool _isAutoMergeActive = false;
};

}  // namespace skills
