// What the jackpot panel leads to.
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/lootboxes/LootboxSignals.h"
#include "features/memberships/MembershipDatabases.h"
#include "ui/IconsDatabase.h"
#include "ui/UiCollections.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace lootboxes {

class JackpotWinnersWindow : public ui::WindowBase, public ui::IPopUp {
 public:
  std::string_view Name() const override { return ui::WindowNames::JACKPOT_WINNERS; }
  void AddControllers() override;
};

class BingoLeaderboardWindow : public ui::WindowBase, public ui::IPopUp {
 public:
  std::string_view Name() const override { return ui::WindowNames::BINGO_LEADERBOARD; }
  void AddControllers() override;
};

class JackpotWinnerItemView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image MembershipIcon{this, "membershipIcon"};
  ui::Text NickName{this, "nickName"};
  ui::Text RewardAmount{this, "rewardAmount"};
};

class JackpotWinnersView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button CloseButton{this, "closeButton"};
  ui::Object Nobody{this, "nobody"};
  ui::UiListCollection<JackpotWinnerItemView> Collection{this, "collection"};
};

// Those whom the server named last, of the jackpot whose window is open.
class JackpotWinnersController : public ui::UiController<JackpotWinnersView>, public engine::IInitializable {
 public:
  JackpotWinnersController(JackpotWinnersView& view, engine::SignalBus& bus,
                           const memberships::StatusesDatabase& statuses, const ui::IconsDatabase& icons,
                           const ui::IWindowState& windows)
      : UiController(view), _bus(bus), _statuses(statuses), _icons(icons), _windows(windows) {}

  void Initialize() override;

 protected:
  void OnShow() override;

 private:
  void Show(const std::vector<JackpotWinner>& winners);
  const std::string& IconOf(int statusId) const;

  engine::SignalBus& _bus;
  const memberships::StatusesDatabase& _statuses;
  const ui::IconsDatabase& _icons;
  const ui::IWindowState& _windows;
  std::vector<JackpotWinner> _winners;
  std::vector<JackpotWinner> _bingoWinners;
  engine::Subscriptions _subscriptions;
};

}  // namespace lootboxes
