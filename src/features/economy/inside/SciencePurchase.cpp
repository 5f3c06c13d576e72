/*
 * Exchanges hard currency for science. BuyScience creates an action once the authorization is
 * passed, the check system destroys it if the balance is short, and the purchase system turns what
 * is left into a confirmation alert. Order then notes the purchase and sends the request, and
 * OnSold settles both balances.
 */
#include "features/economy/inside/SciencePurchase.h"

#include "features/economy/Payment.h"
#include "features/shop/PurchaseSignals.h"
#include "ui/NotificationSignals.h"
#include "ui/PopupSignals.h"

namespace economy {

namespace {

// What the journal keeps: only that there was a purchase, since both balances are the server's.
struct Pack {
  std::string Key;
  JSON_FIELDS(Key)
};
constexpr const char* Kind = "science";

}  // namespace

void SciencePurchaseService::Initialize() {
  _subscriptions += _bus.Subscribe<SignalOnBuyScience>(this, &SciencePurchaseService::OnSold);
  _subscriptions += _bus.Subscribe<net::SignalRequestEnded>([this](const net::SignalRequestEnded& signal) {
    // The signal tells of other requests too, so only the loss of the last order closes the
    // window.
    if (!signal.IsLost || signal.Id != _request) return;
    _bus.Fire<ui::SignalCloseWaiting>();
    _bus.Fire(ui::SignalGameplayNotification{"Error.UnknownError"});
  });
  // Unlike in HardShopService, nothing is fired for the entries returned.
  _journal.Undelivered<Pack>(Kind);
}

void SciencePurchaseService::BuyScience(const std::string& key) {
  _hardCurrency.UseHardCurrency([this, key] { _actions.CreateEntity().AddBuyScience(key); });
}

void SciencePurchaseService::Order(const std::string& key) {
  // Without a note there is no request and no waiting window.
  if (!_journal.Note(Kind, Pack{key})) return;
  _request = _webSockets.BuyScience(key);
  // Closed again by OnSold or by the handler of the lost request.
  _bus.Fire<ui::SignalOpenWaiting>();
}

void SciencePurchaseService::OnSold(const SignalOnBuyScience& signal) {
  // An answer without an entry must not touch the balances.
  if (!_journal.Book<Pack>(signal.Value.RequestId)) return;
  _bus.Fire<ui::SignalCloseWaiting>();
  // The price is converted by the coefficient, the reward is added as it comes.
  _currencies.Substraction(
      FractionalCurrency{ECurrencyType::Game, _prices.GetCalculatedValue(signal.Value.Price)});
  _currencies.Addition(CurrencyVo{ECurrencyType::Science, signal.Value.Reward});
  _bus.Fire<SignalScienceBought>();
}

void CheckHardOnSciencePurchaseSystem::Execute(core::ActionEntity& action) {
  const core::Decimal price = _prices.GetCalculatedValue(_packs.GetByName(action.BuyScience().Name).Price);
  // The destroyed mark makes the filter of SciencePurchaseSystem skip this action.
  if (!CheckBalance(_currencies, _bus, price)) action.IsDestroyed(true);
}

void SciencePurchaseSystem::Execute(core::ActionEntity& action) {
  action.IsDestroyed(true);
  const ScienceExchangeVo& pack = _packs.GetByName(action.BuyScience().Name);
  // The alert gets the unconverted price, and the callback its own copy of the key.
  _bus.Fire(
      shop::SignalConfirmPurchaseAlert{.ProductType = shop::EProductType::Science,
                                       .NuvelPrice = pack.Price,
                                       .SuccessCallback = [this, key = pack.Key] { _service.Order(key); },
                                       .ScienceExchangeVo = pack});
}

}  // namespace economy
