#pragma once

#include "features/cards/CardContext.h"
#include "features/cards/CardDatabases.h"

namespace cards {

CardEntity& CreateCard(CardContext& cards, const CardSettingsVo& settings);
// A card that becomes the player's begins at level 1 without experience, and without prices.
void UpdateState(CardEntity& card, ECardState state);
// What the next level takes.
void SetPrices(CardEntity& card, const CardsUpgradeDatabase& upgrades);

}  // namespace cards
