/*
 * Turns a vibration kind into its configured milliseconds for the device, or does nothing while
 * vibration is off.
 */
#include "ui/VibrationService.h"

namespace ui {

void VibrationService::StartVibration(EVibrationType type) {
  if (!_isVibrationActive) return;
  const VibrationSettingsVo& durations = _durations.VibrationSettings;
  _device.Vibrate(
      static_cast<int>(type == EVibrationType::Long ? durations.LongDurationMs : durations.ShortDurationMs));
}

}  // namespace ui
