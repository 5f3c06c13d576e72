#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/content_unlocking/IGameContentUnlockedService.h"
#include "features/profile/ICareerController.h"

namespace tournaments {

// The player's place in the world, in the career window. A press leads to the leaderboard.
class CareerRankRow : public engine::IInitializable {
 public:
  CareerRankRow(profile::ICareerController& career, engine::SignalBus& bus,
                const content_unlocking::IGameContentUnlockedService& contents)
      : _career(career), _bus(bus), _contents(contents) {}

  void Initialize() override;

 private:
  void OpenLeaderboard();

  profile::ICareerController& _career;
  engine::SignalBus& _bus;
  const content_unlocking::IGameContentUnlockedService& _contents;
  engine::Subscription _places;
};

}  // namespace tournaments
