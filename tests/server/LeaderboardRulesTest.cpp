/*
 * Plays through weeks of tournament and coin rankings on a game server in memory, and checks who
 * stands where, what a win pays and how won gold gets along with a bought membership. The server
 * goes by the fixture's manual clock, so a test advances it and then lets the server watch or
 * answer before it looks at the outcome. Questions go through AskServer under a device's name,
 * while gems and membership are read and written directly in the server's world. The last test
 * checks the prize formula alone.
 */
#include <gmock/gmock.h>

#include "features/lootboxes/LootboxSettingsDatabase.h"
#include "features/tournaments/LeaderboardPrizes.h"
#include "server/Holdings.h"
#include "server/Membership.h"
#include "settings/Assets.h"
#include "tests/server/AskServer.h"

namespace {

using engine::Decimal;
using server::Membership;
using namespace session::calls;

// In seconds, which the clock's Advance takes. The server's own times are in milliseconds, hence
// the factor 1000 where the two meet.
constexpr double Day = 24 * 60 * 60;
constexpr double Week = 7 * Day;
constexpr int Gold = 4, Platinum = 5;

class LeaderboardRulesTest : public testing::Test {
 protected:
  LeaderboardRulesTest() { _server.Open(1); }

  template <class TMethod>
  auto Ask(const TMethod& method) {
    return AskServer(_server, "phone", method);
  }
  // Cats for 5 gems each.
  void Buy(int cats) {
    // A fresh record replaces all that the player had. It holds just the price, so the balance
    // ends at 0: 100 cats take 500 gems, which is then also his score.
    server::HoldingsRecord has;
    has.Hard = cats * 5;
    Keep(has);
    for (int i = 0; i < cats; ++i) {
      EXPECT_TRUE(AskServer(_server, "phone", BuyCat, {{}, 0, 500000}).status.IsSuccess());
    }
  }
  // Eight purchases, on days 0, 7 and so on to 49, each win seven days: 56 days of gold that the
  // tests have to find again.
  static constexpr int WinningDays = 8 * 7;
  // He looks in once a day, and wins seven days of gold in each of the first weeks. Returns his membership.
  int LiveADay(int day) {
    if (day < WinningDays && day % 7 == 0) Buy(100);
    _clock.Advance(Day);
    // The status is read from the world without a request, so the server must have had its turn
    // after the clock moved.
    _server.Watch();
    return Status().At(_clock.UnixMilliseconds());
  }
  void BuyMembership(const std::string& tier) {
    _server.Book({std::to_string(++_sales), 1, "phone", "hangarcats.membership." + tier});
  }
  Decimal Gems() { return Kept<server::HoldingsRecord>().Hard; }
  Membership Status() { return Kept<Membership>(); }
  template <class TRecord>
  TRecord Kept() {
    // The key is made of the app's id and the device's id, the same two that a sale names.
    return _server.World().Load<TRecord>(_server.World().Find("1/phone"));
  }
  template <class TRecord>
  void Keep(const TRecord& record) {
    _server.World().Save(_server.World().Find("1/phone"), record);
  }
  bool Share(const std::string& score, const char* device = "phone") {
    return AskServer(_server, device, ShareScore, {{}, score}).status.IsSuccess();
  }

