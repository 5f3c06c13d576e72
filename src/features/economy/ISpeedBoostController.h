#pragma once

namespace skills {
class SkillEntity;
}

namespace economy {

// The panel that shows how long the speed boost lasts.
class ISpeedBoostController {
 public:
  virtual ~ISpeedBoostController() = default;
  virtual void ListenSpeedBoostSkill(skills::SkillEntity& skill) = 0;
  virtual void UnlistenSpeedBoostSkill(skills::SkillEntity& skill) = 0;
};

}  // namespace economy
