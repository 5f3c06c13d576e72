#pragma once

#include <functional>
#include <typeinfo>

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

// Experience for a card came out of a lootbox.
struct SignalCardGet {
  std::int64_t Amount = 0;
};

// The game itself says no: the player has none left to open, the shop has none left to sell.
struct SignalNotEnoughLootboxes {};
struct SignalNoAvailableLootboxesInStock {};

// For whoever leads the player to his lootboxes: there is one to open, or the free one has come or gone.
struct SignalLootboxAmountIncrease {};
struct SignalFreeLootboxAvailable {
  bool IsAvailable = false;
};

// While a captcha is wanted, this repeats what the server wouldn't do without. A signal of the given type
// says that it isn't needed any more.
struct SignalSetActionBeforeCaptcha {
  std::function<void()> ActionBeforeCaptcha;
  const std::type_info* SignalUnsubscribeAction = nullptr;
};

}  // namespace lootboxes
