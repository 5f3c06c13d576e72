#pragma once

#include "ui/UiView.h"

namespace bonuses {

// Flies on the home screen while it is shown.
class MewBonusButtonView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button MewBonusButton{this, "mewBonusButton"};
};

}  // namespace bonuses
