#pragma once

#include "engine/Color.h"
#include "engine/Json.h"
#include "settings/Rows.h"

namespace memberships {

// Something that a membership brings every day, with the quests.
struct StatusMembershipDailyRewardVo {
  std::string RewardImage;
  std::string RewardText;  // a text's key
  int StatusLevel = 0;     // whose quest pays it

  JSON_FIELDS(RewardImage, RewardText, StatusLevel)
};

// What a membership looks like where it is sold.
struct StatusMembershipViewModel {
  int Id = 0;
  engine::Color RibbonColor;
  engine::Color DetailItemColor;
  std::string StatusIcon;
  std::vector<StatusMembershipDailyRewardVo> DailyRewardDetail;
  std::string DailyReward;  // a picture of it all, if there is any

  JSON_FIELDS(Id, RibbonColor, DetailItemColor, StatusIcon, DailyRewardDetail, DailyReward)
};

struct StatusesMembershipViewDatabase {
  std::vector<StatusMembershipViewModel> Models;

  const StatusMembershipViewModel& GetModel(int id) const {
    return settings::FindRow(Models, &StatusMembershipViewModel::Id, id,
                             "[StatusesMembershipViewDatabase] Model not found id: ");
  }

  JSON_FIELDS(Models)
};

}  // namespace memberships
