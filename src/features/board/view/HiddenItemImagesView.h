#pragma once

#include "engine/ui/Animation.h"
#include "ui/effects/FxViews.h"

namespace board {

// How long a merge takes until the two have met: dropped by the player, and all by itself.
inline constexpr double ItemMergeSeconds = 0.14;
inline constexpr double AutoMergeSeconds = 0.4;

// A unit that runs into its equal, and the stars that fly when they meet or when a box opens. It goes back to
// its pool by itself.
class HiddenItemImagesView : public ui::FxView {
 public:
  HiddenItemImagesView(ui::Node* parent, engine::Tweens& tweens);

  // It comes from a point of the screen. The clip is "ItemMerge" or "AutoMerge".
  void PlayMerge(const std::string& picture, engine::Vector2 from, std::string_view clip);
  void PlayStars() { _motion->Play("Stars"); }

 private:
  ui::Object _start{this, "start"};
  ui::Image _waiting{this, "waiting"};
  ui::Image _coming{this, "coming"};
  ui::Animation _motion;
  engine::Subscription _end;
};

}  // namespace board
