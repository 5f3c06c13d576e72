/*
 * Keeps the streak up to date by asking the server, and sends the player's decision on a lost one.
 * The end of a decision leads to a question, and the question is repeated by a timer until a
 * successful one finds that today isn't open. The ids in _decision and _question tell which
 * request has ended, and while either is set no new decision goes out.
 */
#include "features/streak/inside/StreakSaveService.h"

#include "features/account/AccountSignals.h"
#include "features/streak/view/StreakSaveController.h"
#include "net/LostRequest.h"
#include "ui/WindowSignals.h"

namespace streak {

void StreakSaveService::Initialize() {
  // The server has told what is left of the balance.
  _journal.Undelivered<SavedStreak>(Kind);
  _subscriptions += _bus.Subscribe<SignalOnSaveStreak>(this, &StreakSaveService::OnSaveStreak);
  _subscriptions += _bus.Subscribe<net::SignalRequestEnded>(this, &StreakSaveService::OnRequestEnded);
  _subscriptions +=
      _bus.Subscribe<net::SignalConnectionOpened>([this](const net::SignalConnectionOpened& signal) {
        if (signal.IsOpen && _again.IsActive()) AskForStreak();
      });
  _subscriptions += _bus.Subscribe<account::SignalOnSignUp>(this, &StreakSaveService::AskForStreak);
  _subscriptions += _bus.Subscribe<SignalOnCompletedDayAnimationEnd>(this, &StreakSaveService::AskForStreak);
  if (IsDayOpen()) AskAgainLater();
}

void StreakSaveService::AskForStreak() {
  // The new id replaces the former one, so the end of an earlier question no longer matches in
  // OnRequestEnded.
  _question = _webSockets.GetStreakInfo();
  AskAgainLater();
}

void StreakSaveService::AskAgainLater() {
  _again = _timers.After(net::AskAgainAfter(_random), [this] { AskForStreak(); });
}

void StreakSaveService::SaveStreak() {
  if (IsWaiting()) return;
  // Noted before it is sent, with the price of this moment, which OnSaveStreak later charges. If
  // the note fails, nothing is sent. The data entity must exist by now.
  if (!_journal.Note(Kind, SavedStreak{_streak.DataEntity()->SaveStreakPrice().Value})) return;
  _decision = _webSockets.SaveStreak();
}

void StreakSaveService::RefuseToSaveStreak() {
  if (!IsWaiting()) _decision = _webSockets.RefusalToSaveStreak();
}

void StreakSaveService::OnSaveStreak(const SignalOnSaveStreak& signal) {
  const auto saved = _journal.Book<SavedStreak>(signal.Value.RequestId);
  // Without a note for this request neither the balance nor the window changes.
  if (!saved) return;
  _currencies.Substraction(economy::FractionalCurrency{economy::ECurrencyType::Game, saved->Price});
  ui::CloseWindow<StreakSaveWindow>(_bus);
}

void StreakSaveService::OnRequestEnded(const net::SignalRequestEnded& signal) {
  if (signal.Id == _decision) {
    _decision.clear();
    // Asked whether the decision succeeded or failed, and IsWaiting then holds until this question
    // ends too.
    AskForStreak();
  } else if (signal.Id == _question) {
    _question.clear();
    // The timer set by AskAgainLater is still running and will repeat the question.
    if (!signal.Status.IsSuccess()) return;
    // The server counts the day when it is asked for the wheel.
    if (IsDayOpen()) {
      _webSockets.GetSpinRewards();
    } else {
      _again.End();
    }
  }
}

bool StreakSaveService::IsDayOpen() const {
  const DayStreakEntity* today = _streak.CurrentDayEntity();
  // Without a current day there has been no reply, and the day counts as not open. DataEntity
  // needs no check after that, as DayStreakService creates it before it sets a current day.
  return today && today->DayStatus().Value == EStreakDayStatus::NotCompleted &&
         !_streak.DataEntity()->IsStreakLost();
}

}  // namespace streak
