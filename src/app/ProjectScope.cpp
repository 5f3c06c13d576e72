/*
 * Fills the project scope with its bindings: platform services first, then settings, network and
 * session, then the features, and the ECS part last. GameOptions reaches only the platform step,
 * which picks real or substitute services by it; Contexts reaches only the ECS step. The order of
 * the calls is the order in which things start, so moving a line changes the start-up.
 */
#include "app/ProjectScope.h"

#include "app/EcsInstallers.h"
#include "app/Game.h"
#include "engine/Audio.h"
#include "engine/Device.h"
#include "engine/HttpClient.h"
#include "engine/Notifications.h"
#include "engine/RecordingDevice.h"
#include "engine/SilentAudio.h"
#include "features/account/AccountBindings.h"
#include "features/account/ReferralBindings.h"
#include "features/ads/AdsBindings.h"
#include "features/bingo/BingoBindings.h"
#include "features/board/BoardBindings.h"
#include "features/bonuses/BonusesBindings.h"
#include "features/boss_fight/BossFightBindings.h"
#include "features/cards/CardBindings.h"
#include "features/cards/CoachBindings.h"
#include "features/economy/EconomyBindings.h"
#include "features/gamble/GambleBindings.h"
#include "features/lootboxes/JackpotBindings.h"
#include "features/lootboxes/LootboxBindings.h"
#include "features/memberships/MembershipBindings.h"
#include "features/offers/OfferBindings.h"
#include "features/profile/ProfileBindings.h"
#include "features/quests/QuestsBindings.h"
#include "features/shop/ShopBindings.h"
#include "features/skills/SkillsBindings.h"
#include "features/streak/StreakBindings.h"
#include "features/tournaments/TournamentBindings.h"
#include "features/wallet/WalletBindings.h"
#include "net/IGameServer.h"
#include "session/SessionBindings.h"
#include "session/server/NetBindings.h"
#include "settings/SettingsBindings.h"
#include "ui/ShellBindings.h"

namespace app {

namespace {

void BindPlatform(engine::Scope& scope, const GameOptions& options) {
  // Without a server in the options, this step leaves net::IGameServer unbound.
  if (options.Server) scope.BindInstance<net::IGameServer>(*options.Server);
  if (options.Http) {
    scope.BindInstance<engine::IHttpClient>(*options.Http);
  } else {
    scope.Bind<engine::HttpClient>().As<engine::IHttpClient>();
  }
  scope.Bind<engine::Notifications>().AsSelf().With(options.IsQuiet);
  // Both branches bind IAudio and IDevice, so whoever asks for the interfaces needn't know the
  // mode. The quiet classes are also bound as themselves and can be fetched by concrete type,
  // which works in quiet mode only.
  if (options.IsQuiet) {
    scope.Bind<engine::SilentAudio>().As<engine::IAudio>().AsSelf();
    scope.Bind<engine::RecordingDevice>().As<engine::IDevice>().AsSelf();
  } else {
    scope.Bind<engine::Audio>().As<engine::IAudio>();
    // Only the real device gets a folder: with Data at "save" it is "save/device".
    scope.Bind<engine::Device>().As<engine::IDevice>().With(options.Data / "device");
  }
}

}  // namespace

void InstallProject(engine::Scope& scope, const GameOptions& options, Contexts& contexts) {
  BindPlatform(scope, options);
  settings::BindSettings(scope);
  session::BindNet(scope);
  session::BindSession(scope);
  ui::BindShellProject(scope);
  // Referrals are bound well ahead of the rest of account, as lootboxes are ahead of jackpots
  // further down. Grouping the calls by namespace would change the start order.
  account::BindReferralsProject(scope);
  ads::BindAdsProject(scope);
  gamble::BindGambleProject(scope);
  boss_fight::BindBossFightProject(scope);
  board::BindBoardProject(scope);
  economy::BindEconomyProject(scope);
  profile::BindProfileProject(scope);
  quests::BindQuestsProject(scope);
  skills::BindSkillsProject(scope);
  account::BindAccountProject(scope);
  cards::BindCardsProject(scope);
  cards::BindCoachesProject(scope);
  lootboxes::BindLootboxesProject(scope);
  bonuses::BindBonusesProject(scope);
  shop::BindShopProject(scope);
  lootboxes::BindJackpotsProject(scope);
  memberships::BindMembershipsProject(scope);
  offers::BindOffersProject(scope);
  wallet::BindWalletProject(scope);
  streak::BindStreakProject(scope);
  tournaments::BindTournamentsProject(scope);
  bingo::BindBingoProject(scope);
  InstallProjectEcs(scope, contexts);
}

}  // namespace app
