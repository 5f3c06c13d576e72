#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "ui/PopupSignals.h"
#include "ui/UiController.h"

namespace ui {

class CongratulationView : public UiView {
 public:
  using UiView::UiView;
  Image RewardImage{this, "rewardImage"};
  Text RewardText{this, "rewardText"};
  Button Close{this, "close"};
};

class CongratulationController : public UiController<CongratulationView>, public engine::IInitializable {
 public:
  CongratulationController(CongratulationView& view, engine::SignalBus& bus)
      : UiController(view), _bus(bus) {}

  void Initialize() override;

 private:
  void OnRewardClaim(const SignalRewardClaim& signal);

  engine::SignalBus& _bus;
  engine::Subscriptions _subscriptions;
};

}  // namespace ui
