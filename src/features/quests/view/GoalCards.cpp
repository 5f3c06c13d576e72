#include "features/quests/view/GoalCards.h"

#include "features/quests/inside/DisplayEventStrategies.h"
#include "ui/NotificationSignals.h"
#include "ui/PopupSignals.h"

namespace quests {

void GoalCards::Initialize() {
  _end = _bus.Subscribe<net::SignalRequestEnded>([this](const net::SignalRequestEnded& signal) {
    if (signal.Id == _request && !signal.Status.IsSuccess()) OnFailed(signal);
  });
}

void GoalCards::OnFailed(const net::SignalRequestEnded& claim) {
  using net::ErrorCode;
  // Claimed on another device, or not in the server's list any more: trying again can't help.
  switch (claim.Status.Code()) {
    case ErrorCode::TaskCompleted:
    case ErrorCode::TaskIsOutOfDate:
    case ErrorCode::NoSuchTask:
      _webSockets.GetCurrentTasks();
      break;
    case ErrorCode::AchievementCompleted:
      _webSockets.GetUsersAchievements();
      break;
    case ErrorCode::NoSuchAchievement:
      _webSockets.GetAllAchievement();
      break;
    default:
      // The reward of a lost one comes when the server repeats its success.
      if (!claim.IsLost) return _bus.Fire(net::SignalWebsocketsError{claim.Status});
      _bus.Fire(ui::SignalGameplayNotification{"Error.UnknownError"});
  }
  _bus.Fire<ui::SignalCloseWaiting>();
}

void GoalCards::Fill(QuestAchievementView& card, const Goal& goal, const Reward& reward,
                     std::function<void()> road, std::function<std::string()> claim) {
  card.Listening.Clear();
  card.PremiumBack.ClearColor();
  card.RewardImage.Set(_icons.Get(reward.Icon));
  card.RewardText.Set("+" + reward.Text);
  card.LockButton.SetActive(false);
  card.ClaimButton.SetActive(goal.CanClaim());
  card.Progress.SetActive(!goal.CanClaim());
  card.GoButton.SetActive(!goal.CanClaim() && road);
  // The list may change below the finger, which then leaves a card that shows another goal.
  card.Listening += card.ClaimButton.Pointer().Down.Add(
      [this, claim = std::move(claim)](const ui::PointerEvent&) { _pressed = claim; });
  card.Listening += card.ClaimButton.OnClick([this] { Claim(); });
  if (road) card.Listening += card.GoButton.OnClick(std::move(road));

  if (goal.Events.empty()) return;
  const GoalEvent event = goal.Events.front();
  const auto show = [this, &card, event](const std::string&, int value) {
    card.ProgressText.Set(GetValues(event, value));
    card.SliderProgress.SetFill(std::min(1.0, static_cast<double>(value) / std::max(1, event.Count)));
  };
  card.Listening += _counters.Subscribe(event.LifeType, event.Key, show);
  show(event.Key, _counters.GetKeyValue(event.LifeType, event.Key));
}

void GoalCards::Claim() {
  _hardCurrency.UseHardCurrency([this] {
    _request = _pressed();
    if (_request.empty()) return;
    _bus.Fire<ui::SignalOpenWaiting>();
    _vibration.StartVibration(ui::EVibrationType::Short);
  });
}

std::string GoalCards::GetValues(const GoalEvent& event, int value) const {
  for (const IDisplayEventStrategy* strategy : _strategies) {
    if (strategy->EventName() == event.Key) return strategy->GetValues(value, event.Count);
  }
  return DefaultDisplayEventStrategy().GetValues(value, event.Count);
}

}  // namespace quests
