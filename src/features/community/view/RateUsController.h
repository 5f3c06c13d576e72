/*
 * Declares the window that asks for a rating, and its controller. The toggle changes a flag in
 * memory; the flag takes effect when one of the two buttons is pressed, and then the time is
 * saved.
 */
#pragma once

#include "core/IDataService.h"
#include "core/ITimeProvider.h"
#include "features/community/IReviewService.h"
#include "ui/SliderSwitcherView.h"
#include "ui/UiCollections.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace community {

class RateUsView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button Accept{this, "accept"};
  ui::Button Cancel{this, "cancel"};
  ui::Nested<ui::SliderSwitcherView> ShowAgainToggle{this, "showAgainToggle"};  // on: not again for some days
};

class RateUsController : public ui::UiController<RateUsView>, public engine::IInitializable {
 public:
  RateUsController(RateUsView& view, engine::SignalBus& bus, core::IDataService& data,
                   core::ITimeProvider& time, IReviewService& review,
                   const ui::SliderSwitcherDatabase& switches)
      : UiController(view), _bus(bus), _data(data), _time(time), _review(review), _switches(switches) {}

  void Initialize() override;

 private:
  // Sets flag and toggle together, so that they can't differ.
  void SetPause(bool isWanted);
  // The common end of both buttons.
  void Answer();

  engine::SignalBus& _bus;
  core::IDataService& _data;
  core::ITimeProvider& _time;
  IReviewService& _review;
  const ui::SliderSwitcherDatabase& _switches;
  // Initialize sets it again to draw the toggle; later openings keep the player's last choice.
  bool _wantsPause = true;
  engine::Subscriptions _subscriptions;
};

struct RateUsWindow : ui::PopUpOf<ui::WindowNames::RATE_US, RateUsController> {};

}  // namespace community
