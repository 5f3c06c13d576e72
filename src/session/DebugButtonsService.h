#pragma once

#include "engine/SignalBus.h"
#include "features/profile/LevelLocationsDatabase.h"
#include "features/profile/ProfileSignals.h"

namespace session {

// What developers may call to see things that take long to reach in play.
class DebugButtonsService {
 public:
  DebugButtonsService(engine::SignalBus& bus, const profile::LevelLocationSettingsDatabase& locations,
                      const profile::PlacesDatabase& places)
      : _bus(bus), _locations(locations), _places(places) {}

  // Shows the locations' looks in turn; the player stays where he is.
  void NextLevelSetting() {
    const profile::LocationSettingVo& setting = _locations.GetLocationSettingById(_locationId);
    _bus.Fire(profile::SignalLocationSettings{setting, _places.GetStyle(setting.Style)});
    _locationId = _locationId < static_cast<int>(_locations.Settings.size()) ? _locationId + 1 : 1;
  }

 private:
  engine::SignalBus& _bus;
  const profile::LevelLocationSettingsDatabase& _locations;
  const profile::PlacesDatabase& _places;
  int _locationId = 1;
};

}  // namespace session
