#include "features/streak/inside/StreakSaveService.h"

#include "features/account/AccountSignals.h"

namespace streak {

void StreakSaveService::Initialize() {
  // The server has told what is left of the balance.
  _journal.Undelivered<SavedStreak>(Kind);
  _subscriptions += _bus.Subscribe<SignalOnSaveStreak>(this, &StreakSaveService::OnSaveStreak);
  _subscriptions += _bus.Subscribe<net::SignalRequestEnded>(this, &StreakSaveService::OnRequestEnded);
  _subscriptions +=
      _bus.Subscribe<net::SignalConnectionOpened>([this](const net::SignalConnectionOpened& signal) {
        if (signal.IsOpen && std::exchange(_isOutdated, false)) AskForStreak();
      });
  _subscriptions += _bus.Subscribe<account::SignalOnSignUp>(this, &StreakSaveService::AskForStreak);
  _subscriptions += _bus.Subscribe<SignalOnCompletedDayAnimationEnd>(this, &StreakSaveService::AskForStreak);
}

void StreakSaveService::SaveStreak() {
  if (IsWaiting()) return;
  if (!_journal.Note(Kind, SavedStreak{_streak.DataEntity()->SaveStreakPrice().Value})) return;
  _decision = _webSockets.SaveStreak();
}

void StreakSaveService::RefuseToSaveStreak() {
  if (!IsWaiting()) _decision = _webSockets.RefusalToSaveStreak();
}

void StreakSaveService::OnSaveStreak(const SignalOnSaveStreak& signal) {
  const auto saved = _journal.Book<SavedStreak>(signal.Value.RequestId);
  if (saved)
    _currencies.Substraction(economy::FractionalCurrency{economy::ECurrencyType::Game, saved->Price});
}

void StreakSaveService::OnRequestEnded(const net::SignalRequestEnded& signal) {
  const bool isDecision = signal.Id == _decision;
  if (!isDecision && signal.Id != _question) return;
  (isDecision ? _decision : _question).clear();
  if (signal.IsLost && (!isDecision || !_webSockets.CheckConnection())) {
    _isOutdated = true;
  } else if (isDecision) {
    AskForStreak();
  } else if (signal.Status.IsSuccess()) {
    CountDay();
  }
}

// The server counts the day when it is asked for the wheel.
void StreakSaveService::CountDay() {
  const bool isOpen = _streak.CurrentDayEntity()->DayStatus().Value == EStreakDayStatus::NotCompleted;
  if (isOpen && !_streak.DataEntity()->IsStreakLost()) _webSockets.GetSpinRewards();
}

}  // namespace streak
