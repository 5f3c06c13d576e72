/*
 * Declares the service that carries server answers into the tournament and league contexts.
 * Initialize has to run first, as it subscribes both handlers to the bus.
 */
#pragma once

#include "core/ITimeProvider.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/tournaments/TournamentDatabases.h"
#include "features/tournaments/TournamentSignals.h"
#include "features/tournaments/inside/TournamentEntities.h"
#include "net/IWebSockets.h"

namespace tournaments {

// Writes what the server says of the tournament into the entities, from the start of the game on.
class TournamentService : public engine::IInitializable {
 public:
  TournamentService(engine::SignalBus& bus, GroupTournamentContext& tournament,
                    GroupTournamentLeagueContext& leagues, const TournamentSettingsDatabase& settings,
                    core::ITimeProvider& time, net::IWebSockets& webSockets)
      : _bus(bus),
        _tournament(tournament),
        _leagues(leagues),
        _settings(settings),
        _time(time),
        _webSockets(webSockets),
        _places(GetAllPlaces(tournament)) {}

  void Initialize() override;

 private:
  void OnInfo(const SignalOnGetTournamentInfo& signal);
  // Without an active tournament entity the answer is dropped, unlike in OnInfo, which gets its
  // entity from UpdateTournament.
  void OnPool(const SignalOnGetMyPull& signal);
  void RemovePlaces();

  engine::SignalBus& _bus;
  GroupTournamentContext& _tournament;
  GroupTournamentLeagueContext& _leagues;
  const TournamentSettingsDatabase& _settings;
  core::ITimeProvider& _time;
  net::IWebSockets& _webSockets;
  // Made once in the constructor; RemovePlaces walks it to mark the places as destroyed.
  const ecs::Group<GroupTournamentEntity> _places;
  // Holds the subscriptions of both handlers.
  engine::Subscriptions _subscriptions;
};

}  // namespace tournaments
