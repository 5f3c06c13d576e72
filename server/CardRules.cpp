/*
 * Registers two calls: one lists the caller's cards, the other raises a card by one level. The
 * upgrade checks the settings, the player's holdings and the price in turn, and each failed check
 * throws a Refusal with its own code. Payment and the new level come after these checks, so those
 * refusals leave the holdings as they were.
 */
#include "features/cards/CardDatabases.h"
#include "server/Holdings.h"
#include "server/Rules.h"
#include "settings/Assets.h"

namespace server {

void AddCardRules(Rules& rules) {
  using net::ErrorCode;

  rules.Add(session::calls::GetUsersCards,
            [](Call& call, auto&, auto& reply) { reply.Cards = Holdings(call).Get().Cards; });

  const auto cards = settings::Load<cards::CardSettingsDatabase>();
  const auto upgrades = settings::Load<cards::CardsUpgradeDatabase>();
  rules.Add(session::calls::UpgradeCard, [cards, upgrades](Call& call, auto& params, auto&) {
    const auto& all = cards.CardSettingsVos;
    const auto known =
        std::find_if(all.begin(), all.end(), [&](const auto& card) { return card.Id == params.cardId; });
    if (known == all.end()) throw Refusal(ErrorCode::InvalidCardId, "there is no such card");
    Holdings holdings(call);
    const cards::Card* card = holdings.FindCard(params.cardId);
    if (!card) throw Refusal(ErrorCode::UsersCardNotFound, "the player doesn't have this card");
    if (card->level >= known->MaxLevel) throw Refusal(ErrorCode::CardAlreadyAtMaxLevel, "nothing is above");
    // The price belongs to the level to be reached: a card at level 3 pays that of level 4.
    const auto price = upgrades.GetPrices(card->level + 1, known->Rarity);
    if (card->experience < price.Experience) {
      throw Refusal(ErrorCode::NotEnoughCardExperience, "not enough experience");
    }
    holdings.PayScience(price.Science);
    // Experience above the price carries over: 130 at a price of 100 leaves 30.
    holdings.SetCard({.cardId = params.cardId,
                      .experience = card->experience - static_cast<int>(price.Experience),
                      .level = card->level + 1});
  });
}

}  // namespace server
