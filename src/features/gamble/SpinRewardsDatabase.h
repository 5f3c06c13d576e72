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

  JSON_FIELDS(Key, Name, RewardType, RewardId, IsAvailable, Icon, Chance)
};

struct SpinRewardsListVo {
  ESpinType SpinType = ESpinType::Ads;
  int SpinPrice = 0;  // before the price coefficient
  int AdsMax = 0;     // free spins
  std::vector<SpinRewardVo> Rewards;

  JSON_FIELDS(SpinType, SpinPrice, AdsMax, Rewards)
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

  JSON_FIELDS(Settings)
};

}  // namespace gamble
