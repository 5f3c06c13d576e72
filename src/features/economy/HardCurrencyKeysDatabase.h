#pragma once

#include "engine/Json.h"
#include "features/economy/EconomyTypes.h"
#include "settings/Rows.h"

namespace economy {

// How the server calls its currencies.
struct HardSettingsVo {
  EHardCurrencyType CurrencyType = EHardCurrencyType::Hard;
  std::string Key;  // the server's name for it

  JSON_FIELDS(CurrencyType, Key)
};

struct HardCurrencyKeysDatabase {
  std::vector<HardSettingsVo> Settings;

  const std::string& GetKey(EHardCurrencyType type) const {
    return settings::FindRow(Settings, &HardSettingsVo::CurrencyType, type,
                             "[HardCurrencyKeysDatabase] There is no currency with type: ")
        .Key;
  }
  // nullptr for what the server knows and the game doesn't.
  const HardSettingsVo* FindHardSetting(const std::string& key) const {
    return settings::RowOrNull(Settings, &HardSettingsVo::Key, key);
  }

  void Describe(engine::json::Fields& f) { f("settings", Settings); }
};

}  // namespace economy
