/*
 * Tells a scope which classes make up the network layer and under which interfaces others get
 * them. BindNet declares the signals, then binds the listeners for the first data, the services
 * and the settings. BindNetGame adds what belongs to a game scene and relies on the bindings of
 * BindNet.
 */
#include "net/NetBindings.h"

#include "features/account/AccountSignals.h"
#include "features/ads/AdsSignals.h"
#include "features/economy/EconomySignals.h"
#include "features/memberships/MembershipSignals.h"
#include "features/offers/OfferSignals.h"
#include "features/profile/ProfileSignals.h"
#include "features/streak/StreakSignals.h"
#include "features/tournaments/GroupTournamentLeaguesConfigStrategy.h"
#include "features/wallet/DepositLimitConfigStrategy.h"
#include "net/Analytics.h"
#include "net/AnalyticsCollector.h"
#include "net/LogglyService.h"
#include "net/MessageListener.h"
#include "net/NetRequestService.h"
#include "net/NetSettings.h"
#include "net/NuvelMergeNetworkService.h"
#include "net/RemoteConfigs.h"
#include "net/WebSockets.h"
#include "settings/Assets.h"
#include "settings/BuildSetting.h"
#include "settings/GameSettingsDatabase.h"

namespace net {

namespace {

// All listeners share one interface, so the type serves as the id by which a start picks its
// group. The request is what the listener runs in SendRequest. The word template is needed because
// the type of the expression before it depends on TSignal.
template <class TSignal>
void BindListener(engine::Scope& scope, EMessageListenerType type,
                  std::function<void(IWebSockets&)> request) {
  scope.Bind<MessageListener<TSignal>>().WithId(type).template As<IMessageListener>().With(request);
}

// Each line pairs a call with the signal of its reply. The compiler doesn't check the pair: with a
// wrong one the listener may never report, since a request that was answered doesn't count as lost
// either.
void BindListeners(engine::Scope& scope) {
  constexpr auto Default = EMessageListenerType::Default;
  constexpr auto Authorized = EMessageListenerType::Authorized;
  BindListener<account::SignalUserInfo>(scope, Default, [](IWebSockets& s) { s.GetUserInfo(); });
  BindListener<ads::SignalAdsData>(scope, Default, [](IWebSockets& s) { s.GetAdsData(); });
  BindListener<memberships::SignalAvailableMembership>(scope, Default,
                                                       [](IWebSockets& s) { s.GetAvailableMemberships(); });
  BindListener<economy::SignalHardPriceReply>(scope, Default, [](IWebSockets& s) { s.GetHardPrice(); });
  BindListener<profile::SignalAdventureMapStats>(scope, Default,
                                                 [](IWebSockets& s) { s.GetAdventureMapStats(); });
  BindListener<offers::SignalOffersAndBonuses>(scope, Default,
                                               [](IWebSockets& s) { s.GetOffersAndBonuses(); });
  BindListener<economy::SignalBalancesWithRounding>(scope, Authorized,
                                                    [](IWebSockets& s) { s.GetMyBalancesWithRounding(); });
  BindListener<streak::SignalGetStreakInfo>(scope, Authorized, [](IWebSockets& s) { s.GetStreakInfo(); });
}

void BindAnalyticsManagers(engine::Scope& scope) {
  using settings::EStoreType;
  scope.Bind<PrimaryAnalyticsManager>().As<IAnalyticsManager>();
  scope.Bind<WebSocketAnalyticsManager>().As<IAnalyticsManager>();
  // Read at once, so BuildSetting must be bound before BindNet runs. AppStore and Huawei get two
  // managers, every other store three, all under the same interface.
  const EStoreType store = scope.Get<settings::BuildSetting>().StoreType;
  if (store != EStoreType::AppStore && store != EStoreType::Huawei) {
    scope.Bind<SecondaryAnalyticsManager>().As<IAnalyticsManager>();
  }
}

}  // namespace

void BindNet(engine::Scope& scope) {
  // The signals come first, so that they are declared before anything that fires or hears them is
  // bound.
  DeclareReplySignals(scope.Signals());
  scope.Signals()
      .Declare<SignalConnectionOpened, SignalWebsocketsError, SignalShowTechnicalWorks, SignalSendError>();

  BindListeners(scope);
  scope.Bind<wallet::DepositLimitConfigStrategy>().As<IConfigStrategy>();
  scope.Bind<tournaments::GroupTournamentLeaguesConfigStrategy>().As<IConfigStrategy>();
  scope.Bind<ResponseResolver>().AsSelf().Eager();
  scope.Bind<WebSockets>().As<IWebSockets>();
  scope.Bind<ConfigService>();
  scope.Bind<NetRequestService>().AsSelf();
  scope.Bind<RemoteConfigsService>().AsSelf();
  scope.Bind<ProjectSettingsVo>().AsSelf();
  BindAnalyticsManagers(scope);
  scope.Bind<AnalyticsWrapper>().As<IAnalyticsWrapper>();
  // Needs no As or AsSelf: it has nothing to offer other classes but its Initialize.
  scope.Bind<LogglyService>();

  settings::BindAssets<VersionSettingsDatabase, ConnectionSettingsDatabase, ConfigSettingsDatabase,
                       LogglySetting>(scope);
  // Bound by itself, as it isn't among the assets above. The next line ties it to the
  // configuration that fills it.
  scope.Bind<ServerSettingDatabase>().AsSelf();
  BindRemoteConfig<ServerSettingDatabase>(scope, EConfigType::Nuvel);
  BindRemoteConfig<settings::GameSettingsDatabase>(scope, EConfigType::GameSettings);
}

// NuvelMergeNetworkService sends its request in Initialize, so it needs a scope that is made anew
// with each game scene. That scope must also reach the NetRequestService of BindNet.
void BindNetGame(engine::Scope& scope) {
  scope.Bind<NuvelMergeNetworkService>().AsSelf();
  scope.Bind<ErrorCollector>();
}

}  // namespace net
