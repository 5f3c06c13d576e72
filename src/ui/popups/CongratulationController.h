/*
 * Declares the popup for a claimed reward and its controller, which gets the content and the
 * showing of the window as two separate signals.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "ui/IconsDatabase.h"
#include "ui/PopupSignals.h"
#include "ui/UiController.h"
#include "ui/WindowSignals.h"
#include "ui/sound/ISoundsPoolManager.h"

namespace ui {

class CongratulationView : public UiView {
 public:
  using UiView::UiView;
  Image RewardImage{this, "rewardImage"};
  Text RewardText{this, "rewardText"};
  Button Close{this, "close"};
};

// Keeps nothing of the reward itself: a claim goes straight into the view, and the next one
// overwrites it.
class CongratulationController : public UiController<CongratulationView>, public engine::IInitializable {
 public:
  CongratulationController(CongratulationView& view, engine::SignalBus& bus, ISoundsPoolManager& sounds,
                           const IconsDatabase& icons)
      : UiController(view), _bus(bus), _sounds(sounds), _icons(icons) {}

  void Initialize() override;

 private:
  void OnRewardClaim(const SignalRewardClaim& signal);
  void OnShowWindow(const SignalShowWindow& signal);

  engine::SignalBus& _bus;
  ISoundsPoolManager& _sounds;
  // Turns the image given in the signal into the icon that the view shows.
  const IconsDatabase& _icons;
  engine::Subscriptions _subscriptions;
};

}  // namespace ui
