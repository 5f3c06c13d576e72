/*
 * Registers what lootboxes need with a scope, in three steps that can be called apart. The first
 * brings signals, databases and the services that talk about lootboxes, the second the systems,
 * the info window and the shop's category. The third holds just the show of an opening, with the
 * painter of its rewards.
 */
#include "features/lootboxes/LootboxBindings.h"

#include "features/lootboxes/LootboxStyles.h"
#include "features/lootboxes/inside/LootboxService.h"
#include "features/lootboxes/inside/LootboxSystems.h"
#include "features/lootboxes/inside/LootboxesRecoverySequence.h"
#include "features/lootboxes/view/AnimationLootboxOpenController.h"
#include "features/lootboxes/view/InAppLootboxesCategoryController.h"
#include "features/lootboxes/view/LootboxInfoController.h"
#include "net/RemoteConfigs.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace lootboxes {

void BindLootboxesProject(engine::Scope& scope) {
  scope.Signals().Declare<SignalNotEnoughLootboxes, SignalNoAvailableLootboxesInStock, SignalCardGet>();
  settings::BindAssets<LootboxSettingsDatabase, LootboxesStyleDatabase>(scope);
  // The settings are bound twice, as an asset and as a remote config; the styles are an asset
  // alone.
  net::BindRemoteConfig<LootboxSettingsDatabase>(scope, net::EConfigType::LootboxSettings);
  scope.Bind<LootboxesRecoverySequence>().As<ILootboxRecoverySequence>();
  scope.Bind<LootboxRewardService>().AsSelf();
  // Whoever asks ILootboxRequests whether an answer is pending has to reach the same service that
  // buys and opens.
  scope.Bind<LootboxService>().As<ILootboxService, ILootboxRequests>();
}

void BindLootboxesGame(engine::Scope& scope) {
  scope.Signals()
      .Declare<SignalLootboxAmountIncrease, SignalFreeLootboxAvailable, SignalSetActionBeforeCaptcha>();
  BindLootboxRequestSystems(scope);
  BindLootboxStateSystems(scope);
  ui::BindWindow<LootboxInfoWindow>(scope);
  ui::BindUiView<LootboxInfoController, LootboxInfoView>(scope).As<ILootboxInfoController>();
  scope.Bind<InAppLootboxesCategoryController>()
      .As<shop::IInAppCategoryController, IInAppLootboxesCategoryController>();
}

void BindLootboxShow(engine::Scope& scope) {
  scope.Bind<LootboxRewardPainter>().AsSelf();
  ui::BindWindow<AnimationLootboxOpenWindow>(scope);
  ui::BindUiView<AnimationLootboxOpenController, AnimationLootboxOpenView>(scope)
      .As<IAnimationLootboxOpenController>();
}

}  // namespace lootboxes
