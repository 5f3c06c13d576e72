/*
 * Turns colours into hex text and back, and blends two of them channel by channel.
 */
#include "engine/Color.h"

#include <charconv>
#include <cstdio>

namespace engine {

std::string Color::ToJson() const {
  // Room for "#", eight digits and the closing zero.
  char text[10];
  std::snprintf(text, sizeof(text), A == 255 ? "#%02X%02X%02X" : "#%02X%02X%02X%02X", R, G, B, A);
  return text;
}

Color Color::FromJson(const std::string& text) {
  std::uint32_t value = 0;
  const char* const end = text.data() + text.size();
  if ((text.size() != 7 && text.size() != 9) || text[0] != '#' ||
      std::from_chars(text.data() + 1, end, value, 16).ptr != end) {
    throw std::invalid_argument("\"" + text + "\" is no colour");
  }
  // Six digits mean an opaque colour: "#102030" becomes 0x102030FF.
  if (text.size() == 7) value = value << 8 | 0xFF;
  const auto channel = [value](int shift) { return static_cast<std::uint8_t>(value >> shift); };
  return {channel(24), channel(16), channel(8), channel(0)};
}

Color Interpolate(const Color& from, const Color& to, double progress) {
  const auto channel = [&](std::uint8_t Color::*which) {
    // Progress outside 0 to 1 can leave the range, hence the clamp: from 200 to 250 at 1.2 makes
    // 260, stored as 255.
    const double value = from.*which + (to.*which - from.*which) * progress;
    return static_cast<std::uint8_t>(std::lround(std::clamp(value, 0.0, 255.0)));
  };
  return {channel(&Color::R), channel(&Color::G), channel(&Color::B), channel(&Color::A)};
}

}  // namespace engine
