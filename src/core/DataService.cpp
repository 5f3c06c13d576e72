#include "core/DataService.h"

#include <charconv>

#include "core/PreferenceKeys.h"

namespace core {

std::int64_t DataService::GetLong(const std::string& key, std::int64_t defaultValue) const {
  if (!Has(key)) return defaultValue;
  const std::string text = GetString(key);
  std::int64_t value = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
  return error == std::errc() && end == text.data() + text.size() ? value : 0;
}

void DataService::ChangePlayer(const std::string& userId) {
  _preferences.Exchange(GetString(PreferenceKeys::UserId), userId);
  SetString(PreferenceKeys::UserId, userId);
  Save();
}

}  // namespace core
