#pragma once

#include "engine/Json.h"

namespace wallet {

// What may be typed when currency is converted, as the server's configuration says.
struct DepositLimitConfigValue {
  engine::Decimal lowerLimit;
  engine::Decimal upperLimit;
  int maxIntegerCharactersAmount = 0;
  int maxFractionCharactersAmount = 0;

  JSON_FIELDS(lowerLimit, upperLimit, maxIntegerCharactersAmount, maxFractionCharactersAmount)
};

}  // namespace wallet
