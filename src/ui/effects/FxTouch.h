/*
 * On each tick for which the stage's pointers report a press, plays the one touch view again and
 * moves it to their position, without a pool.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/ui/Stage.h"
#include "ui/effects/FxViews.h"

namespace ui {

class FxTouch : public engine::ITickable {
 public:
  FxTouch(Stage& stage, TouchFxView& view) : _fingers(stage.Pointers()), _view(view) {}

  void Tick() override {
    if (!_fingers.HasPressed()) return;
    _view.Play();
    _view.SetScreenPosition(_fingers.Position());
  }

 private:
  const Fingers& _fingers;
  TouchFxView& _view;
};

}  // namespace ui
