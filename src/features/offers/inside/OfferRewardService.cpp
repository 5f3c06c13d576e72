/*
 * Turns the items of an offer into rewards. An item's reward id leads to a skill id and level,
 * these to the skill, and the skill's kind to the strategy that grants it, restores it or gives
 * its number. Time warps worth coins leave this path and are paid together in one signal.
 */
#include "features/offers/inside/OfferRewardService.h"

#include "features/economy/EarningUtils.h"
#include "features/economy/EconomySignals.h"

namespace offers {

void OfferRewardService::Credit(const std::string& offerKey, const core::BigInteger& coins, bool isAll) {
  for (const OfferItemVo& item : _offers.GetOfferByKey(offerKey).Items) {
    // With coins at 500, an offer of a time warp and a card skips the warp, applies the card and
    // then fires one signal for 500. With coins at 0 the warp goes to its strategy like the rest.
    if (coins > 0 && GetCoins(item) > 0) continue;  // all of these together, below
    const SkillVo& skill = SkillOf(item);
    if (isAll || StrategyOf(skill).IsKeptHere(skill)) StrategyOf(skill).ApplyReward(skill);
  }
  if (coins > 0) _bus.Fire(economy::SignalOfflineEarningClaimed{coins});
}

core::BigInteger OfferRewardService::GetCoins(const OfferItemVo& item) {
  if (item.Key != "TimeWarp") return 0;
  // The fraction of an hour is dropped. The result depends on the player's income and level at the
  // time of the call, which is why a sale notes it when it starts.
  const std::chrono::hours time(GetOfferIterRewardAmount(item).WholePart().To<std::int64_t>());
  return economy::GetOffersTimeWrap(_income, _player.MaxUnitLevel().Value, time);
}

core::Decimal OfferRewardService::GetOfferIterRewardAmount(const OfferItemVo& item) {
  const SkillVo& skill = SkillOf(item);
  return StrategyOf(skill).GetReward(skill);
}

void OfferRewardService::RestoreBonuses(const std::vector<PermanentSkill>& bonuses) {
  const quests::QuestsDataVo& data = _quests.QuestsData;
  const std::map<int, EOfferType> wanted = {{data.AutoMergeId, EOfferType::AutoMerge},
                                            {data.OfflineEarningId, EOfferType::OfflineEarning},
                                            {data.DoubleIncomeId, EOfferType::DoubleIncome}};
  for (const PermanentSkill& bonus : bonuses) {
    // One that this version doesn't know leaves the others.
    engine::Guard(typeid(OfferRewardService), [&] {
      const SkillVo& skill = _skills.Get(bonus.skillId, bonus.skillLevel);
      StrategyOf(skill).RestoreReward(skill);
      const auto quest = wanted.find(bonus.skillId);
      // Fired after the restore, so that a bonus whose restore throws isn't announced as ready.
      if (quest != wanted.end()) _bus.Fire(SignalOfferReadyToUse{quest->second});
    });
  }
}

const SkillVo& OfferRewardService::SkillOf(const OfferItemVo& item) const {
  const economy::RewardSkillInfo info = _rewards.GetSkillInfo(item.RewardId);
  return _skills.Get(info.SkillId, info.SkillLevel);
}

// Throws for a kind without a strategy, so callers can use the reference without a check.
IOfferRewardStrategy& OfferRewardService::StrategyOf(const SkillVo& skill) const {
  for (IOfferRewardStrategy* strategy : _strategies) {
    if (strategy->OfferRewardSkillStrategy() == skill.skillStrategy) return *strategy;
  }
  throw std::out_of_range("[OfferRewardService] An offer can't give " +
                          engine::EnumName(skill.skillStrategy));
}

}  // namespace offers
