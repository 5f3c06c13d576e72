#pragma once

#include "core/StringExtensions.h"
#include "features/memberships/MembershipRecords.h"
#include "features/memberships/view/StatusesMembershipViewDatabase.h"
#include "ui/UiCollections.h"

namespace memberships {

inline std::string BonusText(int percent) { return core::Format("+{0}%", {std::to_string(percent)}); }

// A membership wherever it is sold: its look, its price, and whether the player can have it.
class AMembershipView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image RibbonColor{this, "ribbonColor"};  // only its colour
  ui::Image StatusIcon{this, "statusIcon"};
  ui::Object Look{this, "look"};  // fades a little when it can't be had, and stays readable
  ui::Button Button{this, "button"};
  ui::Text ButtonText{this, "buttonText"};
  ui::Text StateKey{this, "stateKey"};  // why it can't be bought

  void SetStatusData(const StatusMembershipViewModel& model, const std::string& price) {
    RibbonColor.SetColor(model.RibbonColor);
    StatusIcon.Set(model.StatusIcon);
    ButtonText.Set(price);
  }
  void SetState(EShopStatusState state);
};

// A card in the shop.
class MembershipItemView : public AMembershipView {
 public:
  using AMembershipView::AMembershipView;
  ui::Text Name{this, "statusName"};                   // a text's key
  ui::Image DetailItemColor{this, "detailItemColor"};  // only its colour
  ui::Text OnlineIncomeDescription{this, "onlineIncomeDescription"};
  ui::Image DailyRewardIcon{this, "dailyRewardIcon"};

  void Initialize(const StatusMembershipVo& status, const StatusMembershipViewModel& model,
                  const std::string& price) {
    SetStatusData(model, price);
    Name.Set(core::Format("Ui.Status.{0}", {status.Name}));
    DetailItemColor.SetColor(model.DetailItemColor);
    OnlineIncomeDescription.Set(BonusText(status.OnlineIncome));
    DailyRewardIcon.Set(model.DailyReward);
  }
};

// A row of the table that compares all. It has room for more.
class MembershipTablesItemView : public MembershipItemView {
 public:
  using MembershipItemView::MembershipItemView;
  ui::Text OfflineIncomeDescription{this, "offlineIncomeDescription"};
};

// Something that a membership gives.
class MembershipDetailsItemView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image BGColor{this, "bgColor"};  // only its colour
  ui::Image RewardIcon{this, "rewardIcon"};
  ui::Text RewardDescription{this, "rewardDescription"};
  ui::Text RewardAmount{this, "rewardAmount"};
};

class MembershipDetailsView : public AMembershipView {
 public:
  using AMembershipView::AMembershipView;
  ui::Text StatusRibbonText{this, "statusRibbonText"};
  ui::ScrollArea Scroll{this, "scroll"};
  ui::UiPooledCollection<MembershipDetailsItemView> CollectionView{this, "collectionView"};
  ui::Text MembershipInfoText{this, "membershipInfoText"};
  ui::Button Close{this, "close"};
};

class MembershipsTablesView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button CloseButton{this, "closeButton"};
  ui::ScrollArea Scroll{this, "scroll"};
  ui::UiListCollection<MembershipTablesItemView> MembershipTablesCollectionView{this, "memberships"};
};

class MembershipWarningView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button AcceptButton{this, "acceptButton"};
};

}  // namespace memberships
