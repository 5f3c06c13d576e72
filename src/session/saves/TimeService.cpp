#include "session/saves/TimeService.h"

#include <charconv>

#include "core/PreferenceKeys.h"

namespace session {

namespace {

// Each digit is stored as a letter, so that nobody stumbles over a time to change. Devices hold such texts:
// the offset stays as it is.
constexpr char Offset = 'A';

struct OfflineTimeVo {
  std::string str1;
  std::string str2;
  engine::BigInteger Offered;

  JSON_FIELDS(str1, str2, Offered)
};

}  // namespace

void TimeService::SaveTime(std::int64_t milliseconds, const engine::BigInteger& offered) {
  std::string text = std::to_string(milliseconds);
  for (char& digit : text) digit = static_cast<char>(digit - '0' + Offset);
  const size_t half = text.size() / 2;
  _data.SetObject(core::PreferenceKeys::OfflineTime,
                  OfflineTimeVo{text.substr(0, half), text.substr(half), offered});
}

std::int64_t TimeService::LoadTime() const {
  if (!_data.Has(core::PreferenceKeys::OfflineTime)) return -1;
  try {
    const auto stored = _data.GetObject<OfflineTimeVo>(core::PreferenceKeys::OfflineTime);
    std::string text = stored.str1 + stored.str2;
    for (char& letter : text) letter = static_cast<char>(letter - Offset + '0');
    std::int64_t time = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), time);
    if (error == std::errc() && end == text.data() + text.size() && time >= 0) return time;
  } catch (const engine::json::Error&) {
  }
  engine::Log::Error("[TimeService] The stored time can't be read");
  return -1;
}

engine::BigInteger TimeService::LoadOffer() const {
  try {
    return _data.GetObject<OfflineTimeVo>(core::PreferenceKeys::OfflineTime).Offered;
  } catch (const engine::json::Error&) {
    return 0;  // nor is there a time
  }
}

}  // namespace session
