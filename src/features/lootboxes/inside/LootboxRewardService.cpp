/*
 * Turns the rewards of an opened lootbox into currency, card experience and commands that give out
 * bingo items. It credits at once and keeps no record of what was credited, so a caller must call
 * it once for each opening.
 */
#include "features/lootboxes/inside/LootboxRewardService.h"

namespace lootboxes {

engine::Decimal JackpotOf(const OpenLootboxValue& rewards) {
  return rewards.JackpotReward.empty() ? 0 : economy::NuvelUtils::ToDecimal(rewards.JackpotReward);
}

engine::Decimal LootboxRewardService::HardReward(const OpenLootboxValue& rewards) const {
  return _prices.RoundValue(JackpotOf(rewards) + _prices.GetCalculatedValue(rewards.HardReward));
}

void LootboxRewardService::CreditLootboxReward(const OpenLootboxValue& rewards) {
  using economy::ECurrencyType;
  _currencies.Addition(economy::CurrencyVo{ECurrencyType::Science, rewards.ScienceReward});
  _currencies.Addition(economy::FractionalCurrency{ECurrencyType::Game, HardReward(rewards)});
  for (const CardReward& card : rewards.CardRewards) _cards.AddCardExperience(card.id, card.amount);
  for (const BingoItemReward& item : rewards.BingoItemRewards) {
    _commands.CreateEntity().AddGiveOutBingoNftItem(item.id, item.amount);
  }
}

void LootboxRewardService::AddNewCards(const OpenLootboxValue& rewards) {
  // An amount of 0 makes the card known without adding experience that the server may already have
  // counted.
  for (const CardReward& card : rewards.CardRewards) _cards.AddCardExperience(card.id, 0);
}

}  // namespace lootboxes
