#include "features/cards/inside/CardRecoverySequence.h"

#include "core/PreferenceKeys.h"
#include "engine/Log.h"
#include "features/cards/inside/CardEntities.h"

namespace cards {

void CardRecoverySequence::CreateCards() {
  for (CardSettingsVo card : _settings.CardSettingsVos) {
    // The server's table may have one that is younger than this version of the game.
    engine::Guard(typeid(*this), [&] {
      _styles.GetByCardId(card.Id);
      _styles.GetByRarity(card.Rarity);
      card.Notification = !_data.Has(core::PreferenceKeys::CardsNotification + std::to_string(card.Id));
      CreateCard(_cards, card);
    });
  }
}

void CardRecoverySequence::RestoreCards(const std::vector<Card>& owned) {
  UpdateCards(owned);
  // Those that are won later get their skill in another way.
  for (CardEntity& card : _cards.GetGroup(CardMatcher::Level)) {
    if (card.Type().Value == ECardType::Artifact) card.IsActive(true);
  }
}

void CardRecoverySequence::UpdateCards(const std::vector<Card>& owned) {
  // What the server has confirmed before is in its list already.
  for (progress::CommandEntity& command : _pending) command.IsDestroyed(true);
  for (const Card& one : owned) {
    if (CardEntity* card = _cards.GetEntityWithId(one.cardId)) {
      Update(*card, one);
    } else {
      engine::Log::Error("[CardRecoverySequence] The server knows a card " + std::to_string(one.cardId) +
                         " that the game doesn't have");
    }
  }
}

void CardRecoverySequence::Update(CardEntity& card, const Card& owned) {
  if (card.State().Value != ECardState::Available) UpdateState(card, ECardState::Available);
  const int level = std::clamp(owned.level, 1, card.MaxLevel().Value);
  // A level that is set anew has the card's skill applied anew.
  if (card.Level().Value != level) card.ReplaceLevel(level);
  card.ReplaceExperience(owned.experience);
  if (level < card.MaxLevel().Value) {
    SetPrices(card, _upgrades);
    card.IsReadyForLevelUp(card.Experience().Value >= card.ExperienceForLevelUp().Value);
  } else if (card.HasLevelUpPrice()) {
    card.RemoveExperienceForLevelUp();
    card.RemoveLevelUpPrice();
  }
}

}  // namespace cards
