/*
 * Switches skills on and off by type. TrySetSkillSettings lets through only listed types and then
 * toggles: EnableSKill applies the skill named in the settings row and keeps its entity in
 * _enabled, while the next toggle clears IsApply on that entity and forgets it. A type found in
 * _enabled has its state set to true, so both must change together.
 */
#include "features/skills/inside/SwitchableSkillsService.h"

namespace skills {

SwitchableSkillsService::SwitchableSkillsService(const SwitchableSkillsSettings& settings,
                                                 ISkillService& skills)
    : _settings(settings), _skills(skills) {
  // Makes the properties up front, as later access goes through at(), which throws for a missing
  // key.
  for (const auto type : {ESwitchableSkillType::None, ESwitchableSkillType::AutoMerge}) _states[type];
}

void SwitchableSkillsService::Dispose() {
  for (const auto& [type, skill] : _enabled) _skills.Remove(*skill);
}

SkillEntity& SwitchableSkillsService::EnableSKill(ESwitchableSkillType type) {
  if (const auto enabled = _enabled.find(type); enabled != _enabled.end()) return *enabled->second;
  const SwitchableSkillsVo& row = _settings.GetByType(type);
  SkillEntity* skill = _skills.Apply(row.SkillId, row.SkillLevel);
  // Thrown before _enabled and _states are touched, so the type stays off.
  if (!skill) throw std::logic_error("[SwitchableSkillsService] A skill that is over can't be switched off");
  _enabled.emplace(type, *skill);
  _states.at(type).Set(true);
  return *skill;
}

bool SwitchableSkillsService::TrySetSkillSettings(ESwitchableSkillType type) {
  if (std::find(_switchableSkills.begin(), _switchableSkills.end(), type) == _switchableSkills.end()) {
    return false;
  }
  SetSkillSettings(type);
  return true;
}

void SwitchableSkillsService::SetSkillSettings(ESwitchableSkillType type) {
  const auto enabled = _enabled.find(type);
  if (enabled == _enabled.end()) {
    EnableSKill(type);
    return;
  }
  enabled->second->IsApply(false);
  _enabled.erase(enabled);
  _states.at(type).Set(false);
}

}  // namespace skills
