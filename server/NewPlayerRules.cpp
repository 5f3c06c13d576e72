#include "server/Rules.h"
#include "server/Streak.h"

namespace server {

// What a start asks about features that have no rules here yet. The answers are what everybody has who has
// just begun. A feature that gets a file of its own takes its lines out of this one.
void AddNewPlayerRules(Rules& rules) {
  using namespace session::calls;

  rules.Add(GetSpinRewards, [](Call& call, auto&, auto&) { CompleteStreakDay(call); });

  rules.Add(GetAdsData, [](Call&, auto&, auto& reply) { reply.isAdsActive = true; });
}

}  // namespace server
