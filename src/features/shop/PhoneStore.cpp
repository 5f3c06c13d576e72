#include "features/shop/PhoneStore.h"

#include <QUuid>

namespace shop {

std::string PhoneStore::PriceOf(const std::string& productId) const {
  const auto price = _prices.Prices.find(productId);
  return price == _prices.Prices.end() ? "" : price->second;
}

void PhoneStore::Buy(const std::string& productId) {
  if (!IsOpen()) return;
  _tellServer({.Id = QUuid::createUuid().toString(QUuid::WithoutBraces).toStdString(),
               .AppId = _webSockets.AppId(),
               .DeviceId = _device.Id(),
               .ProductId = productId});
}

}  // namespace shop
