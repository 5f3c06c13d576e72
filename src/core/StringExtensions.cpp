/*
 * Small helpers for paths, numbers in text form, patterns with numbered places and time stamps.
 */
#include "core/StringExtensions.h"

#include <ctime>
#include <filesystem>

#include "engine/Log.h"

namespace core {

std::string AddPath(const std::string& s, const std::string& path) {
  return s + static_cast<char>(std::filesystem::path::preferred_separator) + path;
}

std::string FileName(std::string_view s) {
  // "a/b/" becomes "a/b". A text of separators alone becomes empty, since npos + 1 is 0.
  s = s.substr(0, s.find_last_not_of("/\\") + 1);
  return std::string(s.substr(s.find_last_of("/\\") + 1));
}

std::string TruncateNumber(const std::string& s) { return s.substr(0, s.find('.')); }

engine::BigInteger ToBigInteger(const std::string& s) {
  // Cut before parsing, so "12.9" gives 12.
  const std::optional<engine::BigInteger> number = engine::BigInteger::Parse(TruncateNumber(s));
  if (!number) throw std::invalid_argument("\"" + s + "\" is no number");
  return *number;
}

std::string Format(std::string_view pattern, const std::vector<std::string>& values) {
  std::string text;
  while (!pattern.empty()) {
    const size_t open = pattern.find('{');
    // Values go straight to the output and are not searched again, so a "{1}" inside a value stays
    // as it is.
    text += pattern.substr(0, open);
    if (open == pattern.npos) break;
    pattern.remove_prefix(open);
    size_t index = 0;
    const char* const end = pattern.data() + pattern.size();
    const char* const close = std::from_chars(pattern.data() + 1, end, index).ptr;
    // No digits, no end or something other than "}" after them: the brace is plain text, and the
    // search goes on right behind it.
    if (close == pattern.data() + 1 || close == end || *close != '}') {
      text += '{';
      pattern.remove_prefix(1);
      continue;
    }
    const std::string_view place = pattern.substr(0, close + 1 - pattern.data());
    pattern.remove_prefix(place.size());
    if (index < values.size()) {
      text += values[index];
    } else if (text.ends_with(" (") && pattern.starts_with(')')) {
      // Drops the " (" already written and the ")" still to come: "Level ({0})!" without values
      // becomes "Level!".
      text.resize(text.size() - 2);
      pattern.remove_prefix(1);
    } else {
      engine::Log::Error("[Format] No value for " + std::string(place));
      text += place;
    }
  }
  return text;
}

std::string AddDateTime(const std::string& arg) {
  const std::time_t now = std::time(nullptr);
  std::tm local{};
  localtime_r(&now, &local);
  char text[128];
  // strftime returns 0 when the text doesn't fit; the result is then just the argument.
  text[std::strftime(text, sizeof(text), "<%x %X> ", &local)] = '\0';
  return text + arg;
}

}  // namespace core
