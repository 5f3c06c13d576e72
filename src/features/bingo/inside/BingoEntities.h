#pragma once

#include "core/IDataService.h"
#include "features/bingo/BingoDatabases.h"
#include "features/bingo/BingoNFTContext.h"
#include "features/bingo/BingoNFTRecipeContext.h"

namespace bingo {

// The player's items, of all seasons.
ecs::Group<BingoNFTEntity> GetBingoNFTGroup(BingoNFTContext& items);
// Those that he hasn't looked at yet.
ecs::Group<BingoNFTEntity> GetBingoNotificatedGroup(BingoNFTContext& items);
ecs::Group<BingoNFTRecipeEntity> GetRecipeGroup(BingoNFTRecipeContext& recipes);
ecs::Group<BingoNFTRecipeEntity> GetRecipesReadyForCraftGroup(BingoNFTRecipeContext& recipes);

// Whether the season runs, and the grid can show this item.
bool IsInGrid(BingoNFTContext& items, const BingoNFTEntity& item);

// How many of an item the player has. One of this season that he has never looked at is marked as new when it
// gets its entity.
void SetItem(BingoNFTContext& items, const BingoItemVo& item, int amount, core::IDataService& data);
void MarkAsSeen(BingoNFTEntity& item, core::IDataService& data);
// None of its items are counted yet.
BingoNFTRecipeEntity& CreateRecipe(BingoNFTRecipeContext& recipes, const BingoRecipeVo& recipe);

// As this version of the game can show it: a season whose recipes or items it lacks is a closed one.
BingoSeasonInfo Playable(const BingoSeasonInfo& season, const BingoSeasonsDatabase& seasons,
                         const BingoItemsDatabase& items);

// Season and state as the server tells them. The season's timer runs to the end of the phase; an end that has
// passed by `nowS` sets none, and somebody has to ask the server again.
void SetSeason(BingoNFTContext& items, const BingoSeasonInfo& season);
void ReplaceSeasonTimer(BingoNFTContext& items, const BingoSeasonInfo& season, std::int64_t nowS);

}  // namespace bingo
