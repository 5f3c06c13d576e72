#pragma once

#include "features/cards/CardValues.h"

namespace cards {

// Brings the cards into the game: the settings say which there are, and only the server knows which of them
// the player has, and how good they are.
class ICardRecoverySequence {
 public:
  virtual ~ICardRecoverySequence() = default;
  // All that this version of the game can show, none of them the player's yet.
  virtual void CreateCards() = 0;
  // The player's cards at the start of a game.
  virtual void RestoreCards(const std::vector<Card>& owned) = 0;
  // The same in the middle of one.
  virtual void UpdateCards(const std::vector<Card>& owned) = 0;
};

}  // namespace cards
