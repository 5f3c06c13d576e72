#include "features/shop/PhoneStore.h"

#include <QUuid>

namespace shop {

StorePrice PhoneStore::GetPrice(const std::string& productId) const {
  return {_prices.Prices.at(productId), _prices.CurrencyCode};
}

std::string PhoneStore::NewSaleId() {
  return QUuid::createUuid().toString(QUuid::WithoutBraces).toStdString();
}

void PhoneStore::Buy(const std::string& productId, const std::string& saleId) {
  if (!IsOpen()) return;
  _tellServer({.Id = saleId, .AppId = _webSockets.AppId(), .DeviceId = _device.Id(), .ProductId = productId});
}

}  // namespace shop
