#pragma once

#include <algorithm>

#include "features/quests/IGameEventManager.h"

namespace quests {

// A counter that has to come to a number.
struct GoalEvent {
  std::string Key;
  EventLifeType LifeType = EventLifeType::PlayerLife;
  int Count = 0;
  bool IsDone = false;  // stays, also when the counter begins anew
};

// What quests and achievements have in common: several counters, and a reward to claim for them all.
struct Goal {
  std::vector<GoalEvent> Events;
  bool IsWaitComplete = false;  // reached, and not claimed yet
  bool IsCompleted = false;     // claimed, as the server says

  bool CanClaim() const { return IsWaitComplete && !IsCompleted; }
  bool IsFollowed() const { return !_counting.IsEmpty(); }

  // Calls `reached` once, maybe at once. The goal stays where it is as long as it lives.
  void Follow(IGameEventManager& counters, std::function<void()> reached) {
    for (GoalEvent& event : Events) {
      const auto count = [this, &event, reached](const std::string&, int value) {
        if (value >= event.Count) event.IsDone = true;
        Check(reached);
      };
      _counting += counters.Subscribe(event.LifeType, event.Key, count);
      count(event.Key, counters.GetKeyValue(event.LifeType, event.Key));
    }
    Check(reached);
  }
  void Complete() {
    IsCompleted = true;
    _counting.Clear();
  }

 private:
  void Check(const std::function<void()>& reached) {
    const auto isDone = [](const GoalEvent& event) { return event.IsDone; };
    if (IsWaitComplete || !std::all_of(Events.begin(), Events.end(), isDone)) return;
    IsWaitComplete = true;
    reached();
  }

  engine::Subscriptions _counting;
};

// A list of goals, or what can be claimed of them, has changed.
struct SignalGoalsChanged {};

}  // namespace quests
