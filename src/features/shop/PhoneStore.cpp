/*
 * Reads prices, makes sale ids and starts purchases, holding back a repeat of the product just
 * sold.
 */
#include "features/shop/PhoneStore.h"

#include <QUuid>

#include "features/economy/EconomySignals.h"

namespace shop {

StorePrice PhoneStore::GetPrice(const std::string& productId) const {
  return {_prices.Prices.at(productId), _prices.CurrencyCode};
}

std::string PhoneStore::NewSaleId() {
  return QUuid::createUuid().toString(QUuid::WithoutBraces).toStdString();
}

bool PhoneStore::Buy(const std::string& productId, const std::string& saleId) {
  // Another product passes at once and takes the place of the remembered one.
  if (!IsOpen() || productId == _justSold) return false;
  _justSold = productId;
  const auto restFor = [this](double seconds) {
    _rest = _timers.After(seconds, [this] { _justSold.clear(); });
  };
  // Twenty seconds at most, unless a balance update comes first and shortens the wait to one
  // second.
  restFor(20);
  // They may be quicker than a finger that taps twice.
  _balances = _bus.Subscribe<economy::SignalBalancesWithRounding>([restFor] { restFor(1); });
  _tellServer({.Id = saleId, .AppId = _webSockets.AppId(), .DeviceId = _device.Id(), .ProductId = productId});
  return true;
}

}  // namespace shop
