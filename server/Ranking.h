#pragma once

#include "server/Database.h"

namespace server {

// Who has most of something: the world's players, and its rivals among them. Amounts have any number of
// digits, so they are texts.
class Ranking {
 public:
  struct Entry {
    std::string Amount;
    std::string Player;  // empty for a rival
    std::uint64_t Rival = 0;
  };

  static void MakeTables(Database& world);

  // The world keeps the players under the ranking's name.
  Ranking(Database& world, std::string name, std::vector<Entry> rivals = {});

  // "0" for a player who isn't in it.
  std::string AmountOf(const std::string& player) const;
  // Less than the player has changes nothing.
  void Raise(const std::string& player, const std::string& amount);
  void Clear();

  std::vector<Entry> Top(int places) const;
  // Counts from 1; -1 for a player who isn't in it.
  int PlaceOf(const std::string& player) const;

 private:
  // On equal amounts players come before rivals. Among players it is whoever had it first: a raise writes a
  // new row, so the rowid tells.
  static bool IsAhead(const Entry& a, const Entry& b);
  void Count(const std::string& amount, int players);

  Database& _world;
  const std::string _name;
  std::vector<Entry> _rivals;  // the first at the beginning
};

}  // namespace server
