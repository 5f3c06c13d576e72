/*
 * Pairs the view of each leaderboard tab, which binds named interface elements, with a handler
 * that fills it. A handler subscribes in Initialize, stores each good reply and draws the view
 * from it, on a reply and again when the tab is shown. The services are held by reference, so they
 * must outlive the handlers.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/ui/LongList.h"
#include "features/memberships/IMembershipService.h"
#include "features/memberships/MembershipDatabases.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/tournaments/IHardLeaderboardManager.h"
#include "features/tournaments/TournamentDatabases.h"
#include "features/tournaments/TournamentSignals.h"
#include "features/tournaments/view/LeaderboardRows.h"
#include "net/IWebSockets.h"
#include "settings/GameSettingsDatabase.h"
#include "ui/UiCollections.h"
#include "ui/UiTabs.h"
#include "ui/localization/ILocalization.h"

namespace tournaments {

// The tab for coins. Its handler writes the list, the cup and the player's row, while the refresh
// text is set from outside.
class SoftLeaderboardTabView : public ui::TabItemView {
 public:
  using TabItemView::TabItemView;
  ui::LongList<LeaderboardItemView> LeaderboardCollection{this, "leaderboardCollection"};
  ui::Text CupPlace{this, "cupPlace"};
  // An extra row for the player, hidden while his place is within the range given by
  // MinVisibleTournamentUserPlace.
  ui::Nested<LeaderboardItemView> MyLeaderboardPlace{this, "myLeaderboardPlace"};
  // Written by TournamentController::ShowTexts, in minutes, and not by the tab's handler.
  ui::Text RefreshTimeText{this, "refreshTimeText"};
};

// Who has earned the most coins since his first day.
class SoftLeaderboardTabHandler : public ui::ATabHandler<SoftLeaderboardTabView>,
                                  public engine::IInitializable {
 public:
  SoftLeaderboardTabHandler(SoftLeaderboardTabView& view, engine::SignalBus& bus,
                            profile::PlayerProfileContext& player, const ui::IconsDatabase& icons,
                            const settings::GameSettingsDatabase& game,
                            const TournamentSettingsDatabase& settings)
      : ATabHandler(view), _bus(bus), _player(player), _icons(icons), _game(game), _settings(settings) {}

  // Replies sent before this runs are missed, as the subscription is made here.
  void Initialize() override;
  // The player may have changed his name.
  void OnShow() override { Fill(); }

 private:
  // Draws from _stats without checking that a reply has come, so OnShow may run it on the default
  // values.
  void Fill();

  engine::SignalBus& _bus;
  profile::PlayerProfileContext& _player;
  const ui::IconsDatabase& _icons;
  const settings::GameSettingsDatabase& _game;
  const TournamentSettingsDatabase& _settings;
  // The list reads its entries from here by index, so Fill must follow each replacement to give
  // the list the new count.
  SoftLeaderboardStatsValue _stats;  // the last good reply
  // Declared last and so destroyed first, before the stats that its callbacks use.
  engine::Subscriptions _subscriptions;
};

// The tab for gems, which adds the prizes, the time left and the way to the previous tournament to
// what the other tab has.
class HardLeaderboardTabView : public ui::TabItemView {
 public:
  using TabItemView::TabItemView;
  ui::LongList<HardLeaderboardItemView> HardLeaderboardCollection{this, "hardLeaderboardCollection"};
  ui::ScrollArea Scroll{this, "scroll"};
  // Row 0 describes the prize of place 1. Rows are kept between fills unless there are more of
  // them than prizes.
  ui::UiListCollection<HardLeaderboardRewardInfoView> HardLeaderboardRewardInfoCollection{
      this, "hardLeaderboardRewardInfoCollection"};
  // Active only if the scope has a window for the last tournament.
  ui::Button LastTournamentButton{this, "lastTournamentButton"};
  ui::Nested<HardLeaderboardItemView> MyLeaderboardPlace{this, "myLeaderboardPlace"};
  ui::Text TimeLeft{this, "timeLeft"};
  // Set by TournamentController::ShowTexts, like its counterpart on the other tab.
  ui::Text RefreshTimeText{this, "refreshTimeText"};
};

// Who has spent the most gems in this period, and what that wins.
class HardLeaderboardTabHandler : public ui::ATabHandler<HardLeaderboardTabView>,
                                  public engine::IInitializable {
 public:
  HardLeaderboardTabHandler(HardLeaderboardTabView& view, engine::Scope& scope, engine::SignalBus& bus,
                            net::IWebSockets& webSockets, profile::PlayerProfileContext& player,
                            IHardLeaderboardManager& manager, memberships::IMembershipService& membership,
                            const memberships::StatusesDatabase& statuses, economy::NuvelUtils& prices,
                            const ui::ILocalizationProvider& texts, const ui::IconsDatabase& icons,
                            const TournamentSettingsDatabase& settings)
      : ATabHandler(view),
        _scope(scope),
        _bus(bus),
        _webSockets(webSockets),
        _player(player),
        _manager(manager),
        _membership(membership),
        _statuses(statuses),
        _prices(prices),
        _texts(texts),
        _icons(icons),
        _settings(settings) {}

  void Initialize() override;
  // Announces the opened tab even when there are no stats to draw yet.
  void OnShow() override;

 private:
  // Does nothing before the first reply.
  void FillAgain();
  // Expects a stored reply. The reply's own callback calls it directly, and the other triggers go
  // through FillAgain.
  void Fill();
  void FillMyPlace();
  // Goes by the number of percentages in the reply: each one makes a row with its gems and
  // membership days.
  void FillPrizes();

  engine::Scope& _scope;
  engine::SignalBus& _bus;
  net::IWebSockets& _webSockets;
  profile::PlayerProfileContext& _player;
  IHardLeaderboardManager& _manager;
  memberships::IMembershipService& _membership;
  const memberships::StatusesDatabase& _statuses;
  economy::NuvelUtils& _prices;
  const ui::ILocalizationProvider& _texts;
  const ui::IconsDatabase& _icons;
  const TournamentSettingsDatabase& _settings;
  TournamentLeaderboardStatsValue _stats;  // the last good reply
  // As in the other handler, declared last so that it goes before _stats.
  engine::Subscriptions _subscriptions;
};

}  // namespace tournaments
