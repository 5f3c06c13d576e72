#pragma once

#include "features/bingo/BingoNFTContext.h"

namespace bingo {

// The player's items by season, the newest first, and those he has most of before the others.
class IBingoInventoryService {
 public:
  virtual ~IBingoInventoryService() = default;
  // Many at once are added without an update, and sorted at the end.
  virtual void AddBingoNftEntity(BingoNFTEntity& item, bool withUpdate) = 0;
  virtual void RemoveBingoNftEntity(BingoNFTEntity& item) = 0;
  virtual void SortSeasons() = 0;
  virtual void SortSeason(int seasonId) = 0;
};

struct BingoNftSeasonVo {
  int SeasonId = 0;
  std::vector<BingoNFTEntity*> Nfts;
};

class IBingoNftInventoryController {
 public:
  virtual ~IBingoNftInventoryController() = default;
  // All that the window lists, in this order.
  virtual void SetItems(const std::vector<BingoNftSeasonVo>& seasons) = 0;
};

}  // namespace bingo
