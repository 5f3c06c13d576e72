#include "features/economy/GameplayBonusesDatabase.h"
#include "server/Rules.h"
#include "settings/Assets.h"

namespace server {

namespace {

// When the player had each boost last, in milliseconds since 1970; 0 for never.
struct SpeedBoostRecord {
  static constexpr const char* Kind = "speedboost";
  std::int64_t Free = 0;
  std::int64_t Ad = 0;

  JSON_FIELDS(Free, Ad)
};

void Use(Call& call, std::int64_t SpeedBoostRecord::*boost, int cooldown) {
  constexpr std::int64_t Tolerance = 5000;  // the client counts by itself
  auto record = call.Load<SpeedBoostRecord>();
  const std::int64_t since = call.Now - record.*boost;
  // Clocks are set back now and then. Nobody waits for a last use that is still to come.
  if (since >= 0 && since < cooldown * 1000LL - Tolerance) {
    throw Refusal(net::ErrorCode::OfferIsUnavailable, "the player has just had this boost");
  }
  record.*boost = call.Now;
  call.Save(record);
}

}  // namespace

void AddBonusRules(Rules& rules) {
  using namespace session::calls;
  const economy::SpeedBonusVo bonus = settings::Load<economy::GameplayBonusesDatabase>().Bonuses.SpeedBonus;

  // Whoever plays may also watch videos.
  rules.Add(GetAdsData, [](Call&, auto&, auto& reply) { reply.isAdsActive = true; });

  rules.Add(GetFreeSpeedBoostTime, [](Call& call, auto&, auto& reply) {
    reply.latestRewardTime = call.Load<SpeedBoostRecord>().Free;
  });
  rules.Add(GetAdSpeedBoostTime, [](Call& call, auto&, auto& reply) {
    reply.latestRewardTime = call.Load<SpeedBoostRecord>().Ad;
  });
  rules.Add(UseFreeSpeedBoost, [cooldown = bonus.SpeedBonusFreeCooldown](Call& call, auto&, auto&) {
    Use(call, &SpeedBoostRecord::Free, cooldown);
  });
  rules.Add(UseAdSpeedBoost, [cooldown = bonus.SpeedBonusAdCooldown](Call& call, auto&, auto&) {
    Use(call, &SpeedBoostRecord::Ad, cooldown);
  });
}

}  // namespace server
