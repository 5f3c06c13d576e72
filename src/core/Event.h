#pragma once

#include "engine/Hooks.h"
#include "engine/Subscription.h"

// A small model for views: events that listeners hang on, and an owner that lets go of what it listens to.
namespace core {

template <class T = void>
class Event {
 public:
  const T& Value() const { return _value; }
  engine::Subscription Listen(std::function<void(const T&)> listener) {
    return _listeners.Add(std::move(listener));
  }
  void Set(T value) {
    _value = std::move(value);
    _listeners.Call(_value);
  }

 private:
  T _value{};
  engine::CallList<const T&> _listeners;
};

template <>
class Event<void> {
 public:
  engine::Subscription Listen(std::function<void()> listener) { return _listeners.Add(std::move(listener)); }
  void Set() { _listeners.Call(); }

 private:
  engine::CallList<> _listeners;
};

class ViewModel : public engine::ILateDisposable {
 public:
  template <class... TSubscriptions>
  void Listen(TSubscriptions... subscriptions) {
    ((_disposables += std::move(subscriptions)), ...);
  }
  void LateDispose() override { _disposables.Clear(); }

 protected:
  virtual void Initialize() = 0;

 private:
  engine::Subscriptions _disposables;
};

}  // namespace core
