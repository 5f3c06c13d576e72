/*
 * Casts and ends skills by id and level: the row names a strategy, and that strategy does the
 * work. The entity's flags are kept in step here, and Destroyed guards against a second removal.
 */
#include "features/skills/inside/SkillService.h"

namespace skills {

SkillEntity* SkillService::Apply(int id, int level) {
  const SkillVo& row = _skills.Get(id, level);
  SkillEntity* skill = StrategyOf(row.skillStrategy).Apply(row);
  if (skill) skill->IsApply(true);
  return skill;
}

void SkillService::Remove(SkillEntity& skill) {
  // Its effect has been taken back already.
  if (skill.IsDestroyed()) return;
  // The effect goes first, found through the id, level and strategy that the entity has kept since
  // Apply.
  StrategyOf(skill.Strategy().Value).Remove(skill, _skills.Get(skill.Id().Value, skill.Level().Value));
  skill.IsApply(false);
  skill.IsDestroyed(true);
}

std::string SkillService::GetSkillPower(int id, int level) {
  const SkillVo& row = _skills.Get(id, level);
  return StrategyOf(row.skillStrategy).GetSkillPower(row);
}

ISkillStrategy& SkillService::StrategyOf(ESkillStrategy kind) const {
  for (ISkillStrategy* strategy : _strategies) {
    if (strategy->Strategy() == kind) return *strategy;
  }
  throw std::out_of_range("[SkillService] Only an offer can apply " + engine::EnumName(kind));
}

}  // namespace skills
