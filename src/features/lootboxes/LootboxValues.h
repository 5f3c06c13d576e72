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

  JSON_FIELDS(LootboxId, openedAmount, lastOpenTime)
};

struct UsualLootbox {
  int LootboxId = 0;
  int amount = 0;

  JSON_FIELDS(LootboxId, amount)
};

struct LootboxesInfoValue : net::AValue {
  std::vector<CooldownedLootbox> CooldownedLootboxes;
  std::vector<UsualLootbox> UsualLootboxes;

  JSON_FIELDS_WITH(AValue, CooldownedLootboxes, UsualLootboxes)
};

// Both in server milliseconds: when the stock is filled up, and when the free openings are.
struct UsualLootboxTimeValue : net::AValue {
  std::int64_t UpdateAt = 0;
  std::int64_t cooldownedLootboxLimitUpdatedAt = 0;

  JSON_FIELDS_WITH(AValue, UpdateAt, cooldownedLootboxLimitUpdatedAt)
};

struct BuyLootboxValue : economy::HardCurrencyPurchasesValue {
  int LootboxId = 0;

  JSON_FIELDS_WITH(HardCurrencyPurchasesValue, LootboxId)
};

// Of the lootboxes' jackpot or of the bingo's.
struct JackpotPoolValue : net::AValue {
  std::string Pool;          // a decimal number
  std::int64_t WinDate = 0;  // of the last win; 0 when there was none

  JSON_FIELDS_WITH(AValue, Pool, WinDate)
};

struct JackpotWinner {
  std::string UserId;
  engine::Decimal Reward;
  std::int64_t WinDate = 0;
  std::string Nick;
  int StatusId = 0;

  JSON_FIELDS(UserId, Reward, WinDate, Nick, StatusId)
};

struct JackpotWinnersInfoValue : net::AValue {
  std::vector<JackpotWinner> Winners;

  JSON_FIELDS_WITH(AValue, Winners)
};

}  // namespace lootboxes
