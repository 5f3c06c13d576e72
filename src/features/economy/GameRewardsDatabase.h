#pragma once

#include "engine/Json.h"

namespace economy {

enum class EItemType { None, Science, Hard, Card, Jackpot, Lootbox, PermanentSkill, Soft };

struct GameRewardsVo {
  int Id = 0;
  EItemType ItemType = EItemType::None;
  bool IsItem = false;
  int SkillId = 0;
  int SkillLevel = 0;
  std::string Model;  // JSON

  JSON_FIELDS(Id, ItemType, IsItem, SkillId, SkillLevel, Model)
};

struct RewardSkillInfo {
  int SkillId = 0;
  int SkillLevel = 0;
};

// What the shop, offers and the wheel give. Casting a reward's skill grants it.
struct GameRewardsDatabase {
  std::vector<GameRewardsVo> GameRewards;

  RewardSkillInfo GetSkillInfo(int id) const {
    const GameRewardsVo& reward = Find(id);
    return {reward.SkillId, reward.SkillLevel};
  }
  // The reward's model, in a record of the caller's.
  template <class T>
  T Get(int id) const {
    return engine::json::Read<T>(Find(id).Model);
  }

  JSON_FIELDS(GameRewards)

 private:
  const GameRewardsVo& Find(int id) const {
    for (const GameRewardsVo& reward : GameRewards) {
      if (reward.Id == id) return reward;
    }
    throw std::out_of_range("[GameRewardsDatabase] Reward with id " + std::to_string(id) + " not found");
  }
};

}  // namespace economy
