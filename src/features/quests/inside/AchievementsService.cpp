/*
 * Keeps the list of achievements in step with the server and with the local counters. The list
 * arrives first and is rebuilt in the order of its numeric keys; then a second reply tells which
 * are done, and only after that do the others begin to follow their counters. A claim is noted in
 * the journal before it is sent, and Complete marks it once the server has agreed.
 * SignalGoalsChanged is fired after each change, for those who show the list.
 */
#include "features/quests/inside/AchievementsService.h"

#include <charconv>

#include "engine/Log.h"
#include "net/NetSignals.h"

namespace quests {

namespace {

// Has no place in the list.
constexpr int HiddenKey = 1;

// The whole text has to be a number that fits an int: "12" passes, while "12a", an empty key and
// one too large are logged and left out.
std::optional<int> NumberOf(const std::string& key) {
  int number = 0;
  const auto [end, error] = std::from_chars(key.data(), key.data() + key.size(), number);
  if (error == std::errc() && end == key.data() + key.size()) return number;
  engine::Log::Error("[AchievementsService] An achievement is left out, its key is no number: " + key);
  return std::nullopt;
}

}  // namespace

void AchievementsService::Initialize() {
  _subscriptions += _bus.Subscribe<SignalAchievementsListReply>(this, &AchievementsService::OnList);
  _subscriptions +=
      _bus.Subscribe<SignalCompletedAchievementsListReply>(this, &AchievementsService::OnCompleted);
  _subscriptions +=
      _bus.Subscribe<net::SignalConnectionOpened>([this](const net::SignalConnectionOpened& signal) {
        if (signal.IsOpen) AskAgain();
      });
}

int AchievementsService::GetClaimCount() const {
  return static_cast<int>(std::count_if(_models.begin(), _models.end(),
                                        [](const AchievementModel& model) { return model.CanClaim(); }));
}

std::string AchievementsService::Claim(const std::string& key) {
  const auto achievement = std::find_if(_models.begin(), _models.end(),
                                        [&](const AchievementModel& model) { return model.Key == key; });
  if (achievement == _models.end()) return {};
  // Noted before the request goes out, with the reward as it stands now. If the journal doesn't
  // take the note, nothing is sent and the caller gets an empty id.
  if (!_journal.Note(Kind, AchievementClaim{key, achievement->RewardType, achievement->Reward})) return {};
  return _webSockets.CompleteAchievement(key);
}

void AchievementsService::Complete(const AchievementClaim& claim) {
  for (AchievementModel& model : _models) {
    if (model.Key == claim.Key) model.Complete();
  }
  _analytics.Event(net::EventKey::AchievementGain, {{"key", claim.Key}});
  // A set, so an achievement completed twice is still counted once.
  _completed.insert(claim.Key);
  CountCompleted();
  _bus.Fire<SignalGoalsChanged>();
}

void AchievementsService::OnList(const SignalAchievementsListReply& signal) {
  if (!signal.Value.status.IsSuccess()) return;
  // Until the next reply arrives it isn't known which of the new models are done. If the
  // connection breaks in between, AskAgain sees this and repeats only the second question.
  _isProgressKnown = false;
  _webSockets.GetUsersAchievements();
  // Sorted as numbers, so "9" comes before "10", and equal numbers are both kept. The pointers
  // lead into the signal and are used only within this call.
  std::multimap<int, const Achievement*> inOrder;
  for (const Achievement& achievement : signal.Value.Achievements) {
    const std::optional<int> number = NumberOf(achievement.Key);
    if (number && *number != HiddenKey) inOrder.emplace(*number, &achievement);
  }
  _models.clear();
  for (const auto& [number, achievement] : inOrder) {
    AchievementModel& model = _models.emplace_back();
    model.Key = achievement->Key;
    model.RewardType = achievement->RewardType;
    model.Reward = achievement->Reward;
    model.Description = achievement->Description;
    for (const GameEvent& event : achievement->GameEvents) {
      model.Events.push_back({event.EventKey, event.LifeType, event.Count});
    }
  }
  _bus.Fire<SignalGoalsChanged>();
}

void AchievementsService::OnCompleted(const SignalCompletedAchievementsListReply& signal) {
  _isProgressKnown = true;
  // Added to what is known, not put in its place: an achievement completed here stays done even if
  // this reply doesn't list it.
  _completed.insert(signal.Value.Achievements.begin(), signal.Value.Achievements.end());
  CountCompleted();
  for (AchievementModel& model : _models) {
    if (_completed.contains(model.Key)) {
      model.Complete();
    } else if (!model.IsFollowed()) {
      Follow(model);
    }
  }
  _bus.Fire<SignalGoalsChanged>();
}

// Some counters begin anew, with each start or with a lost streak. What was reached then stays to be claimed.
void AchievementsService::Follow(AchievementModel& model) {
  const std::string reached = "game.achievementreached." + model.Key;
  // Read before following, so that one reached earlier can still be claimed though its counters
  // have gone back to 0.
  model.IsWaitComplete = _counters.GetKeyValue(EventLifeType::PlayerLife, reached) > 0;
  model.Follow(_counters, [this, reached] {
    _counters.AddValueCollector(EventLifeType::PlayerLife, reached, 1);
    // Saved at once, because the mark has to outlive the counters that led to it.
    _counters.SaveCollectors();
    _bus.Fire<SignalGoalsChanged>();
  });
}

// What was asked before the connection broke is lost.
void AchievementsService::AskAgain() {
  if (_models.empty()) {
    _webSockets.GetAllAchievement();
  } else if (!_isProgressKnown) {
    _webSockets.GetUsersAchievements();
  }
}

// There are achievements for achievements. Their counter follows the server, however often it says so.
void AchievementsService::CountCompleted() {
  constexpr const char* Counter = "game.allachievements.";
  const int counted = _counters.GetKeyValue(EventLifeType::PlayerLife, Counter);
  const int completed = static_cast<int>(_completed.size());
  // Only the difference is added: with 3 counted and 5 completed, 2 are. If the server lists no
  // more than were counted, nothing changes.
  if (counted < completed) _counters.AddValueAllCollectors(Counter, completed - counted);
}

}  // namespace quests
