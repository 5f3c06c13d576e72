#pragma once

#include <set>

#include "core/Random.h"
#include "engine/Tweens.h"
#include "features/boss_fight/IBossHangarsAnimationController.h"

namespace boss_fight {

// What the unit that attacks does. A tween keeps to the unit that was current when it was made, since several
// may attack at once.
class BossHangarsAnimationController : public IBossHangarsAnimationController {
 public:
  explicit BossHangarsAnimationController(core::Random& random) : _random(random) {}

  void SetCurrentUnit(board::IFightingUnit& unit) override;
  engine::Tween JumpUnit(double height, double seconds);
  engine::Tween ResetUnitPos(double height, double seconds);
  engine::Tween FireballAppear(double size, double seconds);
  engine::Tween ThrowFireball(engine::Vector2 bossPosition, double seconds);
  engine::Tween FireballDisappear(double seconds);
  // All units stand on their platforms, and no fire is left.
  void DisableAllAttackParticles();

 private:
  core::Random& _random;
  board::IFightingUnit* _unit = nullptr;
  std::set<board::IFightingUnit*> _fighters;  // platforms stay as long as the scene
};

}  // namespace boss_fight
