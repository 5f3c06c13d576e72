#pragma once

#include <functional>

#include "engine/IDevice.h"
#include "engine/Json.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "net/IWebSockets.h"

namespace shop {

struct StorePrice {
  engine::Decimal Price;
  std::string CurrencyCode;

  // "0.99 USD"
  std::string Text() const { return Price.ToString() + " " + CurrencyCode; }
};

// What the store charges, by product.
struct StorePrices {
  std::string CurrencyCode;
  std::map<std::string, engine::Decimal> Prices;

  JSON_FIELDS(CurrencyCode, Prices)
};

struct StoreSale {
  std::string Id;  // the server books each once
  int AppId = 0;
  std::string DeviceId;
  std::string ProductId;
};

// Stands in for the phone's store, which tells the game server of each sale by a road of its own. It takes no
// money: what the server books is sold, and the player hears of it as of any other change of his balances.
//
// A real store needs more. It asks the player first, so Buy can't say yet whether anything is sold. It may
// take a day until he has paid, and it gives money back, for which the server has to take back what it
// booked. By then somebody else may play on the device: the sale has to say who paid.
class PhoneStore {
 public:
  PhoneStore(const StorePrices& prices, engine::IDevice& device, net::IWebSockets& webSockets,
             engine::SignalBus& bus, engine::Timers& timers)
      : _prices(prices), _device(device), _webSockets(webSockets), _bus(bus), _timers(timers) {}

  // Called by whoever has started the game server in this process. Without it the store stays closed.
  void Open(std::function<void(const StoreSale&)> tellServer) { _tellServer = std::move(tellServer); }
  bool IsOpen() const { return _tellServer != nullptr; }

  // It may not know a product of the game's catalogue yet, or any more.
  bool Sells(const std::string& productId) const { return _prices.Prices.contains(productId); }
  // Throws for what the store doesn't sell.
  StorePrice GetPrice(const std::string& productId) const;

  static std::string NewSaleId();
  // SignalSaleBooked tells that the server has booked the sale with this id. False when nothing is sold: what
  // has just been bought isn't sold again until the balances have come, since nobody pays twice because he
  // tapped twice.
  bool Buy(const std::string& productId, const std::string& saleId = NewSaleId());

 private:
  const StorePrices& _prices;
  engine::IDevice& _device;
  net::IWebSockets& _webSockets;
  engine::SignalBus& _bus;
  engine::Timers& _timers;
  std::function<void(const StoreSale&)> _tellServer;
  std::string _justSold;  // the product
  engine::Subscription _rest;
  engine::Subscription _balances;
};

}  // namespace shop
