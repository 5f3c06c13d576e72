/*
 * Loads the setting tables of the unit shop and checks them against each other, against the texts
 * and against the picture files. Each test loads what it needs and shares no state with the
 * others. ASSERT stands where the next line repeats a lookup that may throw; EXPECT lets the
 * remaining rows be checked as well.
 */
#include <gtest/gtest.h>

#include <filesystem>

#include "engine/ContentFolder.h"
#include "features/board/ItemsDatabase.h"
#include "features/unit_shop/ShopDatabase.h"
#include "features/unit_shop/UnitShopStyles.h"
#include "settings/Assets.h"
#include "ui/localization/LocalizationData.h"

// The rules between the tables of the unit shop. A failure names the file, the row and the rule.

using unit_shop::EShopItemType;

TEST(UnitShopSettingsTest, EveryBestUnitHasAFastBuyAndAFreeOne) {
  const auto items = settings::Load<board::ItemsDatabase>().Items;
  const auto shop = settings::Load<unit_shop::ShopDatabase>();
  // Equal sizes together with the lookup of each Id below catch both missing and surplus rows, as
  // long as the Ids are unique.
  EXPECT_EQ(shop.ShopItems.size(), items.size()) << "ShopDatabase.json: a row for each unit";
  for (const board::ItemVo& best : items) {
    SCOPED_TRACE("ShopDatabase.json, row with Id " + std::to_string(best.Id));
    ASSERT_NO_THROW(shop.GetShopItem(best.Id)) << "every unit can be the player's best";
    std::map<EShopItemType, int> amounts;
    // Used as a set: only the presence of an Id counts, and it gets there by a row whose type is
    // neither ByNuvel nor Locked.
    std::map<int, bool> isForCoins;
    for (const unit_shop::ItemStatus& status : shop.GetShopItem(best.Id).ItemStatuses) {
      EXPECT_GE(status.Id, 1);
      EXPECT_LE(status.Id, best.Id) << "what is above the best unit is unknown yet";
      ++amounts[status.Type];
      if (status.Type == EShopItemType::ByNuvel || status.Type == EShopItemType::Locked) {
        EXPECT_FALSE(isForCoins.contains(status.Id)) << "the free and the fast-buy unit are sold for coins";
      } else {
        isForCoins[status.Id] = true;
      }
    }
    // A type that did not come up reads as 0, since operator[] adds it, so a missing row fails
    // just like a double one.
    EXPECT_EQ(amounts[EShopItemType::FastBuy], 1);
    EXPECT_EQ(amounts[EShopItemType::Free], 1);
  }
}

TEST(UnitShopSettingsTest, PricesGrowAndNamesAreKnown) {
  const ui::LocalizationData texts = ui::LoadLocalization();
  for (const board::ItemVo& item : settings::Load<board::ItemsDatabase>().Items) {
    // A price that cannot be parsed counts as 0 and so fails the same check.
    EXPECT_GE(core::BigInteger::Parse(item.Prices.at(0).Value).value_or(0), 100)
        << "ItemsDatabase.json, " << item.Name << ": a lower price never grows";
    EXPECT_TRUE(texts.Find("Unit." + item.Name)) << "content/texts: Unit." << item.Name;
  }
}

TEST(UnitShopSettingsTest, EveryWayOfSaleAndEveryLevelHasItsLooks) {
  const auto styles = settings::Load<unit_shop::UnitShopStylesDatabase>();
  for (const auto type : {EShopItemType::ByCoin, EShopItemType::ByNuvel, EShopItemType::Free,
                          EShopItemType::Locked, EShopItemType::Closed, EShopItemType::Ads}) {
    ASSERT_NO_THROW(styles.GetStyleByType(type)) << "UnitShopStylesDatabase.json";
    const std::string icon = styles.GetStyleByType(type).BuyButtonCurrencyIcon;
    EXPECT_TRUE(std::filesystem::exists(engine::ContentFolder() / "pictures" / (icon + ".svg"))) << icon;
  }
  const auto colors = settings::Load<unit_shop::UnitLevelColorDatabase>();
  // Twice the size goes past the last colour: with 5 colours, levels 0 to 9 must each get one.
  for (int level = 0; level < 2 * static_cast<int>(colors.LevelColor.size()); ++level) {
    EXPECT_NO_THROW(colors.GetColorByLevel(level))
        << "UnitLevelColorDatabase.json: ids go up from 0 without gaps";
  }
}
