// What shows a reward of an opened lootbox: the large panel, and the small items at the end.
#pragma once

#include "features/economy/ScoreCounter.h"
#include "ui/UiView.h"
#include "ui/effects/FxCardAnimation.h"

namespace lootboxes {

// One reward in the light.
class LootboxRewardView : public ui::UiView {
 public:
  using UiView::UiView;

  ui::Image RewardIcon{this, "rewardIcon"};
  ui::Image RewardIconBackground{this, "rewardIconBackground"};  // only its colour, like the next one
  ui::Image RewardRareRibbon{this, "rewardRareRibbon"};
  ui::Text NameText{this, "nameText"};
  ui::Text AmountText{this, "amountText"};

  ui::Object CardInfoContainer{this, "cardInfoContainer"};
  ui::Text RewardRareText{this, "rewardRareText"};
  ui::Text RewardDescription{this, "rewardDescription"};  // what the card says
  ui::Text LevelText{this, "levelText"};
  ui::Text CardAvailableText{this, "cardAvailableText"};
  ui::Image CardAvailableFill{this, "cardAvailableFill"};  // only its fill and colour
  ui::Image SkillIcon{this, "skillIcon"};
  ui::Text SkillAmountText{this, "skillAmountText"};
  ui::Text SkillDescriptionText{this, "skillDescriptionText"};

  ui::Object ScoreContainer{this, "scoreContainer"};
  ui::Text ScoreDescriptionText{this, "scoreDescriptionText"};
  ui::Image CurrencyHaveImage{this, "currencyHaveImage"};
  ui::Text CurrencyHaveAmountText{this, "currencyHaveAmountText"};
  economy::IntegerScoreCounter CurrencyScoreCounter{CurrencyHaveAmountText};
};

// A reward among all the others.
class CardViewItemLootboxView : public ui::UiView, public ui::IAnimatedRewardCardView {
 public:
  using UiView::UiView;

  ui::Object CardContainer{this, "cardContainer"};
  ui::Image BackgroundImage{this, "backgroundImage"};  // only its colour
  ui::Image RewardImage{this, "rewardImage"};
  ui::Text AmountText{this, "amountText"};
  ui::Object ExperienceContainer{this, "experienceContainer"};
  ui::Text LevelText{this, "levelText"};
  ui::Image SliderProgress{this, "sliderProgress"};  // only its fill and colour
  ui::Object UpdateArrow{this, "updateArrow"};
  ui::Particles SmokeEffect{this, "smokeEffect"};
  double PlayScale = 1;

  ui::Node& CardContainerTransform() override { return CardContainer; }
  ui::Node& MainContainerTransform() override { return *this; }
  void PlaySmoke() override { SmokeEffect.Burst(); }
  void Play() override { SetScale(PlayScale); }
};

}  // namespace lootboxes
