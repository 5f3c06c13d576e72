#pragma once

#include "engine/Json.h"

namespace core {

// What the game keeps on the device, under the keys of PreferenceKeys.h. A getter without a default answers
// an absent key with an empty text, 0 or false.
class IDataService {
 public:
  virtual ~IDataService() = default;

  virtual std::string GetString(const std::string& key, const std::string& defaultValue = "") const = 0;
  virtual void SetString(const std::string& key, const std::string& value) = 0;
  virtual std::int32_t GetInt(const std::string& key, std::int32_t defaultValue = 0) const = 0;
  virtual void SetInt(const std::string& key, std::int32_t value) = 0;
  // Stored as a text; one that is no number reads as 0, whatever the default.
  virtual std::int64_t GetLong(const std::string& key, std::int64_t defaultValue = 0) const = 0;
  virtual void SetLong(const std::string& key, std::int64_t value) = 0;
  virtual float GetFloat(const std::string& key, float defaultValue = 0) const = 0;
  virtual void SetFloat(const std::string& key, float value) = 0;

  bool GetBool(const std::string& key, bool defaultValue = false) const {
    return GetInt(key, defaultValue) == 1;
  }
  void SetBool(const std::string& key, bool value) { SetInt(key, value); }

  // Records are stored as JSON. Throws engine::json::Error when the text doesn't fit the record.
  template <class T>
  T GetObject(const std::string& key, T defaultValue = {}) const {
    const std::string text = GetString(key);
    return text.empty() ? defaultValue : engine::json::Read<T>(text);
  }
  template <class T>
  void SetObject(const std::string& key, const T& value) {
    SetString(key, engine::json::Write(value));
  }

  virtual bool Has(const std::string& key) const = 0;
  // Whether the key exists; an absent one empties the value.
  bool TryGetString(const std::string& key, std::string& value) const {
    value = GetString(key);
    return Has(key);
  }
  bool TryGetInt(const std::string& key, std::int32_t& value) const {
    value = GetInt(key);
    return Has(key);
  }
  bool TryGetFloat(const std::string& key, float& value) const {
    value = GetFloat(key);
    return Has(key);
  }
  bool TryGetBool(const std::string& key, bool& value) const {
    value = GetBool(key);
    return Has(key);
  }

  virtual void Delete(const std::string& key) = 0;
  // Call it after setting what must survive a kill.
  virtual void Save() = 0;
  // Returns after some milliseconds, when the disk has it twice: damage to a file doesn't take it either.
  virtual void SaveTwice() = 0;
  // Whether the last save couldn't be written: the disk is full, for instance.
  virtual bool HasFailed() const = 0;
  virtual void Load() = 0;
  // Deletes everything, also what other services have stored.
  virtual void Clear() = 0;
  // All of this belongs to one player. Keeps it for the day he is back, and goes on with what is kept of the
  // next one. Somebody new has nothing but the switches and the language that the device has now.
  virtual void ChangePlayer(const std::string& userId) = 0;
};

}  // namespace core
