#pragma once

#include <string>

namespace economy {

class ISciencePurchaseService {
 public:
  virtual ~ISciencePurchaseService() = default;
  // Offers a pack to the player, who pays with hard currency.
  virtual void BuyScience(const std::string& key) = 0;
};

}  // namespace economy
