#pragma once

#include <functional>
#include <memory>
#include <utility>
#include <vector>

#include "engine/Log.h"

namespace engine {

// One subscriber's place in a list of calls. Ending it takes effect at once, even in the middle of a pass;
// the list drops it at its next pass.
class Slot {
 public:
  virtual ~Slot() = default;
  bool IsActive() const { return _isActive; }
  void End() {
    if (!std::exchange(_isActive, false)) return;
    if (_running == 0) Release();
  }

 protected:
  // Frees what the callback holds. Never called while it runs.
  virtual void Release() = 0;

  bool _isActive = true;
  int _running = 0;
};

template <class... TArgs>
class CallSlot final : public Slot {
 public:
  CallSlot(std::function<void(TArgs...)> callback, const std::type_info& owner)
      : _callback(std::move(callback)), _owner(owner) {}

  void Call(TArgs... args) {
    if (!_isActive) return;
    ++_running;
    Guard(_owner, [&] { _callback(args...); });
    if (--_running == 0 && !_isActive) Release();
  }

 private:
  void Release() override { _callback = nullptr; }

  std::function<void(TArgs...)> _callback;
  const std::type_info& _owner;
};

// Ends what was subscribed when it goes out of scope.
class [[nodiscard]] Subscription {
 public:
  Subscription() = default;
  explicit Subscription(std::shared_ptr<Slot> slot) : _slot(std::move(slot)) {}
  Subscription(Subscription&& other) noexcept = default;
  Subscription& operator=(Subscription&& other) noexcept {
    if (this != &other) {
      End();
      _slot = std::move(other._slot);
    }
    return *this;
  }
  ~Subscription() { End(); }

  bool IsActive() const { return _slot && _slot->IsActive(); }
  void End() {
    if (const auto slot = std::move(_slot)) slot->End();
  }

 protected:
  std::shared_ptr<Slot> _slot;
};

// What one owner has subscribed. Declare it as the last member: then it ends before anything a callback
// touches.
class Subscriptions {
 public:
  Subscriptions& operator+=(Subscription subscription) {
    if (_items.size() == _items.capacity()) {
      std::erase_if(_items, [](const Subscription& item) { return !item.IsActive(); });
    }
    _items.push_back(std::move(subscription));
    return *this;
  }
  void Clear() { std::vector<Subscription>().swap(_items); }
  bool IsEmpty() const { return _items.empty(); }

 private:
  std::vector<Subscription> _items;
};

// Subscribers in the order they came. During a pass, those that end are skipped and those that join wait for
// the next one; what one throws is logged, and the next is called. A callback may delete the list itself,
// which ends the pass. A pass allocates nothing.
template <class... TArgs>
class CallList {
 public:
  CallList() = default;
  CallList(const CallList&) = delete;
  ~CallList() {
    for (Pass* pass = _pass; pass; pass = pass->Outer) pass->List = nullptr;
  }

  template <class TCallback>
  Subscription Add(TCallback callback) {
    return Add(std::function<void(TArgs...)>(std::move(callback)), typeid(TCallback));
  }
  Subscription Add(std::function<void(TArgs...)> callback, const std::type_info& owner) {
    auto slot = std::make_shared<CallSlot<TArgs...>>(std::move(callback), owner);
    _slots.push_back(slot);
    return Subscription(slot);
  }

  void Call(TArgs... args) {
    if (_slots.empty()) return;
    const Pass pass(*this);
    for (size_t i = 0, count = _slots.size(); pass.List && i < count; ++i) {
      // Held, since a callback may subscribe and so move the list, or end itself.
      const std::shared_ptr<CallSlot<TArgs...>> slot = _slots[i];
      slot->Call(args...);
    }
  }

  bool IsEmpty() const {
    return std::none_of(_slots.begin(), _slots.end(), [](const auto& slot) { return slot->IsActive(); });
  }

 private:
  struct Pass {
    explicit Pass(CallList& list) : List(&list), Outer(std::exchange(list._pass, this)) {}
    ~Pass() {
      if (!List) return;
      List->_pass = Outer;
      if (!Outer) std::erase_if(List->_slots, [](const auto& slot) { return !slot->IsActive(); });
    }
    CallList* List;  // nullptr once it is deleted
    Pass* const Outer;
  };

  std::vector<std::shared_ptr<CallSlot<TArgs...>>> _slots;
  Pass* _pass = nullptr;
};

}  // namespace engine
