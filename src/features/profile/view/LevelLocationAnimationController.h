#pragma once

#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "features/profile/view/DrawingPathAnimation.h"
#include "ui/IUiFilterService.h"

namespace profile {

// Shows on the open map how the player moves to the next island, then leads home. Nothing takes touches
// meanwhile.
class LevelLocationAnimationController {
 public:
  LevelLocationAnimationController(LevelLocationsView& view, DrawingPathAnimation& paths,
                                   const LevelLocationSettingsDatabase& settings, engine::SignalBus& bus,
                                   engine::Timers& timers, engine::Tweens& tweens,
                                   ui::IUiFilterService& touches)
      : _view(view),
        _paths(paths),
        _settings(settings),
        _bus(bus),
        _timers(timers),
        _tweens(tweens),
        _touches(touches) {}

  // Up to here the map shows all islands as open.
  int LocationLevel() const { return _locationLevel; }
  void SetLocationLevel(int level) { _locationLevel = level; }
  void PlayAnimationOpenLocation(int level, double locationSpace);
  void ScrollTo(double position, double seconds);

 private:
  // One that fails would leave the player before a screen that takes no touches.
  template <class TStep>
  void Do(TStep step);
  void Finish();

  LevelLocationsView& _view;
  DrawingPathAnimation& _paths;
  const LevelLocationSettingsDatabase& _settings;
  engine::SignalBus& _bus;
  engine::Timers& _timers;
  engine::Tweens& _tweens;
  ui::IUiFilterService& _touches;
  int _locationLevel = 0;
  engine::PlayingTween _scrolling;
  engine::Subscription _pause;
};

}  // namespace profile
