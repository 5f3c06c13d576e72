/*
 * Registers the bonuses with the dependency container, in two parts. BindBonusesProject provides
 * the settings, the offline earning service and its system; BindBonusesGame adds the managers,
 * windows and controllers that work during play. The second part relies on the first, as
 * AuraFactory needs the AuraDatabase that is bound there.
 */
#include "features/bonuses/BonusesBindings.h"

#include "features/bonuses/Auras.h"
#include "features/bonuses/BonusSignals.h"
#include "features/bonuses/inside/MewBonusManager.h"
#include "features/bonuses/inside/OfflineEarningManager.h"
#include "features/bonuses/inside/OfflineEarningService.h"
#include "features/bonuses/view/FreeUpgradeController.h"
#include "features/bonuses/view/MewBonusController.h"
#include "features/bonuses/view/OfflineEarningsController.h"
#include "features/bonuses/view/SpeedBoostController.h"
#include "features/home/IHomePlaces.h"
#include "net/RemoteConfigs.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace bonuses {

void BindBonusesProject(engine::Scope& scope) {
  scope.Signals().Declare<SignalCalculateOfflineEarning>();
  // Both tables are bound as assets and also to a remote config, each under its own config type.
  settings::BindAssets<OfflineEarningDatabase, AuraDatabase>(scope);
  net::BindRemoteConfig<OfflineEarningDatabase>(scope, net::EConfigType::OfflineEarning);
  net::BindRemoteConfig<AuraDatabase>(scope, net::EConfigType::Auras);
  scope.Bind<OfflineEarningService>().As<economy::IOfflineEarningService>();
  ecs::BindSystems<OfflineEarningCalculateSystem>(scope);
}

void BindBonusesGame(engine::Scope& scope) {
  // Signals have to be declared in a scope that their users can reach;
  // SignalCalculateOfflineEarning is declared with the project part instead.
  scope.Signals()
      .Declare<SignalEarnOfflineEarnings, SignalSpeedBoost, SignalUpgradeUnitEvent, SignalMewBonusDate,
               SignalMewBonusReward>();
  scope.Bind<AuraFactory>().AsSelf();
  scope.Bind<BonusPayments>().AsSelf();
  // The second interface lets the manager hear of changes in the game state.
  scope.Bind<OfflineEarningManager>().As<IOfflineEarningManager, board::IGameStateListener>();
  ui::BindWindow<OfflineEarningsWindow>(scope);
  // Controllers bound as IAdsStateListener are told about the state of ads, as the four windows
  // here are.
  ui::BindUiView<OfflineEarningsController, OfflineEarningsView>(scope).As<ads::IAdsStateListener>();
  ui::BindWindow<FreeUpgradeWindow>(scope);
  ui::BindUiView<FreeUpgradeController, FreeUpgradeView>(scope)
      .As<board::IFreeUpgradeController, ads::IAdsStateListener>();
  ui::BindWindow<SpeedBoostWindow>(scope);
  ui::BindUiView<SpeedBoostController, SpeedBoostView>(scope)
      .As<economy::ISpeedBoost, economy::ISpeedBoostController, ads::IAdsStateListener>();
  // Made by hand because its parent node is the home screen's Sky, which the container could not
  // choose by type. IHomePlaces must be available when the button is created.
  scope.Bind<MewBonusButtonView>().AsSelf().From([](engine::Scope& own) {
    return new MewBonusButtonView(&own.Get<home::IHomePlaces>().Sky(), own.Get<engine::Tweens>());
  });
  scope.Bind<MewBonusManager>();
  ui::BindWindow<MewBonusWindow>(scope);
  ui::BindUiView<MewBonusController, MewBonusView>(scope).As<ads::IAdsStateListener>();
}

}  // namespace bonuses
