#include "features/bingo/inside/BingoNftRecoverySequence.h"

#include "engine/Log.h"

namespace bingo {

void BingoNftRecoverySequence::Restore(const BingoDataValue& data) {
  SetSeason(_items, data.BingoSeasonInfo);
  ReplaceSeasonTimer(_items, data.BingoSeasonInfo, _time.NetworkTimeS().Value());
  for (const BingoItem& item : data.BingoItems) {
    if (item.Amount <= 0) continue;
    engine::Guard(typeid(*this),
                  [&] { SetItem(_items, _settings.GetBingoItemById(item.ItemId), item.Amount, _data); });
  }
}

}  // namespace bingo
