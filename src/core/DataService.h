/*
 * Implements the game's key-value storage on top of engine::Preferences, to which nearly every
 * call is passed straight on. The service keeps no copy of the data, so each read shows what the
 * preferences hold at that moment. Setters leave writing out to Save or SaveTwice, while
 * ChangePlayer saves by itself.
 */
#pragma once

#include "core/IDataService.h"
#include "engine/Log.h"
#include "engine/Preferences.h"

namespace core {

class DataService : public IDataService {
 public:
  explicit DataService(engine::Preferences& preferences) : _preferences(preferences) {}

  std::string GetString(const std::string& key, const std::string& defaultValue = "") const override {
    return _preferences.GetText(key, defaultValue);
  }
  void SetString(const std::string& key, const std::string& value) override {
    _preferences.SetText(key, value);
  }
  std::int32_t GetInt(const std::string& key, std::int32_t defaultValue = 0) const override {
    return _preferences.GetInt(key, defaultValue);
  }
  void SetInt(const std::string& key, std::int32_t value) override { _preferences.SetInt(key, value); }
  std::int64_t GetLong(const std::string& key, std::int64_t defaultValue = 0) const override;
  // Goes through the text entry of the same key, as decimal digits with a minus sign where needed,
  // which is the form that GetLong parses back.
  void SetLong(const std::string& key, std::int64_t value) override { SetString(key, std::to_string(value)); }
  float GetFloat(const std::string& key, float defaultValue = 0) const override {
    return _preferences.GetFloat(key, defaultValue);
  }
  void SetFloat(const std::string& key, float value) override { _preferences.SetFloat(key, value); }

  bool Has(const std::string& key) const override { return _preferences.Has(key); }
  void Delete(const std::string& key) override { _preferences.Delete(key); }
  void Save() override { _preferences.Flush(); }
  void SaveTwice() override { _preferences.FlushTwice(); }
  bool HasFailed() const override { return _preferences.HasFailed(); }
  void Load() override { engine::Log::Info("Load"); }
  void Clear() override { _preferences.DeleteAll(); }
  void ChangePlayer(const std::string& userId) override;

 private:
  // Borrowed, not owned: the preferences must outlive this service.
  engine::Preferences& _preferences;
};

}  // namespace core
