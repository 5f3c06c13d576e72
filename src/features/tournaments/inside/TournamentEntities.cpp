/*
 * Writes server replies and local counts into the tournament's entities. Most functions look up
 * the entity that holds a record and overwrite it, creating one only if there is none, so a record
 * isn't doubled. Entities marked as destroyed may still be found by these lookups, and writing to
 * a place or an event takes the mark off. Dates arrive in milliseconds, while timers hold seconds.
 */
#include "features/tournaments/inside/TournamentEntities.h"

#include "engine/EnumNames.h"
#include "engine/Log.h"

namespace tournaments {

GroupTournamentEntity& UpdateTournament(GroupTournamentContext& context, const TournamentInfoValue& info,
                                        int timerOffset) {
  GroupTournamentEntity* entity = context.ActiveTournamentEntity();
  if (!entity) entity = &context.CreateEntity().IsActiveTournament(true);
  // The active entity is reused even when the reply brings another tournament id. An end of 90500
  // ms with an offset of 30 sets the timer to 90 + 30 = 120 seconds.
  return entity->ReplaceType(info.tournamentType)
      .ReplaceTournamentId(info.tournamentId)
      .ReplaceConditionCount(info.conditionCount)
      .ReplaceRegisteredAppId(info.registeredAppId)
      .IsRegistered(info.isRegistered)
      .ReplaceRewardNotificationReceived(info.isRewardNotificationReceived)
      .ReplaceTimer(info.nexUpdateDateMs / 1000 + timerOffset);
}

GroupTournamentEntity& UpdateEventInterval(GroupTournamentContext& context, int seconds) {
  GroupTournamentEntity* entity = context.EventSendingIntervalEntity();
  // A timer already running keeps its end; the new length counts from the next StartEventTimer.
  return (entity ? *entity : context.CreateEntity()).ReplaceEventSendingInterval(seconds);
}

void StartEventTimer(GroupTournamentContext& context, std::int64_t now) {
  // UpdateEventInterval must have run before, because this relies on its entity being there.
  GroupTournamentEntity& entity = *context.EventSendingIntervalEntity();
  if (!entity.HasTimer()) entity.AddTimer(now + entity.EventSendingInterval().Value);
}

GroupTournamentEntity& UpdatePool(GroupTournamentContext& context, const PoolValue& pool) {
  GroupTournamentEntity* entity = context.UpdatePoolDateEntity();
  return (entity ? *entity : context.CreateEntity())
      .ReplaceUpdatePoolDate(pool.nextUpdateLeaderboardDateMs)
      .ReplaceTimer(pool.nextUpdateLeaderboardDateMs / 1000);
}

GroupTournamentEntity& AddConditionCount(GroupTournamentContext& context, int count) {
  GroupTournamentEntity* entity = context.CurrentConditionCountEntity();
  if (!entity) return context.CreateEntity().AddCurrentConditionCount(count);
  // The count is added to the total, not put in its place: 3 and then 1 give 4. The caller reads
  // the new total from the returned entity.
  return entity->ReplaceCurrentConditionCount(entity->CurrentConditionCount().Value + count);
}

GroupTournamentEntity& UpdatePlace(GroupTournamentContext& context, const PlaceInPoolValue& place) {
  // The place number is the key, not the player. When someone else takes place 2, the same entity
  // gets his score, nickname and id.
  GroupTournamentEntity* entity = context.GetEntityWithPlace(place.place);
  // One that would go with this frame stays.
  if (entity) entity->IsDestroyed(false);
  return (entity ? *entity : context.CreateEntity().AddPlace(place.place))
      .ReplaceScore(place.score)
      .ReplaceNickname(place.nickname)
      .ReplaceUserId(place.userId);
}

ecs::Group<GroupTournamentEntity> GetAllPlaces(GroupTournamentContext& context) {
  using M = GroupTournamentMatcher;
  return context.GetGroup(M::AllOf(M::Place, M::Score, M::Nickname).NoneOf(M::Destroyed));
}

GroupTournamentEventEntity& AddEvents(GroupTournamentEventContext& context, int unitLevel, int count) {
  GroupTournamentEventEntity* entity = context.GetEntityWithUnitLevel(unitLevel);
  if (!entity) return context.CreateEntity().AddUnitLevel(unitLevel).AddScore(count);
  // What was sent in this frame goes with it; this is counted anew.
  const int waiting = entity->IsDestroyed() ? 0 : entity->Score().Value;
  // Without this the new count would go with the old one. With 5 waiting, 2 more make 7; if those
  // 5 were already marked, the result is 2.
  entity->IsDestroyed(false);
  return entity->ReplaceScore(waiting + count);
}

ecs::Group<GroupTournamentEventEntity> GetAllEvents(GroupTournamentEventContext& context) {
  using M = GroupTournamentEventMatcher;
  return context.GetGroup(M::AllOf(M::UnitLevel, M::Score).NoneOf(M::Destroyed));
}

void UpdateCurrentLeague(GroupTournamentLeagueContext& context, EGroupTournamentLeagueType league) {
  GroupTournamentLeagueEntity* former = context.CurrentLeagueEntity();
  // The former league loses its flag before another gets it, so two are not current at once. If
  // the league is unchanged, the flag isn't taken off and set again.
  if (former && former->LeagueId().Value != league) former->IsCurrentLeague(false);
  if (GroupTournamentLeagueEntity* current = context.GetEntityWithLeagueId(league)) {
    current->IsCurrentLeague(true);
  } else {
    engine::Log::Error(std::string("[GroupTournamentLeagues] The configuration lacks the league ") +
                       engine::EnumName(league));
  }
}

}  // namespace tournaments
