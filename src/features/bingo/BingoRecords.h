#pragma once

#include "engine/Json.h"

namespace bingo {

enum class ESeasonState {
  Closed,
  InProgress,
  AfterActivity,  // The pause before the next season.
};

enum class EBingoItemRarity { Common, Uncommon, Rare, Mystic, Legendary };

// How many of an item the player owns, as the server tells it.
struct BingoItem {
  int ItemId = 0;
  int Amount = 0;

  JSON_FIELDS(ItemId, Amount)
};

struct BingoSeasonInfo {
  int SeasonId = 0;
  ESeasonState SeasonState = ESeasonState::Closed;
  std::int64_t LastUpdateTimeMs = 0;  // When the season entered its present state.
  std::int64_t SeasonDurationMs = 0;
  std::int64_t SeasonStartDelayMs = 0;  // The length of the pause.

  JSON_FIELDS(SeasonId, SeasonState, LastUpdateTimeMs, SeasonDurationMs, SeasonStartDelayMs)
};

// How far a recipe is with one of its items.
struct BingoNFTStoreVo {
  int ItemId = 0;
  int CurrentCount = 0;
  int NeededCount = 0;

  bool IsReady() const { return CurrentCount >= NeededCount; }
};

// A recipe's progress by item.
using RecipeItems = std::map<int, BingoNFTStoreVo>;

}  // namespace bingo
