#pragma once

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

}  // namespace cards
