#pragma once

#include <deque>

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/quests/QuestSignals.h"
#include "features/quests/inside/Goal.h"
#include "net/IAnalyticsWrapper.h"
#include "net/Journal.h"

namespace quests {

struct AchievementModel : Goal {
  std::string Key;
  ERewardType RewardType = ERewardType::Soft;
  int Reward = 0;
  std::vector<Translation> Description;
};

// What a claim is journaled with.
struct AchievementClaim {
  std::string Key;
  ERewardType RewardType = ERewardType::Soft;
  int Reward = 0;

  JSON_FIELDS(Key, RewardType, Reward)
};

// Goals for weeks. The server has the list, and knows which are claimed.
class AchievementsService : public engine::IInitializable {
 public:
  static constexpr const char* Kind = "achievement";  // in the journal

  AchievementsService(engine::SignalBus& bus, net::IWebSockets& webSockets, net::Journal& journal,
                      IGameEventManager& counters, net::IAnalyticsWrapper& analytics)
      : _bus(bus), _webSockets(webSockets), _journal(journal), _counters(counters), _analytics(analytics) {}

  void Initialize() override;

  const std::deque<AchievementModel>& Achievements() const { return _models; }
  int GetClaimCount() const;

  // Returns the request's id, or nothing when the list has no such achievement.
  std::string Claim(const std::string& key);
  // The server has agreed to this claim.
  void Complete(const AchievementClaim& claim);

 private:
  void OnList(const SignalAchievementsListReply& signal);
  void OnCompleted(const SignalCompletedAchievementsListReply& signal);
  void Follow(AchievementModel& model);
  void CountCompleted();
  void AskAgain();

  engine::SignalBus& _bus;
  net::IWebSockets& _webSockets;
  net::Journal& _journal;
  IGameEventManager& _counters;
  net::IAnalyticsWrapper& _analytics;

  std::deque<AchievementModel> _models;
  std::set<std::string> _completed;  // keys
  bool _isProgressKnown = false;     // the server has said what is claimed already
  engine::Subscriptions _subscriptions;
};

}  // namespace quests
