/*
 * Builds the card entities from the settings and then lays the server's list of owned cards over
 * them. CreateCards has to come first, since the other two look entities up by id and log an id
 * they don't find. UpdateCards can be repeated while the game runs; RestoreCards does the same and
 * then activates the artifacts that have a level.
 */
#pragma once

#include "core/IDataService.h"
#include "features/cards/CardContext.h"
#include "features/cards/CardDatabases.h"
#include "features/cards/CardStyles.h"
#include "features/cards/ICardRecoverySequence.h"
#include "features/progress/CommandContext.h"

namespace cards {

class CardRecoverySequence : public ICardRecoverySequence {
 public:
  CardRecoverySequence(CardContext& cards, progress::CommandContext& commands,
                       const CardSettingsDatabase& settings, const CardsUpgradeDatabase& upgrades,
                       const CardStyleDatabase& styles, core::IDataService& data)
      : _cards(cards),
        _pending(
            commands.GetGroup(progress::CommandMatcher::AnyOf(progress::CommandMatcher::LevelUpCard,
                                                              progress::CommandMatcher::AddCardExperience)
                                  .NoneOf(progress::CommandMatcher::Destroyed))),
        _settings(settings),
        _upgrades(upgrades),
        _styles(styles),
        _data(data) {}

  void CreateCards() override;
  void RestoreCards(const std::vector<Card>& owned) override;
  void UpdateCards(const std::vector<Card>& owned) override;

 private:
  // The level is held between 1 and the card's maximum: 7 with a maximum of 5 is stored as 5, and
  // the prices are then taken off.
  void Update(CardEntity& card, const Card& owned);

  CardContext& _cards;
  // Level-ups and experience that still wait as commands. UpdateCards destroys them, or they would
  // be added on top of the server's numbers.
  const ecs::Group<progress::CommandEntity> _pending;
  const CardSettingsDatabase& _settings;
  const CardsUpgradeDatabase& _upgrades;
  const CardStyleDatabase& _styles;
  core::IDataService& _data;
};

}  // namespace cards
