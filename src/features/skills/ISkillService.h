#pragma once

#include "features/skills/SkillContext.h"

namespace skills {

// Gives skills their effect and takes it away again. Features don't apply lasting skills through it
// themselves: they make a UseSkill command, which sees to it that no effect counts twice. Whoever wants a
// lasting skill to end clears its entity's Apply; SignalRemoveSkill ends it at once.
//
// All of these throw when there is no row for the skill and its level.
class ISkillService {
 public:
  virtual ~ISkillService() = default;
  // nullptr for a skill that is over as soon as it is applied.
  virtual SkillEntity* Apply(int id, int level) = 0;
  virtual void Remove(SkillEntity& skill) = 0;
  // What it does, as short as on a card: "+50%".
  virtual std::string GetSkillPower(int id, int level) = 0;
};

}  // namespace skills
