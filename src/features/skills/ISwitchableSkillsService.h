#pragma once

#include "engine/Streams.h"
#include "features/skills/SkillContext.h"

namespace skills {

// Skills that the player switches on and off, once an offer has brought him the switch. Everything is off
// when the game scene starts.
class ISwitchableSkillsService {
 public:
  virtual ~ISwitchableSkillsService() = default;
  // Those that the player may switch.
  virtual std::vector<ESwitchableSkillType>& SwitchableSkills() = 0;
  // Also for somebody who has no switch yet.
  virtual SkillEntity& EnableSKill(ESwitchableSkillType type) = 0;
  // Switches it to the other side. False when the player may not.
  virtual bool TrySetSkillSettings(ESwitchableSkillType type) = 0;
  virtual engine::Property<bool>& GetSwichableActiveState(ESwitchableSkillType type) = 0;
};

}  // namespace skills
