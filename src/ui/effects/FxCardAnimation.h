#pragma once

#include "engine/Json.h"
#include "engine/Tweens.h"
#include "engine/ui/Node.h"

namespace ui {

// A reward that flies to its place and lands there.
class IAnimatedRewardCardView {
 public:
  virtual ~IAnimatedRewardCardView() = default;
  virtual Node& CardContainerTransform() = 0;  // flies, within the other one
  virtual Node& MainContainerTransform() = 0;  // grows and shrinks
  virtual void PlaySmoke() = 0;
  virtual void Play() = 0;
};

// In seconds.
struct RewardAnimationVo {
  double MoveDurationSec = 0;
  double ScaleDurationSec = 0;
  double AlphaDurationSec = 0;
  double RotateDurationSec = 0;

  JSON_FIELDS(MoveDurationSec, ScaleDurationSec, AlphaDurationSec, RotateDurationSec)
};
struct RewardsAnimationDatabase {
  RewardAnimationVo AnimationSettings;

  void Describe(engine::json::Fields& f) { f("animationSettings", AnimationSettings); }
};

struct FxCardAnimation {
  // Between two points of the main container. The card waits at the first one until its turn comes.
  static engine::Tween DOMoveItem(IAnimatedRewardCardView& view, engine::Vector2 startPoint,
                                  engine::Vector2 endPoint, double duration) {
    Node& card = view.CardContainerTransform();
    card.SetPosition(startPoint);
    card.SetScale(1);
    return engine::Tween()
        .Then([&view] { view.Play(); })
        .Append(engine::Tween(startPoint, endPoint, duration,
                              [&card](engine::Vector2 place) { card.SetPosition(place); }));
  }
  static engine::Tween DOScaleItem(IAnimatedRewardCardView& view, double endScale, double duration) {
    Node& item = view.MainContainerTransform();
    return engine::Tween([&item] { return item.Scale(); }, endScale, duration,
                         [&item](double scale) { item.SetScale(scale); })
        .Then([&view] { view.PlaySmoke(); });
  }
};

}  // namespace ui
