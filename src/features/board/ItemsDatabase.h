#pragma once

#include "features/economy/EconomyRecords.h"
#include "settings/Rows.h"

namespace board {

// A unit of the catalogue.
struct ItemVo {
  std::string Name;
  int Id = 0;  // equal to Level: a box keeps the level it was drawn for as the identifier of its unit
  int Level = 0;
  economy::UnitParameters Parameters;
  std::vector<economy::CurrencyStringVo> Prices;  // soft, then hard
  int UpgradeLevel = 0;                           // what a free upgrade makes of it

  JSON_FIELDS(Name, Id, Level, Parameters, Prices, UpgradeLevel)
};

struct ItemsDatabase {
  std::vector<ItemVo> Items;

  // These two throw when there is none.
  const ItemVo& Get(int id) const {
    return settings::FindRow(Items, &ItemVo::Id, id, "[ItemsDatabase] Model not found id: ");
  }
  const ItemVo& GetByLevel(int level) const {
    return settings::FindRow(Items, &ItemVo::Level, level, "[ItemsDatabase] Model not found level: ");
  }
  int GetMaxLevel() const {
    int highest = 0;
    for (const ItemVo& row : Items) highest = std::max(highest, row.Level);
    return highest;
  }

  JSON_FIELDS(Items)
};

}  // namespace board
