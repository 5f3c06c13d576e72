/*
 * Builds from one list of names both the declarations of the functions that add rules and
 * AddAllRules, which calls them in the list's order.
 */
#include "server/Rules.h"

namespace server {

// Cards: AddCardRules in CardRules.cpp.
#define FOR_ALL(ADD) \
  ADD(Account)       \
  ADD(Analytics)     \
  ADD(Bingo)         \
  ADD(Blog)          \
  ADD(Bonus)         \
  ADD(Card)          \
  ADD(Connection)    \
  ADD(Holdings)      \
  ADD(Jackpot)       \
  ADD(Leaderboard)   \
  ADD(Location)      \
  ADD(Lootbox)       \
  ADD(Membership)    \
  ADD(Offer)         \
  ADD(Progress)      \
  ADD(Quest)         \
  ADD(Shop)          \
  ADD(Spin)          \
  ADD(Streak)        \
  ADD(Tournament)    \
  ADD(Wallet)

#define DECLARE(Feature) void Add##Feature##Rules(Rules& rules);
FOR_ALL(DECLARE)

void AddAllRules(Rules& rules) {
// A listed name whose function is defined nowhere fails when the program is linked.
#define ADD(Feature) Add##Feature##Rules(rules);
  FOR_ALL(ADD)
}

}  // namespace server
