/*
 * Keeps the lamps and the count of places in step with the working unit context. SetPlaces adds
 * the lamps that are missing and then refreshes which are lit; a location signal recolours them.
 */
#include "features/economy/view/TrackController.h"

namespace economy {

void TrackController::Initialize() {
  _subscriptions +=
      _bus.Subscribe<profile::SignalLocationSettings>(this, &TrackController::OnLocationSettings);
}

void TrackController::SetPlaces() {
  const int places = _workingUnits.MaxWorkingPlacesAmount().Value;
  while (View.trackPlaceCollection.Count() < places) {
    View.trackPlaceCollection.Create().SetColor(_placeColor);
  }
  SetBusyPlace();
}

void TrackController::SetBusyPlace() {
  const int busy = _workingUnits.WorkingUnitsAmount().Value;
  const int places = _workingUnits.MaxWorkingPlacesAmount().Value;
  View.countPlaces.Set(std::to_string(busy) + "/" + std::to_string(places));
  // The free ones come first.
  int free = places - busy;
  // With 2 of 5 places busy, free starts at 3: the first three lamps stay dark and the last two
  // are lit.
  for (const auto& place : View.trackPlaceCollection) place->SetBusy(free-- <= 0);
}

void TrackController::OnLocationSettings(const profile::SignalLocationSettings& signal) {
  _placeColor = engine::Color::FromJson(signal.LocationStyleVo.TrackPlaceColor);
  for (const auto& place : View.trackPlaceCollection) place->SetColor(_placeColor);
}

}  // namespace economy
