/*
 * Holds one season, which Season hands out by reference. BingoService copies it in its
 * constructor, so a later change here doesn't reach the service.
 */
#pragma once

#include "core/ITimeProvider.h"
#include "features/bingo/IBingoNftRecoverySequence.h"
#include "features/bingo/inside/BingoEntities.h"

namespace bingo {

class BingoNftRecoverySequence : public IBingoNftRecoverySequence {
 public:
  BingoNftRecoverySequence(BingoNFTContext& items, const BingoSeasonsDatabase& seasons,
                           const BingoItemsDatabase& settings, core::IDataService& data,
                           core::ITimeProvider& time)
      : _items(items), _seasons(seasons), _settings(settings), _data(data), _time(time) {}

  void Restore(const BingoDataValue& data) override;
  const BingoSeasonInfo& Season() const override { return _season; }

 private:
  BingoNFTContext& _items;
  const BingoSeasonsDatabase& _seasons;
  const BingoItemsDatabase& _settings;
  core::IDataService& _data;
  core::ITimeProvider& _time;
  // Has its default values until something is written to it, so whoever reads Season before that
  // gets a default season.
  BingoSeasonInfo _season;
};

}  // namespace bingo
