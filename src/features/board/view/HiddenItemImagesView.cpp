#include "features/board/view/HiddenItemImagesView.h"

namespace board {

HiddenItemImagesView::HiddenItemImagesView(ui::Node* parent, engine::Tweens& tweens)
    : FxView(parent),
      _motion(this, "motion", tweens,
              {{.Name = "Idle"},
               {.Name = "ItemMerge", .Seconds = ItemMergeSeconds, .Next = "Stars"},
               {.Name = "AutoMerge", .Seconds = AutoMergeSeconds, .Next = "Stars"},
               {.Name = "Stars", .Seconds = 0.5}}) {
  _end = _motion->OnFinished("Stars", [this] { Despawn(); });
}

void HiddenItemImagesView::PlayMerge(const std::string& picture, engine::Vector2 from,
                                     std::string_view clip) {
  _waiting.Set(picture);
  _coming.Set(picture);
  _start.SetScreenPosition(from);
  _motion->Play(clip);
}

}  // namespace board
