#include <gmock/gmock.h>

#include "server/Jackpots.h"
#include "settings/Assets.h"
#include "tests/server/AskServer.h"
#include "tests/server/ScriptedServer.h"

namespace {

using namespace session::calls;
using engine::Decimal;
using server::EJackpot;
using server::Jackpots;

class JackpotRulesTest : public testing::Test {
 protected:
  server::Call FromPhone(std::int64_t now) { return {_server.World(), "1/phone", now}; }
  lootboxes::JackpotPoolValue Pool() { return AskServer(_server, "tablet", GetLootboxJackpotPool); }

  engine::ManualClock _clock;
  server::GameServer _server{":memory:", _clock};
  lootboxes::BingoJackpotVo _settings =
      settings::Load<lootboxes::JackpotsDatabase>().JackpotsVo.LootboxJackpotVo;
};

TEST_F(JackpotRulesTest, GrowsWithEveryPurchaseUntilSomebodyWinsIt) {
  server::Call call = FromPhone(5000);
  call.Save(RegisteredAccount());
  Jackpots(call).AddPurchase(30);
  Jackpots(call).AddPurchase(20);
  const Decimal grown = _settings.StartPool + 50 * _settings.PurchaseShare();
  EXPECT_GT(grown, _settings.StartPool);
  EXPECT_EQ(Decimal::Parse(Pool().Pool), grown);
  EXPECT_EQ(Pool().WinDate, 0);

  EXPECT_EQ(Jackpots(call).Win(EJackpot::Lootbox), grown);
  EXPECT_EQ(Decimal::Parse(Pool().Pool), Decimal(_settings.StartPool));
  EXPECT_EQ(Pool().WinDate, 5000);
  const auto winners = AskServer(_server, "tablet", GetLootboxJackpotWinnersInfo).Winners;
  ASSERT_EQ(winners.size(), 1u);
  EXPECT_EQ(winners[0].Nick, "Captain");
  EXPECT_EQ(winners[0].Reward, grown);
  EXPECT_EQ(AskServer(_server, "tablet", GetBingoJackpotPool).WinDate, 0) << "the other one is still there";
}

TEST_F(JackpotRulesTest, IsWonByChance) {
  core::Random random(1);
  server::Call call = FromPhone(1);
  lootboxes::OpenLootboxValue nothing, everything;
  server::PlayForJackpot(call, random, 0, nothing);
  EXPECT_EQ(nothing.JackpotReward, "");
  EXPECT_EQ(Decimal::Parse(nothing.JackpotPool), Decimal(_settings.StartPool));
  server::PlayForJackpot(call, random, 1.1f, everything);
  EXPECT_EQ(Decimal::Parse(everything.JackpotReward), Decimal(_settings.StartPool));
}

TEST_F(JackpotRulesTest, RemembersTheLastWinners) {
  for (int i = 1; i <= _settings.WinnersQuantity + 2; ++i) {
    server::Call call = FromPhone(i);
    Jackpots(call).Win(EJackpot::Lootbox);
  }
  const auto winners = AskServer(_server, "phone", GetLootboxJackpotWinnersInfo).Winners;
  ASSERT_EQ(std::ssize(winners), _settings.WinnersQuantity);
  EXPECT_EQ(winners.front().WinDate, 3);
}

}  // namespace
