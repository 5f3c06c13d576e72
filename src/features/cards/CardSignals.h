#pragma once

#include "features/cards/CardTypes.h"
#include "features/cards/CardValues.h"

namespace cards {

// Whatever the reply's status.
struct SignalOnUserCards {
  UsersCardsValue Value;
};
// The server agreed to the level-up that was asked for.
struct SignalCardLevelUp {};
// The card has risen; its window shows how.
struct SignalSetCardLevelUp {
  int CardId = 0;
};
// Cards are new, or can rise, that weren't before.
struct SignalCardNotification {};

// For those who count

// A level-up; also fired for what was reached before.
struct SignalCardUpgrade {};
// A card has come to this level, or a start has found it there.
struct SignalCardsProgress {
  ECardType CardType = ECardType::Coach;
  int CardLevel = 0;
};
// The player owns every card of this type.
struct SignalAllCardsAvailableByType {
  ECardType CardType = ECardType::Coach;
};
struct SignalActivateCoach {};

}  // namespace cards
