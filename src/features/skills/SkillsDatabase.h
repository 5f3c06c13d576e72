#pragma once

#include "features/economy/EconomyRecords.h"
#include "features/skills/SkillRecords.h"
#include "settings/Rows.h"

namespace skills {

// What a skill does at one level.
struct SkillVo {
  int id = 0;
  std::string skillName;  // for whoever reads the settings
  int level = 0;
  ESkillStrategy skillStrategy = ESkillStrategy::Default;
  std::vector<economy::ParameterVo> parametersVo;  // what it changes while it lasts

  JSON_FIELDS(id, skillName, level, skillStrategy, parametersVo)
};

struct SkillsDatabase {
  std::vector<SkillVo> skills;

  // Throws when there is none.
  const SkillVo& Get(int id, int level) const {
    for (const SkillVo& skill : skills) {
      if (skill.id == id && skill.level == level) return skill;
    }
    throw std::out_of_range("[SkillsDatabase] Not found skill with id:" + std::to_string(id) +
                            " and level:" + std::to_string(level));
  }

  JSON_FIELDS(skills)
};

struct SwitchableSkillsVo {
  std::string OfferKey;  // of the offer that brings the switch
  int Interval = 0;      // seconds between two merges
  ESwitchableSkillType Type = ESwitchableSkillType::None;
  int SkillId = 0;
  int SkillLevel = 0;

  JSON_FIELDS(OfferKey, Interval, Type, SkillId, SkillLevel)
};

struct SwitchableSkillsSettings {
  std::vector<SwitchableSkillsVo> SkillsVo;

  const SwitchableSkillsVo& GetByType(ESwitchableSkillType type) const {
    return settings::FindRow(SkillsVo, &SwitchableSkillsVo::Type, type,
                             "[SwitchableSkillsSettings] Can't find skill with type:");
  }
  const SwitchableSkillsVo& GetById(int id) const {
    return settings::FindRow(SkillsVo, &SwitchableSkillsVo::SkillId, id,
                             "[SwitchableSkillsSettings] Can't find skill with id:");
  }

  void Describe(engine::json::Fields& f) { f("_skillsVo", SkillsVo); }
};

}  // namespace skills
