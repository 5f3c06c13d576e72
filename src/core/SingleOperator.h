/*
 * Wraps a stream so that each subscriber gets at most one value. Every Subscribe makes its own
 * Single, which passes on the first value or error, completes after a value, and then ends the
 * subscription to the source. The caller's subscription holds the same Single, so ending it early
 * lets go of the source as well.
 */
#pragma once

#include "engine/Streams.h"

namespace core {

// The next value of another stream, and then the end. It stays silent when that stream ends without one.
template <class T>
class SingleOperator : public engine::Stream<T> {
 public:
  explicit SingleOperator(engine::Stream<T>& source) : _source(source) {}

  using engine::Stream<T>::Subscribe;
  engine::Subscription Subscribe(engine::Observer<T> observer) override {
    const auto single = std::make_shared<Single>(std::move(observer));
    engine::Subscription source = _source.Subscribe(
        engine::Observer<T>{[single](const T& value) { single->OnNext(value); },
                            [single](std::exception_ptr error) { single->OnError(error); }});
    // The first value may have come while subscribing.
    if (single->IsActive()) single->Source = std::move(source);
    return engine::Subscription(single);
  }

 private:
  class Single : public engine::Slot {
   public:
    explicit Single(engine::Observer<T> observer) : _observer(std::move(observer)) {}

    void OnNext(const T& value) {
      // Set before the observer is called, so that a value sent from within its OnNext is ignored.
      if (std::exchange(_isDone, true)) return;
      _observer.OnNext(value);
      // The observer may have ended its subscription inside OnNext; then it hears nothing more.
      if (_isActive && _observer.OnCompleted) _observer.OnCompleted();
      End();
    }
    void OnError(std::exception_ptr error) {
      if (std::exchange(_isDone, true)) return;
      if (_observer.OnError) _observer.OnError(error);
      End();
    }

    engine::Subscription Source;

   private:
    void Release() override { Source.End(); }

    const engine::Observer<T> _observer;
    bool _isDone = false;
  };

  // Not owned: the source must still exist when Subscribe is called.
  engine::Stream<T>& _source;
};

template <class T>
SingleOperator<T> ToSingle(engine::Stream<T>& stream) {
  return SingleOperator<T>(stream);
}

}  // namespace core
