#include "features/economy/view/CurveTrackController.h"

#include <numbers>

#include "core/SIUtils.h"
#include "features/economy/view/TrackPath.h"

namespace economy {

TrackUnitItemView::TrackUnitItemView(ui::Node* parent, const engine::Spline& path,
                                     const board::SpriteUnitsDatabase& looks, int level)
    : UiView(parent), _path(path) {
  _image.Set(looks.GetTopSprite(level));
}

void TrackUnitItemView::Listen(WorkingUnitEntity& unit) {
  unit.AddProgressAddedListener(*this);
  OnProgressAdded(unit, unit.Progress().Value);
}

void TrackUnitItemView::OnProgressAdded(WorkingUnitEntity&, float progress) {
  const double distance = progress * _path.Length();
  const engine::Vector2 direction = _path.DirectionAt(distance);
  SetPosition(_path.PositionAt(distance));
  SetRotation(std::atan2(direction.Y, direction.X) * 180 / std::numbers::pi);
}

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
    unit->Unlink();
    View.Units.Remove(*unit);
    return;
  }
}

void CurveTrackController::OnItemProfit(const SignalItemProfit& signal) {
  // Beside each other, so that amounts that come at once can be read.
  constexpr std::array<double, 5> Lanes = {0, -52, 52, -104, 104};
  _sounds.PlaySound("Earning");
  _track.CoinsExplosion.Burst();
  ui::CoinsGainFxView& gain = _gains.Spawn(_track.Finish);
  gain.SetPosition({Lanes[_lane++ % Lanes.size()], 0});
  gain.SetCrit(signal.IsCrit);
  gain.SetValueText(core::SIUtils::GetValueWithSuffix(signal.Reward, true));
  gain.PlayAnimation();
  _subscriptions += _timers.After(gain.GetAnimationLength("CoinsGain"), [&gain] { gain.Despawn(); });
}

}  // namespace economy
