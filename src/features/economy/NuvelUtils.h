#pragma once

#include "engine/Numbers.h"
#include "engine/Streams.h"

namespace economy {

// Prices in hard currency. Settings and replies state them in a unit of their own, and the server says how
// much hard currency one unit is at the moment. So convert late, when a price is shown, checked or paid.
class NuvelUtils {
 public:
  // The hard currency for an amount in price units.
  engine::Decimal GetCalculatedValue(const engine::Decimal& value) const {
    return RoundValue(value * _coefficient);
  }
  // An amount that is in hard currency already. Digits too many are cut off, never rounded up.
  engine::Decimal RoundValue(const engine::Decimal& value) const;
  // A text from the server. Throws std::invalid_argument.
  static engine::Decimal ToDecimal(std::string text);

  // What can't be right is ignored, and the last good value stays.
  void UpdateSettings(const engine::Decimal& coefficient, int roundingAccuracy);

  // Calls back at once and after each update, also one that changes nothing.
  template <class TCallback>
  engine::Subscription OnUpdate(TCallback callback) {
    engine::Subscription subscription =
        _updates.Subscribe([callback](const engine::Decimal&) mutable { callback(); });
    callback();
    return subscription;
  }

 private:
  engine::Decimal _coefficient{1, 5};
  int _roundingAccuracy = 2;
  engine::Subject<engine::Decimal> _updates;
};

}  // namespace economy
