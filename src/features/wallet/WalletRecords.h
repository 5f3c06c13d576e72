#pragma once

#include "engine/Json.h"

namespace wallet {

// What may be typed when currency is converted, as the server's configuration says.
struct DepositLimitConfigValue {
  engine::Decimal lowerLimit;
  engine::Decimal upperLimit;
  int maxIntegerCharactersAmount = 0;
  int maxFractionCharactersAmount = 0;

  void Describe(engine::json::Fields& f) {
    f("lowerLimit", lowerLimit);
    f("upperLimit", upperLimit);
    f("maxIntegerCharactersAmount", maxIntegerCharactersAmount);
    f("maxFractionCharactersAmount", maxFractionCharactersAmount);
  }
};

}  // namespace wallet
