#pragma once

#include <deque>

#include "core/DateTimeHelper.h"
#include "core/ITimeProvider.h"
#include "core/Random.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/quests/QuestDatabases.h"
#include "features/quests/QuestSignals.h"
#include "features/quests/inside/Goal.h"
#include "features/streak/DayStreakContext.h"
#include "net/IAnalyticsWrapper.h"
#include "net/Journal.h"

namespace quests {

// One of the day's quests.
struct QuestModel : Goal {
  int Id = 0;
  int QuestRewardId = 0;
  std::int64_t Reward = 0;
  int StatusLevel = 0;  // the membership that it takes, 0 is none
};

// What a claim is journaled with. The same quest may stand in the next day's list again.
struct QuestClaim {
  int Id = 0;
  int QuestRewardId = 0;
  std::int64_t Amount = 0;
  std::int64_t EndDateMM = 0;

  JSON_FIELDS(Id, QuestRewardId, Amount, EndDateMM)
};

// The day's quests. The server lists them and knows which are claimed; the counters tell how far the others
// are.
class QuestsService : public engine::IInitializable {
 public:
  static constexpr const char* Kind = "quest";  // in the journal

  QuestsService(engine::SignalBus& bus, engine::Timers& timers, net::IWebSockets& webSockets,
                core::ITimeProvider& time, net::Journal& journal, IGameEventManager& counters,
                const QuestsDatabase& quests, const QuestsRewardsDatabase& rewards,
                profile::PlayerProfileContext& player, streak::DayStreakContext& streak,
                net::IAnalyticsWrapper& analytics, core::Random& random)
      : _bus(bus),
        _timers(timers),
        _webSockets(webSockets),
        _time(time),
        _journal(journal),
        _counters(counters),
        _quests(quests),
        _rewards(rewards),
        _player(player),
        _streak(streak),
        _analytics(analytics),
        _random(random) {}

  void Initialize() override;

  const std::deque<QuestModel>& Quests() const { return _models; }
  // Those that a player of this status can claim.
  int GetQuestClaimCount(int statusLevel) const;
  // Until the next list; none while one is awaited.
  std::optional<core::TimeSpan> TimeLeft() const;

  // Returns the request's id, or nothing when it can't be claimed.
  std::string Claim(int id);
  // The server has agreed to this claim.
  void Complete(const QuestClaim& claim);

 private:
  void OnQuests(const SignalQuestsReply& signal);
  void Add(const CurrentTask& task);
  void OnCompleted(const SignalCompletedQuests& signal);
  void CountStreakDay(const QuestModel& quest);
  void Refresh();
  // For what isn't known yet, and again until it is.
  void Ask();
  void AskAgainLater();

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  net::IWebSockets& _webSockets;
  core::ITimeProvider& _time;
  net::Journal& _journal;
  IGameEventManager& _counters;
  const QuestsDatabase& _quests;
  const QuestsRewardsDatabase& _rewards;
  profile::PlayerProfileContext& _player;
  streak::DayStreakContext& _streak;
  net::IAnalyticsWrapper& _analytics;
  core::Random& _random;

  std::deque<QuestModel> _models;
  std::int64_t _end = 0;          // of the day, in server milliseconds; 0 while a list is awaited
  bool _isProgressKnown = false;  // the server has said what is claimed already
  engine::Subscription _again;
  engine::Subscriptions _subscriptions;
};

}  // namespace quests
