#pragma once

#include "ecs/LinkableView.h"
#include "engine/Numbers.h"
#include "features/tournaments/GroupTournamentContext.h"
#include "ui/UiView.h"

namespace tournaments {

// A row of the player's pool. It follows the place that it shows.
class TopLeaderboardItemView : public ui::UiView,
                               public ecs::LinkableView<GroupTournamentEntity>,
                               public IScoreAddedListener,
                               public INicknameAddedListener {
 public:
  using UiView::UiView;
  ui::Object OwnPlace{this, "ownPlace"};  // what marks the player's row
  ui::Object Rising{this, "rising"};      // this place moves up a league
  ui::Object Falling{this, "falling"};    // or down
  ui::Object RewardContainer{this, "rewardContainer"};
  ui::Image MedalImage{this, "medalImage"};
  ui::Image RewardImage{this, "rewardImage"};
  ui::Image AvatarImage{this, "avatarImage"};
  ui::Text PlaceText{this, "placeText"};
  ui::Text NickNameText{this, "nickNameText"};
  ui::Text ScoreText{this, "scoreText"};
  ui::Text RewardText{this, "rewardText"};
  ui::Text ChaseText{this, "chaseText"};  // how far the next one is ahead

  int Place() const { return _place; }
  bool IsMyPlace() const { return IsLinked() && Entity()->IsUserPlace(); }
  void ClearStakes();
  void SetLeaderPlace(const std::string& medal, const std::string& reward,
                      const engine::Decimal& rewardCount);

  void OnScoreAdded(GroupTournamentEntity& entity, std::int64_t value) override;
  void OnNicknameAdded(GroupTournamentEntity& entity, const std::string& value) override;

 private:
  void Listen(GroupTournamentEntity& entity) override;
  void Clear() override {}

  int _place = 0;
};

}  // namespace tournaments
