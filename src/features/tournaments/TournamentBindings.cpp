/*
 * Registers the tournament feature with a dependency scope in two steps. The project step binds
 * the settings tables, the leaderboards' remote configuration and TournamentService; the game step
 * adds signals, style tables, services and systems, then the windows with their tabs and
 * controllers. Both functions only declare bindings and keep no state of their own.
 */
#include "features/tournaments/TournamentBindings.h"

#include "features/tournaments/inside/TournamentAlerts.h"
#include "features/tournaments/inside/TournamentEventsService.h"
#include "features/tournaments/inside/TournamentRewardService.h"
#include "features/tournaments/inside/TournamentService.h"
#include "features/tournaments/inside/TournamentSystems.h"
#include "features/tournaments/view/CareerRankRow.h"
#include "features/tournaments/view/TournamentController.h"
#include "features/tournaments/view/TournamentOverController.h"
#include "features/tournaments/view/TournamentPopups.h"
#include "net/RemoteConfigs.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace tournaments {

void BindTournamentsProject(engine::Scope& scope) {
  settings::BindAssets<TournamentSettingsDatabase, LeaderboardSettingDatabase>(scope);
  // LeaderboardSettingDatabase is bound both as an asset and as a remote configuration, so a
  // change to its fields must suit both sources.
  net::BindRemoteConfig<LeaderboardSettingDatabase>(scope, net::EConfigType::Leaderboard);
  scope.Bind<TournamentService>();
}

void BindTournamentsGame(engine::Scope& scope) {
  scope.Signals().Declare<SignalOpenTournamentTab, SignalSetLeaguesRewardInfo, SignalNewTournamentLeague>();
  settings::BindAssets<TournamentStyleDatabase, GroupTournamentLeaguesStyleDatabase,
                       TournamentRewardStyleDatabase, ApplicationIconsDatabase,
                       TournamentRankAnimationDatabase>(scope);
  scope.Bind<TournamentEventsService>().As<ITournamentEventsService>();
  scope.Bind<TournamentRewardService>();
  scope.Bind<TournamentAlerts>();
  BindTournamentSystems(scope);
  scope.Bind<TournamentPrizes>().AsSelf();
  scope.Bind<TournamentRankVisualService>().AsSelf();
  scope.Bind<TournamentRewardVisualService>().AsSelf();
  ui::BindWindow<TournamentWindow>(scope);
  // The tab's view is reached through the GroupTab member of TournamentView, so the tab depends on
  // that view and has no window of its own here.
  ui::BindUiTabView<GroupTournamentTab>(scope, &TournamentView::GroupTab).As<IGroupTournamentTabHandler>();
  ui::BindUiView<TournamentController, TournamentView>(scope).As<ITournamentController>();
  // The career window's own rows come first.
  scope.Bind<CareerRankRow>().InitializeOrder(5);
  // From here on, a window and the controller with its view are bound in pairs; adding or removing
  // one takes both lines.
  ui::BindWindow<GroupTournamentOverWindow>(scope);
  ui::BindUiView<GroupTournamentOverController, GroupTournamentOverView>(scope);
  ui::BindWindow<GroupTournamentLeaguesRewardInfoWindow>(scope);
  ui::BindUiView<GroupTournamentLeaguesRewardInfoController, GroupTournamentLeaguesRewardInfoView>(scope);
  ui::BindWindow<LastTournamentWindow>(scope);
  ui::BindUiView<LastTournamentController, LastTournamentView>(scope);
}

}  // namespace tournaments
