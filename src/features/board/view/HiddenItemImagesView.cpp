#include "features/board/view/HiddenItemImagesView.h"

namespace board {

HiddenItemImagesView::HiddenItemImagesView(ui::Node* parent, engine::Tweens& tweens)
    : FxView(parent),
      _motion(this, "motion", tweens,
              {{.Name = "Idle"},
               {.Name = "ItemMerge", .Seconds = 0.14, .Next = "Stars"},
               {.Name = "Stars", .Seconds = 0.5}}) {
  _end = _motion->OnFinished("Stars", [this] { Despawn(); });
}

void HiddenItemImagesView::Place(engine::Vector2 middle, double width) {
  constexpr double drawnFor = 100;
  SetScale(width / drawnFor);
  SetScreenPosition(middle);
}

void HiddenItemImagesView::PlayMerge(const std::string& picture) {
  _left.Set(picture);
  _right.Set(picture);
  _motion->Play("ItemMerge");
}

}  // namespace board
