// Cards and coaches: the kinds they come in, and what a save keeps of them.
#pragma once

#include "engine/Json.h"

namespace cards {

enum class ECardType { Coach, Artifact };
enum class ECardRarity { Common, Rare, Epic };

enum class ECardState {
  Inaccessible,  // The player hasn't got to the card's place yet.
  Accessible,
  Available,  // Owned.
};

enum class ECardActivity {
  None,
  Active,
  Cooldown,
  Free,  // Selected, but neither active nor cooling down.
};

// A coach in the save. Times are server seconds, 0 for a free coach.
struct CardState {
  int CardId = 0;
  std::int64_t EndTime = 0;
  std::int64_t TimeLeft = 0;
  bool IsSelected = false;
  ECardActivity Activity = ECardActivity::None;

  void Describe(engine::json::Fields& f) {
    f("CardId", CardId);
    f("EndTime", EndTime);
    f("TimeLeft", TimeLeft);
    f("IsSelected", IsSelected);
    f("Activity", Activity);
  }
};

}  // namespace cards
