#pragma once

#include "features/tournaments/GroupTournamentContext.h"
#include "features/tournaments/TournamentRecords.h"

namespace tournaments {

// The tournament window, open or not.
class ITournamentController {
 public:
  virtual ~ITournamentController() = default;
  virtual void SetTournamentType(ETournamentConditionType conditionType) = 0;
};

// The tab of the group tournament. It shows the player's rivals, or why there are none.
class IGroupTournamentTabHandler {
 public:
  virtual ~IGroupTournamentTabHandler() = default;
  // None when the configuration lacks the player's league.
  virtual void OnCurrentLeagueChanged(std::optional<EGroupTournamentLeagueType> leagueType) = 0;
  virtual void SetPoolActivity(bool isActive) = 0;
  // The player takes part with another edition of the game.
  virtual void SetCrossGameStatus(int appId) = 0;
  virtual void CreatePlaces(const std::vector<GroupTournamentEntity*>& entities) = 0;
  virtual void SwitchUserPlaceActive(bool isActive) = 0;
  virtual void RelinkUserPlaceView(GroupTournamentEntity& entity) = 0;
  virtual void RemovePlace(int place) = 0;
};

}  // namespace tournaments
