/*
 * Checks how the server counts the days in a row on which a player comes, what he gets for them
 * and what a missed day costs. Visit makes an ordinary call, which counts the day and brings the
 * rewards with it; Ask only looks and counts no day. Each test starts at midnight of a Wednesday
 * with a registered player on the phone, and the days in the expectations follow from how far it
 * has moved the clock.
 */
#include <gmock/gmock.h>

#include "server/Holdings.h"
#include "server/Membership.h"
#include "tests/server/AskServer.h"
#include "tests/server/ScriptedServer.h"

namespace {

using namespace session::calls;
using net::ErrorCode;
using streak::EStreakDayStatus;
using streak::EStreakRewardType;
using testing::ElementsAre;

constexpr double Day = 24 * 60 * 60;

class StreakRulesTest : public testing::Test {
 protected:
  StreakRulesTest() {
    // The clock begins with a Thursday.
    _clock.Advance(6 * Day);
    Register("phone");
  }
  void Register(const std::string& device) {
    server::Players& world = _server.World();
    world.Save(world.Find("1/" + device), RegisteredAccount());
  }
  streak::StreakInfoValue Ask() { return AskServer(_server, "phone", GetStreakInfo); }
  // What the server pushes with the answer.
  std::vector<EStreakRewardType> Visit() {
    const net::Request request{.id = "1",
                               .method = std::string(GetSpinRewards.Name),
                               .params = engine::json::Value::Parse("{}"),
                               .agent = std::string(GetSpinRewards.Agent),
                               .auth = {.deviceId = "phone", .appId = 1}};
    // The rewards are a message of their own beside the reply, so all messages are searched.
    // Without one the list stays empty, as it does while a lost streak waits for a decision.
    for (const server::Message& message : _server.Answer({{1, engine::json::Write(request)}})) {
      if (message.Text.find("streakReward") == std::string::npos) continue;
      return engine::json::Read<streak::StreakRewardValue>(
                 *engine::json::Value::Parse(message.Text).Find("result")->Find("response")->Find("value"))
          .rewards;
    }
    return {};
  }
  // Moves on after each visit, so the clock ends on a day without one. One more Advance(Day) makes
  // that day a missed one.
  void VisitDaily(int days) {
    for (int day = 0; day < days; ++day) {
      Visit();
      _clock.Advance(Day);
    }
  }
  // Sunday first.
  std::string Week() {
    const streak::StreakInfoValue info = Ask();
    std::string week;
    const auto add = [&](const streak::StreakDayInfoValue& day) {
      EXPECT_EQ(static_cast<size_t>(day.day), week.size());
      // The status picks the letter: 1 gives C for a day that counted, 2 gives N for one that
      // didn't, 3 gives F for a frozen one.
      week += ".CNF"[static_cast<int>(day.status)];
    };
    for (const auto& day : info.prevDays) add(day);
    add(info.currentDay);
    for (const auto& day : info.nextDays) add(day);
    return week;
  }
  template <class TRecord>
  TRecord Record() {
    server::Players& world = _server.World();
    return world.Load<TRecord>(world.Find("1/phone"));
  }

