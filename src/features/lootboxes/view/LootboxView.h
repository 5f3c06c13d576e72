/*
 * Shows a lootbox as a left and a right picture, both taken from one style.
 */
#pragma once

#include "features/lootboxes/LootboxStyles.h"
#include "ui/UiCollections.h"

namespace lootboxes {

// A lootbox, drawn in two halves.
class LootboxView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image LeftSide{this, "leftSide"};
  ui::Image RightSide{this, "rightSide"};

  // Sets both halves together, so they can't come from different styles.
  void SetSprites(const LootboxStyleVo& style) {
    LeftSide.Set(style.LeftLootboxSprite);
    RightSide.Set(style.RightLootboxSprite);
  }
};

}  // namespace lootboxes
