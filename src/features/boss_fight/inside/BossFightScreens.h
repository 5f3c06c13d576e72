// What the fight's rules ask of its screens.
#pragma once

#include <functional>

namespace boss_fight {

class IBossFightController {
 public:
  virtual ~IBossFightController() = default;
  // Shows the fight that has just been made, and flies to its boss and back.
  virtual void Init() = 0;
  // That flight is over, and no other window is in front.
  virtual bool IsGoingOn() const = 0;
  virtual void ShowTime(int seconds) = 0;
  // Nobody attacks any more.
  virtual void Cleanup() = 0;
  // The boss goes down, slowly.
  virtual void PlayDeath(std::function<void()> complete) = 0;
  // As it was before the fight.
  virtual void ResetCamera() = 0;
};

class IBossVictoryController {
 public:
  virtual ~IBossVictoryController() = default;
  virtual void SetReward() = 0;
};

}  // namespace boss_fight
