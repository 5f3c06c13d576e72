/*
 * Passes values, errors and completion to observers. Subject packs all three into an Event, so one
 * CallList keeps their order. Property stores a value and sends its changes through a Subject. The
 * returned Subscription has to be kept, as its destructor ends the calls.
 */
#pragma once

#include "engine/Subscription.h"

namespace engine {

// OnError and OnCompleted may stay empty; OnNext is called without a check.
template <class T>
struct Observer {
  std::function<void(const T&)> OnNext;
  std::function<void(std::exception_ptr)> OnError = nullptr;
  std::function<void()> OnCompleted = nullptr;
};

template <class T>
class Stream {
 public:
  virtual ~Stream() = default;
  virtual Subscription Subscribe(Observer<T> observer) = 0;

  template <class TCallback>
  requires std::is_invocable_v<TCallback, const T&> Subscription Subscribe(TCallback callback) {
    return Subscribe(Observer<T>{std::move(callback)});
  }
};

// Passes values on to whoever listens at that moment.
template <class T>
class Subject : public Stream<T> {
 public:
  using Stream<T>::Subscribe;
  Subscription Subscribe(Observer<T> observer) override {
    // Read before the observer is moved into the callback, while OnNext still has its target.
    const std::type_info& owner = observer.OnNext.target_type();
    return _calls.Add(
        [observer = std::move(observer)](const Event& event) {
          if (event.Value) {
            observer.OnNext(*event.Value);
          } else if (event.Error) {
            if (observer.OnError) observer.OnError(event.Error);
          } else if (observer.OnCompleted) {
            observer.OnCompleted();
          }
        },
        owner);
  }

  void OnNext(const T& value) { _calls.Call(Event{&value, nullptr}); }
  void OnError(std::exception_ptr error) { _calls.Call(Event{nullptr, error}); }
  void OnCompleted() { _calls.Call(Event{nullptr, nullptr}); }

 private:
  // Without a value or an error it means completion, so OnError needs a non-null pointer. Value
  // points at the caller's object and holds only during the call.
  struct Event {
    const T* Value;
    std::exception_ptr Error;
  };
  CallList<const Event&> _calls;
};

// A value that tells of its changes: a subscriber gets the current value at once, then every different one.
template <class T>
class Property : public Stream<T> {
 public:
  Property() = default;
  explicit Property(T value) : _value(std::move(value)) {}

  const T& Value() const { return _value; }
  void Set(T value) {
    // Setting 5 over 5 calls nobody; T needs an operator==.
    if (_value == value) return;
    _value = std::move(value);
    _changes.OnNext(_value);
  }

  using Stream<T>::Subscribe;
  Subscription Subscribe(Observer<T> observer) override {
    // Copied because the observer is moved away next. State that the callback holds by value is
    // therefore separate in the first call and the later ones.
    const auto next = observer.OnNext;
    Subscription subscription = _changes.Subscribe(std::move(observer));
    // Called after subscribing, so a Set made inside the callback reaches this subscriber too.
    Guard(next.target_type(), [&] { next(_value); });
    return subscription;
  }

 private:
  T _value{};
  Subject<T> _changes;
};

}  // namespace engine
