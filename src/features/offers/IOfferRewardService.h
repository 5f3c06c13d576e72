#pragma once

#include "features/offers/OfferRecords.h"

namespace offers {

class IOfferRewardService {
 public:
  virtual ~IOfferRewardService() = default;
  // Gives the player the bonuses back that were bought for good.
  virtual void RestoreBonuses(const std::vector<PermanentSkill>& bonuses) = 0;
};

}  // namespace offers
