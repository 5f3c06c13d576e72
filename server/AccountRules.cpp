#include "server/Holdings.h"
#include "server/Rules.h"

namespace server {

namespace {

constexpr int StandardMembership = 2;

struct Referrer {
  static constexpr const char* Kind = "referrer";
  std::string Player;
  void Describe(engine::json::Fields& f) { f("Player", Player); }
};

}  // namespace

// Everybody is a guest until there are rules for registration and log-in.
void AddAccountRules(Rules& rules) {
  rules.Add(session::calls::GetUserIdByDeviceId,
            [](Call& call, auto&, auto& reply) { reply.userId = call.Player; });
  rules.Add(session::calls::GetUserInfo, [](Call& call, auto&, auto& reply) {
    reply.hasReferrer = !call.Load<Referrer>().Player.empty();
    reply.membershipId = StandardMembership;
    reply.science = Holdings(call).Get().Science;
  });
  rules.Add(session::calls::SetPotentialReferrer,
            [](Call& call, auto& params, auto&) { call.Save(Referrer{params.referrerId}); });
}

}  // namespace server
