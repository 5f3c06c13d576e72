#pragma once

#include "features/board/view/HangarItemView.h"
#include "ui/UiCollections.h"

namespace board {

class HangarsFieldView : public ui::UiView {
 public:
  using UiView::UiView;
  using Hangars = ui::UiListCollection<HangarItemView>;

  Hangars& Collection(EHangarType type);
  HangarItemView& Hangar(core::Uid hangarUid) const { return *HangarViews.at(hangarUid); }

  Hangars DefaultCollection{this, "defaultCollection"};
  Hangars GambleCollection{this, "gambleCollection"};
  ui::Object InactiveGamble{this, "inactiveGamble"};  // holds the place until the gamble opens
  ui::Button BuyButton{this, "buyButton"};            // behind the last hangar; for the offer of one more
  ui::Image BuyButtonIcn{this, "buyButtonIcn"};
  Hangars BossCollection{this, "bossCollection"};
  Hangars BossBattleCollection{this, "bossBattleCollection"};
  ui::Object Camera{this, "camera"};    // only its place and scale: how one looks at the boss's hangars
  ui::Object Effects{this, "effects"};  // over all hangars

  std::unordered_map<core::Uid, HangarItemView*> HangarViews;
};

}  // namespace board
