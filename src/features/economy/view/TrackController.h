/*
 * Shows how many track places are taken, as lamps and as a count. The numbers are read from the
 * shared WorkingUnitContext at each call, so SetPlaces or SetBusyPlace has to be called after they
 * change. TrackView is shared with CurveTrackController, which uses its finish and particles.
 */
#pragma once

#include "engine/SignalBus.h"
#include "features/economy/ITrackController.h"
#include "features/economy/WorkingUnitContext.h"
#include "features/profile/ProfileSignals.h"
#include "ui/UiCollections.h"
#include "ui/UiController.h"

namespace economy {

// A lamp at the track, lit while its place is taken.
class TrackPlaceItemView : public ui::UiView {
 public:
  using UiView::UiView;
  void SetBusy(bool isBusy) { Busy.SetActive(isBusy); }
  // Colours both parts, so a lamp has the right colour even if it is lit later.
  void SetColor(engine::Color color) {
    Busy.SetColor(color);
    BusyOutline.SetColor(color);
  }

  ui::Object Busy{this, "busy"};
  ui::Object BusyOutline{this, "busyOutline"};
};

// What lies over the track and the board.
class TrackView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Text countPlaces{this, "countPlaces"};
  ui::UiListCollection<TrackPlaceItemView> trackPlaceCollection{this, "trackPlaceCollection"};
  // Gained amounts are spawned here by CurveTrackController.
  ui::Object Finish{this, "finish"};
  ui::Particles CoinsExplosion{this, "coinsExplosion"};
  ui::Particles Firework{this, "firework"};
};

class TrackController : public ui::UiController<TrackView>,
                        public engine::IInitializable,
                        public ITrackController {
 public:
  TrackController(TrackView& view, WorkingUnitContext& workingUnits, engine::SignalBus& bus)
      : UiController(view), _workingUnits(workingUnits), _bus(bus) {}

  void Initialize() override;
  // Includes SetBusyPlace, so there is no need to call both.
  void SetPlaces() override;
  void SetBusyPlace() override;

 private:
  void OnLocationSettings(const profile::SignalLocationSettings& signal);

  WorkingUnitContext& _workingUnits;
  engine::SignalBus& _bus;
  // Kept for lamps that are created after the location signal came.
  engine::Color _placeColor;
  engine::Subscriptions _subscriptions;
};

}  // namespace economy
