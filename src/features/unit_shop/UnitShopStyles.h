// Colours and pictures of the shop's cells.
#pragma once

#include "engine/Color.h"
#include "features/unit_shop/UnitShopRecords.h"
#include "settings/Rows.h"

namespace unit_shop {

// The opacity of a button whose price the player can't pay yet. It still says so when it is pressed.
inline constexpr double TooDear = 0.75;

// A cell whose unit is sold in this way.
struct UnitShopStyleVo {
  engine::Color UnitColor;
  engine::Color BuyButtonColor;
  std::string BuyButtonCurrencyIcon;
  EShopItemType ItemType = EShopItemType::None;

  JSON_FIELDS(UnitColor, BuyButtonColor, BuyButtonCurrencyIcon, ItemType)
};

struct UnitShopStylesDatabase {
  std::vector<UnitShopStyleVo> styles;

  const UnitShopStyleVo& GetStyleByType(EShopItemType type) const {
    return settings::FindRow(styles, &UnitShopStyleVo::ItemType, type,
                             "[UnitShopStylesDatabase] No style for ");
  }

  JSON_FIELDS(styles)
};

struct UnitLevelColorVo {
  int Id = 0;
  engine::Color BGColor;
  engine::Color TextColor;

  JSON_FIELDS(Id, BGColor, TextColor)
};

// The badges with a unit's level. Their colours come round again after the last row.
struct UnitLevelColorDatabase {
  std::vector<UnitLevelColorVo> LevelColor;

  const UnitLevelColorVo& GetColorByLevel(int level) const {
    for (const UnitLevelColorVo& row : LevelColor) {
      if (row.Id == level % static_cast<int>(LevelColor.size())) return row;
    }
    throw std::out_of_range("[UnitLevelColorDatabase] Color by level " + std::to_string(level) +
                            " was not present in the dictionary.");
  }

  JSON_FIELDS(LevelColor)
};

}  // namespace unit_shop
