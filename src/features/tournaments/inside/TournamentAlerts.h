#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/notifications/NotificationSettingsDatabase.h"
#include "features/tournaments/GroupTournamentContext.h"
#include "features/tournaments/GroupTournamentLeagueContext.h"
#include "ui/GameContent.h"

namespace tournaments {

// Tells the phone's notifications, when the player leaves, what he should hear of the tournament. Nothing
// until his cats are good enough for one.
class TournamentAlerts : public engine::IInitializable {
 public:
  TournamentAlerts(engine::SignalBus& bus, GroupTournamentContext& tournament,
                   GroupTournamentLeagueContext& leagues,
                   const notifications::NotificationSettingsDatabase& settings)
      : _bus(bus), _tournament(tournament), _leagues(leagues), _settings(settings) {}

  void Initialize() override;

 private:
  void Announce();
  void AnnouncePool(std::int64_t secondsLeft);
  // Neither sure to rise nor about to fall, and not at the top.
  bool CanRise(const GroupTournamentLeagueEntity& league, int place) const;

  engine::SignalBus& _bus;
  GroupTournamentContext& _tournament;
  GroupTournamentLeagueContext& _leagues;
  const notifications::NotificationSettingsDatabase& _settings;
  bool _mayTakePart = false;
  engine::Subscriptions _subscriptions;
};

}  // namespace tournaments
