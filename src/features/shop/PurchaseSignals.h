#pragma once

#include <functional>

#include "engine/Numbers.h"
#include "features/economy/PurchaseSettings.h"
#include "net/Values.h"

namespace unit_shop {
class UnitShopEntity;
}

namespace shop {

enum class EProductType { Skill, Science, Lootbox, Cat };

// Asks the player whether to pay. The balance isn't checked again.
struct SignalConfirmPurchaseAlert {
  EProductType ProductType = EProductType::Skill;
  engine::Decimal NuvelPrice;  // in price units
  std::function<void()> SuccessCallback;
  const unit_shop::UnitShopEntity* UnitShopEntity = nullptr;  // the cat that the window shows
  std::optional<economy::ScienceExchangeVo> ScienceExchangeVo = {};
};

// The server has booked what the phone's store sold under this id. It may tell that again.
struct SignalSaleBooked {
  net::BaseValue Value;
};

}  // namespace shop
