/*
 * Answers the calls by which players see and claim daily quests and achievements. No quest list is
 * stored: it follows from the end of a day and the table of days, so a claim is checked against
 * the list of the same End that the player was last sent. A claim passes its refusals first, then
 * pays, then records what was claimed, so a refused one has neither paid nor saved. The tables are
 * read once, when the rules are added, and the rules hold copies of them.
 */
#include "features/memberships/MembershipDatabases.h"
#include "features/quests/QuestDatabases.h"
#include "server/Account.h"
#include "server/Holdings.h"
#include "server/Membership.h"
#include "server/QuestTables.h"
#include "server/Rules.h"
#include "settings/Assets.h"

namespace server {

namespace {

using net::ErrorCode;

// The list that this player was last sent, and what he has claimed of it.
struct QuestDay {
  static constexpr const char* Kind = "quests";
  // 0 until the first list is sent, so a player who never asked for one can't claim: his day
  // counts as over.
  std::int64_t End = 0;
  std::vector<int> Completed;

  JSON_FIELDS(End, Completed)
};

struct CompletedAchievements {
  static constexpr const char* Kind = "achievements";
  std::vector<std::string> Keys;

  JSON_FIELDS(Keys)
};

template <class T>
bool Contains(const std::vector<T>& values, const T& value) {
  return std::find(values.begin(), values.end(), value) != values.end();
}

// The client keeps the coins.
void Pay(Call& call, economy::ERewardType type, std::int64_t amount, int lootbox = 0) {
  Holdings holdings(call);
  if (type == economy::ERewardType::Hard_Currency) holdings.AddHard(ToHard(amount));
  if (type == economy::ERewardType::Science) holdings.AddScience(amount);
  // For a lootbox the amount is how many, and `lootbox` says which. Types without a line here add
  // nothing.
  if (type == economy::ERewardType::Lootbox) holdings.AddLootboxes(lootbox, static_cast<int>(amount));
}

void AddDailyQuestRules(Rules& rules) {
  using namespace session::calls;
  const auto days = settings::Load<QuestDaysDatabase>().Days;
  const auto tasksUntil = [days](const Call& call, std::int64_t end) {
    // The number of the day picks the row and wraps around: with 7 rows, an End at the start of
    // day 20001 gives 20001 % 7 = 2, the third row. There must be at least one row, since their
    // number is the divisor.
    auto tasks = days[static_cast<size_t>(end / Call::DayMs) % days.size()].Tasks;
    // CompleteTask builds its list here too, so without an account a claim of the streak quest
    // ends in NoSuchTask.
    if (!IsRegistered(call)) {
      std::erase_if(tasks, [](const auto& task) { return task.QuestId == quests::StreakQuest; });
    }
    return tasks;
  };

  rules.Add(GetCurrentTasks, [tasksUntil](Call& call, auto&, auto& reply) {
    auto day = call.Load<QuestDay>();
    // A later end than that of today comes from a clock that was ahead.
    if (call.Now >= day.End || day.End > call.NextDay()) {
      // Completed is emptied along with the new End, because the same quest ids can come back on
      // another day and must be claimable again.
      day = {call.NextDay(), {}};
      call.Save(day);
    }
    reply.Tasks = tasksUntil(call, day.End);
    reply.EndDateMM = day.End;
  });
  rules.Add(GetCompletedTasks,
            [](Call& call, auto&, auto& reply) { reply.Tasks = call.Load<QuestDay>().Completed; });

  const auto rewards = settings::Load<quests::QuestsRewardsDatabase>();
  const auto memberships = settings::Load<memberships::StatusesMembershipDatabase>();
  rules.AddJournaled(CompleteTask, [=](Call& call, auto& params, auto& reply) {
    auto day = call.Load<QuestDay>();
    if (call.Now >= day.End) throw Refusal(ErrorCode::TaskIsOutOfDate, "the day of this quest is over");
    if (Contains(day.Completed, params.taskId)) throw Refusal(ErrorCode::TaskCompleted, "claimed already");
    for (const quests::CurrentTask& task : tasksUntil(call, day.End)) {
      if (task.QuestId != params.taskId) continue;
      const quests::QuestRewardVo& reward = rewards.GetQuestRewardById(task.QuestRewardId);
      const int status = call.Load<Membership>().At(call.Now);
      // The status at the moment of the claim counts, not the one when the list was sent. A reward
      // of level 2 is refused at level 1 and given from level 2 up.
      if (memberships.GetStatus(status).StatusLevel < reward.StatusLevel) {
        throw Refusal(ErrorCode::InvalidMembership, "a quest for members");
      }
      Pay(call, reward.RewardType, task.RewardAmount, reward.RewardId);
      day.Completed.push_back(task.QuestId);
      call.Save(day);
      reply.TaskId = task.QuestId;
      return;
    }
    throw Refusal(ErrorCode::NoSuchTask, "no quest of this day");
  });
}

void AddAchievementRules(Rules& rules) {
  using namespace session::calls;
  const auto all = settings::Load<AchievementListDatabase>().Achievements;
  rules.Add(GetAllAchievement, [all](Call&, auto&, auto& reply) { reply.Achievements = all; });
  rules.Add(GetUsersAchievements, [](Call& call, auto&, auto& reply) {
    reply.Achievements = call.Load<CompletedAchievements>().Keys;
  });
  rules.AddJournaled(CompleteAchievement, [all](Call& call, auto& params, auto& reply) {
    auto completed = call.Load<CompletedAchievements>();
    const auto achievement = std::find_if(all.begin(), all.end(),
                                          [&](const auto& row) { return row.Key == params.achievementKey; });
    if (achievement == all.end()) throw Refusal(ErrorCode::NoSuchAchievement, "no achievement has this key");
    if (Contains(completed.Keys, achievement->Key)) {
      throw Refusal(ErrorCode::AchievementCompleted, "claimed already");
    }
    // Only hard currency is credited here. An achievement with another reward is just recorded as
    // claimed.
    if (achievement->RewardType == quests::ERewardType::Hard) {
      Pay(call, economy::ERewardType::Hard_Currency, achievement->Reward);
    }
    completed.Keys.push_back(achievement->Key);
    call.Save(completed);
    reply.Key = achievement->Key;
  });
}

}  // namespace

void AddQuestRules(Rules& rules) {
  AddDailyQuestRules(rules);
  AddAchievementRules(rules);
  // The bot that would confirm the quests of the messenger isn't here.
  rules.Add(session::calls::GetTelegramData, [](Call&, auto&, auto&) {});
}

}  // namespace server
