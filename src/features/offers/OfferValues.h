#pragma once

#include "features/offers/OfferRecords.h"
#include "net/Values.h"

namespace offers {

struct OffersAndBonusesValue : net::AValue {
  std::vector<PermanentSkill> Bonuses;
  std::vector<std::string> Offers;  // the keys of those the player has now

  JSON_FIELDS_WITH(AValue, Bonuses, Offers)
};

}  // namespace offers
