/*
 * Takes stock of soft coins and boxes when a boss fight begins, and at the reset takes that stock
 * away from what the player holds by then. Initialize has to run before the fight, or the laps'
 * profits are missed. ResetProgress counts first, then clears the board and the shop, and only
 * then hands out the new start.
 */
#include "session/saves/ProgressResetService.h"

#include "features/board/BoardEntities.h"
#include "features/economy/EconomySignals.h"

namespace session {

void ProgressResetService::Initialize() {
  _profits = _bus.Subscribe<economy::SignalItemProfit>([this](const economy::SignalItemProfit& lap) {
    // Lap profits raise the stock, so they are lost too. With 100 coins at the start, 30 from laps
    // and 50 won, 180 are held, 130 go and 50 stay.
    if (_doomed) _doomed->Coins += lap.Reward;
  });
}

void ProgressResetService::OnGameState(board::EGameState gameState) {
  if (gameState == board::EGameState::BossFight) _doomed = Count();
}

ProgressResetService::Belongings ProgressResetService::Count() const {
  Belongings all{_currencies.GetCurrency(economy::ECurrencyType::Soft).CurrencyAmount().Value, {}};
  for (const auto& boxes : {board::GetHangarBoxGroup(_items), board::GetQueueBoxGroup(_items)}) {
    for (const board::ItemEntity& box : boxes) {
      // The simple ones drop by themselves.
      if (box.BoxType().Value == board::EBoxType::Simple) continue;
      all.Boxes.push_back({box.ItemUid().Value, box.UnitModelId().Value, box.BoxType().Value});
    }
  }
  return all;
}

void ProgressResetService::ResetProgress(int lowerUnitLevel) {
  Belongings kept = Count();
  // Without a stock from a fight everything held is doomed, so nothing is kept. The exchange
  // empties the stock, so that the next reset can't use it again.
  const Belongings doomed = std::exchange(_doomed, std::nullopt).value_or(kept);
  kept.Coins = kept.Coins - doomed.Coins;
  std::erase_if(kept.Boxes, [&](const board::BoxState& box) {
    return std::any_of(doomed.Boxes.begin(), doomed.Boxes.end(), [&](const board::BoxState& old) {
      return old.Uid == box.Uid && old.Id == box.Id;  // one with a better cat by now was paid for
    });
  });

  for (const board::HangarEntity& hangar : board::GetOccupiedDefaultHangarGroup(_hangars)) {
    _interactions.RemoveUnit(hangar.ItemUid().Value);
  }
  for (const board::ItemEntity& box : board::GetQueueBoxGroup(_items)) {
    _commands.CreateEntity().AddRemoveItem(box.ItemUid().Value);
  }
  _unitShop.ClearBuyedItems();
  const core::BigInteger price = _unitShop.GetUnitShopByLevel(lowerUnitLevel).SoftCurrency().Value;
  // The balance is set, not added to: a price of 40, a multiplier of 3 and 50 kept coins give 170.
  _currencies.SetCurrency(economy::ECurrencyType::Soft,
                          price * _settings.GameSetting.CoinsMultiplierOnProgressReset + kept.Coins);

  board::ItemEntity& best = _itemService.CreateUnitByLevel(_player.MaxUnitLevel().Value);
  // Counts on a free default hangar, which is why the units are removed first.
  _hangarsService.Occupy(*_hangarsService.FindFreeDefaultHangar(), best, board::EItemAdditionType::Add);
  for (const board::BoxState& box : kept.Boxes) _boxes.CreateBoxForQueue(box.Id, box.TypeBox);
}

}  // namespace session
