// Every offer that the game can make. Which of them a player has, the server says.
#pragma once

#include "engine/Json.h"
#include "features/shop/ShopSignals.h"
#include "settings/Rows.h"

namespace offers {

enum class EOfferType {
  Constant,
  OneTime,    // whoever closes it is asked whether to give it up for good
  Temporary,  // ends some time after it was first shown
  // The rest only tells quests what an offer has brought.
  AutoMerge,
  OfflineEarning,
  DoubleIncome,
};

enum class EAppearancePriority { Normal, High, Low };

enum class EOfferAppearanceCondition {
  CatLevel,
  LocationLevel,
  ProfileLevel,
  ExactStatus,
  MinimalStatus,
  OfflineTime,
};

struct OfferItemVo {
  std::string Key;  // "TimeWarp" is shown in coins
  std::string Icon;
  std::string DescriptionKey;
  int RewardId = 0;

  JSON_FIELDS(Key, Icon, DescriptionKey, RewardId)
};

struct AppearanceConditionVo {
  EOfferAppearanceCondition Key = EOfferAppearanceCondition::CatLevel;
  std::string Value;  // a whole number

  JSON_FIELDS(Key, Value)
};

struct OfferConditionsVo {
  bool IsShownOnGameStart = false;
  std::int64_t AppearanceCooldown = 0;                         // seconds between two popups at a start
  EAppearancePriority Priority = EAppearancePriority::Normal;  // not in use
  bool IsShownOnConditionsAchieved = false;
  std::vector<AppearanceConditionVo> FirstAppearanceConditions;  // all of them

  JSON_FIELDS(IsShownOnGameStart, AppearanceCooldown, Priority, IsShownOnConditionsAchieved,
              FirstAppearanceConditions)
};

struct ShopSettingsVo {
  bool IsShopItem = false;
  shop::EShopCategory ShopCategory = shop::EShopCategory::None;
  int Order = 0;  // not in use

  JSON_FIELDS(IsShopItem, ShopCategory, Order)
};

// The button on the home screen.
struct SidebarSettingsVo {
  bool IsSidebarButton = false;
  bool IsSidebarButtonTimer = false;
  bool IsShownOnceInSidebar = false;  // gone after a press

  JSON_FIELDS(IsSidebarButton, IsSidebarButtonTimer, IsShownOnceInSidebar)
};

// Not in use.
struct OfferCooldownsVo {
  bool IsCooldowned = false;
  int ShownTimeM = 0;
  int HiddenTimeM = 0;

  JSON_FIELDS(IsCooldowned, ShownTimeM, HiddenTimeM)
};

struct OfferSettingsVo {
  std::string Key;
  std::string Icon;
  std::string NameKey;
  std::vector<OfferItemVo> Items;
  std::int64_t Duration = 0;  // of a temporary one, in seconds
  std::string DescriptionKey;
  std::string MissOutDescriptionKey;  // not in use, like the price: the store knows that
  float Price = 0;
  int Discount = 0;  // percent
  EOfferType Type = EOfferType::Constant;
  OfferConditionsVo Conditions;
  ShopSettingsVo ShopSettings;
  SidebarSettingsVo SidebarSettings;
  bool IsDependent = false;  // comes when another is gone
  OfferCooldownsVo Cooldowns;
  std::string ColorKey;
  std::string RibbonStyleKey;

  JSON_FIELDS(Key, Icon, NameKey, Items, Duration, DescriptionKey, MissOutDescriptionKey, Price, Discount,
              Type, Conditions, ShopSettings, SidebarSettings, IsDependent, Cooldowns, ColorKey,
              RibbonStyleKey)
};

struct OfferSettingsDatabase {
  std::vector<OfferSettingsVo> Offers;

  const OfferSettingsVo* Find(const std::string& key) const {
    return settings::RowOrNull(Offers, &OfferSettingsVo::Key, key);
  }
  const OfferSettingsVo& GetOfferByKey(const std::string& key) const {
    if (const OfferSettingsVo* offer = Find(key)) return *offer;
    throw std::out_of_range("[OfferSettingsDatabase] Offer with key: " + key + " not found");
  }

  void Describe(engine::json::Fields& f) { f("offerSettingsVo", Offers); }
};

// Where a dependent offer is shown.
enum class EDependentOfferType { HangarSlot };

struct DependentOffersVo {
  std::string OfferKey;
  std::string DependsOn;  // the offer that must be gone; empty for the first of a chain
  EDependentOfferType DependentOfferType = EDependentOfferType::HangarSlot;

  JSON_FIELDS(OfferKey, DependsOn, DependentOfferType)
};

struct DependentOffersDatabase {
  std::vector<DependentOffersVo> DependentOffers;

  const DependentOffersVo& GetByKey(const std::string& key) const {
    if (const auto* row = settings::RowOrNull(DependentOffers, &DependentOffersVo::OfferKey, key)) {
      return *row;
    }
    throw std::out_of_range("[DependentOffersDatabase] Not found settings with offer key:" + key);
  }
  // What follows this offer, or nullptr.
  const DependentOffersVo* GetDependency(const std::string& key) const {
    return settings::RowOrNull(DependentOffers, &DependentOffersVo::DependsOn, key);
  }

  void Describe(engine::json::Fields& f) { f("_dependentOffersVos", DependentOffers); }
};

}  // namespace offers
