#pragma once

#include "engine/ui/Animation.h"
#include "ui/UiView.h"

namespace bonuses {

// Flies on the home screen while it is shown, and can be caught until then.
class MewBonusButtonView : public ui::UiView {
 public:
  MewBonusButtonView(ui::Node* place, engine::Tweens& tweens)
      : UiView(place),
        Flight(this, "flight", tweens, {{.Name = "Stay"}, {.Name = "Leave", .Seconds = 0.9}}) {}

  ui::Button MewBonusButton{this, "mewBonusButton"};
  ui::Animation Flight;
};

}  // namespace bonuses
