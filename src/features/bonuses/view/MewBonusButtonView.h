#pragma once

#include "engine/ui/Animation.h"
#include "ui/UiView.h"

namespace bonuses {

// Flies on the home screen while it is shown. That lasts a little longer than his way out, for a finger that
// came down on him at last.
class MewBonusButtonView : public ui::UiView {
 public:
  MewBonusButtonView(ui::Node* place, engine::Tweens& tweens)
      : UiView(place),
        Flight(this, "flight", tweens, {{.Name = "Stay"}, {.Name = "Leave", .Seconds = 1.3}}) {}

  ui::Button MewBonusButton{this, "mewBonusButton"};
  ui::Animation Flight;
};

}  // namespace bonuses
