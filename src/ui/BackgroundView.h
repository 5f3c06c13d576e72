#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/ui/View.h"

namespace ui {

class IBackgroundView {
 public:
  virtual ~IBackgroundView() = default;
  // Coins rain while income is boosted.
  virtual void IncomeParticle(bool isActive) = 0;
};

// The place where the player is, behind everything else of the scene.
class BackgroundView : public View, public IBackgroundView, public engine::IInitializable {
 public:
  BackgroundView(Node* scene, engine::SignalBus& bus) : View(scene), _bus(bus) {}

  void Initialize() override;
  void IncomeParticle(bool isActive) override { _incomeParticle.SetEmitting(isActive); }

 private:
  Image _background{this, "background"};
  Particles _incomeParticle{this, "incomeParticle"};
  engine::SignalBus& _bus;
  engine::Subscription _location;
};

}  // namespace ui
