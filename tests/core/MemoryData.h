/*
 * Keeps all values as text in one map, so a number becomes text when set and is parsed again when
 * read, and a key has one value whatever its type. Saving, loading and changing the player do
 * nothing: the data lasts as long as the object and is the same for each player.
 */
#pragma once

#include "core/IDataService.h"

// What the game keeps on the device, for a test that needs no device.
class MemoryData : public core::IDataService {
 public:
  std::string GetString(const std::string& key, const std::string& defaultValue = "") const override {
    const auto text = _texts.find(key);
    return text == _texts.end() ? defaultValue : text->second;
  }
  void SetString(const std::string& key, const std::string& value) override { _texts[key] = value; }
  std::int32_t GetInt(const std::string& key, std::int32_t defaultValue = 0) const override {
    // The default is for absent keys only; text that does not begin with a number makes std::stoi
    // throw.
    return Has(key) ? std::stoi(_texts.at(key)) : defaultValue;
  }
  void SetInt(const std::string& key, std::int32_t value) override { _texts[key] = std::to_string(value); }
  std::int64_t GetLong(const std::string& key, std::int64_t defaultValue = 0) const override {
    return Has(key) ? std::stoll(_texts.at(key)) : defaultValue;
  }
  void SetLong(const std::string& key, std::int64_t value) override { _texts[key] = std::to_string(value); }
  float GetFloat(const std::string& key, float defaultValue = 0) const override {
    return Has(key) ? std::stof(_texts.at(key)) : defaultValue;
  }
  // std::to_string writes six decimals, so 0.0000001 reads back as 0.
  void SetFloat(const std::string& key, float value) override { _texts[key] = std::to_string(value); }
  bool Has(const std::string& key) const override { return _texts.contains(key); }
  void Delete(const std::string& key) override { _texts.erase(key); }
  void Save() override {}
  void SaveTwice() override {}
  bool HasFailed() const override { return false; }
  void ChangePlayer(const std::string&) override {}
  void Load() override {}
  void Clear() override { _texts.clear(); }

 private:
  std::map<std::string, std::string> _texts;
};