  engine::ManualClock _clock;
  server::GameServer _server{":memory:", _clock};
};

TEST_F(StreakRulesTest, ADayCountsOnceWhenThePlayerComes) {
  EXPECT_EQ(Week(), "NNNNNNN");
  EXPECT_EQ(Ask().currentDay.day, streak::DayOfWeek::Wednesday);
  EXPECT_THAT(Visit(), ElementsAre(EStreakRewardType::Soft));
  EXPECT_THAT(Visit(), ElementsAre(EStreakRewardType::Soft)) << "he may have missed the first";
  EXPECT_EQ(Ask().streak, 1);
  EXPECT_EQ(Week(), "NNNCNNN");
  _clock.Advance(Day);
  EXPECT_FALSE(Ask().isStreakLost);
  EXPECT_EQ(Week(), "NNNCNNN");
  EXPECT_THAT(Visit(), ElementsAre(EStreakRewardType::Soft));
  EXPECT_GT(Ask().updateDate, _clock.UnixMilliseconds());
}

TEST_F(StreakRulesTest, GuestsHaveNone) {
  EXPECT_EQ(AskServer(_server, "tablet", GetStreakInfo).status, ErrorCode::NotAllowed);
  EXPECT_EQ(AskServer(_server, "tablet", GetSpinRewards).status, ErrorCode::Success);
  Register("tablet");
  EXPECT_EQ(AskServer(_server, "tablet", GetStreakInfo).streak, 0);
}

TEST_F(StreakRulesTest, WhatIsPromisedComesOnItsDay) {
  // Read before a visit, these tell what it will bring: 0 means this very one. With 29 on the
  // first day and one less each day, the status comes on the thirtieth.
  int status = Ask().statusLeftDays;
  int income = Ask().incomeLeftDays;
  EXPECT_EQ(status, 29);
  for (int day = 1; day <= 30; ++day) {
    const std::vector<EStreakRewardType> rewards = Visit();
    const auto has = [&](EStreakRewardType type) {
      return std::find(rewards.begin(), rewards.end(), type) != rewards.end();
    };
    EXPECT_EQ(has(EStreakRewardType::Status), status == 0) << day;
    EXPECT_EQ(has(EStreakRewardType::Income), income == 0) << day;
    EXPECT_EQ(Visit(), rewards) << "and gets nothing a second time";
    _clock.Advance(Day);
    status = Ask().statusLeftDays;
    income = Ask().incomeLeftDays;
  }
  EXPECT_EQ(Ask().incomeBonus, "20");
  // One for every five days in a row: 30 / 5 = 6.
  EXPECT_EQ(Ask().freezeDays, 6);
  EXPECT_EQ(Record<server::HoldingsRecord>().Hard, 5);
  EXPECT_EQ(Record<server::Membership>().Id, 1);

  VisitDaily(40);
  EXPECT_EQ(Ask().incomeBonus, "50");
  EXPECT_EQ(Ask().incomeLeftDays, -1) << "it can't grow any more";
}

TEST_F(StreakRulesTest, AFreezeDayCoversAMissedOne) {
  VisitDaily(5);
  EXPECT_EQ(Ask().freezeDays, 1);
  _clock.Advance(Day);
  // Monday was missed, and asking is enough for the freeze day to be used.
  EXPECT_EQ(Ask().freezeDays, 0);
  EXPECT_FALSE(Ask().isStreakLost);
  EXPECT_EQ(Week(), "CFNNNNN") << "Wednesday to Sunday, and today is Tuesday";
  Visit();
  // The frozen day keeps the streak but adds nothing to it: 5 + 1.
  EXPECT_EQ(Ask().streak, 6);
}

// For players in New York at half past seven in the evening: 23:30 here, and from November on 0:30.
TEST_F(StreakRulesTest, TheEndOfSummerTimeCostsNoDay) {
  constexpr double Hour = Day / 24;
  for (int day = 1; day <= 5; ++day) {
    _clock.Advance(8 * Hour);  // they look in in the morning, too
    Visit();
    _clock.Advance(15.5 * Hour);
    Visit();
    _clock.Advance(0.5 * Hour);
  }
  _clock.Advance(0.5 * Hour + Day);
  // It is 0:30 on Tuesday, 25 hours after the visit of Sunday 23:30. By the calendar Monday is
  // missing, yet no freeze day is spent on it.
  EXPECT_FALSE(Ask().isStreakLost);
  Visit();
  EXPECT_EQ(Ask().streak, 6);
  EXPECT_EQ(Ask().freezeDays, 1);
  _clock.Advance(47 * Hour);
  Visit();
  // From Wednesday 23:30 to Friday 2:30. Thursday is missing, and after 27 hours that does cost
  // the freeze day.
  _clock.Advance(27 * Hour);
  EXPECT_EQ(Ask().freezeDays, 0) << "for who is late";
}

TEST_F(StreakRulesTest, ALostStreakIsBoughtBackOrGivenUp) {
  EXPECT_EQ(AskServer(_server, "phone", SaveStreak).status, ErrorCode::NotAllowed);
  EXPECT_EQ(AskServer(_server, "phone", RefusalToSaveStreak).status, ErrorCode::NotAllowed);
  VisitDaily(4);
  // Sunday goes by without a visit, and four days haven't earned a freeze day yet.
  _clock.Advance(Day);
  EXPECT_TRUE(Ask().isStreakLost);
  EXPECT_THAT(Visit(), ElementsAre()) << "no day counts until the player has decided";
  EXPECT_EQ(AskServer(_server, "phone", SaveStreak).status, ErrorCode::NotEnoughMoneyOnBalance);
  EXPECT_TRUE(Ask().isStreakLost);

  auto has = Record<server::HoldingsRecord>();
  has.Hard = 10;
  _server.World().Save(_server.World().Find("1/phone"), has);
  EXPECT_TRUE(AskServer(_server, "phone", SaveStreak).status.IsSuccess());
  EXPECT_EQ(AskServer(_server, "phone", SaveStreak).status, ErrorCode::NotAllowed);
  EXPECT_EQ(Record<server::HoldingsRecord>().Hard, engine::Decimal(75, 1));
  // Buying the streak back counts today as well, 4 + 1, so the visit after it adds nothing.
  EXPECT_EQ(Ask().streak, 5) << "though he leaves before he asks for anything else";
  Visit();
  EXPECT_EQ(Ask().streak, 5);

  _clock.Advance(30 * Day);
  EXPECT_TRUE(AskServer(_server, "phone", RefusalToSaveStreak).status.IsSuccess());
  EXPECT_EQ(Ask().streak, 0);
  EXPECT_EQ(Ask().saveStreakPrice.ToString(), "2.50")
      << "always the same, or the client would show an old one";
  Visit();
  EXPECT_EQ(Ask().streak, 1);
}

TEST_F(StreakRulesTest, AShortStreakEndsByItself) {
  for (int days = 1; days <= 3; ++days) {
    VisitDaily(days);
    _clock.Advance(Day);
    // One or two days simply fall back to 0, while three are kept until the player decides.
    EXPECT_EQ(Ask().isStreakLost, days == 3) << days;
    EXPECT_EQ(Ask().streak, days == 3 ? 3 : 0) << days;
  }
  AskServer(_server, "phone", RefusalToSaveStreak);
  VisitDaily(5);
  // Two days are missed, and the one freeze day can't cover both, so it isn't used up. It saves
  // the streak of two days below, which would otherwise end as in the loop.
  _clock.Advance(2 * Day);
  AskServer(_server, "phone", RefusalToSaveStreak);
  VisitDaily(2);
  _clock.Advance(Day);
  EXPECT_EQ(Ask().streak, 2) << "a day that freezes it is used first";
}

TEST_F(StreakRulesTest, ADayAheadOfTheClockCountsAsYesterday) {
  VisitDaily(3);
  // From Saturday midnight back to Wednesday noon, while the last day counted is Friday.
  _clock.Advance(-2.5 * Day);
  EXPECT_EQ(Ask().streak, 3);
  EXPECT_FALSE(Ask().isStreakLost);
  Visit();
  EXPECT_EQ(Ask().streak, 4);
}

}  // namespace
