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

  void Describe(engine::json::Fields& f) {
    f("RewardImage", RewardImage);
    f("RewardText", RewardText);
    f("StatusLevel", StatusLevel);
  }
};

// What a membership looks like where it is sold.
struct StatusMembershipViewModel {
  int Id = 0;
  engine::Color RibbonColor;
  engine::Color DetailItemColor;
  std::string StatusIcon;
  std::vector<StatusMembershipDailyRewardVo> DailyRewardDetail;
  std::string DailyReward;  // a picture of it all, if there is any

  void Describe(engine::json::Fields& f) {
    f("Id", Id);
    f("RibbonColor", RibbonColor);
    f("DetailItemColor", DetailItemColor);
    f("StatusIcon", StatusIcon);
    f("DailyRewardDetail", DailyRewardDetail);
    f("DailyReward", DailyReward);
  }
};

struct StatusesMembershipViewDatabase {
  std::vector<StatusMembershipViewModel> Models;

  const StatusMembershipViewModel& GetModel(int id) const {
    return settings::FindRow(Models, &StatusMembershipViewModel::Id, id,
                             "[StatusesMembershipViewDatabase] Model not found id: ");
  }

  void Describe(engine::json::Fields& f) { f("Models", Models); }
};

}  // namespace memberships
