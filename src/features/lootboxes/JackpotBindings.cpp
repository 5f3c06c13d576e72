/*
 * Registers the jackpots' signals, settings, pools, windows and view controllers with a scope, in
 * two steps. BindJackpotsGame relies on BindJackpotsProject, because the pool services take
 * JackpotsDatabase and subscribe to both signals declared there.
 */
#include "features/lootboxes/JackpotBindings.h"

#include "features/lootboxes/JackpotsDatabase.h"
#include "features/lootboxes/inside/JackpotPools.h"
#include "features/lootboxes/view/JackpotInappPanelController.h"
#include "features/lootboxes/view/JackpotWindows.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace lootboxes {

void BindJackpotsProject(engine::Scope& scope) {
  scope.Signals().Declare<SignalGetJackpotPool, SignalGetBingoJackpotPool>();
  settings::BindAssets<JackpotsDatabase>(scope);
}

void BindJackpotsGame(engine::Scope& scope) {
  BindJackpotPools(scope);
  // The shop knows it as a category; JackpotInitializeSystem uses the other interface to start its
  // listening.
  scope.Bind<JackpotInappPanelController>()
      .As<shop::IInAppCategoryController, IJackpotInappPanelController>();
  ui::BindWindow<JackpotChancesWindow>(scope);
  ui::BindWindow<JackpotWinnersWindow>(scope);
  ui::BindWindow<BingoLeaderboardWindow>(scope);
  ui::BindUiView<JackpotChancesController, JackpotChancesView>(scope);
  ui::BindUiView<JackpotWinnersController, JackpotWinnersView>(scope);
}

}  // namespace lootboxes
