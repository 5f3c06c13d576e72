#pragma once

#include <cstdio>

#include "engine/Numbers.h"

namespace tournaments {

// The server's numbers of single precision, whose last digits are noise.
inline std::string ToText(float number) {
  char text[32];
  std::snprintf(text, sizeof text, "%.7g", static_cast<double>(number));
  return text;
}

// What a place gets of the gems that everybody has spent: 35 percent of 1000 are 350, and not a bit less.
inline engine::Decimal HardPrize(const engine::Decimal& sum, float percent) {
  return sum * *engine::Decimal::Parse(ToText(percent / 100));
}

}  // namespace tournaments
