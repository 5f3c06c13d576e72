#pragma once

#include "features/tournaments/TournamentValues.h"
#include "server/Rivals.h"
#include "server/TournamentTables.h"

namespace server {

// Those who race against each other. Rivals take the places that players leave free. They merge at hours of
// their own; some are strong, some give up. Nothing of them is kept: what they have by a certain time follows
// from the pool.
class TournamentPool {
 public:
  static constexpr size_t Size = 20;

  TournamentPool(const GroupTournamentDatabase& table, const Rivals& rivals, const std::string& founder,
                 int tournamentId, tournaments::EGroupTournamentLeagueType league, std::int64_t start);

  // All places at a time, in server milliseconds, with these players among them.
  std::vector<tournaments::PlaceInPoolValue> At(std::int64_t time,
                                                std::vector<tournaments::PlaceInPoolValue> players) const;

 private:
  std::int64_t ScoreOf(std::uint64_t rival, const RivalKindVo& kind, std::int64_t time) const;

  const GroupTournamentDatabase& _table;
  const Rivals& _rivals;
  const std::uint64_t _first;  // the number of the first rival; the others follow
  const double _strength;
  const std::int64_t _start;
};

}  // namespace server
