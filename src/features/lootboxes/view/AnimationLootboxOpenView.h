#pragma once

#include "engine/ui/Animation.h"
#include "engine/ui/Skeleton.h"
#include "features/lootboxes/view/LootboxJackpotView.h"
#include "features/lootboxes/view/LootboxRewardViews.h"

namespace lootboxes {

// The stage. Each step of the show plays a state of its animator; the lootbox itself is the skeleton.
class AnimationLootboxOpenView : public ui::UiView {
 public:
  AnimationLootboxOpenView(ui::Node* parent, engine::Tweens& tweens)
      : UiView(parent),
        Animator(this, "animator", tweens,
                 {{.Name = "Empty"},
                  {.Name = "LootboxDrop", .Seconds = 0.9},
                  {.Name = "LootboxOpening", .Seconds = 1.5},
                  {.Name = "RewardAppearance", .Seconds = 0.55},
                  {.Name = "RewardDisappeare", .Seconds = 0.2},
                  {.Name = "JackpotAppearance", .Seconds = lootboxes::LootboxJackpotView::SpinSeconds + 0.3},
                  {.Name = "JackpotDisappeare", .Seconds = 0.2},
                  {.Name = "ShowCardBackNft", .Seconds = 0.55},
                  {.Name = "ShowCardNft", .Seconds = 0.7},
                  {.Name = "HideCardNft", .Seconds = 0.2},
                  {.Name = "AllRewardsAppearance", .Seconds = 0.3}}),
        LootboxAnimation(this, "lootboxAnimation", tweens) {}

  ui::Button ContinueButton{this, "continueButton"};  // the whole screen
  ui::Animation Animator;
  ui::Skeleton LootboxAnimation;
  ui::Nested<lootboxes::LootboxRewardView> LootboxRewardView{this, "lootboxRewardView"};
  ui::Nested<lootboxes::LootboxJackpotView> LootboxJackpotView{this, "lootboxJackpotView"};
  ui::Object LootboxBingoNftCardView{this, "lootboxBingoNftCardView"};  // the place of the bingo's card
  ui::Text BingoAmountText{this, "bingoAmountText"};

  // All rewards together. They fly in from one place, and out to another.
  ui::UiPooledCollection<CardViewItemLootboxView> AllRewards{this, "allRewards"};
  ui::Object StartPositionContainer{this, "startPositionContainer"};
  ui::Object EndPositionContainer{this, "endPositionContainer"};
  ui::Button AllRewardsContinueButton{this, "allRewardsContinueButton"};

  ui::Object FxContainer{this, "fxContainer"};
};

}  // namespace lootboxes
