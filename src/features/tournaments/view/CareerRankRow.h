#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/profile/ICareerController.h"

namespace tournaments {

// The player's place in the world, in the career window. A press leads to the leaderboard.
class CareerRankRow : public engine::IInitializable {
 public:
  CareerRankRow(profile::ICareerController& career, engine::SignalBus& bus) : _career(career), _bus(bus) {}

  void Initialize() override;

 private:
  profile::ICareerController& _career;
  engine::SignalBus& _bus;
  engine::Subscription _places;
};

}  // namespace tournaments
