#pragma once

#include "engine/ui/Animation.h"
#include "ui/UiView.h"

namespace bonuses {

// Flies on the home screen while it is shown. That lasts until a finger has lifted that came down on him just
// before he was out of sight.
class MewBonusButtonView : public ui::UiView {
 public:
  MewBonusButtonView(ui::Node* place, engine::Tweens& tweens)
      : UiView(place),
        Flight(this, "flight", tweens, {{.Name = "Stay"}, {.Name = "Leave", .Seconds = 1.3}}) {}

  ui::Button MewBonusButton{this, "mewBonusButton"};
  ui::Animation Flight;
};

}  // namespace bonuses
