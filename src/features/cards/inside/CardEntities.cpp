/*
 * Builds a card entity and moves it through its states, from Inaccessible up to Available. Prices
 * are set apart from that, because they depend on the level that Available brings.
 */
#include "features/cards/inside/CardEntities.h"

namespace cards {

CardEntity& CreateCard(CardContext& cards, const CardSettingsVo& settings) {
  return cards.CreateEntity()
      .AddId(settings.Id)
      .AddName(settings.Name)
      .AddType(settings.Type)
      .AddRarity(settings.Rarity)
      .AddMaxLevel(settings.MaxLevel)
      .AddSkillId(settings.SkillId)
      .AddState(ECardState::Inaccessible)
      .AddAdventureMapLevelToAccess(settings.RequiredMapLevel)
      .IsNotificationCard(settings.Notification);
}

void UpdateState(CardEntity& card, ECardState state) {
  // Without this component the card leaves the group that UpdateCardsStates walks, so a later
  // location level can't set an Available card back to Accessible.
  if (state != ECardState::Inaccessible && card.HasAdventureMapLevelToAccess()) {
    card.RemoveAdventureMapLevelToAccess();
  }
  if (state == ECardState::Available) card.ReplaceLevel(1).ReplaceExperience(0);
  card.ReplaceState(state);
}

void SetPrices(CardEntity& card, const CardsUpgradeDatabase& upgrades) {
  // The row is that of the level to reach: a card at level 3 gets the prices for 4. The card must
  // have a level by now.
  const CardUpgradePricesVo prices = upgrades.GetPrices(card.Level().Value + 1, card.Rarity().Value);
  card.ReplaceExperienceForLevelUp(prices.Experience).ReplaceLevelUpPrice(prices.Science);
}

}  // namespace cards
