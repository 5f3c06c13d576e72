#pragma once

#include <array>
#include <optional>
#include <string>
#include <string_view>
#include <utility>

// The names of an enumeration's values, as its declaration spells them. Works for "enum class" and values
// from -1 to 254.
namespace engine {

namespace detail {

constexpr int FirstNamedValue = -1;
constexpr int NamedValues = 256;

// One function whose own signature, which the compiler can print, lists all the names:
// "... Values = {Color::Red, Color::Green, (Color)2, ...}"
template <class T, T... Values>
constexpr std::string_view Signature() {
  return __PRETTY_FUNCTION__;
}

template <class T>
const std::array<std::string_view, NamedValues>& NamesOf() {
  static const auto names = []<size_t... Indices>(std::index_sequence<Indices...>) {
    std::string_view text = Signature<T, static_cast<T>(static_cast<int>(Indices) + FirstNamedValue)...>();
    text.remove_prefix(text.rfind("Values = ") + std::string_view("Values = ").size() + 1);
    std::array<std::string_view, NamedValues> result;
    for (std::string_view& name : result) {
      name = text.substr(0, text.find_first_of(",}"));
      text.remove_prefix(std::min(text.size(), name.size() + 2));
      name = name.substr(name.rfind(':') + 1);
      name = name.substr(0, name.find('>'));
      if (name.find(')') != name.npos) name = "";  // "(Color)2": no name
    }
    return result;
  }
  (std::make_index_sequence<NamedValues>());
  return names;
}

}  // namespace detail

// A value without a name gives its number.
template <class T>
requires std::is_enum_v<T> std::string EnumName(T value) {
  const long long number = static_cast<long long>(value);
  const long long index = number - detail::FirstNamedValue;
  if (index >= 0 && index < detail::NamedValues) {
    const std::string_view name = detail::NamesOf<T>()[static_cast<size_t>(index)];
    if (!name.empty()) return std::string(name);
  }
  return std::to_string(number);
}

template <class T>
requires std::is_enum_v<T> std::optional<T> EnumFromName(std::string_view name) {
  const auto& names = detail::NamesOf<T>();
  const auto found = std::find(names.begin(), names.end(), name);
  if (name.empty() || found == names.end()) return std::nullopt;
  return static_cast<T>(static_cast<int>(found - names.begin()) + detail::FirstNamedValue);
}

}  // namespace engine
