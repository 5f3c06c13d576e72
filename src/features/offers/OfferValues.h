#pragma once

#include "features/offers/OfferRecords.h"
#include "net/Values.h"

namespace offers {

struct OffersAndBonusesValue : net::AValue {
  std::vector<PermanentSkill> Bonuses;
  std::vector<std::string> Offers;  // the keys of those the player has now

  void Describe(engine::json::Fields& f) {
    AValue::Describe(f);
    f("Bonuses", Bonuses);
    f("Offers", Offers);
  }
};

}  // namespace offers
