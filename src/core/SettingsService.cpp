/*
 * Keeps the shared settings record in step with its stored JSON text. Missing or unreadable
 * settings are replaced by the defaults, which are stored at once.
 */
#include "core/SettingsService.h"

#include "core/PreferenceKeys.h"
#include "engine/Log.h"

namespace core {

void SettingsService::Save() {
  _data.SetObject(PreferenceKeys::Settings, SettingsMigratable{{.Version = 1}, _settings});
  _data.Save();
}

void SettingsService::Load() {
  _data.Load();
  if (!_data.Has(PreferenceKeys::Settings)) {
    SetDefault();
    return;
  }
  try {
    // Read into a copy, so that an error halfway leaves the shared record untouched.
    StoredSettings stored = _settings;
    engine::json::Read(_data.GetString(PreferenceKeys::Settings), stored);
    // Only the stored part is assigned; the switches that last for the session keep their values.
    static_cast<StoredSettings&>(_settings) = stored;
  } catch (const engine::json::Error& error) {
    engine::Log::Error(std::string("[SettingsService] The defaults replace unreadable settings: ") +
                       error.what());
    SetDefault();
  }
}

void SettingsService::SetDefault() {
  _settings.SetDefault();
  Save();
}

}  // namespace core
