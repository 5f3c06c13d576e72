#pragma once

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

class CongratulationController : public UiController<CongratulationView> {
 public:
  CongratulationController(CongratulationView& view, engine::SignalBus& bus);

 private:
  void OnRewardClaim(const SignalRewardClaim& signal);

  engine::Subscriptions _subscriptions;
};

}  // namespace ui
