#pragma once

#include "engine/Hooks.h"

// Objects and lists that are used again instead of being made anew. For the main thread only.
namespace core {

template <class T>
class IPool {
 public:
  virtual ~IPool() = default;
  virtual std::unique_ptr<T> Spawn() = 0;
  virtual void Despawn(std::unique_ptr<T> item) = 0;
};

// The item that came back last goes out first. A pool bound in a scope is filled when the scope starts.
template <class T>
class AQuickerMemoryPool : public IPool<T>, public engine::IInitializable {
 public:
  explicit AQuickerMemoryPool(int capacity = 10) : _capacity(capacity) {}

  void Initialize() final {
    for (int i = 0; i < _capacity; ++i) _pool.push_back(Create());
  }
  std::unique_ptr<T> Spawn() final {
    std::unique_ptr<T> item;
    if (_pool.empty()) {
      item = Create();
    } else {
      item = std::move(_pool.back());
      _pool.pop_back();
    }
    OnSpawned(*item);
    return item;
  }
  void Despawn(std::unique_ptr<T> item) final {
    OnDespawned(*item);
    _pool.push_back(std::move(item));
  }

 protected:
  virtual void OnSpawned(T&) {}
  virtual void OnCreated(T&) {}
  virtual void OnDespawned(T&) {}
  virtual std::unique_ptr<T> AllocNew() = 0;

 private:
  std::unique_ptr<T> Create() {
    std::unique_ptr<T> item = AllocNew();
    OnCreated(*item);
    return item;
  }

  const int _capacity;
  std::vector<std::unique_ptr<T>> _pool;
};

template <class T>
class SimpleMemoryPool : public AQuickerMemoryPool<T> {
 public:
  using AQuickerMemoryPool<T>::AQuickerMemoryPool;

 protected:
  std::unique_ptr<T> AllocNew() override { return std::make_unique<T>(); }
};

// One for each class, for the life of the process. It starts empty.
template <class T>
class StaticPool : public SimpleMemoryPool<T> {
 public:
  static StaticPool& Instance() {
    static StaticPool pool;
    return pool;
  }

 private:
  StaticPool() = default;
};

// Lends lists, which keep their memory from one loan to the next:
//
//   auto batch = ListPool<Entity*>::Obtain();
//   batch.Ref.push_back(...);
template <class T>
class ListPool {
 public:
  // The loan ends with it.
  class Reusable {
   public:
    Reusable() {
      if (Free().empty()) return;
      Ref = std::move(Free().back());
      Free().pop_back();
    }
    Reusable(const Reusable&) = delete;
    ~Reusable() {
      Ref.clear();
      Free().push_back(std::move(Ref));
    }

    std::vector<T> Ref;
  };

  static Reusable Obtain() { return Reusable(); }

 private:
  static std::vector<std::vector<T>>& Free() {
    static std::vector<std::vector<T>> lists;
    return lists;
  }
};

}  // namespace core
