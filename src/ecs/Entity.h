#pragma once

#include <string>
#include <utility>
#include <vector>

#include "ecs/Matcher.h"

namespace ecs {

class AnyContext;
class AnyLinkableView;

// The untyped side of the generated entities: one bit for each component, whose values are the entity's own
// members. Hold entities in a Ref, or by pointer within one call: the next entity gets a destroyed one's
// memory.
class Entity {
 public:
  Entity(const Entity&) = delete;
  virtual ~Entity() = default;

  // False once it was destroyed. Systems may still meet it then, without components.
  bool IsEnabled() const { return _isEnabled; }
  int CreationIndex() const { return _creationIndex; }
  bool Holds(int component) const { return (_components & Bit(component)) != 0; }
  // Takes everything off in one step, then lets go of the views that follow it.
  void Destroy();
  // Such as "Card_12(Id, Level)".
  std::string ToString() const;

 protected:
  Entity() = default;

  // What the generated accessors are made of: first what may fail, then the change, then who watches it.
  template <class T>
  const T& Read(int component, const T& value) const {
    if (!Holds(component)) ThrowMissing(component);
    return value;
  }
  template <class T>
  void Attach(int component, T& place, T value) {
    CheckAbsent(component);
    place = std::move(value);
    Put(component);
  }
  template <class T>
  void Exchange(int component, T& place, T value) {
    CheckEnabled(component);
    place = std::move(value);
    Put(component);
  }
  // The value isn't emptied, but overwritten by the next one.
  void Detach(int component);
  void SetFlag(int component, bool value);
  void CheckAbsent(int component) const;
  // Before the key's component changes; fails when another entity has the key.
  void SetKey(int component, int key);

  void AddListener(int component, void* listener);
  void RemoveListener(int component, const void* listener);

  // Listeners stay behind: they asked for this entity's changes.
  void CopyAll(Entity& target) const;
  void CopyAll(Entity& target, bool replaceExisting, ComponentMask which) const;
  virtual void CopyValue(int component, Entity& target) const = 0;

 private:
  friend class AnyContext;
  friend class AnyGroup;
  friend class AnyLinkableView;
  friend class AnyRef;
  friend class Collector;
  friend class EventSystems;
  friend class KeyIndex;

  struct Listener {
    int Component;
    void* Object;
    const AnyLinkableView* View;  // ends with its link; nullptr for those who leave by themselves
  };

  void CheckEnabled(int component) const;
  [[noreturn]] void ThrowMissing(int component) const;
  void Put(int component);
  bool IsListening(int component, const void* listener) const;
  void RemoveListener(size_t place);

  void Retain() { ++_references; }
  void Release() {
    if (--_references == 0) Recycle();
  }
  void Recycle();

  ComponentMask _components = 0;
  AnyContext* _context = nullptr;
  std::uint32_t _slot = 0;  // its place in the context, for as long as anybody holds it
  int _references = 0;
  int _creationIndex = 0;
  bool _isEnabled = false;
  std::vector<Listener> _listeners;
  std::vector<AnyLinkableView*> _views;
};

class AnyRef {
 public:
  AnyRef() = default;
  explicit AnyRef(Entity& entity) : _entity(&entity) { entity.Retain(); }
  AnyRef(const AnyRef& other) : _entity(other._entity) {
    if (_entity) _entity->Retain();
  }
  AnyRef(AnyRef&& other) noexcept : _entity(std::exchange(other._entity, nullptr)) {}
  AnyRef& operator=(AnyRef other) noexcept {
    std::swap(_entity, other._entity);
    return *this;
  }
  ~AnyRef() {
    if (_entity) _entity->Release();
  }

 protected:
  Entity* _entity = nullptr;
};

// Keeps an entity from being reused, though not from being destroyed: ask IsEnabled() or IsDestroyed().
template <class TEntity>
class Ref : private AnyRef {
 public:
  Ref() = default;
  Ref(TEntity& entity) : AnyRef(entity) {}

  TEntity* Get() const { return static_cast<TEntity*>(_entity); }
  TEntity& operator*() const { return *Get(); }
  TEntity* operator->() const { return Get(); }
  explicit operator bool() const { return _entity != nullptr; }
};

}  // namespace ecs
