/*
 * Registers the signals, managers and two tabs of the leaderboards in the given scope.
 */
#include "features/tournaments/LeaderboardBindings.h"

#include "features/tournaments/LeaderboardSignals.h"
#include "features/tournaments/inside/LeaderboardManagers.h"
#include "features/tournaments/view/TournamentController.h"

namespace tournaments {

void BindLeaderboardsGame(engine::Scope& scope) {
  scope.Signals()
      .Declare<SignalHardLeaderboardClicked, SignalOpenLeaderboardTab, SignalSetUserLeaderboardPlace>();
  scope.Bind<LeaderboardManager>();
  // Also bound as its interface, through which the time left can be read without knowing the
  // class.
  scope.Bind<HardLeaderboardManager>().As<IHardLeaderboardManager>().InitializeOrder(1);
  // The member pointer tells which part of TournamentView belongs to the handler.
  ui::BindUiTabView<HardLeaderboardTabHandler>(scope, &TournamentView::HardTab);
  ui::BindUiTabView<SoftLeaderboardTabHandler>(scope, &TournamentView::SoftTab);
}

}  // namespace tournaments
