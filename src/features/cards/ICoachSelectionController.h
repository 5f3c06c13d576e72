#pragma once

#include "features/cards/CardContext.h"

namespace cards {

// The list of coaches that the player can put on the platform.
class ICoachSelectionController {
 public:
  virtual ~ICoachSelectionController() = default;
  // The player has this coach now. Safe to repeat.
  virtual void LinkView(CardEntity& coach) = 0;
  virtual void SetSelected(CardEntity& coach, bool isSelected) = 0;
  // His level has changed, and with it what he does.
  virtual void UpdateSkillData(CardEntity& coach) = 0;
};

}  // namespace cards
