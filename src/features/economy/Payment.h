#pragma once

#include "engine/SignalBus.h"
#include "features/economy/EconomySignals.h"
#include "features/economy/ICurrencyService.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace economy {

// Whether the player has so much hard currency. If not, he is told what is missing, and how to get it.
inline bool CheckBalance(ICurrencyService& currencies, engine::SignalBus& bus, const core::Decimal& price) {
  const core::Decimal balance = currencies.GetCurrency(ECurrencyType::Game).FractionalCurrencyAmount().Value;
  if (price <= balance) return true;
  bus.Fire(SignalNotEnoughHard{price - balance});
  ui::OpenWindow(bus, ui::WindowNames::NOT_ENOUGH_CURRENCY);
  return false;
}

}  // namespace economy
