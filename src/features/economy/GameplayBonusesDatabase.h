#pragma once

#include "engine/EnumNames.h"
#include "engine/Json.h"
#include "features/economy/EconomyTypes.h"

namespace economy {

// What the visitor on the home screen may bring.
struct MewBonusTypeVo {
  std::string Key;
  ERewardType Type = ERewardType::IncomeBoost;  // or UnitsDrop
  int SkillId = 0;
  int FreeSkillLevel = 0;
  int AdSkillLevel = 0;
  int PaidSkillLevel = 0;
  float Chance = 0;  // all of them together make 1
  std::string Icon;

  JSON_FIELDS(Key, Type, SkillId, FreeSkillLevel, AdSkillLevel, PaidSkillLevel, Chance, Icon)
};

// Times here and below are in seconds, prices in hard currency before the server's coefficient.
struct MewBonusVo {
  std::vector<MewBonusTypeVo> MewBonusTypes;
  int Price = 0;
  int IntervalAppearance = 0;
  int WainingTime = 0;  // on the screen

  // Both throw when there is none.
  const MewBonusTypeVo& GetReward(const std::string& key) const {
    return Find([&](const MewBonusTypeVo& row) { return row.Key == key; }, "key: " + key);
  }
  const MewBonusTypeVo& GetReward(ERewardType type) const {
    return Find([&](const MewBonusTypeVo& row) { return row.Type == type; },
                "type: " + engine::EnumName(type));
  }

  JSON_FIELDS(MewBonusTypes, Price, IntervalAppearance, WainingTime)

 private:
  template <class TCondition>
  const MewBonusTypeVo& Find(TCondition condition, const std::string& wanted) const {
    const auto found = std::find_if(MewBonusTypes.begin(), MewBonusTypes.end(), condition);
    if (found == MewBonusTypes.end()) {
      throw std::out_of_range("[MewBonusVo] Reward with " + wanted + " not found");
    }
    return *found;
  }
};

struct SpeedBonusVo {
  int SpeedBonusSkillId = 0;
  int SpeedCoachSkillId = 0;  // not in use
  int SpeedBonusFreeSkillLevel = 0;
  int SpeedBonusPaidSkillLevel = 0;
  int SpeedBonusAdSkillLevel = 0;
  int SpeedBonusTutorialSkillLevel = 0;  // not in use
  int SpeedBonusFreeCooldown = 0;
  int SpeedBonusAdCooldown = 0;
  int Price = 0;

  JSON_FIELDS(SpeedBonusSkillId, SpeedCoachSkillId, SpeedBonusFreeSkillLevel, SpeedBonusPaidSkillLevel,
              SpeedBonusAdSkillLevel, SpeedBonusTutorialSkillLevel, SpeedBonusFreeCooldown,
              SpeedBonusAdCooldown, Price)
};

// After a random number of purchases from the minimum to below the maximum, the bought unit may rise.
struct UnitFreeUpgradeBonusVo {
  int MaximalCooldownAmount = 0;
  int MinimalCooldownAmount = 0;
  int FreeLevelUpgradeAmount = 0;
  int PaidLevelUpgradeAmount = 0;
  int Price = 0;

  JSON_FIELDS(MaximalCooldownAmount, MinimalCooldownAmount, FreeLevelUpgradeAmount, PaidLevelUpgradeAmount,
              Price)
};

struct ShopFreeBonusVo {
  int Cooldown = 0;

  JSON_FIELDS(Cooldown)
};

struct GameplayBonusesVo {
  MewBonusVo MewBonus;
  SpeedBonusVo SpeedBonus;
  UnitFreeUpgradeBonusVo UnitFreeUpgradeBonus;
  ShopFreeBonusVo ShopFreeBonus;

  JSON_FIELDS(MewBonus, SpeedBonus, UnitFreeUpgradeBonus, ShopFreeBonus)
};

struct GameplayBonusesDatabase {
  GameplayBonusesVo Bonuses;

  void Describe(engine::json::Fields& f) { f("bonuses", Bonuses); }
};

}  // namespace economy
