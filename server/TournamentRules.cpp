#include "server/Rules.h"

namespace server {

void AddTournamentRules(Rules& rules) {
  using namespace session::calls;
  // The client asks again at these times, so they lie ahead.
  rules.Add(GetTournamentInfo, [](Call& call, auto&, auto& reply) {
    reply.nexUpdateDateMs = call.NextDay();
    reply.registeredAppId = call.AppId();
    reply.isRewardNotificationReceived = true;
  });
  rules.Add(GetMyPull,
            [](Call& call, auto&, auto& reply) { reply.nextUpdateLeaderboardDateMs = call.NextDay(); });
}

}  // namespace server
