#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/economy/ICurrencyService.h"
#include "features/streak/DayStreakContext.h"
#include "features/streak/StreakSignals.h"
#include "net/Journal.h"

namespace streak {

// Asks the server for the streak whenever it may have changed, and saves a lost one or gives it up.
class StreakSaveService : public engine::IInitializable {
 public:
  StreakSaveService(engine::SignalBus& bus, net::IWebSockets& webSockets, net::Journal& journal,
                    DayStreakContext& streak, economy::ICurrencyService& currencies)
      : _bus(bus), _webSockets(webSockets), _journal(journal), _streak(streak), _currencies(currencies) {}

  void Initialize() override;

  void AskForStreak() { _question = _webSockets.GetStreakInfo(); }
  // For hard currency.
  void SaveStreak();
  void RefuseToSaveStreak();
  // Until it is known what came of it.
  bool IsWaiting() const { return !_decision.empty() || !_question.empty(); }

 private:
  static constexpr const char* Kind = "streak";  // in the journal
  struct SavedStreak {
    core::Decimal Price;
    void Describe(engine::json::Fields& f) { f("Price", Price); }
  };

  void OnSaveStreak(const SignalOnSaveStreak& signal);
  void OnRequestEnded(const net::SignalRequestEnded& signal);
  void CountDay();

  engine::SignalBus& _bus;
  net::IWebSockets& _webSockets;
  net::Journal& _journal;
  DayStreakContext& _streak;
  economy::ICurrencyService& _currencies;
  // The ids of requests without an answer so far.
  std::string _decision;
  std::string _question;
  bool _isOutdated = false;  // an answer was lost: ask when there is a connection again
  engine::Subscriptions _subscriptions;
};

}  // namespace streak
