#pragma once

#include "core/Random.h"
#include "features/lootboxes/LootboxSettingsDatabase.h"
#include "server/Call.h"

namespace server {

// The bingo items in an opened lootbox. Whoever opens it gets them.
std::vector<lootboxes::BingoItemReward> DrawBingoItems(Call& call, core::Random& random,
                                                       const lootboxes::LootboxSettingsVo& lootbox);

}  // namespace server
