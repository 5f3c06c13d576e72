#pragma once

#include "features/economy/CurrencyVo.h"

namespace bonuses {

// How the player takes what was earned: as it is, or multiplied for a video or for hard currency.
enum class OfflineEarningType { None, Ads, Hard };

// Offers the player what his cats have earned while he was away. Each absence is paid once.
class IOfflineEarningManager {
 public:
  virtual ~IOfflineEarningManager() = default;
  // What is offered and not yet taken, 0 for nothing.
  virtual economy::CurrencyVo OfflineEarnings() const = 0;
  virtual void CalculateOfflineEarning() = 0;
  // Pays and closes the offer. False when there is none.
  virtual bool ConfirmEarning(OfflineEarningType type) = 0;

  // Names the offer for a purchase, whose answer may come when it is gone.
  virtual std::string Receipt() const = 0;

  bool HasOffer() const { return OfflineEarnings().Value > 0; }
};

}  // namespace bonuses
