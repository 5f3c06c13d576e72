/*
 * Lets features ask for a short or long vibration without knowing its length or whether the player
 * wants it. The lengths come from a settings database, and the switch is read from the player's
 * settings at initialization, then kept here.
 */
#pragma once

#include "core/ISettingsService.h"
#include "engine/Hooks.h"
#include "engine/IDevice.h"
#include "engine/Json.h"

namespace ui {

enum class EVibrationType { Short, Long };

class IVibrationService {
 public:
  virtual ~IVibrationService() = default;
  // The player's switch; whoever flips it also saves it.
  virtual void ActivateVibration(bool isActive) = 0;
  virtual void StartVibration(EVibrationType type) = 0;
};

struct VibrationSettingsVo {
  std::int64_t ShortDurationMs = 0;
  std::int64_t LongDurationMs = 0;

  JSON_FIELDS(ShortDurationMs, LongDurationMs)
};

struct VibrationSettingsDatabase {
  VibrationSettingsVo VibrationSettings;

  // The JSON key differs from the field's name, so it is given by hand instead of through
  // JSON_FIELDS.
  void Describe(engine::json::Fields& f) { f("_vibrationSettings", VibrationSettings); }
};

class VibrationService : public IVibrationService, public engine::IInitializable {
 public:
  VibrationService(const VibrationSettingsDatabase& durations, core::ISettingsService& settings,
                   engine::IDevice& device)
      : _durations(durations), _settings(settings), _device(device) {}

  // Read once: a later change in the settings takes effect here only through ActivateVibration.
  void Initialize() override { _isVibrationActive = _settings.GetSetting().Vibration; }
  void ActivateVibration(bool isActive) override { _isVibrationActive = isActive; }
  void StartVibration(EVibrationType type) override;

 private:
  const VibrationSettingsDatabase& _durations;
  core::ISettingsService& _settings;
  engine::IDevice& _device;
  // Off until Initialize has run, so an earlier StartVibration is silent.
  bool _isVibrationActive = false;
};

}  // namespace ui
