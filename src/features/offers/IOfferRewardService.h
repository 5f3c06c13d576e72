#pragma once

#include "core/BigDecimal.h"
#include "features/offers/OfferRecords.h"

namespace offers {

struct OfferItemVo;

class IOfferRewardService {
 public:
  virtual ~IOfferRewardService() = default;
  // What the player has just bought. `coins` are what GetCoins said at the tap, or 0 when nobody knows.
  virtual void CreditOfferRewards(const std::string& offerKey, const core::BigInteger& coins) = 0;
  // The same when the server has told its part already: only what this device alone keeps.
  virtual void CreditWhatIsKeptHere(const std::string& offerKey, const core::BigInteger& coins) = 0;
  // What the hours of income in it are worth at the moment.
  virtual core::BigInteger GetCoins(const OfferItemVo& item) = 0;
  // How much it is, in the unit of its text.
  virtual core::Decimal GetOfferIterRewardAmount(const OfferItemVo& item) = 0;
  // Gives the player the bonuses back that were bought for good.
  virtual void RestoreBonuses(const std::vector<PermanentSkill>& bonuses) = 0;
};

}  // namespace offers
