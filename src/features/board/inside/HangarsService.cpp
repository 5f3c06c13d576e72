/*
 * Creates hangars and keeps the link between a hangar and its item, which is stored on both sides:
 * the hangar holds the item's uid, and the item holds the hangar's uid and index. Occupy writes
 * both sides and RemoveItem clears them.
 */
#include "features/board/inside/HangarsService.h"

namespace board {

HangarEntity& HangarsService::CreateHangar(EHangarType hangarType) {
  return board::CreateHangar(_hangars, _uids->Next(), _nextIndex++, hangarType);
}

HangarEntity& HangarsService::CreateHangar(core::Uid hangarUid, EHangarType hangarType) {
  // The uid comes from the caller, so the generator that serves the other overload has to be told
  // of it.
  _uids->Reserve(hangarUid);
  return board::CreateHangar(_hangars, hangarUid, _nextIndex++, hangarType);
}

HangarEntity& HangarsService::CreateHangar(core::Uid hangarUid, EHangarType hangarType, core::Uid itemUid,
                                           EItemAdditionType itemAdditionType) {
  ItemEntity* item = _items.GetEntityWithItemUid(itemUid);
  // Checked before anything is created, so the exception leaves no hangar behind. An item that
  // isn't found is only logged, and the hangar stays empty.
  if (item && item->HasHangarUid()) {
    throw std::invalid_argument("[HangarsService] Game item " + itemUid.ToString() + " has another hangar");
  }
  HangarEntity& hangar = CreateHangar(hangarUid, hangarType);
  if (item) {
    Occupy(hangar, *item, itemAdditionType);
  } else {
    engine::Log::Error("[HangarsService] Game item " + itemUid.ToString() + " for hangar " +
                       hangarUid.ToString() + " does not exists");
  }
  return hangar;
}

void HangarsService::CreateBossFightHangars() {
  const auto& setting = _bossFight.BossFightSetting;
  for (int i = 0; i < setting.BattlePlatformsCount; ++i) CreateHangar(EHangarType::Battle);
  for (int i = 0; i < setting.CommonPlatformsCount; ++i) CreateHangar(EHangarType::BossCommon);
}

// Doesn't clear the hangar the item was in before. The caller either calls RemoveItem first, as
// Move does, or gives that hangar another item, as Swap does.
void HangarsService::Occupy(HangarEntity& hangar, ItemEntity& item, EItemAdditionType itemAdditionType) {
  hangar.ReplaceItemUid(item.ItemUid().Value);
  hangar.IsHoveredHangar(false);  // a box may fall in under the dragging finger
  item.ReplaceHangarUid(hangar.HangarUid().Value)
      .ReplaceHangarIndex(hangar.Index().Value)
      .ReplaceAdditionType(itemAdditionType);
}

void HangarsService::Occupy(core::Uid hangarUid, ItemEntity& item, EItemAdditionType itemAdditionType) {
  HangarEntity* hangar = _hangars.GetEntityWithHangarUid(hangarUid);
  if (!hangar) throw std::out_of_range("[HangarsService] There is no hangar " + hangarUid.ToString());
  Occupy(*hangar, item, itemAdditionType);
}

void HangarsService::RemoveItem(ItemEntity& item) {
  if (!item.HasHangarUid()) return;
  HangarEntity* hangar = _hangars.GetEntityWithHangarUid(item.HangarUid().Value);
  item.RemoveHangarUid();
  item.RemoveHangarIndex();
  // It may have a new owner already.
  if (hangar && hangar->HasItemUid() && hangar->ItemUid().Value == item.ItemUid().Value)
    hangar->RemoveItemUid();
}

bool HangarsService::CheckFreeDefaultHangarExists() { return !GetFreeDefaultHangarGroup(_hangars).IsEmpty(); }

// Doesn't rely on the order of the group: with 7, 4 and 9 free it returns 4. Null means that none
// is free.
HangarEntity* HangarsService::FindFreeDefaultHangar() {
  HangarEntity* lowest = nullptr;
  for (HangarEntity& hangar : GetFreeDefaultHangarGroup(_hangars)) {
    if (!lowest || hangar.Index().Value < lowest->Index().Value) lowest = &hangar;
  }
  return lowest;
}

}  // namespace board
