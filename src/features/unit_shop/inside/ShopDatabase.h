#pragma once

#include "features/unit_shop/UnitShopRecords.h"
#include "settings/Rows.h"

namespace unit_shop {

// What becomes of one unit on sale.
struct ItemStatus {
  int Id = 0;
  EShopItemType Type = EShopItemType::None;  // ByNuvel, Locked, Free or FastBuy; others do nothing

  JSON_FIELDS(Id, Type)
};

struct ShopItem {
  int Id = 0;  // of the player's best unit
  std::vector<ItemStatus> ItemStatuses;

  // What a unit that the player knows is sold for.
  EShopItemType PriceOf(int unit) const {
    EShopItemType price = EShopItemType::ByCoin;
    for (const ItemStatus& status : ItemStatuses) {
      const bool isPrice = status.Type == EShopItemType::ByNuvel || status.Type == EShopItemType::Locked;
      if (status.Id == unit && isPrice) price = status.Type;
    }
    return price;
  }
  int UnitSoldAs(EShopItemType type) const {
    return settings::FindRow(ItemStatuses, &ItemStatus::Type, type, "[ShopDatabase] No unit is sold as ").Id;
  }

  JSON_FIELDS(Id, ItemStatuses)
};

// Which units are sold in another way than for coins. It changes with the player's best unit.
struct ShopDatabase {
  std::vector<ShopItem> ShopItems;

  const ShopItem& GetShopItem(int id) const {
    return settings::FindRow(ShopItems, &ShopItem::Id, id, "[ShopDatabase] No row for the best unit ");
  }

  void Describe(engine::json::Fields& f) { f("_shopItems", ShopItems); }
};

}  // namespace unit_shop
