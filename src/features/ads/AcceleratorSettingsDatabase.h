#pragma once

#include "engine/Json.h"

namespace ads {

struct AcceleratorSettingVo {
  float AcceleratorTreshold = 0;  // in standard gravities
  float GyroTreshold = 0;         // in degrees
  float TimerDuration = 0;        // seconds between two looks at the sensors

  JSON_FIELDS(AcceleratorTreshold, GyroTreshold, TimerDuration)
};

struct AcceleratorSettingsDatabase {
  AcceleratorSettingVo AcceleratorSetting;

  void Describe(engine::json::Fields& f) { f("acceleratorSetting", AcceleratorSetting); }
};

}  // namespace ads
