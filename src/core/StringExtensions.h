#pragma once

#include <charconv>

#include "engine/EnumNames.h"
#include "engine/Numbers.h"

namespace core {

// True for "YES" only.
inline bool ExelToBool(std::string_view s) { return s == "YES"; }
std::string AddPath(const std::string& s, const std::string& path);
// What follows the last "/" or "\"; one at the end doesn't count.
std::string FileName(std::string_view s);
// Without the "." and what follows it.
std::string TruncateNumber(const std::string& s);
// The whole part of a number in text form. Throws std::invalid_argument for any other text.
engine::BigInteger ToBigInteger(const std::string& s);
// Fills the places of a pattern, {0}, {1} and so on. A place without a value is left out when it stands in
// brackets, " ({0})"; otherwise it is logged and stays as it is.
std::string Format(std::string_view pattern, const std::vector<std::string>& values);
// "<date time> arg", in the words of the user's language.
std::string AddDateTime(const std::string& arg);

// The value of this name or number; a text of less than two characters gives the value 0. Throws
// std::invalid_argument.
template <class T>
T ToEnum(const std::string& s) {
  if (s.size() < 2) return T();
  if (const std::optional<T> value = engine::EnumFromName<T>(s)) return *value;
  int number = 0;
  if (std::from_chars(s.data(), s.data() + s.size(), number).ptr != s.data() + s.size()) {
    throw std::invalid_argument("There is no value \"" + s + "\"");
  }
  return static_cast<T>(number);
}

}  // namespace core
