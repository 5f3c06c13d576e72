#pragma once

#include "engine/Json.h"

// The skeletons of the game's own screens. An asset is a file of content/skeletons, as ui::Skeleton loads it.
namespace ui {

struct SpineAnimationVo {
  std::string AnimationAsset;
  std::string AnimationName;

  JSON_FIELDS(AnimationAsset, AnimationName)
};

// Two equal units become one.
struct MergeUnitAnimationVo {
  SpineAnimationVo SpineAnimation;    // flies out when they meet
  double SpineAnimationDuration = 0;  // in seconds, whatever the asset says
  std::string CollideAnimationName;   // of HiddenItemImagesView: how they meet when nobody has dropped one
  std::string PopUpAnimationName;     // of HangarItemView: how the new one appears

  JSON_FIELDS(SpineAnimation, SpineAnimationDuration, CollideAnimationName, PopUpAnimationName)
};

// All lootboxes share it; the style of each names its skin and its animation.
struct LootboxAnimationVo {
  std::string AnimationAsset;

  JSON_FIELDS(AnimationAsset)
};

struct CommonAnimationsDatabase {
  SpineAnimationVo LoadScreen;
  SpineAnimationVo BossDefeat;
  MergeUnitAnimationVo MergeUnit;
  LootboxAnimationVo LootboxAnimation;

  JSON_FIELDS(LoadScreen, BossDefeat, MergeUnit, LootboxAnimation)
};

}  // namespace ui
