/*
 * Declares the inventory that groups the player's items by season for its window.
 */
#pragma once

#include "features/bingo/inside/IBingoInventoryService.h"

namespace bingo {

class BingoInventoryService : public IBingoInventoryService {
 public:
  explicit BingoInventoryService(IBingoNftInventoryController& window) : _window(window) {}

  void AddBingoNftEntity(BingoNFTEntity& item, bool withUpdate) override;
  void RemoveBingoNftEntity(BingoNFTEntity& item) override;
  void SortSeasons() override;
  void SortSeason(int seasonId) override;

 private:
  // Logs the complaint when there is none.
  BingoNftSeasonVo* Find(int seasonId, const char* complaint);

  IBingoNftInventoryController& _window;
  // Sorted by falling season id, which AddBingoNftEntity relies on to find the place of a new
  // season. The items in it belong to their context.
  std::vector<BingoNftSeasonVo> _seasons;
};

}  // namespace bingo
