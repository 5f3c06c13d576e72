#pragma once

#include "engine/ui/Animation.h"
#include "engine/ui/Skeleton.h"
#include "ui/CommonAnimationsDatabase.h"
#include "ui/effects/FxViews.h"

namespace board {

// A unit that runs into its equal, and the stars that fly when they meet or when a box opens. It goes back to
// its pool by itself.
class HiddenItemImagesView : public ui::FxView {
 public:
  HiddenItemImagesView(ui::Node* parent, engine::Tweens& tweens,
                       const ui::CommonAnimationsDatabase& animations);

  // It comes from a point of the screen. The clip is "ItemMerge" for a unit that the player has dropped, or
  // "AutoMerge". Returns the seconds until the two meet.
  double PlayMerge(const std::string& picture, engine::Vector2 from, std::string_view clip);
  void PlayStars();

 private:
  ui::Object _start{this, "start"};
  ui::Image _waiting{this, "waiting"};
  ui::Image _coming{this, "coming"};
  ui::Animation _motion;
  ui::Skeleton _stars;
  const ui::MergeUnitAnimationVo& _look;
  engine::Subscriptions _ends;
};

}  // namespace board
