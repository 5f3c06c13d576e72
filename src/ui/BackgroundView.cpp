/*
 * Places the view first among its siblings, thus behind them, and changes its picture whenever a
 * SignalLocationSettings arrives.
 */
#include "ui/BackgroundView.h"

#include "features/profile/ProfileSignals.h"

namespace ui {

void BackgroundView::Initialize() {
  SetSiblingIndex(0);
  SetActive(true);
  _location =
      _bus.Subscribe<profile::SignalLocationSettings>([this](const profile::SignalLocationSettings& signal) {
        _background.Set(signal.LocationStyleVo.GameLocationBackground);
      });
}

}  // namespace ui
