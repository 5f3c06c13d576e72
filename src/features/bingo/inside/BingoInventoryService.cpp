/*
 * Keeps the player's items grouped by season, the highest season id first and the largest amounts
 * first within a season. Each change ends by handing the whole list to the window, except for
 * additions made in bulk, which wait for SortSeasons. The lists hold plain pointers to entities,
 * so an item has to be removed before its entity goes away.
 */
#include "features/bingo/inside/BingoInventoryService.h"

#include "engine/Log.h"

namespace bingo {

namespace {

void SortByAmount(BingoNftSeasonVo& season) {
  // Stable, so items of equal amount keep their places when another one changes.
  std::stable_sort(
      season.Nfts.begin(), season.Nfts.end(),
      [](const BingoNFTEntity* a, const BingoNFTEntity* b) { return a->Amount().Value > b->Amount().Value; });
}

}  // namespace

void BingoInventoryService::AddBingoNftEntity(BingoNFTEntity& item, bool withUpdate) {
  const int id = item.Season().Value;
  auto season = std::find_if(_seasons.begin(), _seasons.end(),
                             [id](const BingoNftSeasonVo& one) { return one.SeasonId <= id; });
  if (season == _seasons.end() || season->SeasonId != id)
    season = _seasons.insert(season, BingoNftSeasonVo{id, {}});
  season->Nfts.push_back(&item);
  if (!withUpdate) return;
  SortByAmount(*season);
  _window.SetItems(_seasons);
}

void BingoInventoryService::RemoveBingoNftEntity(BingoNFTEntity& item) {
  BingoNftSeasonVo* season = Find(item.Season().Value, "RemoveBingoNftEntity");
  if (!season) return;
  std::erase(season->Nfts, &item);
  // A season without items drops out of the list. `season` may no longer be used after this.
  std::erase_if(_seasons, [](const BingoNftSeasonVo& one) { return one.Nfts.empty(); });
  _window.SetItems(_seasons);
}

void BingoInventoryService::SortSeasons() {
  for (BingoNftSeasonVo& season : _seasons) SortByAmount(season);
  _window.SetItems(_seasons);
}

void BingoInventoryService::SortSeason(int seasonId) {
  BingoNftSeasonVo* season = Find(seasonId, "SortSeason");
  if (!season) return;
  SortByAmount(*season);
  _window.SetItems(_seasons);
}

BingoNftSeasonVo* BingoInventoryService::Find(int seasonId, const char* complaint) {
  const auto season = std::find_if(_seasons.begin(), _seasons.end(),
                                   [&](const BingoNftSeasonVo& one) { return one.SeasonId == seasonId; });
  // Points into the vector, so it holds only until a season is added or removed.
  if (season != _seasons.end()) return &*season;
  engine::Log::Info("[BingoInventoryService] " + std::string(complaint) +
                    " not found season with id:" + std::to_string(seasonId));
  return nullptr;
}

}  // namespace bingo
