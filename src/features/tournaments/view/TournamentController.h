/*
 * Puts the tournament window together from a view with three nested tab views, a controller that
 * owns the choice of tab, and a window type that binds them to a name. The view listens to the
 * tournament entity for the time left, while the controller handles the texts and signals. The tab
 * handlers are created elsewhere and passed in by reference.
 */
#pragma once

#include "ecs/LinkableView.h"
#include "features/tournaments/ITournamentController.h"
#include "features/tournaments/TournamentDatabases.h"
#include "features/tournaments/TournamentSignals.h"
#include "features/tournaments/view/GroupTournamentTab.h"
#include "features/tournaments/view/LeaderboardTabs.h"
#include "features/tutorial/ElementViews.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace tournaments {

class TournamentView : public ui::AThemedUiView,
                       public ecs::LinkableView<GroupTournamentEntity>,
                       public IGroupTournamentTimerTimeLeftAddedListener {
 public:
  using AThemedUiView::AThemedUiView;
  ui::Text TimerText{this, "timerText"};
  ui::Text TournamentTypeText{this, "tournamentTypeText"};
  ui::Toggle GroupToggle{this, "groupToggle"};
  ui::Toggle HardToggle{this, "hardToggle"};
  ui::Toggle SoftToggle{this, "softToggle"};
  // Members are built in the order of their declaration, so this and the toggles must stay above
  // the tab views that take them.
  ui::Object Tabs{this, "tabs"};
  GroupTournamentTabView GroupTab{&Tabs, GroupToggle};
  HardLeaderboardTabView HardTab{&Tabs, HardToggle};
  SoftLeaderboardTabView SoftTab{&Tabs, SoftToggle};
  tutorial::SelectElementView SelectElement{this};

  // Called on a change of the time and also once by Listen, if the entity already has a time.
  void OnTimerTimeLeftAdded(GroupTournamentEntity& entity, std::int64_t seconds) override;

 private:
  // Registers the view for the timer; it takes effect through View.Link in the controller's
  // Initialize.
  void Listen(GroupTournamentEntity& entity) override;
  void Clear() override {}
};

// The group tournament and the leaderboards, each on a tab.
class TournamentController : public ui::AThemedUiTabController<TournamentView>,
                             public engine::IInitializable,
                             public ITournamentController {
 public:
  TournamentController(TournamentView& view, ui::IThemeService& themes, GroupTournamentTab& groupTab,
                       HardLeaderboardTabHandler& hardTab, SoftLeaderboardTabHandler& softTab,
                       engine::SignalBus& bus, const ui::ILocalizationProvider& texts,
                       GroupTournamentContext& tournament, const LeaderboardSettingDatabase& settings)
      : AThemedUiTabController(view, themes,
                               {&groupTab, &hardTab, &softTab}),  // in the order of ETournamentTab
        _bus(bus),
        _texts(texts),
        _tournament(tournament),
        _settings(settings) {}

  void Initialize() override;
  // Only chooses the text for the type; it doesn't change the tournament.
  void SetTournamentType(ETournamentConditionType conditionType) override;

 private:
  void OnShow() override;
  // Writes the refresh texts of all three tabs and the tournament's type. It runs at the start and
  // again after each change of language.
  void ShowTexts();

  engine::SignalBus& _bus;
  const ui::ILocalizationProvider& _texts;
  GroupTournamentContext& _tournament;
  const LeaderboardSettingDatabase& _settings;
  // Its callbacks use the references above, and as the last member it is destroyed before them.
  engine::Subscriptions _subscriptions;
};

// Ties the window's name to its controller and names the parts of the screen that go with it.
struct TournamentWindow
    : ui::WindowOf<ui::WindowNames::TOURNAMENT, TournamentController, ui::EScreenPart::TutorialFinger,
                   ui::EScreenPart::Currencies, ui::EScreenPart::TabBar> {};

}  // namespace tournaments
