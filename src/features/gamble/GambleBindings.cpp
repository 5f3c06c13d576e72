/*
 * Registers the gamble feature in a scope, in three separate steps. The first declares the signals
 * about free spins and binds the prize settings, the second declares the signals of playing, and
 * the third binds the databases for display, the prize service and each window together with its
 * controller and view.
 */
#include "features/gamble/GambleBindings.h"

#include "features/gamble/view/FortunesWheelChancesController.h"
#include "features/gamble/view/FortunesWheelController.h"
#include "features/gamble/view/UnitGambleInfoController.h"
#include "features/gamble/view/UnitGambleOutcomeControllers.h"
#include "net/RemoteConfigs.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace gamble {

void BindGambleProject(engine::Scope& scope) {
  scope.Signals().Declare<SignalFreeSpinAvailable, SignalSpinTimer, SignalSpinTypeInfo>();
  settings::BindAssets<SpinRewardsDatabase>(scope);
  // The same type as the asset above, so the prize lists are tied to a remote config as well as to
  // the asset.
  net::BindRemoteConfig<SpinRewardsDatabase>(scope, net::EConfigType::SpinRewards);
}

void BindGambleGame(engine::Scope& scope) {
  scope.Signals().Declare<SignalUnitGambleOpened, SignalRollSpin, SignalSendSpinAnalytics>();
}

void BindGambleViews(engine::Scope& scope) {
  settings::BindAssets<SpinRewardsInfoDatabase, UnitGambleAnimationDatabase, GambleOpponentNamesDatabase,
                       UnitGambleInfoDatabase>(scope);
  scope.Bind<SpinRewardService>().AsSelf();
  ui::BindWindow<FortunesWheelWindow>(scope);
  ui::BindUiView<FortunesWheelController, FortunesWheelView>(scope);
  ui::BindWindow<FortunesWheelChancesWindow>(scope);
  ui::BindUiView<FortunesWheelChancesController, FortunesWheelChancesView>(scope);

  ui::BindWindow<UnitGambleWindow>(scope);
  ui::BindUiView<UnitGambleController, UnitGambleView>(scope);
  ui::BindWindow<UnitGambleWinWindow>(scope);
  ui::BindUiView<UnitGambleWinController, UnitGambleWinView>(scope);
  ui::BindWindow<UnitGambleLoseWindow>(scope);
  // Bound under the listener interface too, so that code which knows just ads::IAdsStateListener
  // can reach this controller.
  ui::BindUiView<UnitGambleLoseController, UnitGambleLoseView>(scope).As<ads::IAdsStateListener>();
  ui::BindWindow<UnitGambleInfoWindow>(scope);
  ui::BindUiView<UnitGambleInfoController, UnitGambleInfoView>(scope);
}

}  // namespace gamble
