/*
 * Takes casts by direct call and removals by call or by SignalRemoveSkill, and sends each to the
 * strategy of its kind.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/skills/ISkillService.h"
#include "features/skills/SkillSignals.h"
#include "features/skills/inside/ISkillStrategy.h"

namespace skills {

class SkillService : public ISkillService, public engine::IInitializable {
 public:
  SkillService(const SkillsDatabase& skills, std::vector<ISkillStrategy*> strategies, engine::SignalBus& bus)
      : _skills(skills), _strategies(std::move(strategies)), _bus(bus) {}

  // Removal by signal works only after this has run.
  void Initialize() override {
    _removal =
        _bus.Subscribe<SignalRemoveSkill>([this](const SignalRemoveSkill& signal) { Remove(signal.Skill); });
  }

  // Returns nullptr for a skill that is over at once; throws when the row or its strategy is
  // missing.
  SkillEntity* Apply(int id, int level) override;
  void Remove(SkillEntity& skill) override;
  std::string GetSkillPower(int id, int level) override;

 private:
  // Takes the first match, so a second strategy of the same kind would never be used.
  ISkillStrategy& StrategyOf(ESkillStrategy kind) const;

  const SkillsDatabase& _skills;
  const std::vector<ISkillStrategy*> _strategies;
  engine::SignalBus& _bus;
  engine::Subscription _removal;
};

}  // namespace skills
