#pragma once

#include "engine/FrameLoop.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/ui/RepeatingImage.h"
#include "engine/ui/View.h"
#include "features/home/IHomeListener.h"
#include "ui/IBackgroundView.h"

namespace session {

// The place where the player is, behind everything else of the scene. Its sky drifts.
class BackgroundView : public ui::View,
                       public ui::IBackgroundView,
                       public home::IHomeListener,
                       public engine::IInitializable,
                       public engine::ITickable {
 public:
  BackgroundView(ui::Node* scene, engine::SignalBus& bus, const engine::FrameLoop& loop)
      : View(scene), _bus(bus), _loop(loop) {}

  void Initialize() override;
  void Tick() override;
  void IncomeParticle(bool isActive) override { _incomeParticle.SetEmitting(isActive); }
  void OnShow() override { _home.SetActive(true); }
  void OnHide() override { _home.SetActive(false); }

  // How far a texture has moved, in textures, when it goes `scrollSpeed` of them a second.
  static engine::Vector2 ScrollOffset(double seconds, double scrollSpeed, engine::Vector2 directionMove);

 private:
  ui::Image _background{this, "background"};
  ui::RepeatingImage _sky{this, "sky"};
  ui::Image _horizon{this, "horizon"};  // covers the sky with what stands before it
  ui::Particles _incomeParticle{this, "incomeParticle"};
  ui::Object _home{this, "home"};  // only whether it is shown, for the template
  engine::SignalBus& _bus;
  const engine::FrameLoop& _loop;
  engine::Subscription _location;
};

}  // namespace session
