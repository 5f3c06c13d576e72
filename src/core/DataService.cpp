/*
 * Holds the two parts of the data service that are more than a call passed on: reading 64-bit
 * numbers from text and switching players.
 */
#include "core/DataService.h"

#include <charconv>

#include "core/PreferenceKeys.h"

namespace core {

// The whole text must be a number: "-7" gives -7, but "12a", an empty text or an overflowing
// number gives 0.
std::int64_t DataService::GetLong(const std::string& key, std::int64_t defaultValue) const {
  if (!Has(key)) return defaultValue;
  const std::string text = GetString(key);
  std::int64_t value = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
  return error == std::errc() && end == text.data() + text.size() ? value : 0;
}

void DataService::ChangePlayer(const std::string& userId) {
  std::map<std::string, std::string> present;
  // Read before the exchange, because afterwards these keys belong to the next player.
  for (const char* key : {PreferenceKeys::Settings, PreferenceKeys::UserLanguage}) {
    if (Has(key)) present[key] = GetString(key);
  }
  _preferences.Exchange(GetString(PreferenceKeys::UserId), userId);
  for (const auto& [key, value] : present) {
    // What the next player already has wins.
    if (!Has(key)) SetString(key, value);
  }
  SetString(PreferenceKeys::UserId, userId);
  Save();
}

}  // namespace core
