/*
 * Checks both directions of the talk with the server. Outgoing calls go through
 * RecordingWebSockets, which keeps each message as its key, a space and its JSON, so whole
 * messages can be compared. Incoming replies go as key and JSON text into a ResponseResolver, and
 * the signals it fires on the bus are noted by name. The signals have to be declared on the bus
 * before a test subscribes to them.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "features/cards/CardSignals.h"
#include "features/economy/EconomySignals.h"
#include "features/lootboxes/LootboxSignals.h"
#include "features/offers/OfferSignals.h"
#include "features/streak/StreakSignals.h"
#include "net/NetSignals.h"
#include "session/server/Catalogue.h"
#include "session/server/ResponseResolver.h"
#include "tests/net/RecordingWebSockets.h"
#include "ui/NotificationSignals.h"

using testing::ElementsAre;

// The callers pass only what is special to a request; the user "7", the app 15 and the device are
// added on the way. Which of them goes along differs by message: getServerTime carries none, while
// setPotentialReferral sends the user's id as referralId.
TEST(CatalogueTest, SendersFillInWhoAsks) {
  RecordingWebSockets sockets;
  sockets.GetServerTime();
  sockets.UpgradeCard(3);
  sockets.BuyCat(0, 1200);
  sockets.GetUserInfo();
  sockets.SetPotentialReferrer("friend");
  sockets.Login("mia@example.org", "secret");
  sockets.BalanceConvert(settings::EDepositCurrencyType::GAME, settings::EDepositCurrencyType::WALLET,
                         *engine::Decimal::Parse("12.5"));
  EXPECT_THAT(
      sockets.Sent,
      ElementsAre(R"(vorn_lobby_getServerTime {})", R"(vorn_lobby_upgradeCard {"userId":"7","cardId":3})",
                  R"(vorn_lobby_buyCat {"userId":"7","price":1200,"catId":0})",
                  R"(brimvale_wrapper_getUserInfo {"userId":"7","appId":15})",
                  R"(referral_referral_setPotentialReferral {"referrerId":"friend","referralId":"7"})",
                  R"(auth_auth_login {"appId":15,"deviceId":"device","username":"mia@example.org",)"
                  R"("password":"secret"})",
                  R"(transactions_convert_convert {"fromCurrency":"GAME","toCurrency":"WALLET",)"
                  R"("amount":"12.5"})"));
}

class ResponseResolverTest : public testing::Test {
 protected:
  ResponseResolverTest() {
    session::DeclareReplySignals(_bus);
    _bus.Declare<net::SignalWebsocketsError, ui::SignalGameplayNotification>();
  }

  // Writes down the name whenever TSignal fires, so After can return the names in the order of
  // firing.
  template <class TSignal>
  void Note(const std::string& name) {
    _subscriptions += _bus.Subscribe<TSignal>([this, name] { _fired.push_back(name); });
  }
  std::vector<std::string> After(const std::string& key, const std::string& value) {
    // Forgets what earlier replies fired, so each expectation sees the signals of its own reply.
    _fired.clear();
    _resolver.Resolve(key, "1", engine::json::Value::Parse(value));
    return _fired;
  }

  engine::SignalBus _bus;
  session::ResponseResolver _resolver{_bus};
  std::vector<std::string> _fired;
  // Declared last and so destroyed first: the handlers write into _fired and are gone before it
  // and the bus are.
  engine::Subscriptions _subscriptions;
};

TEST_F(ResponseResolverTest, TellsAReplyAsTheCatalogueSays) {
  Note<net::SignalServerTime>("time");
  Note<cards::SignalCardLevelUp>("level-up");
  Note<cards::SignalCardUpgrade>("upgrade");
  Note<economy::SignalSpeedBoostActivate>("boost");
  Note<economy::SignalBuyProduct>("product");
  Note<streak::SignalOnStreakReward>("streak");
  Note<net::SignalWebsocketsError>("error");
  Note<ui::SignalGameplayNotification>("notice");

  EXPECT_THAT(After("vorn_lobby_getServerTime", R"({"Time":5})"), ElementsAre("time"));
  // What a refusal leads to depends on the key: with the same status 127 the time is still told by
  // its own signal, while upgradeCard turns into an error.
  EXPECT_THAT(After("vorn_lobby_getServerTime", R"({"status":127})"), ElementsAre("time"));
  EXPECT_THAT(After("vorn_lobby_upgradeCard", "{}"), ElementsAre("level-up", "upgrade"));
  EXPECT_THAT(After("vorn_lobby_upgradeCard", R"({"status":127})"), ElementsAre("error"));
  EXPECT_THAT(After("vorn_lobby_useAdSpeedBoost", "{}"), ElementsAre("boost"));
  // Some refusals are silent, such as status 1 here and for saveUsersProgress below, but 108 on
  // buyCat becomes a notification for the player.
  EXPECT_THAT(After("vorn_lobby_useAdSpeedBoost", R"({"status":1})"), ElementsAre());
  EXPECT_THAT(After("vorn_lobby_buyCat", R"({"Price":5})"), ElementsAre("product"));
  EXPECT_THAT(After("vorn_lobby_buyCat", R"({"status":108})"), ElementsAre("notice"));
  EXPECT_THAT(After("vorn_lobby_streakReward", R"({"rewards":[0,4]})"), ElementsAre("streak"));
  EXPECT_THAT(After("vorn_lobby_saveUsersProgress", R"({"status":1})"), ElementsAre());
  // A key that the catalogue doesn't list fires none of the noted signals and doesn't throw.
  EXPECT_THAT(After("vorn_lobby_unheardOf", "{}"), ElementsAre());
}

TEST_F(ResponseResolverTest, PutsPartsOfAReplyIntoItsSignal) {
  std::string pool;
  _subscriptions += _bus.Subscribe<lootboxes::SignalJackpotPool>(
      [&](const lootboxes::SignalJackpotPool& signal) { pool = signal.Pool.ToString(); });
  // The pool comes as text and keeps its last zero, which a floating-point number would lose.
  After("vorn_lobby_getLootboxJackpotPool", R"({"Pool":"1250.50","WinDate":3})");
  EXPECT_EQ(pool, "1250.50");

  // Starts with another value than the expected one, so Success can only come from the signal.
  net::ErrorCode refusal = net::ErrorCode::UnknownError;
  _subscriptions += _bus.Subscribe<offers::SignalRefuseOffer>(
      [&](const offers::SignalRefuseOffer& signal) { refusal = signal.ErrorCode; });
  After("vorn_lobby_refuseOffer", "{}");
  EXPECT_EQ(refusal, net::ErrorCode::Success);
}
