/*
 * Composes the scope of the game scene. The Bind functions of the features add their objects
 * first, then come the window log, the service that opens the home tab, and the ECS with its
 * bootstrap. Start-up goes by initialise order and, where that is equal, by the order of the calls
 * here, so moving a line can change what is ready when another object starts.
 */
#include "app/GameScene.h"

#include "app/EcsInstallers.h"
#include "app/FrontWindowLog.h"
#include "features/account/AccountBindings.h"
#include "features/account/ReferralBindings.h"
#include "features/ads/AdsBindings.h"
#include "features/bingo/BingoBindings.h"
#include "features/board/BoardBindings.h"
#include "features/board/view/BoardViewBindings.h"
#include "features/bonuses/BonusesBindings.h"
#include "features/boss_fight/BossFightBindings.h"
#include "features/cards/CardBindings.h"
#include "features/cards/CoachBindings.h"
#include "features/community/CommunityBindings.h"
#include "features/content_unlocking/ContentUnlockingBindings.h"
#include "features/economy/EconomyBindings.h"
#include "features/economy/view/EconomyViewBindings.h"
#include "features/events/EventsBindings.h"
#include "features/gamble/GambleBindings.h"
#include "features/home/HomeBindings.h"
#include "features/home/HomeSignals.h"
#include "features/lootboxes/JackpotBindings.h"
#include "features/lootboxes/LootboxBindings.h"
#include "features/memberships/MembershipBindings.h"
#include "features/notifications/NotificationBindings.h"
#include "features/offers/OfferBindings.h"
#include "features/profile/ProfileBindings.h"
#include "features/quests/QuestsBindings.h"
#include "features/shop/ShopBindings.h"
#include "features/skills/SkillsBindings.h"
#include "features/streak/StreakBindings.h"
#include "features/tournaments/LeaderboardBindings.h"
#include "features/tournaments/TournamentBindings.h"
#include "features/tutorial/TutorialBindings.h"
#include "features/unit_shop/UnitShopBindings.h"
#include "features/wallet/WalletBindings.h"
#include "session/SessionBindings.h"
#include "session/server/NetBindings.h"
#include "ui/GameUiBindings.h"
#include "ui/ShellBindings.h"

namespace app {

namespace {

// After the services and controllers, which begin with order 0.
class GameSceneInitializeService : public engine::IInitializable {
 public:
  explicit GameSceneInitializeService(engine::SignalBus& bus) : _bus(bus) {}
  void Initialize() override { _bus.Fire(home::SignalOpenTab{home::EHudTab::Home}); }

 private:
  engine::SignalBus& _bus;
};

}  // namespace

// Only BindGameUi uses the root node and only InstallGameEcs uses the contexts. The other calls
// get nothing but the scope.
void InstallGameScene(engine::Scope& scope, ui::Node& root, Contexts& contexts) {
  ui::BindGameUi(scope, root);
  ui::BindShellGame(scope);
  session::BindNetGame(scope);
  session::BindSessionGame(scope);
  tutorial::BindTutorialGame(scope);
  ads::BindAdsGame(scope);
  gamble::BindGambleGame(scope);
  profile::BindProfileGame(scope);
  profile::BindProfileViews(scope);
  account::BindAccountGame(scope);
  account::BindReferralsGame(scope);
  board::BindBoardGame(scope);
  economy::BindEconomyGame(scope);
  economy::BindHardShop(scope);
  economy::BindEconomyViews(scope);
  shop::BindShop(scope);
  lootboxes::BindJackpotsGame(scope);
  memberships::BindMembershipsGame(scope);
  wallet::BindWalletGame(scope);
  skills::BindSkillsGame(scope);
  bonuses::BindBonusesGame(scope);
  // Bound well after BindBoardGame, with economy, shop, wallet, skills and bonuses in between, so
  // at equal order those start before the board's views.
  board::BindBoardViews(scope);
  boss_fight::BindBossFightGame(scope);
  content_unlocking::BindContentUnlockingGame(scope);
  home::BindHome(scope);
  unit_shop::BindUnitShop(scope);
  unit_shop::BindUnitShopViews(scope);
  tutorial::BindTutorialViews(scope);
  community::BindCommunityGame(scope);
  gamble::BindGambleViews(scope);
  quests::BindQuestsGame(scope);
  cards::BindCardsGame(scope);
  cards::BindCoachesGame(scope);
  streak::BindStreakGame(scope);
  tournaments::BindTournamentsGame(scope);
  lootboxes::BindLootboxesGame(scope);
  tournaments::BindLeaderboardsGame(scope);
  events::BindEventsGame(scope);
  bingo::BindBingoGame(scope);
  lootboxes::BindLootboxShow(scope);
  offers::BindOffersGame(scope);
  notifications::BindNotificationsGame(scope);
  session::BindBackground(scope);
  // It logs only the focus signals that arrive after its Initialize has subscribed, so it has to
  // start before the first window comes to the front.
  scope.Bind<FrontWindowLog>();
  // 20 is above 0, so the home tab opens once the systems have initialised, although this line
  // stands before InstallGameEcs. At order 0 the signal would go out ahead of them.
  scope.Bind<GameSceneInitializeService>().InitializeOrder(20);
  // Stays last because the bootstrap takes its turn among the objects of order 0 by its place
  // here. A service of order 0 bound below it would initialise after the systems, which could then
  // run their own initialisation without it.
  InstallGameEcs(scope, contexts);
}

}  // namespace app
