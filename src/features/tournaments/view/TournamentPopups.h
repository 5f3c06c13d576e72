/*
 * Declares the two tournament popups as sets of view, controller and window. A view ties its
 * members to named nodes of the layout, a controller holds references to the services it reads and
 * fills the view when its signal comes, and a window struct joins a window name to a controller.
 * Data goes one way, from signal through controller to view; the only way back is the close
 * button. Initialize has to run before the signals are fired, since the subscriptions are made
 * there.
 */
#pragma once

#include "engine/ui/LongList.h"
#include "features/tournaments/GroupTournamentLeagueContext.h"
#include "features/tournaments/TournamentSignals.h"
#include "features/tournaments/view/TournamentPrizes.h"
#include "ui/UiCollections.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace tournaments {

// One row of the league's rewards, made anew for each rewarded place whenever the popup is filled.
class GroupTournamentLeaguesRewardInfoItemView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image MedalImage{this, "medalImage"};
  ui::Image RewardImage{this, "rewardImage"};
  ui::Text RewardAmountText{this, "rewardAmountText"};
};

// The strings are the names by which the members are tied to the layout, so a renamed node needs
// the same change here.
class GroupTournamentLeaguesRewardInfoView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image LeagueImage{this, "leagueImage"};
  ui::Image RibbonImage{this, "ribbonImage"};
  ui::Text LeagueHeaderText{this, "leagueHeaderText"};
  ui::ScrollArea Scroll{this, "scroll"};
  // Holds as many rows as the league has rewarded places. Fill clears it first, otherwise the rows
  // of two leagues would stand one below the other.
  ui::UiListCollection<GroupTournamentLeaguesRewardInfoItemView> Collection{this, "collection"};
  ui::Button CloseButton{this, "closeButton"};
};

// What the places of a league win.
class GroupTournamentLeaguesRewardInfoController
    : public ui::UiController<GroupTournamentLeaguesRewardInfoView>,
      public engine::IInitializable {
 public:
  // Everything but the view is kept by reference, so the services have to outlive the controller.
  GroupTournamentLeaguesRewardInfoController(GroupTournamentLeaguesRewardInfoView& view,
                                             engine::SignalBus& bus, GroupTournamentLeagueContext& leagues,
                                             const GroupTournamentLeaguesStyleDatabase& styles,
                                             const TournamentPrizes& prizes,
                                             const ui::ILocalizationProvider& texts)
      : UiController(view), _bus(bus), _leagues(leagues), _styles(styles), _prizes(prizes), _texts(texts) {}

  void Initialize() override;

 private:
  void Fill(const SignalSetLeaguesRewardInfo& signal);

  engine::SignalBus& _bus;
  // Looked up at each Fill and not kept as an entity, so the popup shows the rewards as they are
  // at that moment.
  GroupTournamentLeagueContext& _leagues;
  const GroupTournamentLeaguesStyleDatabase& _styles;
  const TournamentPrizes& _prizes;
  const ui::ILocalizationProvider& _texts;
  // Keeps the bus and button subscriptions, whose callbacks use this object, together with the
  // controller that they call.
  engine::Subscriptions _subscriptions;
};

struct GroupTournamentLeaguesRewardInfoWindow : ui::PopUpOf<ui::WindowNames::TOURNAMENT_LEAGUES_REWARD_INFO,
                                                            GroupTournamentLeaguesRewardInfoController> {};

// A row gets its content by index from the callback in LastTournamentController::Fill, which sets
// all five members or hides the medal.
class LastTournamentItemView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image Medal{this, "medal"};
  ui::Text Place{this, "place"};
  ui::Text NickName{this, "nickName"};
  ui::Text ScoreSpend{this, "scoreSpend"};
  ui::Text ScoreEarning{this, "scoreEarning"};
};

class LastTournamentView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button CloseButton{this, "closeButton"};
  // Asks for rows through a callback with an index, unlike the collection above, which is given
  // its rows one by one.
  ui::LongList<LastTournamentItemView> LastTournamentItems{this, "lastTournamentItems"};
};

// How the former period of the leaderboard of gems ended.
class LastTournamentController : public ui::UiController<LastTournamentView>, public engine::IInitializable {
 public:
  LastTournamentController(LastTournamentView& view, engine::SignalBus& bus, const ui::IconsDatabase& icons,
                           const economy::NuvelUtils& prices)
      : UiController(view), _bus(bus), _icons(icons), _prices(prices) {}

  void Initialize() override;

 private:
  // Sorts a copy of the top by place and hands it to the list, so the signal need not live on
  // after the call.
  void Fill(const SignalLastTournamentStats& signal);

  engine::SignalBus& _bus;
  const ui::IconsDatabase& _icons;
  // Turns the raw score into a decimal and rounds it for display.
  const economy::NuvelUtils& _prices;
  engine::Subscriptions _subscriptions;
};

struct LastTournamentWindow : ui::PopUpOf<ui::WindowNames::LAST_TOURNAMENT, LastTournamentController> {};

}  // namespace tournaments
