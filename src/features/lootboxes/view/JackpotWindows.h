// What the jackpot panel leads to.
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/lootboxes/ILootboxService.h"
#include "features/lootboxes/LootboxSignals.h"
#include "features/lootboxes/LootboxStyles.h"
#include "features/memberships/MembershipDatabases.h"
#include "ui/IconsDatabase.h"
#include "ui/UiCollections.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace lootboxes {

// One line of the chances list, filled by JackpotChancesController::OnShow with the lootbox's
// picture and its odds.
class JackpotChanceItemView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image LootboxIcon{this, "lootboxIcon"};
  ui::Text ChanceText{this, "chanceText"};
};

// The list starts empty; its rows exist only after the controller's first OnShow.
class JackpotChancesView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button CloseButton{this, "closeButton"};
  ui::UiListCollection<JackpotChanceItemView> Collection{this, "collection"};
};

// How likely each kind of lootbox wins it.
class JackpotChancesController : public ui::UiController<JackpotChancesView>, public engine::IInitializable {
 public:
  // Only references are kept, so the bus, the databases, the texts and the service must outlive
  // this controller.
  JackpotChancesController(JackpotChancesView& view, engine::SignalBus& bus,
                           const LootboxSettingsDatabase& settings, const LootboxesStyleDatabase& styles,
                           const ui::ILocalizationProvider& texts, const ILootboxService& service)
      : UiController(view),
        _bus(bus),
        _settings(settings),
        _styles(styles),
        _texts(texts),
        _service(service) {}

  void Initialize() override;

 protected:
  void OnShow() override;

 private:
  // Asks the service for a ratio between the cheap lootbox of the settings and the given one, and
  // puts its two numbers into a localized text. It changes nothing, so it can be called for each
  // row.
  std::string ChanceOf(const LootboxSettingsVo& lootbox) const;

  engine::SignalBus& _bus;
  const LootboxSettingsDatabase& _settings;
  const LootboxesStyleDatabase& _styles;
  const ui::ILocalizationProvider& _texts;
  const ILootboxService& _service;
  // Holds the click on the close button, the one thing this controller listens to; the table
  // itself is read afresh on each show.
  engine::Subscription _closing;
};

struct JackpotChancesWindow : ui::PopUpOf<ui::WindowNames::JACKPOT_CHANCES, JackpotChancesController> {};

// One winner's line. Rows are reused between draws, so Show must set each of these fields every
// time, or a row would keep a part of its former winner.
class JackpotWinnerItemView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image MembershipIcon{this, "membershipIcon"};
  ui::Text NickName{this, "nickName"};
  ui::Text RewardAmount{this, "rewardAmount"};
};

// Shared by the jackpot and the bingo window, as both are built on the same controller.
class JackpotWinnersView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button CloseButton{this, "closeButton"};
  // Visible just when the list to show is empty, so a window without winners is not blank.
  ui::Object Nobody{this, "nobody"};
  ui::ScrollArea Scroll{this, "scroll"};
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
  // Draws the given list from its first element down and keeps no copy; the order must be settled
  // by whoever stored the list.
  void Show(const std::vector<JackpotWinner>& winners);
  // Returns a reference to what the icons database gives, not a text of its own. An unknown id
  // ends at the icon of the Standard status.
  const std::string& IconOf(int statusId) const;

  engine::SignalBus& _bus;
  const memberships::StatusesDatabase& _statuses;
  const ui::IconsDatabase& _icons;
  const ui::IWindowState& _windows;
  // Sorted by date when it arrives. It stays as it is until the next signal, so the window can be
  // shown again without asking.
  std::vector<JackpotWinner> _winners;
  // Kept apart from _winners, because a controller hears both signals and an answer for one
  // jackpot must not replace the list of the other.
  std::vector<JackpotWinner> _bingoWinners;
  engine::Subscriptions _subscriptions;
};

struct JackpotWinnersWindow : ui::PopUpOf<ui::WindowNames::JACKPOT_WINNERS, JackpotWinnersController> {};

// Differs from JackpotWinnersWindow only by its name, which is what OnShow checks to choose the
// bingo list.
struct BingoLeaderboardWindow : ui::PopUpOf<ui::WindowNames::BINGO_LEADERBOARD, JackpotWinnersController> {};

}  // namespace lootboxes
