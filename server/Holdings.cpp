#include "server/Holdings.h"

#include "features/economy/HardCurrencyKeysDatabase.h"
#include "server/Journal.h"
#include "server/Rules.h"
#include "settings/Assets.h"

namespace server {

void Holdings::AddScience(std::int64_t amount) {
  _record.Science += amount;
  Save();
}

void Holdings::PayScience(std::int64_t price) {
  if (_record.Science < price) throw Refusal(net::ErrorCode::NotEnoughScience, "not enough science");
  _record.Science -= price;
  Save();
}

void Holdings::AddHard(const engine::Decimal& amount) {
  _record.Hard += amount;
  Save();
}

void Holdings::PayHard(const engine::Decimal& price, net::ErrorCode ifShort) {
  if (_record.Hard + _record.PHard < price) throw Refusal(ifShort, "not enough hard currency");
  const engine::Decimal first = std::min(price, _record.Hard);
  _record.Hard -= first;
  _record.PHard -= price - first;
  Save();
}

void AddHoldingsRules(Rules& rules) {
  const auto keys = settings::Load<economy::HardCurrencyKeysDatabase>();
  rules.Add(session::calls::GetMyBalancesWithRounding, [keys](Call& call, auto&, auto& reply) {
    using economy::EHardCurrencyType;
    const HoldingsRecord has = Holdings(call).Get();
    Journal(call).Repeat();
    reply.tickers = {{keys.GetKey(EHardCurrencyType::Hard), has.Hard},
                     {keys.GetKey(EHardCurrencyType::PHard), has.PHard},
                     {keys.GetKey(EHardCurrencyType::WHard), has.WHard},
                     {keys.GetKey(EHardCurrencyType::PwHard), has.PwHard},
                     {keys.GetKey(EHardCurrencyType::BHard), has.BHard}};
  });
}

}  // namespace server
