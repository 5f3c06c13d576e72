#include "server/BingoItems.h"

namespace server {

// There is no season.
std::vector<lootboxes::BingoItemReward> DrawBingoItems(Call&, core::Random&,
                                                       const lootboxes::LootboxSettingsVo&) {
  return {};
}

}  // namespace server
