#pragma once

#include "engine/Json.h"

namespace core {

// Names a thing that the player owns: a hangar, an item, a skill.
class Uid {
 public:
  static const Uid Empty;

  constexpr Uid() = default;
  constexpr explicit Uid(std::int32_t value) : _value(value) {}
  constexpr explicit operator std::int32_t() const { return _value; }

  friend constexpr auto operator<=>(const Uid&, const Uid&) = default;
  // Past the largest number it goes on at the smallest.
  friend constexpr Uid operator+(Uid a, std::int32_t b) {
    return Uid(
        static_cast<std::int32_t>(static_cast<std::uint32_t>(a._value) + static_cast<std::uint32_t>(b)));
  }
  friend constexpr Uid operator-(Uid a, std::int32_t b) {
    return Uid(
        static_cast<std::int32_t>(static_cast<std::uint32_t>(a._value) - static_cast<std::uint32_t>(b)));
  }
  friend constexpr Uid operator+(Uid a, Uid b) { return a + b._value; }
  friend constexpr Uid operator-(Uid a, Uid b) { return a - b._value; }

  std::string ToString() const { return "Uid #" + std::to_string(_value); }
  JSON_FIELDS(_value)

 private:
  std::int32_t _value = 0;
};

inline constexpr Uid Uid::Empty{-1};

}  // namespace core

template <>
struct std::hash<core::Uid> {
  size_t operator()(core::Uid uid) const { return static_cast<size_t>(static_cast<std::int32_t>(uid)); }
};