  // Stands before the server, which goes by it: it is built earlier and destroyed later.
  engine::ManualClock _clock;
  server::GameServer _server{":memory:", _clock};
  int _sales = 0;
};

TEST_F(LeaderboardRulesTest, PaysTheFirstOnceAlsoWhenNobodyWasThereAtTheEnd) {
  EXPECT_EQ(Ask(GetTournamentLeaderboardStats).MyPlace.Place, -1) << "has spent nothing";
  Buy(100);
  const auto running = Ask(GetTournamentLeaderboardStats);
  EXPECT_EQ(running.MyPlace.Place, 1);
  EXPECT_EQ(running.MyPlace.Score, "500");
  EXPECT_GT(running.UpdateAt, _clock.UnixMilliseconds());
  EXPECT_EQ(Gems(), 0);

  // A full week leads from any moment into the next tournament, so his place is gone and the new
  // end lies 604,800,000 milliseconds after the old one.
  _clock.Advance(Week);
  const auto next = Ask(GetTournamentLeaderboardStats);
  EXPECT_EQ(next.MyPlace.Place, -1);
  EXPECT_EQ(next.UpdateAt - running.UpdateAt, Week * 1000);
  const auto previous = Ask(GetPreviousTournamentStats);
  EXPECT_EQ(previous.Top.at(0).Score, "500");
  // Three rounds have to pay as much as one. Buying left 0 gems, so the balance is the prize
  // itself.
  for (int i = 0; i < 3; ++i) _server.Watch();
  EXPECT_GT(Gems(), 0);
  EXPECT_EQ(Gems().ToString(), previous.Top.at(0).Reward);
  EXPECT_EQ(Status().At(_clock.UnixMilliseconds()), Gold);

  _clock.Advance(5 * Week);
  _server.Watch();
  EXPECT_EQ(Gems().ToString(), previous.Top.at(0).Reward);
}

TEST_F(LeaderboardRulesTest, OnlyOthersReadTheServersNameForAGuestWhoHasWon) {
  Buy(100);
  _clock.Advance(Week);
  const auto winner = [this](const char* device) {
    return AskServer(_server, device, GetPreviousTournamentStats).Top.at(0).Nickname;
  };
  // A guest sees his own entry without a name. The phone asks again after the tablet, so that a
  // name made for others would show if it were kept for him too.
  EXPECT_EQ(winner("phone"), "");
  EXPECT_THAT(winner("tablet"), testing::StartsWith("Guest-"));
  EXPECT_EQ(winner("phone"), "");
}

TEST_F(LeaderboardRulesTest, WhoWinsEachWeekCanStillBuyPlatinumAndLosesNoDayOfGold) {
  int daysOfGold = 0;
  bool hasPlatinum = false;
  // 140 days leave room for the 56 of gold even when some of them have to wait behind another
  // membership.
  for (int day = 0; day < 20 * 7; ++day) {
    const int status = LiveADay(day);
    daysOfGold += status == Gold;
    // Platinum is tried on a day without membership that follows some gold, while the wins still
    // go on. Without such a gap the test fails, as hasPlatinum stays false.
    if (hasPlatinum || daysOfGold == 0 || day >= WinningDays || status != Membership::Standard) continue;
    BuyMembership("platinum");
    hasPlatinum = Status().Id == Platinum;
  }
  EXPECT_TRUE(hasPlatinum);
  EXPECT_EQ(daysOfGold, WinningDays);
}

TEST_F(LeaderboardRulesTest, WhoRenewsHisSilverGetsTheGoldHeHasWon) {
  int daysOfGold = 0;
  for (int day = 0; day < 20 * 7; ++day) {
    const int status = LiveADay(day);
    daysOfGold += status == Gold;
    if (status == Membership::Standard) BuyMembership("silver");
  }
  EXPECT_EQ(daysOfGold, WinningDays);
}

// Or somebody could buy his way up for nothing.
TEST_F(LeaderboardRulesTest, NoPrizeIsWorthWhatItsPlaceHasSpentWithTheGemsInCapsules) {
  double inCapsules = 0;  // for one gem
  for (const auto& capsule : settings::Load<lootboxes::LootboxSettingsDatabase>().LootboxSettingsVos) {
    double gems = 0, weights = 0;
    for (const lootboxes::NuvelRewardSettingsVo& reward : capsule.Rewards.NuvelRewards) {
      // The mean by weight, then divided by the price: amounts 1 and 3 of weight 1 each, at a
      // price of 5, give 4 / 2 / 5 = 0.4 gems back for each gem. The most generous capsule counts.
      gems += reward.Amount * reward.Weight;
      weights += reward.Weight;
    }
    if (capsule.Price > 0)
      inCapsules = std::max(inCapsules, gems / weights / static_cast<double>(capsule.Price));
  }
  for (int week = 0; week < 100; ++week) {
    const auto previous = Ask(GetPreviousTournamentStats);
    ASSERT_EQ(previous.Top.size(), 20);
    for (const auto& entry : previous.Top) {
      // If 0.4 of each gem came back, a score of 500 would really have cost 300, and the reward
      // would have to be less than that.
      EXPECT_LT(std::stod(entry.Reward), std::stod(entry.Score) * (1 - inCapsules))
          << "week " << week << ", place " << entry.Place;
    }
    _clock.Advance(Week);
  }
}

TEST_F(LeaderboardRulesTest, CoinsRankByAllTheirDigits) {
  EXPECT_EQ(Ask(GetSoftLeaderboardStats).MyPlace.Place, -1);
  for (const char* wrong : {"", "0", "-5", "1e9", "12 000"}) EXPECT_FALSE(Share(wrong)) << wrong;
  EXPECT_TRUE(Share("0012"));
  const int last = Ask(GetSoftLeaderboardStats).MyPlace.Place;
  EXPECT_GT(last, 1000);

  // This is 2 followed by 60 zeros, and the tablet's number is smaller by exactly 1. A double
  // would round both to the same value, so the order proves that the digits themselves are
  // compared. The 13 sent in between must not replace the better score.
  const std::string most = "2" + std::string(60, '0');
  Share(most);
  Share("13");
  Share("1" + std::string(60, '9'), "tablet");
  const auto stats = Ask(GetSoftLeaderboardStats);
  EXPECT_EQ(stats.MyPlace.Place, 1);
  EXPECT_EQ(stats.MyPlace.Score, most) << "another device may be behind";
  EXPECT_EQ(stats.Top.size(), 100);
  EXPECT_EQ(stats.Top.at(1).Score, "1" + std::string(60, '9'));
  std::set<std::string> names;
  for (const auto& entry : stats.Top) names.insert(entry.Nickname);
  EXPECT_EQ(names.size(), 100);
}

TEST_F(LeaderboardRulesTest, OfThoseWhoHaveTheSameTheFirstIsAhead) {
  std::vector<const char*> devices{"phone", "tablet", "watch"};
  // In the second round all three improve, but in the order watch, tablet, phone. What counts is
  // who reached the present score first, not who was ahead with the eights.
  for (const char digit : {'8', '9'}) {
    for (const char* device : devices) Share(std::string(60, digit), device);
    for (int place = 1; place <= 3; ++place) {
      const auto stats = AskServer(_server, devices[static_cast<size_t>(place - 1)], GetSoftLeaderboardStats);
      EXPECT_EQ(stats.MyPlace.Place, place);
      EXPECT_EQ(stats.Top.at(static_cast<size_t>(place - 1)).Nickname, "") << "a guest's own name";
    }
    std::reverse(devices.begin(), devices.end());
  }
}

TEST_F(LeaderboardRulesTest, APlayerIsAheadOfARivalWhoHasSpentAsMuch) {
  _clock.Advance(6 * Day);
  const auto top = Ask(GetTournamentLeaderboardStats).Top;
  const auto rival = std::find_if(top.begin(), top.end(), [](const auto& entry) {
    // Finds a whole multiple of 5: 35 stays 35, but 37 becomes 35 and 35.5 is cut to 35, so
    // neither equals its score. Seven cats then match the 35 exactly.
    return *Decimal::Parse(entry.Score) == std::stoi(entry.Score) / 5 * 5;
  });
  ASSERT_NE(rival, top.end()) << "cats cost 5 gems";
  Buy(std::stoi(rival->Score) / 5);
  EXPECT_EQ(Ask(GetTournamentLeaderboardStats).MyPlace.Place, rival->Place);
}

TEST(LeaderboardPrizesTest, AShareHasNoNoise) {
  for (const auto& [percent, prize] : std::map<float, int>{{40.f, 400}, {35.f, 350}, {12.f, 120}}) {
    EXPECT_EQ(tournaments::HardPrize(1000, percent), prize);
  }
}

}  // namespace
