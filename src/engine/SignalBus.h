#pragma once

#include "engine/Subscription.h"

namespace engine {

// Signals are plain structs. Each scope has a bus; a signal reaches those who subscribed at the nearest
// scope, from here upwards, that declares it. Firing calls them before it returns, in the order they
// subscribed.
//
// A signal may be declared once for each identifier, an enumeration's value: windows' signals have one for
// every layer.
class SignalBus {
 public:
  explicit SignalBus(SignalBus* parent = nullptr) : _parent(parent) {}
  SignalBus(const SignalBus&) = delete;

  template <class... TSignals>
  void Declare() {
    (Declare(Key{&typeid(TSignals), NoId}), ...);
  }
  template <class TSignal, class TId>
  void DeclareWithId(TId id) {
    Declare(Key{&typeid(TSignal), static_cast<int>(id)});
  }

  template <class TSignal>
  void Fire(const TSignal& signal = {}) {
    Find(Key{&typeid(TSignal), NoId}).Call(&signal);
  }
  template <class TSignal, class TId>
  void Fire(const TSignal& signal, TId id) {
    Find(Key{&typeid(TSignal), static_cast<int>(id)}).Call(&signal);
  }

  template <class TSignal, class TCallback>
  Subscription Subscribe(TCallback callback) {
    return Subscribe<TSignal>(NoId, std::move(callback));
  }
  template <class TSignal, class TId, class TCallback>
  requires(std::is_enum_v<TId> || std::is_integral_v<TId>) Subscription
      Subscribe(TId id, TCallback callback) {
    return Find(Key{&typeid(TSignal), static_cast<int>(id)})
        .Add(
            [callback = std::move(callback)](const void* signal) mutable {
              if constexpr (std::is_invocable_v<TCallback, const TSignal&>) {
                callback(*static_cast<const TSignal*>(signal));
              } else {
                callback();
              }
            },
            typeid(TCallback));
  }
  // Subscribe<SignalLevelUp>(this, &BoardController::OnLevelUp)
  template <class TSignal, class TOwner, class TResult, class TBase, class... TArgs>
  Subscription Subscribe(TOwner* owner, TResult (TBase::*method)(TArgs...)) {
    return Subscribe<TSignal>(NoId, owner, method);
  }
  template <class TSignal, class TId, class TOwner, class TResult, class TBase, class... TArgs>
  Subscription Subscribe(TId id, TOwner* owner, TResult (TBase::*method)(TArgs...)) {
    return Find(Key{&typeid(TSignal), static_cast<int>(id)})
        .Add(
            [owner, method](const void* signal) {
              if constexpr (sizeof...(TArgs) == 0) {
                (owner->*method)();
              } else {
                (owner->*method)(*static_cast<const TSignal*>(signal));
              }
            },
            typeid(TOwner));
  }

 private:
  static constexpr int NoId = -1;
  struct Key {
    const std::type_info* Signal;
    int Id;
    bool operator==(const Key&) const = default;
  };
  struct KeyHash {
    size_t operator()(const Key& key) const {
      return std::hash<const void*>()(key.Signal) ^ (static_cast<size_t>(key.Id + 1) << 4);
    }
  };
  using Calls = CallList<const void*>;

  void Declare(Key key);
  Calls& Find(Key key);

  SignalBus* _parent;
  std::unordered_map<Key, std::unique_ptr<Calls>, KeyHash> _declared;
};

}  // namespace engine
