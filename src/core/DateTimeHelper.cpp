/*
 * Turns a time span into text by filling the marks of a pattern, with its other characters passed
 * through Notation.
 */
#include "core/DateTimeHelper.h"

#include "core/Notation.h"

namespace core {

std::string DateTimeHelper::ToString(TimeSpan span, std::string_view pattern) {
  // Cuts to whole seconds before dropping the sign: -1500 ms counts as 1.
  const std::int64_t seconds = std::abs(std::chrono::duration_cast<std::chrono::seconds>(span).count());
  const auto part = [&](char name) {
    switch (name) {
      case 'd':
        return seconds / 86400;
      case 'H':
        return seconds / 3600;
      case 'h':
        return seconds / 3600 % 24;
      case 'm':
        return seconds / 60 % 60;
      default:
        return seconds % 60;
    }
  };
  std::string text;
  for (size_t i = 0; i < pattern.size(); ++i) {
    if (pattern[i] != '{') {
      text += Notation::Write(pattern[i]);
      continue;
    }
    // Each mark is a brace, one letter and a brace. For 90061 seconds, {d} and {h} both give 01,
    // {H} gives 25.
    const std::string digits = std::to_string(part(pattern[i + 1]));
    text.append(digits.size() < 2 ? 1 : 0, '0') += digits;
    i += 2;
  }
  return text;
}

}  // namespace core
