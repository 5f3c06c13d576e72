#pragma once

#include <chrono>
#include <string>
#include <string_view>

namespace core {

using TimeSpan = std::chrono::milliseconds;
using DateTime = std::chrono::sys_time<std::chrono::milliseconds>;

// Server times are milliseconds since 1970 in UTC. Texts of time spans have two digits for each part, and no
// sign.
struct DateTimeHelper {
  // Patterns for ToString. {d} is days, {h} the hours of the day; {H} is all hours.
  static constexpr std::string_view TimeColon_HH_MM_SS = "{h}:{m}:{s}";
  static constexpr std::string_view TimeSpace_DD_HH_MM = "{d}d {h}h {m}m";
  static constexpr std::string_view TimeSpace_HH_MM_SS = "{h}h {m}m {s}s";
  static constexpr std::string_view TimeSpace_MM_SS = "{m}m {s}s";
  static constexpr std::string_view TimeSpace_HH_MM = "{h}h {m}m";
  static constexpr std::string_view TimeColon_MM_SS = "{m}:{s}";
  static constexpr std::string_view TimeSpin_HH_MM_SS = "{h}h:{m}m:{s}s";
  static std::string ToString(TimeSpan span, std::string_view pattern);

  static std::string ToColonString_HH_MM_SS(TimeSpan span) { return ToString(span, "{H}:{m}:{s}"); }
  static std::string ToSpaceString_DD_HH_MM(TimeSpan span) { return ToString(span, TimeSpace_DD_HH_MM); }
  static std::string ToSpaceString_DD_HH(TimeSpan span) { return ToString(span, "{d}d {h}h"); }
  static std::string ToSpaceString_HH_MM_SS(TimeSpan span) { return ToString(span, TimeSpace_HH_MM_SS); }
  static std::string ToSpaceString_HH_MM(TimeSpan span) { return ToString(span, TimeSpace_HH_MM); }
  // With days as soon as there is one, else with minutes.
  static std::string ToSpaceStringCheckActualTime(TimeSpan span) {
    return span >= std::chrono::days(1) ? ToSpaceString_DD_HH(span) : ToSpaceString_HH_MM(span);
  }

  // In steps of 100 ns since the year 1, as saves and settings count.
  static constexpr std::int64_t ToTicks(std::int64_t milliseconds) {
    constexpr std::int64_t TicksOf1970 = 621355968000000000;
    return TicksOf1970 + milliseconds * 10000;
  }
  static constexpr DateTime ToLongDateTime(std::int64_t milliseconds) {
    return DateTime(TimeSpan(milliseconds));
  }
  // The day alone.
  static constexpr DateTime ToShortDateTime(std::int64_t milliseconds) {
    return std::chrono::floor<std::chrono::days>(ToLongDateTime(milliseconds));
  }
  static constexpr std::int64_t ToSeconds(std::int64_t milliseconds) { return milliseconds / 1000; }
  // Since 1970.
  static constexpr std::int64_t TotalSeconds(DateTime time) {
    return ToSeconds(time.time_since_epoch().count());
  }
};

}  // namespace core
