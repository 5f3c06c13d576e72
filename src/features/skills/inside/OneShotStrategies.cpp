#include "features/skills/inside/OneShotStrategies.h"

#include "features/economy/EarningUtils.h"
#include "features/economy/EconomySignals.h"

namespace skills {

using economy::ECurrencyType;

void DropBoxStrategy::HandOut(const DropBoxVariables& variables) {
  const board::EBoxType type = variables.GetBoxType();
  for (int i = 0; i < variables.Amount; ++i) _boxes.CreateBoxForQueue(type);
}

void TimeTravelStrategy::HandOut(const TimeTravelVariables& variables) {
  if (_earnings) _currencies.Addition(_earnings->FastForward(variables.Seconds));
}

void CurrencyAccrualStrategy::HandOut(const CurrencyAccrualVariables& variables) {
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
  _bus.Fire(economy::SignalOfflineEarningClaimed{
      economy::GetOffersTimeWrap(_income, _player.MaxUnitLevel().Value, variables.Hours)});
}

}  // namespace skills
