#pragma once

namespace quests {

// What others need to know of the quests' settings.
class IQuestsDatabase {
 public:
  virtual ~IQuestsDatabase() = default;
  // The level of a card that counts as an upgrade at the start of a game.
  virtual int UpgradeCardLevel() const = 0;
};

}  // namespace quests
