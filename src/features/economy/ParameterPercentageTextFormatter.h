#pragma once

#include "features/economy/ParameterContext.h"

namespace economy {

// What a bonus does, in a few characters: "+25%", "-15%", "x3", or how many more hangars there are.
struct ParameterPercentageTextFormatter {
  static std::string Format(const ParameterEntity& parameter);
};

}  // namespace economy
