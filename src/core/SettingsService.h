/*
 * Lends out one settings record and loads it on Initialize.
 */
#pragma once

#include "core/IDataService.h"
#include "core/ISettingsService.h"
#include "engine/Hooks.h"

namespace core {

class SettingsService : public ISettingsService, public engine::IInitializable {
 public:
  SettingsService(SettingsVo& settings, IDataService& data) : _settings(settings), _data(data) {}

  void Initialize() override { Load(); }
  SettingsVo& GetSetting() override { return _settings; }
  void Save() override;
  void Load() override;
  void SetDefault() override;

 private:
  // Held by reference: whoever changes the record through GetSetting must call Save to have it
  // stored.
  SettingsVo& _settings;
  IDataService& _data;
};

}  // namespace core
