/*
 * Registers the server's handler for BalanceConvert, which checks the request and then moves the
 * amount into or out of the wallet through Holdings.
 */
#include "server/Holdings.h"
#include "server/Rules.h"

namespace server {

void AddWalletRules(Rules& rules) {
  rules.Add(session::calls::BalanceConvert, [](Call& call, auto& params, auto& reply) {
    using settings::EDepositCurrencyType;
    if (params.amount <= 0) throw Refusal(net::ErrorCode::AmountLessThanOne, "nothing to move");
    if (params.fromCurrency == params.toCurrency) {
      throw Refusal(net::ErrorCode::InvalidCurrencyType, "both sides are the same");
    }
    // Built only after both checks have passed, so a refused request never gets as far as the
    // holdings.
    Holdings holdings(call);
    if (params.toCurrency == EDepositCurrencyType::WALLET) {
      holdings.MoveToWallet(params.amount);
    } else {
      holdings.MoveToGame(params.amount);
    }
    reply.isBalanceConverted = true;
  });
}

}  // namespace server
