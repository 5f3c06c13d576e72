#pragma once

#include "features/bingo/BingoValues.h"

namespace bingo {

// Brings the season and the player's items into a game that starts.
class IBingoNftRecoverySequence {
 public:
  virtual ~IBingoNftRecoverySequence() = default;
  virtual void Restore(const BingoDataValue& data) = 0;
  // As it was told then.
  virtual const BingoSeasonInfo& Season() const = 0;
};

}  // namespace bingo
