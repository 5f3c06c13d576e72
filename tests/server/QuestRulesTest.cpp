/*
 * Checks that quests, achievements and poll votes count once for each player. A quest can be
 * claimed only after the server has sent the day's list, so the tests ask for the list first and
 * again when the clock has moved on a day. Memberships and accounts are put straight into the
 * world, which spares the tests a purchase or a registration. The poll tests build on the same
 * fixture and vote from several devices.
 */
#include <gmock/gmock.h>

#include "server/Holdings.h"
#include "server/Membership.h"
#include "server/QuestTables.h"
#include "settings/Assets.h"
#include "tests/server/AskServer.h"
#include "tests/server/ScriptedServer.h"

namespace {

using namespace session::calls;
using net::ErrorCode;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;

constexpr double Day = 24 * 60 * 60;

class QuestRulesTest : public testing::Test {
 protected:
  ErrorCode Claim(int quest) { return AskServer(_server, "phone", CompleteTask, {{}, quest}).status; }
  std::vector<int> Claimed() { return AskServer(_server, "phone", GetCompletedTasks).Tasks; }
  ErrorCode ClaimAchievement(const std::string& key) {
    return AskServer(_server, "phone", CompleteAchievement, {{}, key}).status;
  }
  engine::Decimal Gems() {
    server::Players& world = _server.World();
    return world.Load<server::HoldingsRecord>(world.Find("1/phone")).Hard;
  }

  engine::ManualClock _clock;
  server::GameServer _server{":memory:", _clock};
};

TEST_F(QuestRulesTest, PaysEachQuestOfTheDayOnce) {
  EXPECT_EQ(Claim(1), ErrorCode::TaskIsOutOfDate) << "no list was sent";
  const auto today = AskServer(_server, "phone", GetCurrentTasks);
  EXPECT_GT(today.EndDateMM, _clock.UnixMilliseconds());
  const engine::Decimal before = Gems();
  // The last quest of the list is for members, and he is none yet.
  EXPECT_EQ(Claim(today.Tasks.back().QuestId), ErrorCode::InvalidMembership);
  // Runs to the end of the day's list, so it covers every claim in the loop below.
  _server.World().Save(_server.World().Find("1/phone"), server::Membership{5, today.EndDateMM});
  for (const quests::CurrentTask& task : today.Tasks) {
    EXPECT_EQ(Claim(task.QuestId), ErrorCode::Success);
    EXPECT_EQ(Claim(task.QuestId), ErrorCode::TaskCompleted);
  }
  EXPECT_GT(Gems(), before) << "each day has a quest that pays gems";
  EXPECT_FALSE(
      _server.World().Load<server::HoldingsRecord>(_server.World().Find("1/phone")).Lootboxes.empty())
      << "and members get capsules";
  EXPECT_EQ(Claim(28), ErrorCode::NoSuchTask);
  EXPECT_EQ(Claimed().size(), today.Tasks.size());

  _clock.Advance(Day);
  // The list he was sent belongs to yesterday. Only asking again opens the new day, clears the
  // claimed quests and lets quest 1 pay once more.
  EXPECT_EQ(Claim(1), ErrorCode::TaskIsOutOfDate);
  const auto tomorrow = AskServer(_server, "phone", GetCurrentTasks);
  EXPECT_EQ(tomorrow.EndDateMM, today.EndDateMM + Day * 1000);
  EXPECT_THAT(Claimed(), IsEmpty());
  EXPECT_EQ(Claim(1), ErrorCode::Success);
}

TEST_F(QuestRulesTest, TheQuestForDaysInARowIsForWhoHasAnAccount) {
  // Matches a list that has a quest with this id anywhere, and serves for both its absence and its
  // presence.
  const auto isThere = Contains(testing::Field(&quests::CurrentTask::QuestId, quests::StreakQuest));
  EXPECT_THAT(AskServer(_server, "phone", GetCurrentTasks).Tasks, Not(isThere));
  EXPECT_EQ(Claim(quests::StreakQuest), ErrorCode::NoSuchTask);
  // The day is still the same, so the list has to follow the account and can't be fixed when it is
  // first sent.
  _server.World().Save(_server.World().Find("1/phone"), RegisteredAccount());
  EXPECT_THAT(AskServer(_server, "phone", GetCurrentTasks).Tasks, isThere);
}

TEST_F(QuestRulesTest, PaysEachAchievementOnce) {
  const engine::Decimal before = Gems();
  EXPECT_EQ(ClaimAchievement("3"), ErrorCode::Success);
  EXPECT_EQ(Gems() - before, 1) << "100,000 price units";
  EXPECT_EQ(ClaimAchievement("3"), ErrorCode::AchievementCompleted);
  EXPECT_EQ(ClaimAchievement("1000"), ErrorCode::NoSuchAchievement);
  // Neither the repeated claim nor the unknown key has paid anything: it is still the one gem of
  // the first.
  EXPECT_EQ(Gems() - before, 1);
  EXPECT_THAT(AskServer(_server, "phone", GetUsersAchievements).Achievements, ElementsAre("3"));
}

class BlogRulesTest : public QuestRulesTest {
 protected:
  ErrorCode Vote(const std::string& device, int answer, int poll) {
    return AskServer(_server, device, PollAdd, {{}, answer, poll}).status;
  }
};

TEST_F(BlogRulesTest, CountsOneVoteOfEachPlayer) {
  const auto before = AskServer(_server, "phone", PollHistory).polls;
  // The running poll comes first in the list, and the one before it has the next lower id.
  const int running = before.at(0).id;
  EXPECT_FALSE(before[0].isVoted);
  EXPECT_EQ(Vote("phone", 0, running), ErrorCode::Success);
  // The new vote replaces the old one. With the tablet's vote for answer 0, both answers then have
  // one vote of two, hence the 50 percent below.
  EXPECT_EQ(Vote("phone", 1, running), ErrorCode::Success) << "changed his mind";
  EXPECT_EQ(Vote("tablet", 0, running), ErrorCode::Success);
  // Answers are counted from 0, and both 3 and -1 lie outside. The tablet's earlier vote stays as
  // it was.
  EXPECT_EQ(Vote("tablet", 3, running), ErrorCode::JsonInvalid);
  EXPECT_EQ(Vote("tablet", -1, running), ErrorCode::JsonInvalid);
  EXPECT_EQ(Vote("tablet", 0, running - 1), ErrorCode::NotAllowed) << "it is over";

  const auto votes = AskServer(_server, "phone", PollVotes, {{}, running}).votes;
  EXPECT_EQ(votes.at(0).percent, 50);
  EXPECT_EQ(votes.at(1).count, 1);
  const auto after = AskServer(_server, "phone", PollHistory).polls;
  EXPECT_TRUE(after[0].isVoted);
  EXPECT_EQ(after[0].selectedOption, 1);
  EXPECT_EQ(after[0].answers[1].percent, "50");

  EXPECT_EQ(after.size(), 1u) << "nobody has voted in the former ones";
  // A week later another poll is running. The former one is still listed because it has votes,
  // which makes two.
  _clock.Advance(7 * Day);
  EXPECT_EQ(AskServer(_server, "phone", PollHistory).polls.size(), 2u);
}

}  // namespace
