#pragma once

#include "features/cards/CardValues.h"

namespace cards {

// Brings the cards into the game: which there are stands in the settings, which of them the player has, and
// how good they are, only the server knows.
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
