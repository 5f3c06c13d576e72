#pragma once

#include "features/profile/LevelLocationsDatabase.h"
#include "features/profile/LevelsDatabase.h"
#include "features/profile/ProfileValues.h"

namespace profile {

// Whatever the reply's status.
struct SignalAdventureMapStats {
  AdventureMapStatsValue Value;
};
// The server agreed to the move to the next location.
struct SignalOnAdventureMapLevelUp {};

// The player has earned experience.
struct SignalAddExperience {
  std::int64_t Experience = 0;
};
// The window that shows it is open already.
struct SignalLevelUp {
  profile::LevelModel LevelModel;
  int PreviousLevel = 0;  // the gain may have spanned several levels
};
// The flying experience has reached the player's picture.
struct SignalExperienceFxFinish {};

// When play starts, and after every log-in and log-out.
struct SignalPlayerProfileAuthorized {
  bool IsAuthorized = false;
};

// The player has entered a location, which everything takes its looks from.
struct SignalLocationSettings {
  LocationSettingVo LocationSetting;
  profile::LocationStyleVo LocationStyleVo;
};
// For the window that describes a location.
struct SignalLocationInfoRequest {
  LocationVo LocationInfo;
  bool IsLocationOpen = false;  // the player may move there now
};
struct SignalLocationClick {
  int LocationLevel = 0;
};
// So many bosses were beaten.
struct SignalBossWin {
  int Value = 0;
};

}  // namespace profile
