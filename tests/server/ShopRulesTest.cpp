/*
 * Checks how the game server charges for purchases, moves gems between game and wallet, books
 * store sales and lets memberships run out. Requests go in as JSON text through Answer and the
 * status is read from the reply, while sales go straight into Book. Balances are set and read in
 * the world itself, for the player behind "1/phone", so no expectation about them rests on what a
 * reply says.
 */
#include <gmock/gmock.h>

#include "server/GameServer.h"
#include "server/Holdings.h"
#include "server/Membership.h"

namespace {

using net::ErrorCode;
using testing::ElementsAre;
using testing::IsEmpty;

class ShopRulesTest : public testing::Test {
 protected:
  // Every connection sends the same device and app, so all of them are the player "1/phone". The
  // params are pasted in as they are and must be valid JSON.
  template <class TMethod>
  std::vector<server::Message> Ask(int connection, const TMethod& method, const std::string& params) {
    return _server.Answer({{connection, R"({"id":"1","method":")" + std::string(method.Name) +
                                            R"(","agent":")" + std::string(method.Agent) + R"(","params":)" +
                                            params + R"(,"auth":{"deviceId":"phone","appId":1}})"}});
  }
  template <class TMethod>
  ErrorCode Buy(const TMethod& method, const std::string& params) {
    const auto reply = engine::json::Value::Parse(Ask(1, method, params).at(0).Text);
    return engine::json::Read<net::BaseValue>(*reply.Find("result")->Find("response")->Find("value")).status;
  }
  // Replaces the whole record. BHard doesn't pay for a cat: with 1000 of it and 1 gem left in Hard
  // and PHard, the second one for 2.5 is refused.
  void Give(const std::string& hard, const std::string& pHard = "0") {
    server::HoldingsRecord has;
    has.Hard = *engine::Decimal::Parse(hard);
    has.PHard = *engine::Decimal::Parse(pHard);
    has.BHard = 1000;
    has.Science = 0;
    World().Save(World().Find("1/phone"), has);
  }
  server::HoldingsRecord Has() { return World().Load<server::HoldingsRecord>(World().Find("1/phone")); }
  server::Players& World() { return _server.World(); }

  engine::ManualClock _clock;
  server::GameServer _server{":memory:", _clock};
};

TEST_F(ShopRulesTest, ChargesItsOwnPricesAndBelievesNoClient) {
  using namespace session::calls;
  Give("3", "0.5");
  EXPECT_EQ(Buy(BuyCat, R"({"price":250000,"catId":0})"), ErrorCode::Success);
  EXPECT_EQ(Buy(BuyCat, R"({"price":250000,"catId":0})"), ErrorCode::NotEnoughMoneyOnBalance);
  // Any of these differs from the server's own price and is refused, too high as well as too low,
  // even by one.
  for (const char* price : {"1", "0", "-250000", "250001"}) {
    EXPECT_EQ(Buy(BuyCat, std::string(R"({"price":)") + price + "}"), ErrorCode::NegativePrice) << price;
  }
  EXPECT_EQ(Buy(BuySkill, R"({"skillPurchaseKey":"speedboost"})"), ErrorCode::Success);
  EXPECT_EQ(Buy(BuySkill, R"({"skillPurchaseKey":"shop"})"), ErrorCode::InvalidSkillKey);
  EXPECT_EQ(Buy(BuySkill, R"({"skillPurchaseKey":"luck"})"), ErrorCode::InvalidSkillKey);
  EXPECT_EQ(Buy(BuyScience, R"({"sciencePurchaseKey":"science_1"})"), ErrorCode::Success);
  EXPECT_EQ(Buy(BuyScience, R"({"sciencePurchaseKey":"science_1"})"), ErrorCode::CantBuyScience);
  EXPECT_EQ(Buy(BuyScience, R"({"sciencePurchaseKey":"alchemy"})"), ErrorCode::InvalidScienceName);
  EXPECT_EQ(Has().Hard + Has().PHard, 0) << "3.5 less 2.5, 0.5 and 0.5";
  EXPECT_EQ(Has().Science, 100);
}

