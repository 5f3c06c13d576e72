/*
 * Plays a merge in two stages, the run of two pictures and then the stars, after which the view
 * returns to its pool. PlayStars can also be called alone, and ends the same way.
 */
#include "features/board/view/HiddenItemImagesView.h"

namespace board {

HiddenItemImagesView::HiddenItemImagesView(ui::Node* parent, engine::Tweens& tweens,
                                           const ui::CommonAnimationsDatabase& animations)
    : FxView(parent),
      _motion(this, "motion", tweens,
              {{.Name = "Idle"},
               {.Name = "ItemMerge", .Seconds = 0.14, .Next = "Idle"},
               {.Name = "AutoMerge", .Seconds = 0.4, .Next = "Idle"}}),
      _stars(this, "stars", tweens),
      _look(animations.MergeUnit) {
  _stars.Load(_look.SpineAnimation.AnimationAsset);
  _stars.SetActive(false);
  // Either run leads to the stars, so the caller of PlayMerge need not start them.
  for (const char* clip : {"ItemMerge", "AutoMerge"}) {
    _ends += _motion->OnFinished(clip, [this] { PlayStars(); });
  }
  _ends += _stars.OnFinished([this] {
    // Hidden before the return, so the next use from the pool does not begin with old stars.
    _stars.SetActive(false);
    Despawn();
  });
}

double HiddenItemImagesView::PlayMerge(const std::string& picture, engine::Vector2 from,
                                       std::string_view clip) {
  // Both halves of a merge are equal, so one picture serves for both.
  _waiting.Set(picture);
  _coming.Set(picture);
  _start.SetScreenPosition(from);
  _motion->Play(clip);
  return _motion->SecondsOf(clip);
}

void HiddenItemImagesView::PlayStars() {
  const std::string& name = _look.SpineAnimation.AnimationName;
  _stars.SetActive(true);
  // Fits the clip to the configured time: a clip of 1.2 seconds with a duration of 0.6 plays at
  // speed 2.
  _stars.SetSpeed(_stars.SecondsOf(name) / _look.SpineAnimationDuration);
  _stars.Play(name);
}

}  // namespace board
