#pragma once

#include "features/economy/CurrencyContext.h"

namespace economy {

// Each sets a balance, and makes it when there is none.
CurrencyEntity& CreateEntityWithType(CurrencyContext& context, engine::BigInteger amount, ECurrencyType type);
CurrencyEntity& CreateEntityWithType(CurrencyContext& context, engine::Decimal amount, ECurrencyType type);
CurrencyEntity& CreateEntityWithSubType(CurrencyContext& context, engine::Decimal amount,
                                        EHardCurrencyType type);

}  // namespace economy