TEST_F(ShopRulesTest, MovesGemsBetweenGameAndWallet) {
  Give("3", "0.5");
  const auto move = [this](const char* from, const char* to, const char* amount) {
    return Buy(session::calls::BalanceConvert, std::string(R"({"fromCurrency":")") + from +
                                                   R"(","toCurrency":")" + to + R"(","amount":")" + amount +
                                                   R"("})");
  };
  EXPECT_EQ(move("GAME", "WALLET", "3.51"), ErrorCode::NotEnoughBalance);
  for (const char* nothing : {"0", "-1"})
    EXPECT_FALSE(move("GAME", "WALLET", nothing).IsSuccess()) << nothing;
  EXPECT_FALSE(move("GAME", "GAME", "1").IsSuccess());
  // Hard goes first: all 3 of it, then 0.25 of PHard. The two kinds stay apart in the wallet, too;
  // with PHard first, WHard would be 2.75.
  EXPECT_EQ(move("GAME", "WALLET", "3.25"), ErrorCode::Success);
  EXPECT_EQ(Has().WHard, 3);
  EXPECT_EQ(Has().PHard, Has().PwHard) << "0.25 on each side";
  EXPECT_EQ(move("WALLET", "GAME", "3.25"), ErrorCode::Success);
  EXPECT_EQ(Has().Hard, 3);
}

TEST_F(ShopRulesTest, BooksASaleOnceAndTellsThePlayerWhereverHePlays) {
  Give("0");
  for (const int connection : {1, 2, 3}) _server.Open(connection);
  // A call tells the server whose connection it is. The third never calls and the second is closed
  // again, so only the first hears of sales.
  Ask(1, session::calls::GetServerTime, "{}");
  Ask(2, session::calls::GetServerTime, "{}");
  _server.Close(2);
  const auto receivers = [this](const shop::StoreSale& sale) {
    std::vector<int> connections;
    for (const server::Message& message : _server.Book(sale)) connections.push_back(message.Connection);
    return connections;
  };
  const shop::StoreSale sale{"first", 1, "phone", "hangarcats.gems.1"};
  EXPECT_THAT(receivers(sale), ElementsAre(1, 1, 1)) << "the sale, balances and user information";
  // The same sale id again: the player is told once more, but the 5 gems come once.
  EXPECT_THAT(receivers(sale), ElementsAre(1, 1, 1));
  EXPECT_EQ(Has().Hard, 5);
  EXPECT_THAT(receivers({"second", 1, "phone", "a horse"}), ElementsAre(1, 1, 1)) << "refused";
  EXPECT_THAT(receivers({"third", 1, "tablet", "hangarcats.gems.1"}), IsEmpty());
  EXPECT_EQ(Has().Hard, 5);
}

TEST_F(ShopRulesTest, MembershipsThatAreSoldOutAreThereAgainAfterThirtyDays) {
  constexpr double Day = 24 * 60 * 60;
  int sales = 0;
  // Tells whether a sale gave the player a membership. He is set back to the default before it,
  // and each sale gets a new number, because a repeated one brings nothing.
  const auto sells = [&](double days, const std::string& tier) {
    _clock.Advance(days * Day);
    World().Save(World().Find("1/phone"), server::Membership{});
    _server.Book({std::to_string(++sales), 1, "phone", "hangarcats.membership." + tier});
    return World().Load<server::Membership>(World().Find("1/phone")).Id != server::Membership::Standard;
  };
  World().Save("", server::MembershipStock{.Gold = 0});  // as a world that counted no periods
  EXPECT_TRUE(sells(0, "gold"));

  auto stock = World().Load<server::MembershipStock>("");
  stock.Silver = 1;
  World().Save("", stock);
  EXPECT_TRUE(sells(0, "silver"));
  EXPECT_FALSE(sells(0, "weeklysilver"));
  EXPECT_TRUE(sells(30, "silver"));
  // This copy was read before the thirty days passed, and 12 periods more put it ahead of the
  // clock. An empty stock is filled again then, too, not only when its period is over.
  stock.Period += 12;  // the clock was ahead
  stock.Silver = 0;
  World().Save("", stock);
  EXPECT_TRUE(sells(0, "silver"));
}

}  // namespace
