/*
 * Checks when free spins run out and come back, and what paid ones cost and win. Spins go through
 * the server's calls, gems are set and read in the world's record, and time passes only when a
 * test moves the clock. Prizes are drawn by the server, so the paid spins are judged by how often
 * each comes up in 600 tries.
 */
#include <gtest/gtest.h>

#include "features/gamble/SpinRewardsDatabase.h"
#include "server/Holdings.h"
#include "settings/Assets.h"
#include "tests/server/AskServer.h"

namespace {

using gamble::ESpinType;
using net::ErrorCode;
using session::calls::GetSpinRewards;
using session::calls::UseSpin;

class SpinRulesTest : public testing::Test {
 protected:
  gamble::UseSpinValue Spin(ESpinType type) {
    net::UseSpinParams params;
    params.spinTypeId = static_cast<int>(type);
    return AskServer(_server, "phone", UseSpin, params);
  }
  int Used() { return AskServer(_server, "phone", GetSpinRewards).AdSpinsAmount; }
  void Give(const engine::Decimal& gems) {
    server::HoldingsRecord has;
    has.Hard = gems;
    _server.World().Save(_server.World().Find("1/phone"), has);
  }
  engine::Decimal Gems() {
    return _server.World().Load<server::HoldingsRecord>(_server.World().Find("1/phone")).Hard;
  }

  engine::ManualClock _clock;
  server::GameServer _server{":memory:", _clock};
};

TEST_F(SpinRulesTest, FreeSpinsAreBackAtTheSameHourOfTheNextDay) {
  for (int used = 1; used <= 3; ++used) {
    EXPECT_EQ(Spin(ESpinType::Ads).status, ErrorCode::Success);
    EXPECT_EQ(Used(), used);
    _clock.Advance(3600);
  }
  EXPECT_EQ(Spin(ESpinType::Ads).status, ErrorCode::NoAdsSpinAvailable);
  // The spins were at hours 0, 1 and 2 of the test, and it is hour 3 now. At hour 21 there is
  // still none, and at hour 22 all three are back together.
  _clock.Advance(18 * 3600);
  EXPECT_EQ(Spin(ESpinType::Ads).status, ErrorCode::NoAdsSpinAvailable);
  _clock.Advance(3600);
  EXPECT_EQ(Used(), 0);
  EXPECT_EQ(Spin(ESpinType::Ads).status, ErrorCode::Success);
  _clock.Advance(-5 * 24 * 3600);
  EXPECT_EQ(Used(), 0) << "the clock was set back";
}

TEST_F(SpinRulesTest, PaidSpinsAreChargedAndGemsAreBooked) {
  EXPECT_EQ(Spin(static_cast<ESpinType>(7)).status, ErrorCode::InvalidSpinType);
  Give(*engine::Decimal::Parse("0.99"));
  EXPECT_EQ(Spin(ESpinType::Hard).status, ErrorCode::CantDebitCurrency);
  const auto wheel = settings::Load<gamble::SpinRewardsDatabase>();
  std::map<std::string, int> won;
  for (int i = 0; i < 600; ++i) {
    // One gem is just the price, so whatever is left after the spin has been won by it.
    Give(*engine::Decimal::Parse("1"));
    const std::string key = Spin(ESpinType::Hard).Key;
    ++won[key];
    const bool isGems = key == "gems" || key == "many-gems" || key == "jackpot";
    ASSERT_EQ(Gems() > 0, isGems) << key;
  }
  // As often as the player was told.
  EXPECT_NEAR(won["speed"], 108, 50);
  EXPECT_NEAR(won["jackpot"], 6, 20);
  for (const auto& [key, times] : won) EXPECT_TRUE(wheel.GetReward(key).IsAvailable);
}

}  // namespace
