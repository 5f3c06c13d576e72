// The catalogue for those who answer: each method's agent, name and records under the operation's name.
//
//   const auto& method = session::calls::UpgradeCard;
//   auto params = engine::json::Read<decltype(method)::Params>(request.params);
#pragma once

#include "features/account/AccountSignals.h"
#include "features/ads/AdsSignals.h"
#include "features/bingo/BingoSignals.h"
#include "features/cards/CardSignals.h"
#include "features/community/CommunitySignals.h"
#include "features/economy/EconomySignals.h"
#include "features/gamble/GambleSignals.h"
#include "features/lootboxes/LootboxSignals.h"
#include "features/memberships/MembershipSignals.h"
#include "features/offers/OfferSignals.h"
#include "features/profile/ProfileSignals.h"
#include "features/quests/QuestSignals.h"
#include "features/shop/PurchaseSignals.h"
#include "features/streak/StreakSignals.h"
#include "features/tournaments/TournamentSignals.h"
#include "net/NetSignals.h"
#include "net/Params.h"

namespace session {

template <class TParams, class TValue>
struct Method {
  using Params = TParams;
  using Value = TValue;

  std::string_view Agent;
  std::string_view Name;

  std::string Key() const { return std::string(Agent) + "_" + std::string(Name); }
};

namespace calls {

#define CALL(operation, agent, method, TParams, TValue, ...) \
  inline constexpr Method<TParams, TValue> operation{agent, method};
#define PUSH(operation, agent, method, TValue, ...) \
  inline constexpr Method<net::EmptyParams, TValue> operation{agent, method};
#include "net/Catalogue.inc"

}  // namespace calls
}  // namespace session
