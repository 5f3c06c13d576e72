#pragma once

#include "features/tournaments/GroupTournamentContext.h"
#include "features/tournaments/GroupTournamentEventContext.h"
#include "features/tournaments/GroupTournamentLeagueContext.h"
#include "features/tournaments/TournamentValues.h"

// What lives in the tournament's contexts. Three entities have a clock: the running tournament
// (TournamentId), the sending of points (EventSendingInterval) and the next look at the places
// (UpdatePoolDate).
namespace tournaments {

// The running tournament; `timerOffset` is in seconds.
GroupTournamentEntity& UpdateTournament(GroupTournamentContext& context, const TournamentInfoValue& info,
                                        int timerOffset);
GroupTournamentEntity& UpdateEventInterval(GroupTournamentContext& context, int seconds);
// Begins the wait for the next sending, unless one runs already.
void StartEventTimer(GroupTournamentContext& context, std::int64_t now);
GroupTournamentEntity& UpdatePool(GroupTournamentContext& context, const PoolValue& pool);
GroupTournamentEntity& AddConditionCount(GroupTournamentContext& context, int count);
GroupTournamentEntity& UpdatePlace(GroupTournamentContext& context, const PlaceInPoolValue& place);
ecs::Group<GroupTournamentEntity> GetAllPlaces(GroupTournamentContext& context);

// Merges that wait to be sent.
GroupTournamentEventEntity& AddEvents(GroupTournamentEventContext& context, int unitLevel, int count);
ecs::Group<GroupTournamentEventEntity> GetAllEvents(GroupTournamentEventContext& context);

// A league that the configuration lacks leaves none current.
void UpdateCurrentLeague(GroupTournamentLeagueContext& context, EGroupTournamentLeagueType league);

}  // namespace tournaments
