/*
 * Places working units on a path according to their progress, and plays effects when units join or
 * earn. A SignalTrackUnit creates a view and links it to its entity, after which progress reaches
 * the view through its listener; removal undoes both. Rewards that come in quick succession are
 * summed and shown as one amount.
 */
#include "features/economy/view/CurveTrackController.h"

#include <numbers>

#include "core/SIUtils.h"
#include "features/economy/view/TrackPath.h"

namespace economy {

// Keeps a reference to the path, which must outlive the item. The picture is chosen once, from the
// level at creation.
TrackUnitItemView::TrackUnitItemView(ui::Node* parent, const engine::Spline& path,
                                     const board::SpriteUnitsDatabase& looks, int level)
    : UiView(parent), _path(path) {
  _image.Set(looks.GetTopSprite(level));
}

// Applies the current progress at once, so that the unit need not wait for its next step to be
// placed.
void TrackUnitItemView::Listen(WorkingUnitEntity& unit) {
  unit.AddProgressAddedListener(*this);
  OnProgressAdded(unit, unit.Progress().Value);
}

// Catches up with the steps skipped while the view was inactive. It may appear before it is
// linked, hence the check.
void TrackUnitItemView::Appear() {
  UiView::Appear();
  if (IsLinked()) OnProgressAdded(*Entity(), Entity()->Progress().Value);
}

// Qt would draw the same picture again for each step behind a window.
void TrackUnitItemView::OnProgressAdded(WorkingUnitEntity&, float progress) {
  if (!IsActive()) return;
  // Progress is a share of the path: 0.25 of a length of 2000 lies at 500. The direction there
  // gives the angle in degrees, so (0, 1) turns the picture by 90.
  const double distance = progress * _path.Length();
  const engine::Vector2 direction = _path.DirectionAt(distance);
  SetPosition(_path.PositionAt(distance));
  SetRotation(std::atan2(direction.Y, direction.X) * 180 / std::numbers::pi);
}

// The path is read once, here, so a malformed one in the places data throws out of the
// constructor.
CurveTrackController::CurveTrackController(CurveTrackView& view, TrackView& track, engine::SignalBus& bus,
                                           engine::Timers& timers, const profile::PlacesDatabase& places,
                                           const board::SpriteUnitsDatabase& looks,
                                           ui::ISoundsPoolManager& sounds,
                                           ui::FxPool<ui::CoinsGainFxView>& gains)
    : UiController(view),
      _track(track),
      _bus(bus),
      _timers(timers),
      _looks(looks),
      _sounds(sounds),
      _gains(gains),
      _path(ReadTrackPath(places.Track.Path)) {}

void CurveTrackController::Initialize() {
  View.SelectRunway.Initialize(_bus, "Runway");
  _subscriptions += _bus.Subscribe<SignalTrackUnit>(this, &CurveTrackController::OnTrackUnit);
  _subscriptions += _bus.Subscribe<SignalItemProfit>(this, &CurveTrackController::OnItemProfit);
  _subscriptions +=
      _bus.Subscribe<profile::SignalLocationSettings>([this](const profile::SignalLocationSettings& signal) {
        View.Track.Set(signal.LocationStyleVo.GameLocationTrack);
      });
}

void CurveTrackController::OnTrackUnit(const SignalTrackUnit& signal) {
  if (signal.Type == TrackActionType::Add) {
    _track.Firework.Burst();
    View.Units.Create(_path, _looks, signal.WorkingUnit->UnitLevel().Value).Link(*signal.WorkingUnit);
    return;
  }
  for (const auto& unit : View.Units) {
    if (unit->Entity() != signal.WorkingUnit) continue;
    // Unlinked before removal, so that the entity does not keep a view that is going away. The
    // loop must end after Remove, which changes the collection being walked.
    unit->Unlink();
    View.Units.Remove(*unit);
    return;
  }
}

void CurveTrackController::OnItemProfit(const SignalItemProfit& signal) {
  _sounds.PlaySound("Earning");
  // While the road is inactive a reward is heard, but not added to the amount to be shown.
  if (!IsActive()) return;
  _track.CoinsExplosion.Burst();
  _gain += signal.Reward;
  _isCrit |= signal.IsCrit;
  if (!_gainPause.IsActive()) ShowGain();
}

// What comes while an amount still stands at the finish is shown together with the next one, so that all can
// be read.
void CurveTrackController::ShowGain() {
  constexpr double TimeToRise = 0.5;
  // Ends the chain of pauses: the timer calls once more after the last amount and finds nothing
  // new.
  if (_gain == 0) return;
  ui::CoinsGainFxView& gain = _gains.Spawn(_track.Finish);
  // Both values are reset as they are read, so the next sum starts afresh. If 5 is shown and then
  // 10 and 15 arrive during the pause, the next amount is 25, marked as a crit if either was one.
  gain.SetCrit(std::exchange(_isCrit, false));
  gain.SetValueText(core::SIUtils::GetValueWithSuffix(std::exchange(_gain, 0), true));
  gain.PlayAnimation();
  _subscriptions += _timers.After(gain.GetAnimationLength("CoinsGain"), [&gain] { gain.Despawn(); });
  _gainPause = _timers.After(TimeToRise, [this] {
    // Ended first because ShowGain may return without starting a new pause, and the next reward
    // must then find none active.
    _gainPause.End();
    ShowGain();
  });
}

}  // namespace economy
