/*
 * Plays a five-second countdown in place of a real video and reports it as an ad network would.
 */
#include "features/ads/view/HouseVideos.h"

#include "core/StringExtensions.h"

namespace ads {

HouseVideos::HouseVideos(VideoView& view, engine::Tweens& tweens, const ui::ILocalizationProvider& texts)
    : _view(view), _tweens(tweens), _texts(texts) {
  _closing = _view.Close.OnClick([this] {
    _playing.End();
    _view.Hide();
  });
}

void HouseVideos::LoadVideo() {
  _isLoaded = true;
  IsVideoReady.Call(true);
}

void HouseVideos::ShowVideo() {
  const auto showTimeLeft = [this](double left) {
    // Rounded up: with 3.2 seconds left the text says 4, and the bar is filled to 1 - 3.2 / 5 =
    // 0.36.
    _view.TimeLeft.Set(
        core::Format(_texts.Find("Ui.Video.TimeLeft"), {std::to_string(static_cast<int>(std::ceil(left)))}));
    _view.Progress.SetFill(1 - left / Seconds);
  };
  _view.Show();
  _playing =
      _tweens.Play(engine::Tween(Seconds, 0, Seconds, showTimeLeft, engine::EEase::Linear).Then([this] {
        // Hidden before the reward runs, since IsPlaying goes by whether the view is shown.
        _view.Hide();
        Rewarded.Call();
      }));
}

}  // namespace ads
