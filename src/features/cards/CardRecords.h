#pragma once

#include "engine/Json.h"
#include "features/cards/CardTypes.h"

namespace cards {

// A coach in the save. Times are server seconds, 0 for a free coach.
struct CardState {
  int CardId = 0;
  std::int64_t EndTime = 0;
  std::int64_t TimeLeft = 0;
  bool IsSelected = false;
  ECardActivity Activity = ECardActivity::None;

  JSON_FIELDS(CardId, EndTime, TimeLeft, IsSelected, Activity)
};

}  // namespace cards
