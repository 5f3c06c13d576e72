/*
 * Checks the tournaments: whose merges count, how many points they make, what place and prize a
 * race ends with and how long that result can be had. The tests talk to a server as its clients
 * do, except the last, which asks a TournamentPool directly. Merges count only after registration
 * and only with the id of the race, and a result is ready only some time after the end. So the
 * tests register, move the clock up to or past nexUpdateDateMs, and then ask for the reward.
 */
#include <gmock/gmock.h>

#include <QTemporaryDir>

#include "features/tournaments/TournamentDatabases.h"
#include "server/TournamentPool.h"
#include "settings/Assets.h"
#include "tests/server/AskServer.h"

namespace {

using namespace session::calls;
using tournaments::EGroupTournamentLeagueType;

constexpr std::int64_t Minute = 60000;
constexpr std::int64_t Hour = 60 * Minute;
constexpr std::int64_t Day = 24 * Hour;

struct ServerClock : engine::IClock {
  double Seconds() const override { return Now / 1000.0; }
  std::int64_t UnixMilliseconds() const override { return Now; }
  std::int64_t Now = 3 * Day * 6800 + Hour;  // an hour after one has begun
};

class TournamentRulesTest : public testing::Test {
 protected:
  template <class TParams, class TValue>
  TValue Ask(const session::Method<TParams, TValue>& method, const TParams& params = {}) {
    return AskServer(_server, "device", method, params);
  }
  // All merges are of level 3, where each makes one point: a count of 7 gives a score of 7.
  net::ErrorCode Send(int merges, int id) {
    net::AddScoreParams params;
    params.tournamentId = id;
    params.data = R"({"units":[{"level":3,"count":)" + std::to_string(merges) + "}]}";
    return Ask(AddPoints, params).status;
  }
  std::int64_t Score() {
    const auto pool = Ask(GetMyPull);
    // Places count from 1, the list from 0. A place of 0 would make at() throw.
    return pool.places.at(static_cast<size_t>(pool.myPlace.place - 1)).score;
  }

