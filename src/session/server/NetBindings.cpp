/*
 * Fills two scopes with the network layer: BindNet the project scope, BindNetGame the scope of the
 * game scene. BindNet declares the signals first, then binds what fires or awaits them: listeners,
 * config strategies, the reply resolver, the socket, analytics and settings. Listeners, strategies
 * and analytics managers are each bound several times under one interface, so adding one here
 * extends the set without a change to the others. BindNetGame adds what belongs to one game, such
 * as the journal that starts from the player's saved deliveries.
 */
#include "session/server/NetBindings.h"

#include "features/account/AccountSignals.h"
#include "features/ads/AdsSignals.h"
#include "features/economy/EconomySignals.h"
#include "features/economy/HolderContext.h"
#include "features/memberships/MembershipSignals.h"
#include "features/offers/OfferSignals.h"
#include "features/profile/ProfileSignals.h"
#include "features/streak/StreakSignals.h"
#include "net/Analytics.h"
#include "net/AnalyticsCollector.h"
#include "net/Journal.h"
#include "net/LogglyService.h"
#include "net/MessageListener.h"
#include "net/NetRequestService.h"
#include "net/NetSettings.h"
#include "net/NuvelMergeNetworkService.h"
#include "net/RemoteConfigs.h"
#include "net/WebSockets.h"
#include "session/server/DepositLimitConfigStrategy.h"
#include "session/server/GroupTournamentLeaguesConfigStrategy.h"
#include "session/server/ResponseResolver.h"
#include "settings/Assets.h"
#include "settings/BuildSetting.h"
#include "settings/GameSettingsDatabase.h"

namespace session {

namespace {

// Ties the signal that brings an answer to the request that asks for it, and files the pair under
// its listener type. The word "template" before As is needed because the type in front of it
// depends on TSignal; without it the compiler would read "<" as a comparison.
template <class TSignal>
void BindListener(engine::Scope& scope, net::EMessageListenerType type,
                  std::function<void(net::IWebSockets&)> request) {
  scope.Bind<net::MessageListener<TSignal>>().WithId(type).template As<net::IMessageListener>().With(request);
}

// The id decides when a request is due: the start adds an UpdateDataProcess for Default first and
// one for Authorized after it. A request that relies on what the Default round brings belongs
// under Authorized.
void BindListeners(engine::Scope& scope) {
  constexpr auto Default = net::EMessageListenerType::Default;
  constexpr auto Authorized = net::EMessageListenerType::Authorized;
  BindListener<account::SignalUserInfo>(scope, Default, [](net::IWebSockets& s) { s.GetUserInfo(); });
  BindListener<ads::SignalAdsData>(scope, Default, [](net::IWebSockets& s) { s.GetAdsData(); });
  BindListener<memberships::SignalAvailableMembership>(
      scope, Default, [](net::IWebSockets& s) { s.GetAvailableMemberships(); });
  BindListener<economy::SignalHardPriceReply>(scope, Default, [](net::IWebSockets& s) { s.GetHardPrice(); });
  BindListener<profile::SignalAdventureMapStats>(scope, Default,
                                                 [](net::IWebSockets& s) { s.GetAdventureMapStats(); });
  BindListener<offers::SignalOffersAndBonuses>(scope, Default,
                                               [](net::IWebSockets& s) { s.GetOffersAndBonuses(); });
  BindListener<economy::SignalBalancesWithRounding>(
      scope, Authorized, [](net::IWebSockets& s) { s.GetMyBalancesWithRounding(); });
  BindListener<streak::SignalGetStreakInfo>(scope, Authorized,
                                            [](net::IWebSockets& s) { s.GetStreakInfo(); });
}

void BindAnalyticsManagers(engine::Scope& scope) {
  using settings::EStoreType;
  scope.Bind<net::PrimaryAnalyticsManager>().As<net::IAnalyticsManager>();
  scope.Bind<net::WebSocketAnalyticsManager>().As<net::IAnalyticsManager>();
  // The store is read while binding, so BuildSetting must already be available from this scope
  // when BindNet is called.
  const EStoreType store = scope.Get<settings::BuildSetting>().StoreType;
  // A build for AppStore or Huawei gets two managers, primary and web socket; a build for another
  // store gets three.
  if (store != EStoreType::AppStore && store != EStoreType::Huawei) {
    scope.Bind<net::SecondaryAnalyticsManager>().As<net::IAnalyticsManager>();
  }
}

}  // namespace

void BindNet(engine::Scope& scope) {
  DeclareReplySignals(scope.Signals());
  scope.Signals()
      .Declare<net::SignalConnectionOpened, net::SignalRequestEnded, net::SignalWebsocketsError,
               net::SignalShowTechnicalWorks, net::SignalSendError>();

  BindListeners(scope);
  scope.Bind<DepositLimitConfigStrategy>().As<IConfigStrategy>();
  scope.Bind<GroupTournamentLeaguesConfigStrategy>().As<IConfigStrategy>();
  // Its constructor throws when two catalogue rows share a key; Eager brings that out without
  // waiting for the first reply.
  scope.Bind<ResponseResolver>().As<net::IResponseResolver>().Eager();
  scope.Bind<net::WebSockets>().As<net::IWebSockets>();
  scope.Bind<ConfigService>();
  scope.Bind<net::NetRequestService>().AsSelf();
  scope.Bind<net::RemoteConfigsService>().AsSelf();
  scope.Bind<net::ProjectSettingsVo>().AsSelf();
  BindAnalyticsManagers(scope);
  scope.Bind<net::AnalyticsWrapper>().As<net::IAnalyticsWrapper>();
  scope.Bind<net::LogglyService>();

  settings::BindAssets<net::VersionSettingsDatabase, net::ConnectionSettingsDatabase,
                       net::ConfigSettingsDatabase, net::LogglySetting>(scope);
  scope.Bind<net::ServerSettingDatabase>().AsSelf();
  net::BindRemoteConfig<net::ServerSettingDatabase>(scope, net::EConfigType::Nuvel);
  net::BindRemoteConfig<settings::GameSettingsDatabase>(scope, net::EConfigType::GameSettings);
}

void BindNetGame(engine::Scope& scope) {
  scope.Bind<net::NuvelMergeNetworkService>().AsSelf();
  scope.Bind<net::ErrorCollector>();
  scope.Signals().Declare<net::SignalDelivered>();
  // The lambda runs when the journal is built, not when it is bound, so it sees the player as
  // loaded by then. HasPlayerMigratable is asked before PlayerMigratable is read; without a
  // migratable player the journal starts with an empty list.
  scope.Bind<net::Journal>().AsSelf().From([](engine::Scope& own) {
    auto& holder = own.Get<economy::HolderContext>();
    return engine::Construct<net::Journal>(own, holder.HasPlayerMigratable()
                                                    ? holder.PlayerMigratable().Value.Delivered
                                                    : std::vector<std::string>());
  });
}

}  // namespace session
