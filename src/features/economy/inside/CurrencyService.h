/*
 * Offers the balance operations on top of the currency entities and listens to three server
 * signals. It holds no amounts itself: each call looks the entity up again, so changes made by
 * other systems are seen at once. Initialize has to run before the first reply arrives.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/account/AccountSignals.h"
#include "features/economy/EconomySignals.h"
#include "features/economy/HardCurrencyKeysDatabase.h"
#include "features/economy/ICurrencyService.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/streak/StreakSignals.h"

namespace economy {

// Also takes over the balances that are the server's, when it tells them: what was changed here meanwhile is
// forgotten then.
class CurrencyService : public ICurrencyService, public engine::IInitializable {
 public:
  CurrencyService(engine::SignalBus& bus, CurrencyContext& currencies, profile::PlayerProfileContext& profile,
                  const HardCurrencyKeysDatabase& keys)
      : _bus(bus), _currencies(currencies), _profile(profile), _keys(keys) {}

  void Initialize() override;

  CurrencyEntity& GetCurrency(ECurrencyType type) override;
  CurrencyEntity& GetSubcurrency(EHardCurrencyType type) override;
  void SetCurrency(ECurrencyType type, const core::BigInteger& value) override;
  void Addition(const CurrencyVo& currency) override;
  void Addition(const FractionalCurrency& currency) override;
  void Substraction(const CurrencyVo& currency) override;
  void Substraction(const FractionalCurrency& currency) override;
  bool IsCanBuy(const CurrencyVo& price) override;
  bool IsCanBuy(const FractionalCurrency& price) override;

 private:
  // The amount is signed; both fractional overloads end here, so that Game and its part Hard can't
  // be changed separately through them.
  void Change(ECurrencyType type, const core::Decimal& amount);
  void OnUserInfo(const account::SignalUserInfo& signal);
  void OnStreak(const streak::SignalGetStreakInfo& signal);
  // Writes the parts of the hard currency, not Game or Wallet, which are sums of them.
  void OnBalances(const SignalBalancesWithRounding& signal);

  engine::SignalBus& _bus;
  CurrencyContext& _currencies;
  // Needed for the total of soft currency ever earned.
  profile::PlayerProfileContext& _profile;
  // Tells which subtype a server ticker belongs to.
  const HardCurrencyKeysDatabase& _keys;
  // Holds the subscriptions whose handlers are bound to this object.
  engine::Subscriptions _subscriptions;
};

}  // namespace economy
