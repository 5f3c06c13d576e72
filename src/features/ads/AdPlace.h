#pragma once

#include <variant>

#include "net/IAnalyticsWrapper.h"

namespace ads {

// Where the game offers a video.
class AdPlace {
 public:
  static const AdPlace NuvelEarnings, UpgradeUnit, OfflineEarning, SpeedBoost, BuyFreeUnit, MewBonus, Spin;

  explicit AdPlace(std::string place) : _place(std::move(place)) {}

  const std::string& Place() const { return _place; }
  bool operator==(const AdPlace&) const = default;
  // As analytics take it: "game.ufo" is {"game": "ufo"}, a name without a point stays a text.
  std::variant<std::string, net::EventParameters> GetEvent() const;

 private:
  std::string _place;
};

}  // namespace ads
