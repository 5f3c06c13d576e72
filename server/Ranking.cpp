/*
 * Keeps one row per player and ranking in ranks, and in rank_sizes how many players share each
 * size of amount. Raise and Clear change both tables, because PlaceOf adds up those counts instead
 * of walking through everyone ahead. Rivals stay in memory, sorted once, and are mixed in when Top
 * or PlaceOf is asked. The order in the SQL has to agree with IsAhead, or the two would disagree
 * about places.
 */
#include "server/Ranking.h"

namespace server {

namespace {

constexpr const char* None = "0";

// The digits before the point, then the first of them. A larger size is a larger amount, and so few players
// share one that a place is quickly counted.
std::int64_t SizeOf(const std::string& amount) {
  // "250.5" has 3 digits before the point and begins with 2, so its size is 3 * 10 + 2 = 32; "99"
  // gives 29 and "1000" gives 41. This needs amounts without leading zeros. Within one size,
  // comparing the texts then compares the numbers.
  return static_cast<std::int64_t>(std::min(amount.find('.'), amount.size())) * 10 + (amount[0] - '0');
}

}  // namespace

void Ranking::MakeTables(Database& world) {
  world.MakeTable("ranks",
                  "ranking BLOB, player BLOB, size INTEGER, amount BLOB, PRIMARY KEY (ranking, player)");
  world.Run("CREATE INDEX IF NOT EXISTS ranks_by_amount ON ranks (ranking, size, amount, player)");
  world.MakeTable("rank_sizes", "ranking BLOB, size INTEGER, players INTEGER, PRIMARY KEY (ranking, size)");
  // A damaged world may have lost some of either.
  world.Run("DELETE FROM rank_sizes");
  world.Run("INSERT INTO rank_sizes SELECT ranking, size, count(*) FROM ranks GROUP BY ranking, size");
}

bool Ranking::IsAhead(const Entry& a, const Entry& b) {
  return std::tuple(SizeOf(a.Amount), a.Amount, !a.Player.empty()) >
         std::tuple(SizeOf(b.Amount), b.Amount, !b.Player.empty());
}

Ranking::Ranking(Database& world, std::string name, std::vector<Entry> rivals)
    : _world(world), _name(std::move(name)), _rivals(std::move(rivals)) {
  std::sort(_rivals.begin(), _rivals.end(), IsAhead);
}

std::string Ranking::AmountOf(const std::string& player) const {
  const auto found = _world.Run("SELECT amount FROM ranks WHERE ranking = ? AND player = ?", _name, player);
  return found.empty() ? None : Database::Text(found[0], 0);
}

void Ranking::Raise(const std::string& player, const std::string& amount) {
  const std::string before = AmountOf(player);
  // An equal amount stops here too, so the player keeps his rowid and with it his place among
  // equals. It also means that "0" never gets a row.
  if (!IsAhead({amount, player}, {before, player})) return;
  // A player without a row was never counted, so there is nothing to take back.
  if (before != None) Count(before, -1);
  Count(amount, 1);
  _world.Run("REPLACE INTO ranks VALUES (?, ?, ?, ?)", _name, player, SizeOf(amount), amount);
}

void Ranking::Count(const std::string& amount, int players) {
  _world.Run(
      "INSERT INTO rank_sizes VALUES (?, ?, ?)"
      " ON CONFLICT (ranking, size) DO UPDATE SET players = players + excluded.players",
      _name, SizeOf(amount), players);
}

void Ranking::Clear() {
  _world.Run("DELETE FROM ranks WHERE ranking = ?", _name);
  _world.Run("DELETE FROM rank_sizes WHERE ranking = ?", _name);
}

std::vector<Ranking::Entry> Ranking::Top(int places) const {
  std::vector<Entry> top;
  for (const auto& row : _world.Run("SELECT amount, player FROM ranks WHERE ranking = ?"
                                    " ORDER BY size DESC, amount DESC, rowid LIMIT ?",
                                    _name, places)) {
    top.push_back({Database::Text(row, 0), Database::Text(row, 1)});
  }
  const std::ptrdiff_t players = std::ssize(top);
  const std::ptrdiff_t rivals = std::min<std::ptrdiff_t>(std::ssize(_rivals), places);
  top.insert(top.end(), _rivals.begin(), _rivals.begin() + rivals);
  // The merge needs both parts in the order of IsAhead. It is stable, so players with equal
  // amounts stay in the rowid order of the query.
  std::inplace_merge(top.begin(), top.begin() + players, top.end(), IsAhead);
  top.resize(std::min(top.size(), static_cast<size_t>(places)));
  return top;
}

int Ranking::PlaceOf(const std::string& player) const {
  const auto row =
      _world.Run("SELECT amount, rowid FROM ranks WHERE ranking = ? AND player = ?", _name, player);
  if (row.empty()) return -1;
  const Entry own{Database::Text(row[0], 0), player};
  const std::int64_t size = SizeOf(own.Amount);
  // With nobody in a larger size, total gives 0 where sum would give null.
  const auto larger =
      _world.Run("SELECT total(players) FROM rank_sizes WHERE ranking = ? AND size > ?", _name, size);
  // The player's own row fails both sides of the OR, so he isn't counted as ahead of himself.
  const auto alike = _world.Run(
      "SELECT count(*) FROM ranks"
      " WHERE ranking = ? AND size = ? AND amount >= ? AND (amount > ? OR rowid < ?)",
      _name, size, own.Amount, own.Amount, Database::Number(row[0], 1));
  // The index of the first rival who isn't ahead is the number of those who are. With 3 players of
  // larger size, 2 ahead in the same size and 4 rivals, the place is 1 + 3 + 2 + 4 = 10.
  const auto rivals = std::lower_bound(_rivals.begin(), _rivals.end(), own, IsAhead) - _rivals.begin();
  return static_cast<int>(1 + Database::Number(larger[0], 0) + Database::Number(alike[0], 0) + rivals);
}

}  // namespace server
