#pragma once

#include <cstdint>

namespace engine {

struct Color {
  std::uint8_t R = 255;
  std::uint8_t G = 255;
  std::uint8_t B = 255;
  std::uint8_t A = 255;

  bool operator==(const Color&) const = default;
};

}  // namespace engine
