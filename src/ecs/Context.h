#pragma once

#include <array>
#include <memory>
#include <span>
#include <string>

#include "ecs/Group.h"

namespace ecs {

class KeyIndex;

struct ComponentInfo {
  const char* Name;
  const char* FullName;
};

// A component whose changes are told to listeners: those of the changed entity itself, or of any entity of
// the context.
struct EventInfo {
  const char* Name;
  int Component;
  int Listeners;  // the component that counts as held while there are listeners
  bool OnRemoved;
  bool ToAny;
  void (*Notify)(Entity& entity, void* listener);
};

struct ContextInfo {
  const char* Name;
  std::span<const ComponentInfo> Components;
  std::span<const EventInfo> Events;  // in the order they are told
  std::span<const int> Keys;
  int Destroyed;  // -1 when the context doesn't have it
};

// The untyped side of the generated contexts: a family of entities with the same kinds of components. It
// outlives all who hold or collect them.
class AnyContext {
 public:
  explicit AnyContext(const ContextInfo& info);
  AnyContext(const AnyContext&) = delete;
  virtual ~AnyContext();

  const ContextInfo& Info() const { return _info; }
  int Count() const { return _count; }
  // Destroys all entities, and counts those to come from 0 again.
  void Reset();
  // The end of a frame for those that were flagged.
  void DestroyFlagged();

  AnyGroup& FindGroup(const AnyMatcher& matcher);

 protected:
  Entity& Create();
  virtual std::unique_ptr<Entity> Make() const = 0;
  Entity* FindByKey(int component, int key) const;

  // For the components that only one entity has.
  Entity* Single(int component);
  Entity& NeedSingle(int component);
  void CheckNoSingle(int component);

 private:
  friend class Entity;

  void Changed(Entity& entity, ComponentMask before, int component) {
    for (AnyGroup* group : _watching[static_cast<size_t>(component)])
      group->Update(entity, before, entity._components);
  }
  void Destroyed(const Entity& entity, ComponentMask before);
  void Recycle(const Entity& entity) { _freeSlots.push_back(entity._slot); }
  KeyIndex* FindKeys(int component);
  ComponentMask ListenerComponents() const { return _listenerComponents; }
  const char* NameOf(int component) const { return _info.Components[static_cast<size_t>(component)].Name; }

  const ContextInfo& _info;
  ComponentMask _listenerComponents = 0;
  std::vector<std::unique_ptr<Entity>> _entities;  // by slot
  std::vector<std::uint32_t> _freeSlots;
  int _count = 0;
  int _created = 0;
  std::vector<std::unique_ptr<AnyGroup>> _groups;
  std::array<std::vector<AnyGroup*>, 64> _watching;  // by component
  std::array<AnyGroup*, 64> _singles{};  // the groups of the unique components, once they were asked for
  std::vector<std::unique_ptr<KeyIndex>> _keys;
};

template <class TEntity>
class Context : public AnyContext {
 public:
  using EntityType = TEntity;
  using AnyContext::AnyContext;

  TEntity& CreateEntity() { return static_cast<TEntity&>(Create()); }
  // With the named components, or with all. A key can't be copied: no two entities have the same.
  TEntity& CloneEntity(const TEntity& entity, const Matcher<TEntity>& which = {~ComponentMask{0}, 0, 0}) {
    Ref<TEntity> clone = CreateEntity();
    try {
      entity.CopyTo(*clone, true, which);
    } catch (...) {
      clone->Destroy();
      throw;
    }
    return *clone;
  }
  Group<TEntity> GetGroup(const Matcher<TEntity>& matcher) { return Group<TEntity>(FindGroup(matcher)); }

 private:
  std::unique_ptr<Entity> Make() const override { return std::make_unique<TEntity>(); }
};

}  // namespace ecs
