#pragma once

#include "core/Random.h"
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
                    DayStreakContext& streak, economy::ICurrencyService& currencies, engine::Timers& timers,
                    core::Random& random)
      : _bus(bus),
        _webSockets(webSockets),
        _journal(journal),
        _streak(streak),
        _currencies(currencies),
        _timers(timers),
        _random(random) {}

  void Initialize() override;

  void AskForStreak();
  // For hard currency.
  void SaveStreak();
  void RefuseToSaveStreak();
  // Until it is known what came of it.
  bool IsWaiting() const { return !_decision.empty() || !_question.empty(); }

 private:
  static constexpr const char* Kind = "streak";  // in the journal
  struct SavedStreak {
    core::Decimal Price;
    JSON_FIELDS(Price)
  };

  void OnSaveStreak(const SignalOnSaveStreak& signal);
  void OnRequestEnded(const net::SignalRequestEnded& signal);
  void AskAgainLater();
  // It isn't counted yet, and could be.
  bool IsDayOpen() const;

  engine::SignalBus& _bus;
  net::IWebSockets& _webSockets;
  net::Journal& _journal;
  DayStreakContext& _streak;
  economy::ICurrencyService& _currencies;
  engine::Timers& _timers;
  core::Random& _random;
  // The ids of requests without an answer so far.
  std::string _decision;
  std::string _question;
  engine::Subscription _again;  // until the server has answered, and the day is counted
  engine::Subscriptions _subscriptions;
};

}  // namespace streak
