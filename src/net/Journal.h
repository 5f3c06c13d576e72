#pragma once

#include "core/IDataService.h"
#include "core/ITimeProvider.h"
#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "net/IWebSockets.h"
#include "net/NetSignals.h"

namespace net {

// Something was delivered that the next save holds. It is due at once.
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
// Where nothing may be saved the entry stays, and the next game scene delivers it again without a debit: ask
// for Undelivered when it has started. No call is ever sent a second time.
class Journal : public engine::IInitializable {
 public:
  Journal(core::IDataService& data, core::ITimeProvider& time, engine::SignalBus& bus, engine::Timers& timers,
          IWebSockets& webSockets)
      : _data(data), _time(time), _bus(bus), _timers(timers), _webSockets(webSockets) {}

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

  // What a former game scene had booked and couldn't save.
  template <class TWhat>
  std::vector<TWhat> Undelivered(const std::string& kind) {
    std::vector<TWhat> all;
    for (const std::string& what : TakeBooked(kind)) all.push_back(engine::json::Read<TWhat>(what));
    return all;
  }

  // Whether a success of this request is still to be booked, for who delivers some time after he hears of it.
  bool IsOpen(const std::string& requestId) { return FindOpen(requestId); }

  // Whether an answer is still awaited.
  bool IsWaiting(const std::string& kind) const;

  // For who saves the profile: what this scene has delivered goes in the same write.
  void ForgetDelivered();

 private:
  struct Entry {
    std::string Id;
    std::string Kind;
    std::string What;
    std::int64_t Time = 0;  // when it was noted, in server seconds
    bool IsBooked = false;

    void Describe(engine::json::Fields& f) {
      f("Id", Id);
      f("Kind", Kind);
      f("What", What);
      f("Time", Time);
      f("IsBooked", IsBooked);
    }
  };

  bool Write(const std::string& id, const std::string& kind, std::string what);
  Entry* FindOpen(const std::string& requestId);
  void Book(Entry& entry, std::string what);
  std::vector<std::string> TakeBooked(const std::string& kind);
  void OnEnded(const SignalRequestEnded& signal);
  void AskWhatTheServerHas();
  void Store();

  core::IDataService& _data;
  core::ITimeProvider& _time;
  engine::SignalBus& _bus;
  engine::Timers& _timers;
  IWebSockets& _webSockets;
  std::vector<Entry> _entries;
  std::set<std::string> _sent;       // without an answer so far
  std::set<std::string> _delivered;  // to the entities of this scene
  engine::Subscription _save;
  engine::Subscriptions _subscriptions;
};

}  // namespace net
