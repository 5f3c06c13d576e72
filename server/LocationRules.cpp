/*
 * Answers where a player stands on the map, and moves him one level on at his request.
 */
#include "features/profile/LevelLocationsDatabase.h"
#include "server/Location.h"
#include "server/Rules.h"
#include "settings/Assets.h"

namespace server {

void AddLocationRules(Rules& rules) {
  rules.Add(session::calls::GetAdventureMapStats,
            [](Call& call, auto&, auto& reply) { reply.Level = call.Load<Location>().Level; });

  const int last = settings::Load<profile::LevelLocationsDatabase>().GetLastLocation().Id;
  rules.Add(session::calls::AdventureMapLevelUp, [last](Call& call, auto&, auto&) {
    auto location = call.Load<Location>();
    // The last location's id is the highest level: if it is 20, a player at 19 gets to 20, and one
    // at 20 is refused.
    if (location.Level >= last) throw Refusal(net::ErrorCode::NotAllowed, "there is no further location");
    ++location.Level;
    call.Save(location);
  });
}

}  // namespace server
