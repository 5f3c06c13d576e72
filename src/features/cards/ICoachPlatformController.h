#pragma once

#include "features/cards/CardContext.h"

namespace cards {

// Where the selected coach stands on the home screen.
class ICoachPlatformController {
 public:
  virtual ~ICoachPlatformController() = default;
  virtual void LinkView(CardEntity& coach) = 0;
  // Nobody stands there any more.
  virtual void UnlinkView() = 0;
};

}  // namespace cards
