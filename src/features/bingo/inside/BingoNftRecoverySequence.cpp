/*
 * Restores the season, its timer and then the items, in this order because SetItem compares an
 * item's season with the current one.
 */
#include "features/bingo/inside/BingoNftRecoverySequence.h"

#include "engine/Log.h"

namespace bingo {

void BingoNftRecoverySequence::Restore(const BingoDataValue& data) {
  _season = Playable(data.BingoSeasonInfo, _seasons, _settings);
  SetSeason(_items, _season);
  ReplaceSeasonTimer(_items, _season, _time.NetworkTimeS().Value());
  for (const BingoItem& item : data.BingoItems) {
    // An amount of zero or less gets no entity.
    if (item.Amount <= 0) continue;
    engine::Guard(typeid(*this),
                  [&] { SetItem(_items, _settings.GetBingoItemById(item.ItemId), item.Amount, _data); });
  }
}

}  // namespace bingo
