/*
 * Sets a balance in the context, looked up by type or by subtype. An entity that is found has its
 * amount replaced, not added to: setting 5 and then 8 leaves 8, not 13.
 */
#include "features/economy/CurrencyEntities.h"

namespace economy {

// New ones get their amount first, so that whoever finds them by type finds it too.

CurrencyEntity& CreateEntityWithType(CurrencyContext& context, engine::BigInteger amount,
                                     ECurrencyType type) {
  CurrencyEntity* entity = context.GetEntityWithCurrencyType(type);
  // Both branches move the amount, but only one of them runs.
  return entity ? entity->ReplaceCurrencyAmount(std::move(amount))
                : context.CreateEntity().AddCurrencyAmount(std::move(amount)).AddCurrencyType(type);
}

CurrencyEntity& CreateEntityWithType(CurrencyContext& context, engine::Decimal amount, ECurrencyType type) {
  CurrencyEntity* entity = context.GetEntityWithCurrencyType(type);
  return entity ? entity->ReplaceFractionalCurrencyAmount(amount)
                : context.CreateEntity().AddFractionalCurrencyAmount(amount).AddCurrencyType(type);
}

CurrencyEntity& CreateEntityWithSubType(CurrencyContext& context, engine::Decimal amount,
                                        EHardCurrencyType type) {
  CurrencyEntity* entity = context.GetEntityWithCurrencySubtype(type);
  // A new entity gets a subtype and no ECurrencyType, so the two overloads above don't set up
  // these balances.
  return entity ? entity->ReplaceFractionalCurrencyAmount(amount)
                : context.CreateEntity().AddFractionalCurrencyAmount(amount).AddCurrencySubtype(type);
}

}  // namespace economy
