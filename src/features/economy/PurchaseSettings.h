// What the server sells for hard currency besides cats. Prices are in price units.
#pragma once

#include "engine/Json.h"
#include "settings/Rows.h"

namespace economy {

enum class ESkillPurchaseType { FreeUpgrade, MewBonus, OfflineEarning, SpeedBoost, Shop };

struct SkillPurchaseVo {
  ESkillPurchaseType Type = ESkillPurchaseType::FreeUpgrade;
  std::string Key;
  std::int64_t Price = 0;   // what the server charges; a cat costs what its own row says
  int TransactionType = 0;  // not in use

  JSON_FIELDS(Type, Key, Price, TransactionType)
};

struct SkillPurchaseDatabase {
  std::vector<SkillPurchaseVo> SkillPurchases;

  const SkillPurchaseVo* Find(const std::string& key) const {
    return settings::RowOrNull(SkillPurchases, &SkillPurchaseVo::Key, key);
  }
  const SkillPurchaseVo& Get(const std::string& key) const {
    if (const SkillPurchaseVo* row = Find(key)) return *row;
    throw std::out_of_range("[SkillPurchaseDatabase] Not found purchase data with key: " + key);
  }

  void Describe(engine::json::Fields& f) { f("skillPurchases", SkillPurchases); }
};

// A pack of science.
struct ScienceExchangeVo {
  std::string Key;
  int Price = 0;
  int ScienceReward = 0;
  std::string Icon;

  JSON_FIELDS(Key, Price, ScienceReward, Icon)
};

struct ScienceExchangeDatabase {
  std::vector<ScienceExchangeVo> ScienceExchanges;

  const ScienceExchangeVo* Find(const std::string& key) const {
    return settings::RowOrNull(ScienceExchanges, &ScienceExchangeVo::Key, key);
  }
  const ScienceExchangeVo& GetByName(const std::string& key) const {
    if (const ScienceExchangeVo* pack = Find(key)) return *pack;
    throw std::out_of_range("[ScienceExchangeDatabase] Not found settings with name:" + key);
  }

  void Describe(engine::json::Fields& f) { f("_scienceExchangeVos", ScienceExchanges); }
};

}  // namespace economy
