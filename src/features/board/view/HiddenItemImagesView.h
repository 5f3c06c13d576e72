#pragma once

#include "engine/ui/Animation.h"
#include "ui/effects/FxViews.h"

namespace board {

// Two equal units that run into each other, and the stars that fly when they meet or when a box opens. It
// goes back to its pool by itself.
class HiddenItemImagesView : public ui::FxView {
 public:
  HiddenItemImagesView(ui::Node* parent, engine::Tweens& tweens);

  // At a hangar's middle, for a hangar of this width.
  void Place(engine::Vector2 middle, double width);
  void PlayMerge(const std::string& picture);
  void PlayStars() { _motion->Play("Stars"); }

 private:
  ui::Image _left{this, "leftImage"};
  ui::Image _right{this, "rightImage"};
  ui::Animation _motion;
  engine::Subscription _end;
};

}  // namespace board
