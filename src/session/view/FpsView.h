/*
 * Shows the frame rate as a whole number, worked out anew in each tick from the length of the last
 * frame.
 */
#pragma once

#include <cmath>

#include "engine/FrameLoop.h"
#include "engine/Hooks.h"
#include "engine/ui/View.h"

namespace session {

class FpsView : public ui::View {
 public:
  using View::View;
  ui::Text Rate{this, "rate"};
};

// Debug builds show how many frames a second they make.
class FpsDrawService : public engine::IInitializable, public engine::ITickable {
 public:
  FpsDrawService(FpsView& view, engine::FrameLoop& loop) : _view(view), _loop(loop) {}

  void Initialize() override { _view.SetActive(true); }
  void Tick() override {
    // A frame without duration keeps the old number, which avoids dividing by zero. 0.017 seconds
    // give 58.8, shown as 59.
    if (_loop.DeltaTime() > 0) _view.Rate.Set(std::to_string(std::lround(1 / _loop.DeltaTime())));
  }

 private:
  FpsView& _view;
  engine::FrameLoop& _loop;
};

}  // namespace session
