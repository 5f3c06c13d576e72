#pragma once

#include "engine/Numbers.h"

namespace server {

class Call;

// Counts what the player spends in hard currency, in this period's leaderboard.
void CountSpending(Call& call, const engine::Decimal& amount);

}  // namespace server
