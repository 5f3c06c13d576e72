// The catalogue for those who answer: each method's agent, name and records under the operation's name.
//
//   const auto& method = session::calls::UpgradeCard;
//   auto params = engine::json::Read<decltype(method)::Params>(request.params);
#pragma once

#include "features/account/AccountValues.h"
#include "features/ads/AdsValues.h"
#include "features/bingo/BingoValues.h"
#include "features/cards/CardValues.h"
#include "features/community/CommunityValues.h"
#include "features/economy/EconomyValues.h"
#include "features/gamble/GambleValues.h"
#include "features/lootboxes/LootboxValues.h"
#include "features/memberships/MembershipValues.h"
#include "features/offers/OfferValues.h"
#include "features/profile/ProfileValues.h"
#include "features/quests/QuestValues.h"
#include "features/streak/StreakValues.h"
#include "features/tournaments/TournamentValues.h"
#include "net/Params.h"
#include "net/Values.h"

namespace session {

// The two records are carried as types only, so an object holds nothing but its two texts, and
// decltype finds the records at compile time.
template <class TParams, class TValue>
struct Method {
  using Params = TParams;
  using Value = TValue;

  // Views don't own their text: it must live as long as the Method does, as a literal would.
  std::string_view Agent;
  std::string_view Name;

  // Agent "a" and name "b" give "a_b". The string is built anew at each call.
  std::string Key() const { return std::string(Agent) + "_" + std::string(Name); }
};

namespace calls {

// The included list is expanded through these two macros, so they must be defined before it.
// Further arguments of an entry are swallowed by the dots.
#define CALL(operation, agent, method, TParams, TValue, ...) \
  inline constexpr Method<TParams, TValue> operation{agent, method};
// An entry of this kind names no parameters, so EmptyParams takes their place.
#define PUSH(operation, agent, method, TValue, ...) \
  inline constexpr Method<net::EmptyParams, TValue> operation{agent, method};
#include "net/Catalogue.inc"

}  // namespace calls
}  // namespace session
