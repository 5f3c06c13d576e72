#pragma once

#include "core/Migratable.h"
#include "features/board/BoardRecords.h"
#include "features/cards/CardRecords.h"
#include "features/economy/EconomyRecords.h"
#include "features/skills/SkillRecords.h"
#include "features/unit_shop/UnitShopRecords.h"

namespace progress {

// The player's progress as it is saved, here and on the server.
struct PlayerMigratable : core::Migratable {
  int Level = 0;
  int LocationLevel = 1;
  int MaxUnitLevel = 0;
  int StreakRewardDay = 0;
  int MembershipId = 0;                // 0 in older saves
  std::int64_t LastPlay = 0;           // in server milliseconds; after that the player was away
  engine::BigInteger Offered;          // coins for an absence before that, which he hasn't taken yet
  std::vector<std::string> Delivered;  // what the journals of the player's devices needn't deliver any more
  std::vector<std::string> Tutorials;  // the completed ones: the news of them gets lost now and then
  std::string Experience;
  std::string TotalEarningSoftCurrency = "0";
  std::vector<board::HangarState> Hangars;
  std::vector<board::UnitState> Units;
  std::vector<board::BoxState> Boxs;
  std::vector<board::BoxState> BoxsQueue;
  std::vector<economy::WorkingUnitState> WorkingUnits;
  std::vector<unit_shop::BoughtItemState> BuyedItems;
  int FastBuyId = 0;              // the cat on the home screen's button; 0 in older saves
  std::int64_t FreeUnitTime = 0;  // the shop's next free cat, in server seconds; 0 when it is there
  std::vector<economy::CurrencyState> Currencies;
  std::vector<skills::SkillState> Skills;
  std::vector<cards::CardState> ActiveCoaches;

  JSON_FIELDS_WITH(core::Migratable, Level, LocationLevel, MaxUnitLevel, StreakRewardDay, MembershipId,
                   LastPlay, Offered, Delivered, Tutorials, Experience, TotalEarningSoftCurrency, Hangars,
                   Units, Boxs, BoxsQueue, WorkingUnits, BuyedItems, FastBuyId, FreeUnitTime, Currencies,
                   Skills, ActiveCoaches)
};

}  // namespace progress
