#include "features/quests/inside/QuestsService.h"

#include "engine/EnumNames.h"
#include "engine/Log.h"
#include "features/quests/inside/RewardServices.h"
#include "net/LostRequest.h"

namespace quests {

void QuestsService::Initialize() {
  _subscriptions += _bus.Subscribe<SignalQuestsReply>(this, &QuestsService::OnQuests);
  _subscriptions += _bus.Subscribe<SignalCompletedQuests>(this, &QuestsService::OnCompleted);
  _subscriptions +=
      _bus.Subscribe<net::SignalConnectionOpened>([this](const net::SignalConnectionOpened& signal) {
        if (signal.IsOpen) Ask();
      });
  AskAgainLater();  // the game asks at its start
  _subscriptions += _timers.Every(1, [this] { Refresh(); });
}

int QuestsService::GetQuestClaimCount(int statusLevel) const {
  return static_cast<int>(std::count_if(_models.begin(), _models.end(), [&](const QuestModel& quest) {
    return quest.CanClaim() && quest.StatusLevel <= statusLevel;
  }));
}

std::optional<core::TimeSpan> QuestsService::TimeLeft() const {
  if (_end == 0) return std::nullopt;
  return core::TimeSpan(std::max<std::int64_t>(0, _end - _time.NetworkTimeMM().Value()));
}

std::string QuestsService::Claim(int id) {
  const auto quest = std::find_if(_models.begin(), _models.end(), [&](const QuestModel& model) {
    return model.Id == id && model.CanClaim();
  });
  if (quest == _models.end()) return {};
  if (!_journal.Note(Kind, QuestClaim{id, quest->QuestRewardId, quest->Reward, _end})) return {};
  return _webSockets.CompleteTask(id);
}

void QuestsService::Complete(const QuestClaim& claim) {
  for (QuestModel& quest : _models) {
    if (quest.Id == claim.Id && claim.EndDateMM == _end) quest.Complete();
  }
  const int statusLevel = _rewards.GetQuestRewardById(claim.QuestRewardId).StatusLevel;
  _analytics.Event(net::EventKey::QuestCompleted,
                   {{"statuslevel" + std::to_string(statusLevel),
                     "reward" + std::to_string(claim.QuestRewardId) + "type" + std::to_string(claim.Id)}});
  _bus.Fire<SignalGoalsChanged>();
}

void QuestsService::OnQuests(const SignalQuestsReply& signal) {
  if (!signal.Value.status.IsSuccess()) return;
  _isProgressKnown = false;
  _models.clear();
  _end = signal.Value.EndDateMM;
  Ask();
  for (const CurrentTask& task : signal.Value.Tasks) {
    try {
      Add(task);
    } catch (const std::out_of_range& error) {
      engine::Log::Error(std::string("[QuestsService] A quest is left out: ") + error.what());
    }
  }
  _bus.Fire<SignalGoalsChanged>();
}

void QuestsService::Add(const CurrentTask& task) {
  const QuestVo& quest = _quests.GetQuest(task.QuestId);
  const QuestRewardVo& reward = _rewards.GetQuestRewardById(task.QuestRewardId);
  if (!TaskRewardService::Pays(reward.RewardType)) {
    throw std::out_of_range("nothing pays " + engine::EnumName(reward.RewardType));
  }
  QuestModel& model = _models.emplace_back();
  model.Id = task.QuestId;
  model.QuestRewardId = task.QuestRewardId;
  model.Reward = task.RewardAmount;
  model.StatusLevel = reward.StatusLevel;
  for (const QuestEventVo& event : quest.Events) {
    model.Events.push_back({event.EventKey, event.EventLifeKey, event.EventCount});
  }
}

// By now a new day's counters are empty.
void QuestsService::OnCompleted(const SignalCompletedQuests& signal) {
  _isProgressKnown = true;
  const std::vector<int>& completed = signal.Reply.Tasks;
  for (QuestModel& quest : _models) {
    if (std::find(completed.begin(), completed.end(), quest.Id) != completed.end()) {
      quest.Complete();
    } else if (!quest.IsFollowed()) {
      if (quest.Id == StreakQuest) CountStreakDay(quest);
      quest.Follow(_counters, [this] { _bus.Fire<SignalGoalsChanged>(); });
    }
  }
  _bus.Fire<SignalGoalsChanged>();
}

// The day of the streak may have been completed on another device, or before its counters began.
void QuestsService::CountStreakDay(const QuestModel& quest) {
  if (!_player.IsAuthorized()) return;
  const streak::DayStreakEntity* today = _streak.CurrentDayEntity();
  const bool isCompleted = today && today->DayStatus().Value == streak::EStreakDayStatus::Completed;
  const std::int64_t day = _time.NetworkTimeS().Value() / std::chrono::seconds(std::chrono::days(1)).count();
  if (!isCompleted && _player.StreakRewardDay().Value != day) return;
  for (const GoalEvent& event : quest.Events) _counters.AddValueAllCollectors(event.Key, 1);
}

void QuestsService::Refresh() {
  if (_end == 0 || _time.NetworkTimeMM().Value() <= _end) return;
  _end = 0;
  Ask();
}

void QuestsService::Ask() {
  if (_end == 0) {
    _webSockets.GetCurrentTasks();
  } else if (!_isProgressKnown) {
    _webSockets.GetCompletedTasks();
  } else {
    return;
  }
  AskAgainLater();
}

void QuestsService::AskAgainLater() {
  _again = _timers.After(net::AskAgainAfter(_random), [this] { Ask(); });
}

}  // namespace quests
