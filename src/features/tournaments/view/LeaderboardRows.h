#pragma once

#include "features/economy/NuvelUtils.h"
#include "features/tournaments/TournamentValues.h"
#include "ui/IconsDatabase.h"
#include "ui/UiView.h"

namespace tournaments {

// A place in the leaderboard of coins.
class LeaderboardItemView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image Medal{this, "medal"};
  ui::Text Place{this, "place"};
  ui::Text NickName{this, "nickName"};
  ui::Text Score{this, "score"};
  ui::Object OwnBackground{this, "ownBackground"};

  void SetItemView(const LeaderboardTopEntry& data, int myPlace, const ui::IconsDatabase& icons,
                   int maxPlace);
  // For the player's own row below the list.
  void UpdateMyPlace(int place, const std::string& score, const std::string& myNick, int maxPlace);
  void ResetMyPlace(const std::string& myNick);

 protected:
  // One of the first three has a medal.
  void SetPlace(int place, const ui::IconsDatabase& icons);
};

// The same in the leaderboard of gems, where members have their badge.
class HardLeaderboardItemView : public LeaderboardItemView {
 public:
  using LeaderboardItemView::LeaderboardItemView;
  ui::Image MembershipIcon{this, "membershipIcon"};

  void SetItemView(int place, const engine::Decimal& score, const std::string& nickname, bool isMyPlace,
                   const ui::IconsDatabase& icons, const economy::NuvelUtils& prices);
};

// What a place wins in the leaderboard of gems.
class HardLeaderboardRewardInfoView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Text PlaceText{this, "placeText"};
  ui::Image PlaceIcon{this, "placeIcon"};
  ui::Text HardRewardAmount{this, "hardRewardAmount"};
  ui::Text HardRewardPercent{this, "hardRewardPercent"};
  ui::Image StatusRewardIcon{this, "statusRewardIcon"};
  ui::Text StatusRewardAmount{this, "statusRewardAmount"};
};

// "12 345", or "-" for none.
std::string PlaceText(int place);

}  // namespace tournaments
