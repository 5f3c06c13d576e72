#pragma once

#include "features/cards/ICardService.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/NuvelUtils.h"
#include "features/lootboxes/LootboxRecords.h"
#include "features/progress/CommandContext.h"

namespace lootboxes {

class LootboxRewardService {
 public:
  LootboxRewardService(progress::CommandContext& commands, economy::ICurrencyService& currencies,
                       const economy::NuvelUtils& prices, cards::ICardService& cards)
      : _commands(commands), _currencies(currencies), _prices(prices), _cards(cards) {}

  // The show comes later, and only tells of it.
  void CreditLootboxReward(const OpenLootboxValue& rewards);
  // For a show whose rewards the server is still to count: it needs all its cards.
  void AddNewCards(const OpenLootboxValue& rewards);
  // In hard currency. The jackpot comes as such, the rest in price units.
  engine::Decimal HardReward(const OpenLootboxValue& rewards) const;

 private:
  progress::CommandContext& _commands;
  economy::ICurrencyService& _currencies;
  const economy::NuvelUtils& _prices;
  cards::ICardService& _cards;
};

// 0 when none was won.
engine::Decimal JackpotOf(const OpenLootboxValue& rewards);

}  // namespace lootboxes
