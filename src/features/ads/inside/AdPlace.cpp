/*
 * Defines the places that offer a video and turns their names into analytics events.
 */
#include "features/ads/AdPlace.h"

#include <sstream>
#include <stdexcept>

namespace ads {

// Constants of other source files may be initialized before these, so they must not copy them.
const AdPlace AdPlace::NuvelEarnings("nuvelearnings.video");
const AdPlace AdPlace::UpgradeUnit("game.upgrade");
const AdPlace AdPlace::OfflineEarning("game.offlineearning");
const AdPlace AdPlace::SpeedBoost("game.speedboost");
const AdPlace AdPlace::BuyFreeUnit("game.shopbuy");
const AdPlace AdPlace::MewBonus("game.ufo");
const AdPlace AdPlace::Spin("game.spin");

std::variant<std::string, net::EventParameters> AdPlace::GetEvent() const {
  std::vector<std::string> parts;
  std::istringstream text(_place);
  for (std::string part; std::getline(text, part, '.');) {
    // Empty parts are dropped, so "game..ufo" still gives {"game": "ufo"}, while ".ufo" has one
    // part and is returned whole, point included; "a.b.c" throws.
    if (!part.empty()) parts.push_back(part);
  }
  if (parts.size() > 2) throw std::invalid_argument("[AdPlace] Event keys more 2! Event: " + _place);
  if (parts.size() < 2) return _place;
  return net::EventParameters{{parts[0], parts[1]}};
}

}  // namespace ads
