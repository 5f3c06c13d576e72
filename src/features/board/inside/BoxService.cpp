/*
 * Carries boxes from creation through the queue into a hangar and on to the unit inside. The queue
 * is no list but a mark on the item, which is set on creation and cleared on placing.
 */
#include "features/board/inside/BoxService.h"

#include "features/board/BoardEntities.h"
#include "features/board/BoardSignals.h"

namespace board {

ItemEntity& BoxService::CreateBoxForQueue(EBoxType type) {
  // The drawn level is passed on as the unit's identifier, as both are equal in the catalogue.
  const int level =
      _boxes.DrawLevel(_player.MaxUnitLevel().Value, _chances.GetBoxChance(type), _random.Value());
  return CreateBoxForQueue(level, type);
}

ItemEntity& BoxService::CreateBoxForQueue(int unitId, EBoxType type) {
  return _itemService.CreateBox(unitId, type).IsQueueBox(true);
}

void BoxService::SpawnBoxesFromQueue() {
  for (ItemEntity& box : GetQueueBoxGroup(_items)) {
    HangarEntity* hangar = _hangarsService.FindFreeDefaultHangar();
    // The boxes left over keep their mark and wait for the next call.
    if (!hangar) return;
    _hangarsService.Occupy(*hangar, box, EItemAdditionType::Drop);
    box.IsQueueBox(false);
  }
}

void BoxService::UseBox(ItemEntity& box) {
  // Read first, because RemoveItem takes the box out of this hangar.
  const core::Uid hangar = box.HangarUid().Value;
  _bus.Fire<SignalOpenBox>();
  ItemEntity& unit = _itemService.CreateUnitById(box.UnitModelId().Value);
  _commands.CreateEntity().AddRemoveItem(box.ItemUid().Value);
  // Must come before Occupy, which doesn't free the hangar from the item that stood there.
  _hangarsService.RemoveItem(box);
  _hangarsService.Occupy(hangar, unit, EItemAdditionType::Add);
}

}  // namespace board
