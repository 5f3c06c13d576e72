/*
 * Hands out what one-shot skills promise. AOneShotStrategy reads the record for the skill's id and
 * level and passes it to HandOut, which pays through a service or fires a signal. No skill entity
 * comes of it.
 */
#include "features/skills/inside/OneShotStrategies.h"

#include "features/economy/EarningUtils.h"
#include "features/economy/EconomySignals.h"

namespace skills {

using economy::ECurrencyType;

void DropBoxStrategy::HandOut(const DropBoxVariables& variables) {
  const board::EBoxType type = variables.GetBoxType();
  // An amount of zero or less queues nothing.
  for (int i = 0; i < variables.Amount; ++i) _boxes.CreateBoxForQueue(type);
}

void TimeTravelStrategy::HandOut(const TimeTravelVariables& variables) {
  if (!_earnings) return;
  economy::CurrencyVo earned = _earnings->FastForward(variables.Seconds);
  // Only the value is replaced; the currency stays the one FastForward named.
  if (earned.Value == 0) {
    earned.Value = economy::GetOffersTimeWrap(_income, _player.MaxUnitLevel().Value,
                                              std::chrono::seconds(variables.Seconds));
  }
  _currencies.Addition(earned);
}

void CurrencyAccrualStrategy::HandOut(const CurrencyAccrualVariables& variables) {
  // Amounts in Game are price units and go through NuvelUtils. The others lose their fraction, so
  // 2.7 pays 2.
  if (variables.CurrencyType == ECurrencyType::Game) {
    _currencies.Addition(
        economy::FractionalCurrency{ECurrencyType::Game, _nuvel.GetCalculatedValue(variables.Amount)});
  } else {
    _currencies.Addition(economy::CurrencyVo{variables.CurrencyType, variables.Amount.WholePart()});
  }
}

std::string CurrencyAccrualStrategy::Power(const CurrencyAccrualVariables& variables) {
  const bool isHard = variables.CurrencyType == ECurrencyType::Game;
  return "+" + (isHard ? _nuvel.GetCalculatedValue(variables.Amount) : variables.Amount).ToString();
}

void TimeTravelOfferStrategy::HandOut(const TimeTravelOfferVariables& variables) {
  // Adds no currency itself; the amount goes out with the signal.
  _bus.Fire(economy::SignalOfflineEarningClaimed{economy::GetOffersTimeWrap(
      _income, _player.MaxUnitLevel().Value, std::chrono::hours(variables.Hours))});
}

}  // namespace skills
