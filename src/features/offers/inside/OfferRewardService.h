/*
 * Declares the payout of offers, with two ways of crediting that differ in one flag. Full credit
 * serves a sale booked while the game runs. The other serves sales that the server had counted
 * before this start, where only the rewards it has no part in are still missing.
 */
#pragma once

#include "features/economy/GameRewardsDatabase.h"
#include "features/economy/IBonusCatService.h"
#include "features/offers/IOfferRewardService.h"
#include "features/offers/OfferSignals.h"
#include "features/offers/inside/OfferRewardStrategies.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/quests/QuestDatabases.h"

namespace offers {

class OfferRewardService : public IOfferRewardService {
 public:
  OfferRewardService(engine::SignalBus& bus, const OfferSettingsDatabase& offers,
                     const economy::GameRewardsDatabase& rewards, const skills::SkillsDatabase& skills,
                     const quests::QuestsDatabase& quests, economy::IBonusCatService& income,
                     profile::PlayerProfileContext& player, std::vector<IOfferRewardStrategy*> strategies)
      : _bus(bus),
        _offers(offers),
        _rewards(rewards),
        _skills(skills),
        _quests(quests),
        _income(income),
        _player(player),
        _strategies(std::move(strategies)) {}

  void CreditOfferRewards(const std::string& offerKey, const core::BigInteger& coins) override {
    Credit(offerKey, coins, true);
  }
  void CreditWhatIsKeptHere(const std::string& offerKey, const core::BigInteger& coins) override {
    Credit(offerKey, coins, false);
  }
  core::BigInteger GetCoins(const OfferItemVo& item) override;
  // The unit depends on the strategy, for example percent for income, hours for a time warp and
  // seconds for auto-merge.
  core::Decimal GetOfferIterRewardAmount(const OfferItemVo& item) override;
  void RestoreBonuses(const std::vector<PermanentSkill>& bonuses) override;

 private:
  // The coins are the sum for the whole offer, fixed when the sale began, and not an amount for
  // each item.
  void Credit(const std::string& offerKey, const core::BigInteger& coins, bool isAll);
  const SkillVo& SkillOf(const OfferItemVo& item) const;
  IOfferRewardStrategy& StrategyOf(const SkillVo& skill) const;

  engine::SignalBus& _bus;
  const OfferSettingsDatabase& _offers;
  const economy::GameRewardsDatabase& _rewards;
  const skills::SkillsDatabase& _skills;
  const quests::QuestsDatabase& _quests;
  economy::IBonusCatService& _income;
  profile::PlayerProfileContext& _player;
  // Not owned. The first strategy of a kind is the one used.
  const std::vector<IOfferRewardStrategy*> _strategies;
};

}  // namespace offers
