#pragma once

#include "features/skills/SkillContext.h"
#include "features/skills/SkillsDatabase.h"

namespace skills {

// One way in which skills take effect.
class ISkillStrategy {
 public:
  virtual ~ISkillStrategy() = default;
  virtual ESkillStrategy Strategy() const = 0;
  // The entity that stands for the skill while it lasts; nullptr when it is over at once.
  virtual SkillEntity* Apply(const SkillVo& skill) = 0;
  // Undoes what Apply did with the same row. The entity is the caller's business.
  virtual void Remove(SkillEntity& entity, const SkillVo& skill) = 0;
  virtual std::string GetSkillPower(const SkillVo& skill) = 0;
};

}  // namespace skills
