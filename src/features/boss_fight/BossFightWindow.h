#pragma once

#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace boss_fight {

// Stays open from the way into the fight until the player is at the next location.
class BossFightWindow : public ui::WindowBase {
 public:
  std::string_view Name() const override { return ui::WindowNames::BOSS_FIGHT; }
  void AddControllers() override;
};

}  // namespace boss_fight
