/*
 * Declares the view of the popup that ends a group tournament and the two services that animate
 * it. The rank service works on the crest, the reward service on the items in Rewards. Neither
 * service owns a view: it is handed in at each call, while the tweens and settings are kept by
 * reference. Each service holds the handle of its own animation, so crest and rewards can play
 * independently of each other.
 */
#pragma once

#include "features/tournaments/view/TournamentAnimations.h"
#include "features/tournaments/view/TournamentStyles.h"
#include "ui/UiCollections.h"
#include "ui/VibrationService.h"
#include "ui/effects/FxCardAnimation.h"
#include "ui/sound/ISoundsPoolManager.h"

namespace tournaments {

// Something that a place has won. It flies to where it stays.
class GroupTournamentRewardItemView : public ui::UiView, public ui::IAnimatedRewardCardView {
 public:
  using UiView::UiView;
  // Tilted on its own during the flight, while the item around it is moved and scaled.
  ui::Object Card{this, "card"};
  ui::Image RewardImage{this, "rewardImage"};
  ui::Text RewardText{this, "rewardText"};
  ui::Particles SmokeEffect{this, "smokeEffect"};

  // These overrides tell the shared card animation which node is the card and which is the whole
  // item.
  ui::Node& CardContainerTransform() override { return Card; }
  ui::Node& MainContainerTransform() override { return *this; }
  void PlaySmoke() override { SmokeEffect.Burst(); }
  void Play() override {}
};

// Only the crest, its glow and shine, the rewards and their spawn point are touched by the
// services below.
class GroupTournamentOverView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button ContinueButton{this, "continueButton"};
  ui::Object RibbonContainer{this, "ribbonContainer"};
  ui::Text RibbonText{this, "ribbonText"};

  ui::Object ResultContainer{this, "resultContainer"};
  ui::Image PlaceImage{this, "placeImage"};
  ui::Text PlaceInfoText{this, "placeInfoText"};

  ui::Object RankContainer{this, "rankContainer"};
  // Scaled in place of the image, so the picture can be exchanged in the middle of the scaling
  // without disturbing it.
  ui::Object RankImageContainer{this, "rankImageContainer"};
  ui::Image RankImage{this, "rankImage"};
  // Takes its sprite from the new league and its opacity from a curve, and is used only on the way
  // up.
  ui::Image RankGlowImage{this, "rankGlowImage"};
  ui::Image RankBlickImage{this, "rankBlickImage"};  // a shine that slides over the crest
  ui::Text RankText{this, "rankText"};
  ui::Text MoodText{this, "moodText"};

  ui::Object RewardContainer{this, "rewardContainer"};
  // The rewards fly in the order of this collection, so it has to be filled before
  // PlayRewardAnimation runs; an empty one gives an animation without parts.
  ui::UiListCollection<GroupTournamentRewardItemView> Rewards{this, "rewards"};
  // Only its position on the screen counts: it is where the flights begin.
  ui::Object RewardSpawnPoint{this, "rewardSpawnPoint"};
  ui::Object Feast{this, "feast"};
};

// What becomes of the crest when the league changes.
class TournamentRankVisualService {
 public:
  TournamentRankVisualService(engine::Tweens& tweens, const TournamentRankAnimationDatabase& animations)
      : _tweens(tweens), _animations(animations) {}

  // Takes the crest from before the change; the up and down animations bring the new one through
  // the style.
  void SetupAnimation(GroupTournamentOverView& view, const std::string& rankImage);
  void PlayRankUpAnimation(GroupTournamentOverView& view, const GroupTournamentLeagueStyleVo& style);
  void PlayRankDownAnimation(GroupTournamentOverView& view, const GroupTournamentLeagueStyleVo& style);
  void PlayRankStayAnimation(GroupTournamentOverView& view);

 private:
  // Defined in the .cpp, so it can be used only there; its callers are the three rank animations.
  template <class TSetter>
  engine::Tween Run(double seconds, TSetter setter) const;
  // The new crest takes the old one's place on the way.
  void Play(GroupTournamentOverView& view, const std::string& newImage, double replaceAt,
            engine::Tween scaling);

  engine::Tweens& _tweens;
  const TournamentRankAnimationDatabase& _animations;
  // One handle for all three rank animations, since a tournament ends with just one of them.
  // Starting another replaces the handle.
  engine::PlayingTween _playing;
};

// Rewards fly to their places one after the other.
class TournamentRewardVisualService {
 public:
  TournamentRewardVisualService(engine::Tweens& tweens, const ui::RewardsAnimationDatabase& animations,
                                ui::ISoundsPoolManager& sounds, ui::IVibrationService& vibration)
      : _tweens(tweens), _animations(animations), _sounds(sounds), _vibration(vibration) {}

  void PlayRewardAnimation(GroupTournamentOverView& view);
  // Ends the flights through the handle of the last animation that was played.
  void Stop() { _playing.End(); }

 private:
  engine::Tweens& _tweens;
  const ui::RewardsAnimationDatabase& _animations;
  ui::ISoundsPoolManager& _sounds;
  ui::IVibrationService& _vibration;
  // Kept as a member because Stop needs it after PlayRewardAnimation has returned.
  engine::PlayingTween _playing;
};

}  // namespace tournaments
