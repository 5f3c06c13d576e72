#include <QRandomGenerator>

#include "features/economy/GameRewardsDatabase.h"
#include "features/gamble/SpinRewardsDatabase.h"
#include "features/skills/SkillVariables.h"
#include "server/Holdings.h"
#include "server/Rules.h"
#include "server/Streak.h"
#include "settings/Assets.h"

namespace server {

namespace {

using gamble::ESpinType;
using net::ErrorCode;

struct FreeSpins {
  static constexpr const char* Kind = "spins";
  std::int64_t LastDate = 0;  // in milliseconds
  int Used = 0;

  JSON_FIELDS(LastDate, Used)
};

// All of them are back by the same hour of the next day, for those who play at fixed hours. Clocks are set
// back now and then: nobody waits for a last spin that is still to come.
FreeSpins LoadFreeSpins(Call& call) {
  auto spins = call.Load<FreeSpins>();
  constexpr std::int64_t Cooldown = 20 * 60 * 60 * 1000;
  const std::int64_t since = call.Now - spins.LastDate;
  if (since < 0 || since >= Cooldown) spins.Used = 0;
  return spins;
}

// By the chances that the player is told.
gamble::SpinRewardVo Draw(const std::vector<gamble::SpinRewardVo>& rewards) {
  double all = 0;
  for (const gamble::SpinRewardVo& reward : rewards) all += reward.Chance.ToDouble();
  double ticket = QRandomGenerator::system()->bounded(all);
  for (const gamble::SpinRewardVo& reward : rewards) {
    ticket -= reward.Chance.ToDouble();
    if (ticket < 0) return reward;
  }
  return rewards.back();
}

// What the server keeps of what was won. The rest is the client's.
void Book(Call& call, const economy::RewardSkillInfo& skill, economy::ERewardType type,
          const skills::SkillsVariablesDatabase& variables) {
  if (type == economy::ERewardType::Hard_Currency || type == economy::ERewardType::Jackpot) {
    const auto gems = variables.Get<skills::CurrencyAccrualVariables>(skill.SkillId, skill.SkillLevel);
    Holdings(call).AddHard(ToHard(gems.Amount));
  } else if (type == economy::ERewardType::Lootbox) {
    const auto capsules = variables.Get<skills::LootboxVariables>(skill.SkillId, skill.SkillLevel);
    Holdings(call).AddLootboxes(capsules.LootBoxId, capsules.Amount);
  }
}

}  // namespace

void AddSpinRules(Rules& rules) {
  using namespace session::calls;
  const auto wheel = settings::Load<gamble::SpinRewardsDatabase>();
  const auto gameRewards = settings::Load<economy::GameRewardsDatabase>();
  const auto variables = settings::Load<skills::SkillsVariablesDatabase>();

  rules.Add(GetSpinRewards, [](Call& call, auto&, auto& reply) {
    const FreeSpins spins = LoadFreeSpins(call);
    reply.LastSpinDate = spins.LastDate;
    reply.AdSpinsAmount = spins.Used;
    CompleteStreakDay(call);
  });

  rules.AddJournaled(UseSpin, [=](Call& call, auto& params, auto& reply) {
    const auto type = static_cast<ESpinType>(params.spinTypeId);
    if (type == ESpinType::Ads) {
      FreeSpins spins = LoadFreeSpins(call);
      if (spins.Used >= wheel.GetByType(type).AdsMax) {
        throw Refusal(ErrorCode::NoAdsSpinAvailable, "no free spin is left");
      }
      ++spins.Used;
      spins.LastDate = call.Now;
      call.Save(spins);
    } else if (type == ESpinType::Hard || type == ESpinType::Gold) {
      Holdings(call).PayHard(ToHard(wheel.GetByType(type).SpinPrice), ErrorCode::CantDebitCurrency);
    } else {
      throw Refusal(ErrorCode::InvalidSpinType, "the wheel has no such spin");
    }
    const gamble::SpinRewardVo won = Draw(wheel.GetSpinRewardList(type));
    Book(call, gameRewards.GetSkillInfo(won.RewardId), won.RewardType, variables);
    reply.Key = won.Key;
  });
}

}  // namespace server
