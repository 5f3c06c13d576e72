#pragma once

#include "engine/Numbers.h"
#include "features/wallet/DepositContext.h"

// Amounts as players type them: with a point or a comma, and perhaps a sign on either end.
namespace wallet {

// Whether what was typed may stay. More than ReadAmount understands: an exponent, which is only half a number
// at first.
bool IsAllowed(const std::string& text, DepositContext& limits);

// Keeps the digits: 12,50 gives 12.50.
std::optional<engine::Decimal> ReadAmount(const std::string& text);

}  // namespace wallet
