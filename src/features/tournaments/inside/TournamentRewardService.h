/*
 * Turns the server's reward answer into a mark on the running tournament's entity, which tells the
 * system that asks for rewards to stop asking, and fetches the lootboxes when the reward is one.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/tournaments/GroupTournamentContext.h"
#include "features/tournaments/TournamentSignals.h"
#include "net/IWebSockets.h"

namespace tournaments {

// The server has booked the reward already.
class TournamentRewardService : public engine::IInitializable {
 public:
  TournamentRewardService(engine::SignalBus& bus, GroupTournamentContext& tournament,
                          net::IWebSockets& webSockets)
      : _bus(bus), _tournament(tournament), _webSockets(webSockets) {}

  void Initialize() override {
    _reward = _bus.Subscribe<SignalOnGetTournamentReward>([this](const SignalOnGetTournamentReward& signal) {
      const economy::ERewardType type = signal.Value.rewardType;
      GroupTournamentEntity* tournament = _tournament.ActiveTournamentEntity();
      // An unknown type or a missing tournament leaves the mark untouched, so AskForReward in the
      // tournament systems still sees the reward as open.
      if (type == economy::ERewardType::Unknown || !tournament) return;
      if (type == economy::ERewardType::Lootbox) _webSockets.GetLootboxesInfo();
      tournament->ReplaceRewardNotificationReceived(true);
    });
  }

 private:
  engine::SignalBus& _bus;
  GroupTournamentContext& _tournament;
  net::IWebSockets& _webSockets;
  engine::Subscription _reward;
};

}  // namespace tournaments
