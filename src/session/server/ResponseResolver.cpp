/*
 * Turns a server reply into signals on the bus. Each row of net/Catalogue.inc names an operation,
 * the type of its reply and a reaction such as Success or Always; the file is included twice, once
 * to build the table of handlers and once to declare the signals. Resolve finds the handler by
 * key, Handle reads the JSON into the reply type, the reaction looks at the status, and MakeSignal
 * builds what is fired. DeclareReplySignals has to run on the same bus so that the signals are
 * known there.
 */
#include "session/server/ResponseResolver.h"

#include <set>
#include <typeindex>

#include "engine/Log.h"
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
#include "session/server/Catalogue.h"
#include "ui/NotificationSignals.h"

namespace session {

namespace calls {

namespace {

// A signal takes the reply as a whole, or its status, or nothing. Those that take parts of it follow.
template <class TSignal, class TValue>
TSignal MakeSignal(const TValue& value) {
  // The order of the branches matters. An empty signal has no place for a value, so it is settled
  // first; the whole reply is tried next, and only a signal that can't hold it gets the bare
  // status. A signal that fits none of these needs a specialization, or the build fails.
  if constexpr (std::is_empty_v<TSignal>) {
    return {};
  } else if constexpr (requires { TSignal{value}; }) {
    return TSignal{value};
  } else {
    return TSignal{value.status};
  }
}
// The pool comes as text. For "abc" this throws with the message Pool: "abc" instead of a number,
// and since the signal is built before Fire is called, it isn't fired.
engine::Decimal PoolAmount(const lootboxes::JackpotPoolValue& value) {
  const auto amount = engine::Decimal::Parse(value.Pool);
  if (!amount) throw engine::json::Error("Pool: \"" + value.Pool + "\" instead of a number");
  return *amount;
}
// Specializations must stand above the code that first uses them with these types, here
// AllHandlers; the language doesn't allow one to follow later.
template <>
lootboxes::SignalJackpotPool MakeSignal(const lootboxes::JackpotPoolValue& value) {
  return {PoolAmount(value), value.WinDate};
}
template <>
lootboxes::SignalBingoJackpotPool MakeSignal(const lootboxes::JackpotPoolValue& value) {
  return {PoolAmount(value), value.WinDate};
}
// This purchase has the fixed key "shop", while the skill purchase below passes the key from its
// reply. Listeners tell the two apart by that field, since the signal is the same.
template <>
economy::SignalBuyProduct MakeSignal(const economy::BuyCatValue& value) {
  return {value.RequestId, "shop", value.Price};
}
template <>
economy::SignalBuyProduct MakeSignal(const economy::BuySkillValue& value) {
  return {value.RequestId, value.SkillPurchaseKey, value.Price};
}
template <>
lootboxes::SignalStockRefreshTimeReceived MakeSignal(const lootboxes::UsualLootboxTimeValue& value) {
  return {value.UpdateAt, value.cooldownedLootboxLimitUpdatedAt};
}
// This matches only when the catalogue names net::BaseValue itself as the reply type. A type
// derived from it would go to the general template.
template <>
offers::SignalRefuseOffer MakeSignal(const net::BaseValue& value) {
  return {value.status, value.RequestId};
}
template <>
quests::SignalQuestReward MakeSignal(const quests::CompleteTaskValue& value) {
  return {value.TaskId, value.RequestId};
}
template <>
community::SignalPollVotes MakeSignal(const community::PollVotesValue& value) {
  return {value, value.status.IsSuccess()};
}

// What the catalogue may say about a reply. `Signals` are those that it declares.
template <class... TSignals>
struct List {};

// The reply is still parsed, and its key is in the table, so Resolve doesn't report it as unknown.
struct Nothing {
  using Signals = List<>;
  static void Handle(engine::SignalBus&, const net::AValue&) {}
};

// Fires on failure too, so a listener that cares has to look at the status that the signal
// carries.
template <class TSignal>
struct Always {
  using Signals = List<TSignal>;
  template <class TValue>
  static void Handle(engine::SignalBus& bus, const TValue& value) {
    bus.Fire(MakeSignal<TSignal>(value));
  }
};

template <class... TSignals>
struct Success {
  using Signals = List<TSignals...>;
  template <class TValue>
  static void Handle(engine::SignalBus& bus, const TValue& value) {
    // The fold goes from left to right: Success<A, B> builds and fires A before it builds B. If B
    // can't be built, A is already out.
    if (value.status.IsSuccess()) (bus.Fire(MakeSignal<TSignals>(value)), ...);
  }
};

// Signals is inherited and doesn't include the error signal; BindNet declares that one itself.
// During a start, LoadingConnectionService hears it and fails the start.
template <class... TSignals>
struct SuccessOrError : Success<TSignals...> {
  template <class TValue>
  static void Handle(engine::SignalBus& bus, const TValue& value) {
    Success<TSignals...>::Handle(bus, value);
    if (!value.status.IsSuccess()) bus.Fire(net::SignalWebsocketsError{value.status});
  }
};

// The notification signal isn't in the inherited list either, so it has to be declared on the bus
// by someone else.
template <class TSignal>
struct SuccessOrNotice : Success<TSignal> {
  template <class TValue>
  static void Handle(engine::SignalBus& bus, const TValue& value) {
    Success<TSignal>::Handle(bus, value);
    if (!value.status.IsSuccess()) bus.Fire(ui::SignalGameplayNotification{"Error.NotEnoughNuvel"});
  }
};

struct LogScoreShare {
  using Signals = List<>;
  static void Handle(engine::SignalBus&, const net::AValue& value) {
    if (value.status.IsSuccess()) engine::Log::Info("[NuvelApiManager] OnScoreShare");
  }
};

template <class TValue, class TReaction>
void Handle(engine::SignalBus& bus, const std::string& requestId, const engine::json::Value& value) {
  auto reply = engine::json::Read<TValue>(value);
  // The id comes beside the JSON and is set after reading, so it wins over one that the JSON may
  // hold. It must be there before the reaction runs, as some signals copy it.
  reply.RequestId = requestId;
  TReaction::Handle(bus, reply);
}

// The reaction is the last macro argument and variadic, because Success<A, B> has a comma at which
// the preprocessor would split it. A list of pairs is returned rather than a map, so that a
// repeated key survives until the constructor can refuse it.
std::vector<std::pair<std::string, ResponseResolver::Handler>> AllHandlers() {
  return {
#define CALL(operation, agent, method, TParams, TValue, ...) {operation.Key(), &Handle<TValue, __VA_ARGS__>},
#define PUSH(operation, agent, method, TValue, ...) {operation.Key(), &Handle<TValue, __VA_ARGS__>},
#include "net/Catalogue.inc"
  };
}

// Some replies share a signal.
template <class... TSignals>
void DeclareOnce(engine::SignalBus& bus, std::set<std::type_index>& declared, List<TSignals...>) {
  ((declared.insert(typeid(TSignals)).second ? bus.Declare<TSignals>() : void()), ...);
}

}  // namespace

// One set serves all rows. When two rows name the same signal, the first insert succeeds and
// declares it, the second finds it there and does nothing.
void DeclareSignals(engine::SignalBus& bus) {
  std::set<std::type_index> declared;
#define CALL(operation, agent, method, TParams, TValue, ...) \
  DeclareOnce(bus, declared, __VA_ARGS__::Signals());
#define PUSH(operation, agent, method, TValue, ...) DeclareOnce(bus, declared, __VA_ARGS__::Signals());
#include "net/Catalogue.inc"
}

}  // namespace calls

ResponseResolver::ResponseResolver(engine::SignalBus& bus) : _bus(bus) {
  for (const auto& [key, handler] : calls::AllHandlers()) {
    if (!_handlers.emplace(key, handler).second) throw std::logic_error("two handlers for " + key);
  }
}

void ResponseResolver::Resolve(const std::string& key, const std::string& requestId,
                               const engine::json::Value& value) {
  const auto handler = _handlers.find(key);
  if (handler == _handlers.end()) {
    engine::Log::Error("[Resolve] Contains no response resolver with key " + key);
    return;
  }
  // A failed status is only logged here. The handler runs all the same, since reactions such as
  // Always and SuccessOrError have to answer failures.
  if (const net::ErrorCode status(value.Get<std::int64_t>("status")); !status.IsSuccess()) {
    const engine::json::Value* message = value.Find("msg");
    engine::Log::Error("[ResponseResolver] Method: " + key + ", Status code: " + status.ToString() +
                       ", Message: " + (message ? engine::json::Write(*message) : "null"));
  }
  handler->second(_bus, requestId, value);
}

void DeclareReplySignals(engine::SignalBus& bus) { calls::DeclareSignals(bus); }

}  // namespace session
