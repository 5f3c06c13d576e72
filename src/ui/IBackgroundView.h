#pragma once

namespace ui {

// The place where the player is, behind everything else of the game scene.
class IBackgroundView {
 public:
  virtual ~IBackgroundView() = default;
  // Coins rain while income is boosted.
  virtual void IncomeParticle(bool isActive) = 0;
};

}  // namespace ui
