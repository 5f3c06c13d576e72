/*
 * Follows the jackpots as they grow, are won and begin again. Changes are made directly in the
 * world through a Call for the phone, while the tablet looks on through the server's public calls,
 * so the results are seen as any other player would see them. The clock stands still unless a test
 * moves it, which keeps the growth that comes with time out of the exact sums.
 */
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
  server::Call FromPhone() { return {_server.World(), "1/phone", _clock.UnixMilliseconds()}; }
  lootboxes::JackpotPoolValue Asked() { return AskServer(_server, "tablet", GetLootboxJackpotPool); }
  Decimal Pool() { return *Decimal::Parse(Asked().Pool); }
  auto Winners() { return AskServer(_server, "tablet", GetLootboxJackpotWinnersInfo).Winners; }

  engine::ManualClock _clock;
  server::GameServer _server{":memory:", _clock};
  // Read from the game's settings, so the expected sums follow when those change.
  lootboxes::BingoJackpotVo _settings =
      settings::Load<lootboxes::JackpotsDatabase>().JackpotsVo.LootboxJackpotVo;
};

TEST_F(JackpotRulesTest, GrowsWithEveryPurchaseUntilSomebodyWinsIt) {
  const Decimal before = Pool();
  const auto bingo = AskServer(_server, "tablet", GetBingoJackpotPool);
  server::Call call = FromPhone();
  call.Save(RegisteredAccount());
  Jackpots(call).AddPurchase(30);
  Jackpots(call).AddPurchase(20);
  // The purchases of 30 and 20 add their share of 50 in all.
  const Decimal grown = before + 50 * _settings.PurchaseShare();
  EXPECT_GT(grown, before);
  EXPECT_EQ(Pool(), grown);

  EXPECT_EQ(Jackpots(call).Win(EJackpot::Lootbox), grown);
  EXPECT_EQ(Pool(), Decimal(_settings.StartPool));
  EXPECT_EQ(Asked().WinDate, call.Now);
  EXPECT_EQ(Winners().back().Nick, "Captain");
  EXPECT_EQ(Winners().back().Reward, grown);
  EXPECT_EQ(AskServer(_server, "tablet", GetBingoJackpotPool).WinDate, bingo.WinDate)
      << "the other one is still there";
}

TEST_F(JackpotRulesTest, IsWonByChance) {
  core::Random random(1);
  server::Call call = FromPhone();
  lootboxes::OpenLootboxValue nothing, everything;
  server::PlayForJackpot(call, random, 0, nothing);
  EXPECT_EQ(nothing.JackpotReward, "");
  EXPECT_EQ(Decimal::Parse(nothing.JackpotPool), Pool());
  // Taken before the win, which sets the pool back.
  const Decimal pool = Pool();
  // A chance above 1 wins whatever number is drawn.
  server::PlayForJackpot(call, random, 1.1f, everything);
  EXPECT_EQ(Decimal::Parse(everything.JackpotReward), pool);
}

TEST_F(JackpotRulesTest, TheWorldsOthersMakeItGrowAndWinItToo) {
  // In seconds, as the clock counts.
  constexpr int Minute = 60, Day = 24 * 60 * Minute;
  EXPECT_FALSE(Winners().empty()) << "those of the last days";
  int wins = 0;
  for (int day = 0; day < 30; ++day) {
    const auto before = Asked();
    _clock.Advance(Minute);
    const auto after = Asked();
    // A win within the minute would set the pool back, so growth is expected only while the win
    // date stays the same.
    if (after.WinDate == before.WinDate) EXPECT_GT(Decimal::Parse(after.Pool), Decimal::Parse(before.Pool));
    _clock.Advance(Day - Minute);
    // Counts days with a win, not wins: two on one day add 1.
    wins += Asked().WinDate != before.WinDate;
  }
  EXPECT_GT(wins, 3);
  EXPECT_LT(wins, 20);
  EXPECT_EQ(std::ssize(Winners()), _settings.WinnersQuantity) << "the last ones";

  const auto now = Asked();
  _clock.Advance(-Minute);
  // Going back may not make the pool jump; a difference of up to 1 is allowed.
  EXPECT_LE(Pool(), Decimal::Parse(now.Pool).value() + 1) << "the clock was set back";
}

}  // namespace
