#include "core/DataService.h"

#include <charconv>

namespace core {

std::int64_t DataService::GetLong(const std::string& key, std::int64_t defaultValue) const {
  if (!Has(key)) return defaultValue;
  const std::string text = GetString(key);
  std::int64_t value = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
  return error == std::errc() && end == text.data() + text.size() ? value : 0;
}

}  // namespace core
