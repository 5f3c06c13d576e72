/*
 * Fills a pool with computed rivals and ranks them among the players. The founder and the
 * tournament fix the rivals' numbers, and each score follows from such a number, the tables, the
 * pool's start and the time asked for. So the same question gets the same answer, with nothing
 * saved.
 */
#include "server/TournamentPool.h"

#include "server/Call.h"

namespace server {

using tournaments::PlaceInPoolValue;

namespace {

// Different ones for each pool.
std::uint64_t FirstRival(const std::string& founder, int tournamentId) {
  std::uint64_t number = static_cast<std::uint64_t>(tournamentId);
  // Tournament 7 and founder "ab" give 7 * 31 + 97 = 314, then 314 * 31 + 98 = 9832. The cast
  // keeps letters beyond ASCII from counting as negative where char is signed.
  for (const char letter : founder) number = (number * 31 + static_cast<unsigned char>(letter)) % 1000000007;
  return number;
}

}  // namespace

// The table and the rivals are kept by reference and must outlive the pool. A league without a
// strength in the table throws std::out_of_range.
TournamentPool::TournamentPool(const GroupTournamentDatabase& table, const Rivals& rivals,
                               const std::string& founder, int tournamentId,
                               tournaments::EGroupTournamentLeagueType league, std::int64_t start)
    : _table(table),
      _rivals(rivals),
      _first(FirstRival(founder, tournamentId)),
      _strength(table.RivalStrength.at(static_cast<size_t>(league))),
      _start(start) {}

std::vector<PlaceInPoolValue> TournamentPool::At(std::int64_t time,
                                                 std::vector<PlaceInPoolValue> players) const {
  // On equal points they are ahead, and the strongest rivals are always there.
  std::vector<PlaceInPoolValue> places = std::move(players);
  std::uint64_t rival = _first;
  for (const RivalKindVo& kind : _table.Rivals) {
    // Numbers run on from kind to kind. A player who joins pushes out the last rival, and the
    // others keep their numbers and scores.
    for (int i = 0; i < kind.Count && places.size() < Size; ++i, ++rival) {
      places.push_back({.score = ScoreOf(rival, kind, time),
                        .userId = "rival-" + std::to_string(rival),
                        .nickname = _rivals.NameOf(rival)});
    }
  }
  // Has to be stable: players were put in first, and that alone puts them ahead on equal points.
  std::stable_sort(places.begin(), places.end(),
                   [](const PlaceInPoolValue& a, const PlaceInPoolValue& b) { return a.score > b.score; });
  for (size_t i = 0; i < places.size(); ++i) places[i].place = static_cast<int>(i) + 1;
  return places;
}

std::int64_t TournamentPool::ScoreOf(std::uint64_t rival, const RivalKindVo& kind, std::int64_t time) const {
  constexpr int VisitsPerDay = 3;
  constexpr double MinuteMs = 60000;
  // From a little less to a little more than 1.
  const auto vary = [rival](std::uint64_t what, double by) {
    return 1 + by * (2 * Rivals::Chance(rival, what) - 1);
  };

  double played = 0;
  const std::int64_t firstDay = _start / Call::DayMs;
  // Begins a day early, since a late visit may last past midnight into the first day.
  for (std::int64_t day = firstDay - 1; day <= time / Call::DayMs; ++day) {
    if (kind.DaysUntilTired > 0 && day >= firstDay + kind.DaysUntilTired) break;
    for (int visit = 0; visit < VisitsPerDay; ++visit) {
      const auto today = static_cast<std::uint64_t>(day * VisitsPerDay + visit) + 100;
      // The chance depends on the visit but not on the day, so a rival keeps his hours. Only the
      // shift differs: a chance of 0.5 and a shift of 1.2 give 12.2, twelve minutes past noon.
      const double hour = 24 * Rivals::Chance(rival, visit) + vary(today, 0.5) - 1;
      const double begin = static_cast<double>(day * Call::DayMs) + hour * 60 * MinuteMs;
      const double length = kind.MinutesPerDay * _strength / VisitsPerDay * vary(today * 2, 0.5) * MinuteMs;
      const double from = std::max(begin, static_cast<double>(_start));
      // Only the part between the start and the asked time counts: of a visit from 10:00 to 10:30,
      // ten minutes at 10:10. So a score never falls as time goes on.
      played += std::max(0.0, std::min(begin + length, static_cast<double>(time)) - from);
    }
  }
  // They have merged to take part, too.
  const double first = 1 + _table.ConditionCount * Rivals::Chance(rival, 99);
  // Two hours at 40 merges and a pace of 1.1 make 88; with a first part of 5.5 that is 93, as the
  // fraction is cut off.
  return static_cast<std::int64_t>(first + played / MinuteMs / 60 * _table.MergesPerHour * vary(98, 0.15));
}

}  // namespace server
