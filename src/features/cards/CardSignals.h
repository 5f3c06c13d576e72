#pragma once

#include "features/cards/CardValues.h"

namespace cards {

// Whatever the reply's status.
struct SignalOnUserCards {
  UsersCardsValue Value;
};
// The server agreed to the level-up that was asked for.
struct SignalCardLevelUp {};
// The same, for those who count; also fired for what was reached before.
struct SignalCardUpgrade {};

}  // namespace cards
