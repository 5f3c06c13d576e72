#pragma once

namespace cards {

// The player has put this coach on the platform.
struct SignalCoachSelected {
  int CardId = 0;
};
// He has begun to work.
struct SignalCoachActivated {
  int CardId = 0;
};
// He was put on the platform from his card.
struct SignalCoachEquiped {
  int CardId = 0;
};

}  // namespace cards
