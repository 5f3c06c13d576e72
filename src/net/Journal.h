#pragma once

#include "core/IDataService.h"
#include "core/Random.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "net/IWebSockets.h"
#include "net/NetSignals.h"

namespace net {

// Something was delivered that the next save holds. It is due at once, here and on the server.
struct SignalDelivered {};

// What costs or gives something happens once, whatever is lost on the way. Before such a call leaves, it gets
// an entry that says what a success delivers:
//
//   if (_journal.Note(HardShopKind, Purchase{place, unit})) _webSockets.BuyCat(0, price);
//
// A success delivers what its entry says, and nothing without one, since the server repeats its last
// successes:
//
//   if (const auto purchase = _journal.Book<Purchase>(signal.RequestId)) { Debit(); Deliver(*purchase); }
//
// The entry stays until the server has the progress that holds what was delivered. A game scene that begins
// without it, since nothing was saved or another device has played on, delivers it again without a debit: ask
// for Undelivered when it has started. No call is ever sent a second time.
class Journal : public engine::IInitializable {
 public:
  // `delivered`: what the loaded progress says of it.
  Journal(std::vector<std::string> delivered, core::IDataService& data, engine::SignalBus& bus,
          engine::Timers& timers, IWebSockets& webSockets, core::Random& random)
      : _delivered(std::move(delivered)),
        _data(data),
        _bus(bus),
        _timers(timers),
        _webSockets(webSockets),
        _random(random) {}

  void Initialize() override;

  // For the next request. On the disk when it returns. False when the disk doesn't take it: the player has
  // been told so, and the request may not leave.
  template <class TWhat>
  [[nodiscard]] bool Note(const std::string& kind, const TWhat& what) {
    const std::string& id = _webSockets.NextRequestId();
    if (!NoteSale(id, kind, what)) return false;
    _sent.insert(id);
    return true;
  }
  // The same for what the phone's store is about to sell under this id.
  template <class TWhat>
  [[nodiscard]] bool NoteSale(const std::string& id, const std::string& kind, const TWhat& what) {
    return Write(id, kind, engine::json::Write(what));
  }

  // To be called once for each success, a repeated one too. `complete` may add to the entry what only the
  // reply told.
  template <class TWhat, class TComplete = void (*)(TWhat&)>
  std::optional<TWhat> Book(
      const std::string& requestId, TComplete complete = [](TWhat&) {}) {
    Entry* entry = FindOpen(requestId);
    if (!entry) return std::nullopt;
    auto what = engine::json::Read<TWhat>(entry->What);
    complete(what);
    Book(*entry, engine::json::Write(what));
    return what;
  }

  // What was booked and isn't in the progress that this game scene has begun with.
  template <class TWhat>
  std::vector<TWhat> Undelivered(const std::string& kind) {
    std::vector<TWhat> all;
    for (const std::string& what : TakeBooked(kind)) all.push_back(engine::json::Read<TWhat>(what));
    return all;
  }

  // Whether a success of this request is still to be booked, for callers that deliver some time later.
  bool IsOpen(const std::string& requestId) { return FindOpen(requestId); }

  // Whether an answer is still awaited.
  bool IsWaiting(const std::string& kind) const;

  // The ids of the last that the player's entities hold. For whatever saves the progress: they belong to it,
  // since any of his devices may go on with it.
  const std::vector<std::string>& Delivered() const { return _delivered; }
  // These are safe. Takes effect with the next write of the data.
  void Forget(const std::vector<std::string>& delivered);

 private:
  struct Entry {
    std::string Id;
    std::string Kind;
    std::string What;
    bool IsBooked = false;

    JSON_FIELDS(Id, Kind, What, IsBooked)
  };

  bool Write(const std::string& id, const std::string& kind, std::string what);
  Entry* FindOpen(const std::string& requestId);
  void Book(Entry& entry, std::string what);
  std::vector<std::string> TakeBooked(const std::string& kind);
  void Deliver(const std::string& id);
  void OnEnded(const SignalRequestEnded& signal);
  void AskWhatTheServerHas();
  void Store();

  std::vector<std::string> _delivered;
  core::IDataService& _data;
  engine::SignalBus& _bus;
  engine::Timers& _timers;
  IWebSockets& _webSockets;
  core::Random& _random;
  std::vector<Entry> _entries;
  std::set<std::string> _sent;  // without an answer so far
  std::string _question;        // the last one for the balances
  engine::Subscription _again;
  engine::Subscription _save;
  engine::Subscriptions _subscriptions;
};

}  // namespace net
