/*
 * Runs the streak window in two layouts: the plain one with back button and timer, and the
 * celebration of a completed day, where a counter rolls to the new length. A successful reward
 * starts the celebration, which opens the window itself. The close button ends it and fires
 * SignalOnCompletedDayAnimationEnd, on which the reward screen opens. In between, _isCelebrating
 * keeps OnShow from bringing the plain layout back.
 */
#include "features/streak/view/StreakController.h"

#include "core/StringExtensions.h"
#include "ui/WindowSignals.h"

namespace streak {

using engine::EEase;
using engine::Tween;

void StreakController::Initialize() {
  _subscriptions += View.BackButton.OnClick([this] { ui::BackWindow(_bus); });
  _subscriptions += View.CloseRewardButton.OnClick([this] { EndCompletedDayAnimation(); });
  _subscriptions +=
      _bus.Subscribe<SignalOnStreakRewardSuccess>(this, &StreakController::StartCompletedDayAnimation);
  // Skipping a closed window loses nothing, since OnShow writes the same texts anew.
  const auto showAgain = [this] {
    if (IsActive()) ShowRewards();
  };
  _subscriptions += _bus.Subscribe<ui::SignalLanguageChanged>(showAgain);
  _subscriptions += _bus.Subscribe<SignalGetStreakInfo>(showAgain);
}

void StreakController::InitializeStreak(DayStreakEntity& data) {
  View.Duration.Relink(data);
  View.Timer.Relink(data);
}

void StreakController::OnShow() {
  if (!_isCelebrating) SetState(true);
  ShowRewards();
}

void StreakController::SetState(bool isDefault) {
  View.BackButton.SetActive(isDefault);
  View.ActiveStreakDuration.SetActive(isDefault);
  View.TimerContainer.SetActive(isDefault);
  View.ScrollableDaysCounter.SetActive(!isDefault);
  View.ScrollableDaysCounter.SetFill(0);
  View.CloseRewardButton.SetActive(!isDefault);
  // The flag becomes a scale of 1 or 0: a celebration starts with both at nothing, and its tween
  // grows them.
  View.HeaderContainer.SetScale(isDefault);
  View.StreakRewardTexts.SetScale(isDefault);
  View.DayImage.Set(_styles.GetStatusSprite(EStreakDayStatus::NotCompleted));
}

void StreakController::ShowRewards() {
  const DayStreakEntity* data = _streak.DataEntity();
  if (!data) return;
  const int status = data->StatusDaysLeft().Value;
  View.StatusRewardText.Set(core::Format(
      _texts.Find(status == 0 ? "UI.DayStreak.StatusReward.Today" : "UI.DayStreak.StatusReward.Format"),
      {std::to_string(status)}));
  const int income = data->IncomeDaysLeft().Value;
  // Below zero the line is emptied, while 0 still has a text of its own for today.
  if (income < 0) return View.IncomeRewardText.Set("");
  View.IncomeRewardText.Set(core::Format(
      _texts.Find(income == 0 ? "UI.DayStreak.OfflineIncome.Today" : "UI.DayStreak.OfflineIncome.Format"),
      {data->IncomeReward().Value, std::to_string(income)}));
}

void StreakController::StartCompletedDayAnimation(const SignalOnStreakRewardSuccess& reward) {
  const DayStreakEntity* today = _streak.CurrentDayEntity();
  if (!today) return;
  // With 5 days in the signal the counter rolls from 4 to 5.
  View.OldStreakDaysAmount.Set(std::to_string(reward.Days - 1));
  View.NewStreakDaysAmount.Set(std::to_string(reward.Days));
  // Must be set before the window opens, or OnShow would undo the celebration's layout.
  _isCelebrating = true;
  SetState(false);
  ui::OpenWindow<StreakWindow>(_bus);

  // The day is copied and the item looked up at each use, so the delayed steps hold no reference
  // to an item that the calendar may have replaced meanwhile.
  const auto item = [this, day = today->DayOfWeek().Value]() -> StreakCalendarItemView& {
    return View.Calendar->Days.GetDay(day);
  };
  const auto show = [this, item](EStreakDayStatus status) {
    item().DayStatusImage.Set(_styles.GetStatusSprite(status));
  };
  show(EStreakDayStatus::NotCompleted);  // after a saved streak it counts already
  const double seconds = _animation.StreakCounterMoveDuration;
  const auto grow = [seconds](ui::Node& node) {
    return Tween(0.0, 1.0, seconds, [&node](double scale) { node.SetScale(scale); });
  };
  const auto roll = [this](double rolled) { View.ScrollableDaysCounter.SetFill(rolled); };
  Tween celebration(0.0, 1.0, seconds, roll, EEase::InExpo);
  celebration.Then([this] {
    View.DayImage.Set(_styles.GetStatusSprite(EStreakDayStatus::Completed));
    View.DayFire.Burst();
    _vibration.StartVibration(ui::EVibrationType::Long);
  });
  celebration.Wait(1).Append(grow(View.StreakRewardTexts)).Join(grow(View.HeaderContainer));
  celebration.Then([item] { item().FireAnimation.Burst(); }).Wait(0.2);
  celebration.Then([show] { show(EStreakDayStatus::Completed); });
  _celebration = _tweens.Play(std::move(celebration));
}

// Ends the tween even if it is still running. The flag is cleared so that the next OnShow restores
// the plain layout, and the signal comes last, after the request to close this window.
void StreakController::EndCompletedDayAnimation() {
  _celebration.End();
  _isCelebrating = false;
  ui::CloseWindow<StreakWindow>(_bus);
  _bus.Fire<SignalOnCompletedDayAnimationEnd>();
}

}  // namespace streak
