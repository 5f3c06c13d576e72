/*
 * Sets the three pictures of the place from one name whenever the location settings arrive, and
 * moves the sky a little further in each tick.
 */
#include "session/view/BackgroundView.h"

#include "features/profile/ProfileSignals.h"

namespace session {

namespace {
constexpr double scrollSpeed = 0.012;
constexpr engine::Vector2 directionMove{1, 0};
}  // namespace

void BackgroundView::Initialize() {
  SetSiblingIndex(0);
  SetActive(true);
  _location =
      _bus.Subscribe<profile::SignalLocationSettings>([this](const profile::SignalLocationSettings& signal) {
        const std::string& place = signal.LocationStyleVo.GameLocationBackground;
        _background.Set(place);
        _sky.Set(place + "-sky");
        _horizon.Set(place + "-horizon");
      });
}

void BackgroundView::Tick() { _sky.SetOffset(ScrollOffset(_loop.Time(), scrollSpeed, directionMove)); }

engine::Vector2 BackgroundView::ScrollOffset(double seconds, double scrollSpeed,
                                             engine::Vector2 directionMove) {
  const double length = directionMove.Length();
  // Dividing by the length makes the speed independent of it: (2, 0) after 10 seconds at 0.012
  // gives 0.12, as (1, 0) does. A direction of almost no length gives no movement instead of a
  // division by zero.
  return length > 0.00001 ? directionMove * (seconds * scrollSpeed / length) : engine::Vector2{};
}

}  // namespace session