  ServerClock _clock;
  server::GameServer _server{":memory:", _clock};
};

TEST_F(TournamentRulesTest, MergesCountForWhoHasRegistered) {
  const int id = Ask(GetTournamentInfo).tournamentId;
  EXPECT_EQ(Ask(GetTournamentInfo).registeredAppId, 1);
  EXPECT_FALSE(Ask(GetMyPull).isPullStarted);
  EXPECT_FALSE(Send(3, id).IsSuccess()) << "not registered";
  EXPECT_TRUE(Ask(TournamentRegistration).status.IsSuccess());
  EXPECT_TRUE(Ask(TournamentRegistration).status.IsSuccess()) << "a repeat";
  EXPECT_EQ(Ask(GetMyPull).places.size(), 20u);
  EXPECT_EQ(Score(), 0);

  _clock.Now += Minute;
  EXPECT_TRUE(Send(7, id).IsSuccess());
  EXPECT_TRUE(Send(0, id).IsSuccess());
  EXPECT_FALSE(Send(-1, id).IsSuccess());
  EXPECT_FALSE(Send(7, id - 1).IsSuccess());
  EXPECT_EQ(Score(), 7);
  _clock.Now += Minute;
  // Too many merges aren't refused but cut down to what the time allows, so the call succeeds and
  // the score stays low.
  EXPECT_TRUE(Send(1000000, id).IsSuccess());
  EXPECT_LT(Score(), 400) << "nobody merges that fast";
}

TEST_F(TournamentRulesTest, AResultIsPaidOnceAndToldUntilTheNextOneEnds) {
  const int id = Ask(GetTournamentInfo).tournamentId;
  Ask(TournamentRegistration);
  // The loop has to stop before the end. Past it, the server names the end of the next race, and
  // the condition would hold for another three days.
  for (; _clock.Now < Ask(GetTournamentInfo).nexUpdateDateMs - Hour; _clock.Now += Hour) Send(5000, id);
  // 20 seconds after the end merges are still taken, so there is no result yet.
  _clock.Now += Hour + 20000;
  EXPECT_TRUE(Send(10, id).IsSuccess()) << "the last ones may come a little late";
  EXPECT_FALSE(Ask(GetTournamentReward).status.IsSuccess());

  _clock.Now += 2 * Minute;
  EXPECT_FALSE(Send(10, id).IsSuccess());
  const auto info = Ask(GetTournamentInfo);
  EXPECT_EQ(info.tournamentId, id + 1);
  EXPECT_FALSE(info.isRegistered);
  EXPECT_FALSE(info.isRewardNotificationReceived);
  // The second round gets the same answer, but the balance stays at 10.
  for (int i = 0; i < 2; ++i) {
    const auto result = Ask(GetTournamentReward);
    EXPECT_EQ(result.place, 1);
    EXPECT_EQ(result.newLeagueType, EGroupTournamentLeagueType::Silver);
    EXPECT_EQ(result.tournamentReward.at(0).rewardAmount, 10);
    EXPECT_EQ(Ask(GetMyBalancesWithRounding).tickers.at(0).amount, 10);
    EXPECT_FALSE(Ask(GetTournamentInfo).isRewardNotificationReceived);
  }
  _clock.Now += 3 * Day;
  EXPECT_TRUE(Ask(GetTournamentInfo).isRewardNotificationReceived);
  EXPECT_FALSE(Ask(GetTournamentReward).status.IsSuccess());
}

TEST_F(TournamentRulesTest, TheLastMinuteWinsNothing) {
  _clock.Now = Ask(GetTournamentInfo).nexUpdateDateMs - 10 * Minute;
  Ask(TournamentRegistration);
  _clock.Now += 5 * Minute;
  Send(40, Ask(GetTournamentInfo).tournamentId);
  EXPECT_GT(Ask(GetMyPull).myPlace.place, 6);
}

TEST_F(TournamentRulesTest, AnotherEditionOnlyHearsWhereThePlayerTakesPart) {
  const int id = Ask(GetTournamentInfo).tournamentId;
  Ask(TournamentRegistration);
  _clock.Now += Minute;
  server::Players& world = _server.World();
  world.GiveDevice("15/tablet", world.Find("1/device"));
  const auto ask = [this](const auto& method, const auto& params) {
    return AskServer(_server, "tablet", method, params, 15);
  };
  const auto info = ask(GetTournamentInfo, net::UserIdParams());
  // In app 15 the same player learns that he takes part, and in which app, but he sees no pool
  // there and can neither register nor send merges.
  EXPECT_TRUE(info.isRegistered);
  EXPECT_EQ(info.registeredAppId, 1);
  EXPECT_FALSE(ask(GetMyPull, net::UserIdParams()).isPullStarted);
  EXPECT_EQ(ask(TournamentRegistration, net::UserIdParams()).status, net::ErrorCode::InvalidAppId);
  net::AddScoreParams merges;
  merges.tournamentId = id;
  merges.data = R"({"units":[{"level":3,"count":5}]})";
  EXPECT_FALSE(ask(AddPoints, merges).status.IsSuccess());
  EXPECT_EQ(Score(), 0);
}

TEST_F(TournamentRulesTest, PlayersOfALeagueRaceAgainstEachOther) {
  const int id = Ask(GetTournamentInfo).tournamentId;
  Ask(TournamentRegistration);
  AskServer(_server, "friend", TournamentRegistration);
  const auto placesOf = [this](const char* device) {
    const auto pool = AskServer(_server, device, GetMyPull);
    std::vector<std::pair<std::string, std::int64_t>> places;
    for (const auto& place : pool.places) places.emplace_back(place.userId, place.score);
    return std::pair(places, pool.myPlace.place);
  };
  _clock.Now += 10 * Minute;
  Send(900, id);
  const auto [mine, myPlace] = placesOf("device");
  const auto [others, friendsPlace] = placesOf("friend");
  // Both see one list with the same scores in the same order. It still has 20 places, so the
  // friend stands in for a rival instead of coming on top.
  EXPECT_EQ(mine, others);
  EXPECT_EQ(mine.size(), 20u);
  EXPECT_EQ(myPlace, 1);
  EXPECT_GT(friendsPlace, 1);

  // One hears of it long after the other, and of the same race.
  _clock.Now += 3 * Day;
  EXPECT_EQ(Ask(GetTournamentInfo).tournamentId, id + 1);
  const int place = Ask(GetTournamentReward).place;
  Ask(TournamentRegistration);
  _clock.Now += 9 * Day;
  // The friend asks for the first time twelve days after the race. A result that nobody has
  // fetched is still there, whatever the other player has entered since.
  EXPECT_GT(AskServer(_server, "friend", GetTournamentReward).place, place);
}

TEST_F(TournamentRulesTest, OfFriendsWithTheSamePointsTheFirstToEnterIsAhead) {
  std::vector<const char*> friends{"device", "friend"};
  // Both have 0 points in each race. Four days lead into the next one, which they enter in reverse
  // order, so a tie settled by name would fail in one of the two.
  for (int race = 0; race < 2; ++race, _clock.Now += 4 * Day) {
    for (const char* device : friends) AskServer(_server, device, TournamentRegistration);
    const auto placeOf = [this](const char* device) {
      return AskServer(_server, device, GetMyPull).myPlace.place;
    };
    EXPECT_EQ(placeOf(friends[1]), placeOf(friends[0]) + 1) << friends[0] << " was first";
    std::reverse(friends.begin(), friends.end());
  }
}

// Others meanwhile make room for their own races.
TEST_F(TournamentRulesTest, WhoComesBackAfterMonthsFindsHisResult) {
  // Declared before the server, so that the folder goes only after the server is gone. The world
  // is a file because a second Database opens it below.
  const QTemporaryDir folder;
  const std::string world = folder.filePath("world.db").toStdString();
  server::GameServer server(world, _clock);
  const auto ask = [&](const std::string& device, const auto& method) {
    return AskServer(server, device, method);
  };
  const int id = ask("first", GetTournamentInfo).tournamentId;
  for (const char* device : {"first", "second"}) ask(device, TournamentRegistration);
  for (; _clock.Now < ask("second", GetTournamentInfo).nexUpdateDateMs - Hour; _clock.Now += Hour) {
    net::AddScoreParams merges;
    merges.tournamentId = id;
    merges.data = R"({"units":[{"level":3,"count":5000}]})";
    AskServer(server, "first", AddPoints, merges);
  }

  _clock.Now += 90 * Day;
  // This registration clears the old races away and leaves one row, its own. The first two still
  // get their results, which therefore can't depend on their rows in that table.
  ask("third", TournamentRegistration);
  const auto left = server::Database(world).Run("SELECT count(*) FROM racers");
  EXPECT_EQ(server::Database::Number(left[0], 0), 1) << "only the running race";
  EXPECT_EQ(ask("first", GetTournamentReward).place, 1);
  EXPECT_GT(ask("first", GetMyBalancesWithRounding).tickers.at(0).amount, 0);
  EXPECT_GT(ask("second", GetTournamentReward).place, 1);
}

// In every league, and however late one joins.
TEST(TournamentPoolTest, AnHonestHourADayReachesTheUpperThird) {
  const auto table = settings::Load<server::GroupTournamentDatabase>();
  const server::Rivals rivals(settings::Load<server::RivalNamesDatabase>());
  for (int league = 0; league < 5; ++league) {
    for (int player = 0; player < 40; ++player) {
      // Spreads the starts over the day: player 1 enters after 997 minutes, at 16:37, and player 2
      // after 1994, which less a day is 9:14.
      const std::int64_t start = player * 997 * Minute % Day;
      const server::TournamentPool pool(table, rivals, std::to_string(player), player,
                                        static_cast<EGroupTournamentLeagueType>(league), start);
      const std::int64_t end = table.Days * Day;
      // One hour's merges for each day. The comparison counts as 1 for who enters after noon, so
      // with 3 days he has 2 hours' worth.
      const std::int64_t score = table.MergesPerHour * (table.Days - (start > 12 * Hour));
      const auto all = pool.At(end, {{.score = score, .userId = "me"}});
      std::set<std::string> names;
      for (const auto& place : all) {
        names.insert(place.nickname);
        // A third of 20 places is 6 and a bit, so the sixth is the last that will do.
        if (place.userId == "me") EXPECT_LE(place.place, 6) << "in league " << league;
      }
      // No two in a pool may share a name; the player himself, given no nickname above, counts as
      // one of the 20.
      EXPECT_EQ(names.size(), 20u);
    }
  }
}

}  // namespace
