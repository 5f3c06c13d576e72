/*
 * Sells for hard currency in two halves joined by the journal. BuyProduct checks the balance and
 * fires a confirmation alert, whose callback notes the purchase and sends the request. When
 * SignalBuyProduct arrives, OnSold books the noted entry, takes the price and fires the signal
 * that delivers the goods.
 */
#include "features/economy/inside/HardShopService.h"

#include "engine/EnumNames.h"
#include "features/economy/Payment.h"
#include "features/shop/PurchaseSignals.h"
#include "features/unit_shop/UnitShopContext.h"

namespace economy {

namespace {

// The server's key for it, and the analytics'.
std::string KeyOf(HardPlace place) {
  std::string key = engine::EnumName(place);
  for (char& c : key) c = static_cast<char>(std::tolower(c));
  return key;
}

}  // namespace

void HardShopService::Initialize() {
  _subscriptions += _bus.Subscribe<SignalBuyProduct>(this, &HardShopService::OnSold);
  // By then everything that delivers is there.
  _subscriptions += _timers.NextFrame([this] {
    // Only the delivery is made up for: unlike OnSold, this takes no currency and sends no event.
    for (const Purchase& purchase : _journal.Undelivered<Purchase>(Kind)) Deliver(purchase);
  });
}

bool HardShopService::BuyProduct(HardPlace place, const FractionalCurrency& price, const std::string& what) {
  if (!MayBuy(place, price)) return false;
  // Nothing is noted or sent before the player confirms. The callback owns a copy of the purchase,
  // since the arguments may be gone by then.
  _bus.Fire(shop::SignalConfirmPurchaseAlert{
      .NuvelPrice = price.Value, .SuccessCallback = [this, purchase = Purchase{place, price.Value, 0, what}] {
        _place = purchase.Place;
        // The request goes out only if the journal took the note, so that OnSold finds an entry to
        // book.
        if (_journal.Note(Kind, purchase)) _webSockets.BuySkill(KeyOf(purchase.Place));
      }});
  return true;
}

bool HardShopService::BuyProduct(unit_shop::UnitShopEntity& unit, HardPlace place,
                                 const FractionalCurrency& price, const std::string& what) {
  if (!MayBuy(place, price)) return false;
  _bus.Fire(shop::SignalConfirmPurchaseAlert{
      .ProductType = shop::EProductType::Cat,
      .NuvelPrice = price.Value,
      .SuccessCallback =
          [this, purchase = Purchase{place, price.Value, unit.Id().Value, what}] {
            _place = purchase.Place;
            if (!_journal.Note(Kind, purchase)) return;
            // The server sells cats by their price.
            _webSockets.BuyCat(0, purchase.Price.WholePart().To<std::int64_t>());
          },
      .UnitShopEntity = place == HardPlace::Shop ? &unit : nullptr});
  return true;
}

bool HardShopService::MayBuy(HardPlace place, const FractionalCurrency& price) {
  // The click is counted before the check, so attempts that fail it count too.
  _analytics.Event(net::EventKey::HardCountClick, {{"placement", KeyOf(place)}});
  return CurrencyCheck(price, false);
}

bool HardShopService::CurrencyCheck(const FractionalCurrency& price, bool isStablePrice) {
  // A stable price is only rounded, any other goes through the current coefficient.
  const core::Decimal hard =
      isStablePrice ? _prices.RoundValue(price.Value) : _prices.GetCalculatedValue(price.Value);
  return CheckBalance(_currencies, _bus, hard) && !IsWaiting();
}

// Takes the value as it stands, with no conversion and no journal; if the balance is too small, it
// stays untouched.
bool HardShopService::SubtractCurrency(const core::Decimal& value) {
  const FractionalCurrency price{ECurrencyType::Game, value};
  if (!_currencies.IsCanBuy(price)) return false;
  _currencies.Substraction(price);
  return true;
}

void HardShopService::OnSold(const SignalBuyProduct& signal) {
  // An answer without a matching entry neither charges nor delivers.
  const auto purchase = _journal.Book<Purchase>(signal.RequestId);
  if (!purchase) return;
  _analytics.Event(net::EventKey::HardCount, {{"placement", KeyOf(purchase->Place)}});
  // The journal holds the unconverted price, so it is converted here, with the coefficient of this
  // moment.
  _currencies.Substraction(
      FractionalCurrency{ECurrencyType::Game, _prices.GetCalculatedValue(purchase->Price)});
  Deliver(*purchase);
  if (_skillPurchases.Get(signal.SkillPurchaseKey).Type == ESkillPurchaseType::SpeedBoost) {
    _bus.Fire<SignalSpeedBoostActivate>();
  }
}

void HardShopService::Deliver(const Purchase& purchase) {
  _bus.Fire(SignalDebitHardPlace{purchase.Place, purchase.UnitId, purchase.What});
}

}  // namespace economy
