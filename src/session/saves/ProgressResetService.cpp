#include "session/saves/ProgressResetService.h"

#include "features/board/BoardEntities.h"

namespace session {

void ProgressResetService::ResetProgress(int lowerUnitLevel) {
  for (const board::HangarEntity& hangar : board::GetOccupiedDefaultHangarGroup(_hangars)) {
    _interactions.RemoveUnit(hangar.ItemUid().Value);
  }
  for (const board::ItemEntity& box : board::GetQueueBoxGroup(_items)) {
    _commands.CreateEntity().AddRemoveItem(box.ItemUid().Value);
  }
  _unitShop.ClearBuyedItems();
  const core::BigInteger price = _unitShop.GetUnitShopByLevel(lowerUnitLevel).SoftCurrency().Value;
  _currencies.SetCurrency(economy::ECurrencyType::Soft,
                          price * _settings.GameSetting.CoinsMultiplierOnProgressReset);

  board::ItemEntity& best = _itemService.CreateUnitByLevel(_player.MaxUnitLevel().Value);
  _hangarsService.Occupy(*_hangarsService.FindFreeDefaultHangar(), best, board::EItemAdditionType::Add);
}

}  // namespace session
