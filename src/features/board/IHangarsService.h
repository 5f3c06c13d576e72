#pragma once

#include "features/board/HangarContext.h"
#include "features/board/ItemContext.h"

namespace board {

// Makes hangars and keeps them and their items in step: each knows the other.
class IHangarsService {
 public:
  virtual ~IHangarsService() = default;
  virtual HangarEntity& CreateHangar(EHangarType hangarType) = 0;
  // From the save. When there is no such item, the hangar stays free, and the log says so.
  virtual HangarEntity& CreateHangar(core::Uid hangarUid, EHangarType hangarType) = 0;
  virtual HangarEntity& CreateHangar(core::Uid hangarUid, EHangarType hangarType, core::Uid itemUid,
                                     EItemAdditionType itemAdditionType) = 0;
  virtual void CreateBossFightHangars() = 0;

  // Frees neither the hangar that the item comes from nor the item that stood in this one: moves, swaps and
  // merges are IItemInteractService's.
  virtual void Occupy(HangarEntity& hangar, ItemEntity& item, EItemAdditionType itemAdditionType) = 0;
  virtual void Occupy(core::Uid hangarUid, ItemEntity& item, EItemAdditionType itemAdditionType) = 0;
  // Out of its hangar, if it stands in one.
  virtual void RemoveItem(ItemEntity& item) = 0;

  virtual bool CheckFreeDefaultHangarExists() = 0;
  // The free common hangar that comes first on the board; nullptr when there is none.
  virtual HangarEntity* FindFreeDefaultHangar() = 0;
};

}  // namespace board
