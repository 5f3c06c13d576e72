/*
 * Holds the switchable skills that are on, with a bool property per type for others to read.
 * EnableSKill returns the skill already on when called again, whereas TrySetSkillSettings flips it
 * at each call.
 */
#pragma once

#include "ecs/Entity.h"
#include "engine/Hooks.h"
#include "features/skills/ISkillService.h"
#include "features/skills/ISwitchableSkillsService.h"
#include "features/skills/SkillsDatabase.h"

namespace skills {

class SwitchableSkillsService : public ISwitchableSkillsService, public engine::IDisposable {
 public:
  SwitchableSkillsService(const SwitchableSkillsSettings& settings, ISkillService& skills);

  // They end with the scene in which they work.
  void Dispose() override;

  // Handed out as a mutable reference: TrySetSkillSettings accepts just what the list holds at
  // that moment, and refuses every type while it is empty.
  std::vector<ESwitchableSkillType>& SwitchableSkills() override { return _switchableSkills; }
  SkillEntity& EnableSKill(ESwitchableSkillType type) override;
  bool TrySetSkillSettings(ESwitchableSkillType type) override;
  engine::Property<bool>& GetSwichableActiveState(ESwitchableSkillType type) override {
    return _states.at(type);
  }

 private:
  void SetSkillSettings(ESwitchableSkillType type);

  const SwitchableSkillsSettings& _settings;
  ISkillService& _skills;
  std::vector<ESwitchableSkillType> _switchableSkills;
  std::map<ESwitchableSkillType, ecs::Ref<SkillEntity>> _enabled;
  std::map<ESwitchableSkillType, engine::Property<bool>> _states;
};

}  // namespace skills
