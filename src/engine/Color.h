#pragma once

#include <cstdint>
#include <string>

namespace engine {

struct Color {
  std::uint8_t R = 255;
  std::uint8_t G = 255;
  std::uint8_t B = 255;
  std::uint8_t A = 255;

  bool operator==(const Color&) const = default;

  // "#RRGGBB", and "#RRGGBBAA" where it is see-through. Throws std::invalid_argument for anything else.
  std::string ToJson() const;
  static Color FromJson(const std::string& text);
};

// For tweens.
Color Interpolate(const Color& from, const Color& to, double progress);

}  // namespace engine
