/*
 * Builds the animations of the popup that ends a group tournament: the crest that changes with the
 * league, and the rewards that fly in. Each animation is put together as one tween, whose parts
 * are inserted at times in seconds, and is then played through the shared tweens, with the handle
 * kept in _playing. The callbacks hold references to the view, the settings and in part the
 * service, so these have to live as long as the animation plays. SetupAnimation puts the crest in
 * its starting state and belongs before the rank animations.
 */
#include "features/tournaments/view/TournamentVisuals.h"

namespace tournaments {

template <class TSetter>
engine::Tween TournamentRankVisualService::Run(double seconds, TSetter setter) const {
  const TournamentRankAnimationVo& settings = _animations.AnimationSettings;
  return engine::Tween(settings.TimelineStart, settings.TimelineEnd, seconds, std::move(setter),
                       engine::EEase::Linear);
}

// Undoes what an earlier animation may have left behind: a scaled container, a visible glow or the
// shine. The image given is the one seen until the replacement.
void TournamentRankVisualService::SetupAnimation(GroupTournamentOverView& view,
                                                 const std::string& rankImage) {
  view.RankImage.Set(rankImage);
  view.RankImageContainer.SetScale(1);
  view.RankGlowImage.SetOpacity(0);
  view.RankBlickImage.SetActive(false);
}

void TournamentRankVisualService::PlayRankUpAnimation(GroupTournamentOverView& view,
                                                      const GroupTournamentLeagueStyleVo& style) {
  const TournamentRankAnimationVo& settings = _animations.AnimationSettings;
  view.RankGlowImage.Set(style.GlowSprite);
  // The picture is replaced partway through the scaling, at a time counted in seconds from the
  // start, not on the timeline of the curves.
  Play(view, style.Sprite, settings.RankUpReplaceImageTimestampSec,
       Run(settings.RankUpScaleDurationSec, [&view, &settings](double time) {
         view.RankImageContainer.SetScale(settings.RankUpScaleCurve.At(time));
         view.RankGlowImage.SetOpacity(settings.RankUpGlowCurve.At(time));
       }));
}

// Unlike the way up it leaves the glow alone, so the glow stays as invisible as SetupAnimation
// made it.
void TournamentRankVisualService::PlayRankDownAnimation(GroupTournamentOverView& view,
                                                        const GroupTournamentLeagueStyleVo& style) {
  const TournamentRankAnimationVo& settings = _animations.AnimationSettings;
  Play(view, style.Sprite, settings.RankDownReplaceImageTimestampSec,
       Run(settings.RankDownScaleDurationSec, [&view, &settings](double time) {
         view.RankImageContainer.SetScale(settings.RankDownScaleCurve.At(time));
       }));
}

void TournamentRankVisualService::PlayRankStayAnimation(GroupTournamentOverView& view) {
  const TournamentRankAnimationVo& settings = _animations.AnimationSettings;
  // SetupAnimation hides the shine, so it has to be shown before it can slide. The crest itself is
  // not replaced.
  view.RankBlickImage.SetActive(true);
  _playing = _tweens.Play(Run(settings.BlickTransformDurationSec, [&view, &settings](double time) {
    view.RankBlickImage.SetPosition({0, settings.BlickTransformCurve.At(time)});
  }));
}

void TournamentRankVisualService::Play(GroupTournamentOverView& view, const std::string& newImage,
                                       double replaceAt, engine::Tween scaling) {
  engine::Tween all = std::move(scaling);
  // The callback runs long after this call has returned, so it owns a copy of the image name and
  // does not refer to the argument.
  all.Insert(replaceAt, engine::Tween().Then([&view, newImage] { view.RankImage.Set(newImage); }));
  _playing = _tweens.Play(std::move(all));
}

void TournamentRewardVisualService::PlayRewardAnimation(GroupTournamentOverView& view) {
  const ui::RewardAnimationVo& settings = _animations.AnimationSettings;
  const engine::Vector2 spawn = view.RewardSpawnPoint.ScreenPosition();
  constexpr double Tilt = 14, Size = 0.8;  // until it lands
  engine::Tween all;
  // When the current item lands, in seconds from the start. With a move of 0.5 seconds the items
  // set off at 0, 0.5 and 1, and land at 0.5, 1 and 1.5.
  double landing = 0;
  for (const auto& reward : view.Rewards) {
    GroupTournamentRewardItemView& item = *reward;
    item.SetScale(Size);
    item.Card.SetRotation(Tilt);
    // The way from the item's place to the spawn point, enlarged to make up for the item's scale:
    // 80 units on the screen become 100 at a scale of 0.8. The item then moves from this offset to
    // zero, its own place.
    const engine::Vector2 start = (spawn - item.ScreenPosition()) * (1 / Size);
    all.Insert(landing, ui::FxCardAnimation::DOMoveItem(item, start, {}, settings.MoveDurationSec));
    landing += settings.MoveDurationSec;
    all.Insert(landing, engine::Tween().Then([this] {
      _sounds.PlaySound("CardLanding");
      _vibration.StartVibration(ui::EVibrationType::Short);
    }));
    // Growing and straightening start at the landing, at the same moment as the next item sets
    // off, so they don't delay the row.
    all.Insert(landing, ui::FxCardAnimation::DOScaleItem(item, 1, settings.ScaleDurationSec));
    all.Insert(landing, engine::Tween(Tilt, 0.0, settings.RotateDurationSec,
                                      [&item](double degrees) { item.Card.SetRotation(degrees); }));
  }
  _playing = _tweens.Play(std::move(all));
}

}  // namespace tournaments
