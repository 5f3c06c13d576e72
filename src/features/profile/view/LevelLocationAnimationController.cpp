/*
 * Plays the move to a newly opened island: a scroll to the previous island, a pause, the path
 * drawn along with a second scroll, the island's opening clip, another pause, then the close of
 * the map. Each stage starts the next through a callback. The touch filter set at the start stays
 * until Finish drops it, so the sequence has to end there.
 */
#include "features/profile/view/LevelLocationAnimationController.h"

#include "features/profile/view/LevelLocationsController.h"

namespace profile {

template <class TStep>
void LevelLocationAnimationController::Do(TStep step) {
  try {
    step();
  } catch (...) {
    engine::LogException(typeid(*this), std::current_exception());
    Finish();
  }
}

void LevelLocationAnimationController::PlayAnimationOpenLocation(int level, double locationSpace) {
  // A level the map already shows as open is ignored, so a repeated call can't start the sequence
  // again.
  if (_locationLevel >= level) return;
  _locationLevel = level;
  _view.CloseButton.SetActive(false);
  _touches.SetFilter({-1});
  Do([&] {
    const LocationOpenAnimationSettingVo& setting = _settings.LocationOpenAnimationSetting;
    LevelLocationItemView& island = _view.GetItem(level);
    island.SetActiveLocationOpenNotification(false);
    // With five islands locationSpace is 0.25, so for level 3 this goes to 0.25, the island being
    // left, and the later scroll to 0.5.
    ScrollTo((level - 2) * locationSpace, setting.DurationScrollBeforePath);

    const auto wait = [this] {
      const double seconds = _settings.LocationOpenAnimationSetting.TimeBeforeClosingMap;
      _pause = _timers.After(seconds, [this] { Finish(); });
    };
    // Runs in a callback, after the outer Do has returned, so it needs a Do of its own to have a
    // throw caught.
    const auto open = [this, &island, wait] { Do([&] { island.SetLocationActiveAnimation(wait); }); };
    _pause = _timers.After(setting.TimeBeforeDrawingPath, [this, &island, level, locationSpace, open] {
      Do([&] {
        const LocationOpenAnimationSettingVo& setting = _settings.LocationOpenAnimationSetting;
        ScrollTo((level - 1) * locationSpace, setting.DurationScrollWithPath);
        _paths.PlayDrawPathAnimation(island, setting.PathDrawingTime, setting.LaneSpacing, open);
      });
    });
  });
}

void LevelLocationAnimationController::Finish() {
  _touches.DropFilter();
  // Home lies below. What was told in the meantime lies above, and is read first.
  ui::CloseWindow<LevelLocationsWindow>(_bus);
}

void LevelLocationAnimationController::ScrollTo(double position, double seconds) {
  _scrolling = _tweens.Play({[this] { return _view.VerticalNormalizedPosition(); }, position, seconds,
                             [this](double now) { _view.SetPosition(now); }});
}

}  // namespace profile
