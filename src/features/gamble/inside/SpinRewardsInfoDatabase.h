#pragma once

#include "engine/Json.h"

namespace gamble {

// How a prize of the wheel looks.
struct SpinRewardsInfoVo {
  std::string Name;  // as the prizes' Icon has it
  std::string TranslationKey;
  std::string Image;

  JSON_FIELDS(Name, TranslationKey, Image)
};

struct SpinRewardsInfoDatabase {
  std::vector<SpinRewardsInfoVo> chancesItems;

  const SpinRewardsInfoVo& GetRewardInfo(const std::string& name) const {
    for (const SpinRewardsInfoVo& info : chancesItems) {
      if (info.Name == name) return info;
    }
    throw std::out_of_range("[SpinRewardsInfoDatabase] Image with name " + name +
                            " was not present in the dictionary.");
  }

  JSON_FIELDS(chancesItems)
};

}  // namespace gamble
