#pragma once

#include "features/board/HangarContext.h"
#include "features/board/ItemContext.h"

namespace board {

// Shows the hangars and what stands in them.
class IHangarsFieldController {
 public:
  virtual ~IHangarsFieldController() = default;
  virtual void AddHangar(HangarEntity& hangar) = 0;
  virtual void RemoveHangar(core::Uid hangarUid, EHangarType type) = 0;
  virtual void AddHangarItem(ItemEntity& item, core::Uid hangarUid) = 0;
  virtual void RemoveHangarItem(core::Uid hangarUid) = 0;
  // The unit on this battle platform is the next to attack the boss.
  virtual void SetCurrentBossFightUnit(int unitIndex) = 0;
};

}  // namespace board
