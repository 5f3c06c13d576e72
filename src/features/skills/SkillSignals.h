#pragma once

namespace skills {

class SkillEntity;

// Ends a skill before the signal returns.
struct SignalRemoveSkill {
  SkillEntity& Skill;
};

}  // namespace skills
