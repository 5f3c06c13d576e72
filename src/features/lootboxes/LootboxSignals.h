#pragma once

#include "features/lootboxes/LootboxValues.h"

namespace lootboxes {

// Whatever the reply's status.
struct SignalOnLootboxesInfo {
  LootboxesInfoValue Value;
};

// Successful replies only.
struct SignalStockRefreshTimeReceived {
  std::int64_t UpdateAt = 0;
  std::int64_t CooldownedLootboxLimitUpdatedAt = 0;
};
struct SignalLootboxBought {
  BuyLootboxValue Value;
};
struct SignalLootboxOpened {
  OpenLootboxValue Value;
};
struct SignalJackpotPool {
  engine::Decimal Pool;
  std::int64_t LastWinTimeS = 0;
};
struct SignalBingoJackpotPool {
  engine::Decimal Pool;
  std::int64_t LastWinTimeS = 0;
};
struct SignalJackpotWinners {
  JackpotWinnersInfoValue Value;
};
struct SignalBingoWinners {
  JackpotWinnersInfoValue Value;
};

// A screen that shows a pool comes or goes.
struct SignalGetJackpotPool {
  bool IsListen = false;
};
struct SignalGetBingoJackpotPool {
  bool IsListen = false;
};

// The game itself says no: the player has none left to open, the shop has none left to sell.
struct SignalNotEnoughLootboxes {};
struct SignalNoAvailableLootboxesInStock {};

}  // namespace lootboxes
