#pragma once

#include "engine/Tweens.h"
#include "features/ads/inside/IVideoNetwork.h"
#include "ui/UiView.h"
#include "ui/localization/ILocalization.h"

namespace ads {

class VideoView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button Close{this, "close"};
  ui::Text TimeLeft{this, "timeLeft"};
  ui::Image Progress{this, "progress"};
};

// Stands in for the ad network: a picture of this very game, to be looked at for some seconds. There is
// always another one.
class HouseVideos : public IVideoNetwork {
 public:
  HouseVideos(VideoView& view, engine::Tweens& tweens, const ui::ILocalizationProvider& texts);

  void Start(const std::string&) override { Started.Call(); }
  bool HasVideo() const override { return _isLoaded; }
  void LoadVideo() override;
  void ShowVideo() override;
  bool IsPlaying() const override { return _view.IsShow(); }

 private:
  static constexpr double Seconds = 5;

  VideoView& _view;
  engine::Tweens& _tweens;
  const ui::ILocalizationProvider& _texts;
  bool _isLoaded = false;
  engine::Subscription _closing;
  engine::PlayingTween _playing;
};

}  // namespace ads
