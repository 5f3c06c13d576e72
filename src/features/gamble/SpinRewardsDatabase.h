#pragma once

#include "engine/Json.h"
#include "features/economy/EconomyTypes.h"
#include "settings/Rows.h"

namespace gamble {

enum class ESpinType { Ads, Hard, Gold };

// A prize of the fortune wheel.
struct SpinRewardVo {
  std::string Key;  // by which the server names it
  std::string Name;
  economy::ERewardType RewardType = economy::ERewardType::Unknown;
  int RewardId = 0;
  bool IsAvailable = false;
  std::string Icon;
  engine::Decimal Chance;  // in percent, as the player is told

  void Describe(engine::json::Fields& f) {
    f("Key", Key);
    f("Name", Name);
    f("RewardType", RewardType);
    f("RewardId", RewardId);
    f("IsAvailable", IsAvailable);
    f("Icon", Icon);
    f("Chance", Chance);
  }
};

struct SpinRewardsListVo {
  ESpinType SpinType = ESpinType::Ads;
  int SpinPrice = 0;  // before the price coefficient
  int AdsMax = 0;     // free spins
  std::vector<SpinRewardVo> Rewards;

  void Describe(engine::json::Fields& f) {
    f("SpinType", SpinType);
    f("SpinPrice", SpinPrice);
    f("AdsMax", AdsMax);
    f("Rewards", Rewards);
  }
};

struct SpinRewardsDatabase {
  std::vector<SpinRewardsListVo> Settings;

  const SpinRewardsListVo& GetByType(ESpinType type) const {
    return settings::FindRow(Settings, &SpinRewardsListVo::SpinType, type,
                             "[SpinRewardsDatabase] List not found type: ");
  }
  // Of all lists: a key names one prize, wherever it stands.
  const SpinRewardVo& GetReward(const std::string& key) const {
    for (const SpinRewardsListVo& list : Settings) {
      for (const SpinRewardVo& reward : list.Rewards) {
        if (reward.Key == key) return reward;
      }
    }
    throw std::out_of_range("[SpinRewardsDatabase] Model not found key: " + key);
  }
  // What the wheel shows, from the first segment on, and what can be won.
  std::vector<SpinRewardVo> GetSpinRewardList(ESpinType type) const {
    std::vector<SpinRewardVo> available;
    for (const SpinRewardVo& reward : GetByType(type).Rewards) {
      if (reward.IsAvailable) available.push_back(reward);
    }
    return available;
  }

  void Describe(engine::json::Fields& f) { f("Settings", Settings); }
};

}  // namespace gamble
