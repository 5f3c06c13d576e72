/*
 * Registers everything the offers feature consists of with the engine's scopes. The project part
 * brings the two databases and the signals for showing an offer; the game part brings the other
 * signals, the strategies, the services and the places on screen. Classes are mostly bound under
 * interfaces, so the rest of the game can use offers without knowing the classes behind them.
 */
#include "features/offers/OfferBindings.h"

#include "features/home/IHomePlaces.h"
#include "features/offers/inside/OfferCollectionListener.h"
#include "features/offers/inside/OfferRewardService.h"
#include "features/offers/inside/OfferService.h"
#include "features/offers/view/OfferCards.h"
#include "features/offers/view/OfferController.h"
#include "features/offers/view/OfferPlaces.h"
#include "net/RemoteConfigs.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace offers {

void BindOffersProject(engine::Scope& scope) {
  // Both databases are bound twice over: as assets, and as remote configs, each under its own
  // config type.
  settings::BindAssets<OfferSettingsDatabase, DependentOffersDatabase>(scope);
  net::BindRemoteConfig<OfferSettingsDatabase>(scope, net::EConfigType::OfferSettings);
  net::BindRemoteConfig<DependentOffersDatabase>(scope, net::EConfigType::DependentOffers);
  scope.Signals().Declare<SignalActivateAdsOffer, SignalShowOffer>();
}

void BindOffersGame(engine::Scope& scope) {
  scope.Signals()
      .Declare<SignalOffersInitialized, SignalPurchaseOfferSuccess, SignalAdditionalHangar,
               SignalBuyQarnOrOffer, SignalOfferReadyToUse>();
  scope.Bind<OfferTimes>().AsSelf();

  // By name, these match the values of EOfferAppearanceCondition one to one. A new condition needs
  // a strategy bound here as well.
  scope.Bind<CatLevelOfferConditionStrategy>().As<IOfferConditionStrategy>();
  scope.Bind<LocationLevelOfferConditionStrategy>().As<IOfferConditionStrategy>();
  scope.Bind<ProfileLevelOfferConditionStrategy>().As<IOfferConditionStrategy>();
  scope.Bind<ExactStatusOfferConditionStrategy>().As<IOfferConditionStrategy>();
  scope.Bind<MinimalStatusOfferConditionStrategy>().As<IOfferConditionStrategy>();
  scope.Bind<OfflineTimeOfferConditionStrategy>().As<IOfferConditionStrategy>();

  // The reward strategies share one interface too, so a new kind of reward is added as a further
  // binding beside these.
  scope.Bind<OfferIncomeMultiplicatorRewardStrategy>().As<IOfferRewardStrategy>();
  scope.Bind<OfferHardRewardStrategy>().As<IOfferRewardStrategy>();
  scope.Bind<OfferTimeWarpRewardStrategy>().As<IOfferRewardStrategy>();
  scope.Bind<OfferAutoMergeRewardStrategy>().As<IOfferRewardStrategy>();
  scope.Bind<OfferLootboxRewardStrategy>().As<IOfferRewardStrategy>();
  scope.Bind<OfferAddCardRewardStrategy>().As<IOfferRewardStrategy>();
  scope.Bind<OfferDisableAdsRewardStrategy>().As<IOfferRewardStrategy>();
  scope.Bind<OfferAdditionalDiceStrategy>().As<IOfferRewardStrategy>();
  scope.Bind<OfferAdditionalRollStrategy>().As<IOfferRewardStrategy>();
  scope.Bind<OfferRewardService>().As<IOfferRewardService>();

  scope.Bind<OfferService>().As<IOfferService>();
  scope.Bind<DependentOfferService>().AsSelf();
  scope.Bind<OfferDisplayService>().AsSelf();
  scope.Bind<OfferCollectionListener>();

  scope.Bind<OfferPainter>().AsSelf();
  ui::BindWindow<OfferWindow>(scope);
  ui::BindUiView<OfferController, OfferView>(scope);
  // One class under two interfaces: the shop knows it as a category, while the offers use it to
  // add and remove cards.
  scope.Bind<InAppOffersCategoryController>()
      .As<shop::IInAppCategoryController, IInAppOffersCategoryController>();
  // Built by hand because it needs the sidebar of the home screen, so IHomePlaces must be
  // obtainable from the scope when the view is made.
  scope.Bind<OfferSidebarView>().AsSelf().From(
      [](engine::Scope& own) { return new OfferSidebarView(&own.Get<home::IHomePlaces>().Sidebar()); });
  scope.Bind<OfferGameplayHudController>().AsSelf();
  // DependentOfferService picks a handler by its Type and throws if none fits, so each new
  // EDependentOfferType needs a handler bound under this interface.
  scope.Bind<OfferHangarHandler>().As<IDependentOfferHandler>();
  scope.Bind<OfferSidebarHandler>();
  scope.Bind<CareerAutoMergeSwitch>();
}

}  // namespace offers
