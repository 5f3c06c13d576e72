// What the server replies about lootboxes and jackpots. An opened lootbox is in LootboxRecords.h.
#pragma once

#include "features/economy/EconomyValues.h"
#include "features/lootboxes/LootboxRecords.h"

namespace lootboxes {

// The kind that is free now and then.
struct CooldownedLootbox {
  int LootboxId = 0;
  int openedAmount = 0;           // in the current period
  std::int64_t lastOpenTime = 0;  // server milliseconds

  void Describe(engine::json::Fields& f) {
    f("LootboxId", LootboxId);
    f("openedAmount", openedAmount);
    f("lastOpenTime", lastOpenTime);
  }
};

struct UsualLootbox {
  int LootboxId = 0;
  int amount = 0;

  void Describe(engine::json::Fields& f) {
    f("LootboxId", LootboxId);
    f("amount", amount);
  }
};

struct LootboxesInfoValue : net::AValue {
  std::vector<CooldownedLootbox> CooldownedLootboxes;
  std::vector<UsualLootbox> UsualLootboxes;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("CooldownedLootboxes", CooldownedLootboxes);
    f("UsualLootboxes", UsualLootboxes);
  }
};

// Both in server milliseconds: when the stock is filled up, and when the free openings are.
struct UsualLootboxTimeValue : net::AValue {
  std::int64_t UpdateAt = 0;
  std::int64_t cooldownedLootboxLimitUpdatedAt = 0;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("UpdateAt", UpdateAt);
    f("cooldownedLootboxLimitUpdatedAt", cooldownedLootboxLimitUpdatedAt);
  }
};

struct BuyLootboxValue : economy::HardCurrencyPurchasesValue {
  int LootboxId = 0;

  void Describe(engine::json::Fields& f) {
    HardCurrencyPurchasesValue::Describe(f);
    f("LootboxId", LootboxId);
  }
};

// Of the lootboxes' jackpot or of the bingo's.
struct JackpotPoolValue : net::AValue {
  std::string Pool;          // a decimal number
  std::int64_t WinDate = 0;  // of the last win; 0 when there was none

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("Pool", Pool);
    f("WinDate", WinDate);
  }
};

struct JackpotWinner {
  std::string UserId;
  engine::Decimal Reward;
  std::int64_t WinDate = 0;
  std::string Nick;
  int StatusId = 0;

  void Describe(engine::json::Fields& f) {
    f("UserId", UserId);
    f("Reward", Reward);
    f("WinDate", WinDate);
    f("Nick", Nick);
    f("StatusId", StatusId);
  }
};

struct JackpotWinnersInfoValue : net::AValue {
  std::vector<JackpotWinner> Winners;

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("Winners", Winners);
  }
};

}  // namespace lootboxes
