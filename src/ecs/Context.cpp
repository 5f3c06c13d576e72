/*
 * Keeps the entities of a context in reusable slots, with groups and key indexes over them. Create
 * takes a free slot, and changes to an entity's components reach the groups that watch them.
 * Destroying an entity takes it out of keys and groups at once, but its slot is free again only
 * when the last reference is released.
 */
#include "ecs/Context.h"

#include "ecs/KeyIndex.h"

namespace ecs {

// Fails before anything has changed if another entity has the key. Going from key 7 to 9 adds 9,
// erases 7 and then notes 9 for the slot; setting 7 again erases nothing.
void KeyIndex::Set(Entity& entity, int key) {
  const auto [place, isNew] = _entities.try_emplace(key, &entity);
  if (!isNew && place->second != &entity) {
    throw std::logic_error(entity.ToString() + " can't have the key " + std::to_string(key) + " of " +
                           place->second->ToString());
  }
  if (_keys.size() <= entity._slot) _keys.resize(entity._slot + 1);
  // Without the component, the number noted for this slot is 0 or left by an earlier entity, and
  // erasing it could take away another entity's key.
  if (isNew && entity.Holds(_component)) _entities.erase(_keys[entity._slot]);
  _keys[entity._slot] = key;
}

AnyContext::AnyContext(const ContextInfo& info) : _info(info) {
  for (int component : info.Keys) _keys.push_back(std::make_unique<KeyIndex>(component));
  for (const EventInfo& event : info.Events) _listenerComponents |= Bit(event.Listeners);
}

AnyContext::~AnyContext() { Reset(); }

Entity& AnyContext::Create() {
  if (_freeSlots.empty()) {
    _entities.push_back(Make());
    _entities.back()->_context = this;
    _entities.back()->_slot = static_cast<std::uint32_t>(_entities.size() - 1);
    // A new slot goes through the free list too, so new and reused entities are set up by the same
    // lines below.
    _freeSlots.push_back(_entities.back()->_slot);
  }
  Entity& entity = *_entities[_freeSlots.back()];
  _freeSlots.pop_back();
  entity._isEnabled = true;
  entity._creationIndex = _created++;
  // The context's own reference, which Entity::Destroy releases.
  entity.Retain();
  ++_count;
  return entity;
}

void AnyContext::Destroyed(const Entity& entity, ComponentMask before) {
  --_count;
  for (const auto& keys : _keys) {
    if ((before & Bit(keys->Component())) != 0) keys->Remove(entity);
  }
  // Goes through the groups once instead of by component: a group that watches two of the lost
  // components would otherwise count the entity out twice.
  for (const auto& group : _groups) group->Update(const_cast<Entity&>(entity), before, 0);
}

void AnyContext::Reset() {
  // By index, since what follows an entity may make new ones.
  for (size_t i = 0; i < _entities.size(); ++i) _entities[i]->Destroy();
  _created = 0;
}

void AnyContext::DestroyFlagged() {
  if (_info.Destroyed < 0) return;
  Group<Entity> flagged(FindGroup({Bit(_info.Destroyed), 0, 0}));
  if (flagged.IsEmpty()) return;
  for (Entity& entity : flagged) entity.Destroy();
}

AnyGroup& AnyContext::FindGroup(const AnyMatcher& matcher) {
  for (const auto& group : _groups) {
    if (group->_matcher == matcher) return *group;
  }
  if (matcher.All == 0 && matcher.Any == 0)
    throw std::logic_error("A matcher names at least one component to have");

  AnyGroup& group = *_groups.emplace_back(std::make_unique<AnyGroup>(matcher));
  // Each step clears the lowest set bit, so 0b1010 visits components 1 and 3. Excluded components
  // are watched as well, since gaining one can end a membership.
  for (ComponentMask left = matcher.All | matcher.Any | matcher.None; left != 0; left &= left - 1) {
    _watching[static_cast<size_t>(std::countr_zero(left))].push_back(&group);
  }
  std::vector<Entity*> members;
  for (const auto& entity : _entities) {
    if (matcher.Matches(entity->_components)) members.push_back(entity.get());
  }
  // Slots are reused, so their order says nothing about age; a late group starts in order of
  // creation.
  std::sort(members.begin(), members.end(),
            [](const Entity* a, const Entity* b) { return a->_creationIndex < b->_creationIndex; });
  for (Entity* entity : members) group.Join(*entity);
  return group;
}

KeyIndex* AnyContext::FindKeys(int component) {
  for (const auto& keys : _keys) {
    if (keys->Component() == component) return keys.get();
  }
  return nullptr;
}

Entity* AnyContext::FindByKey(int component, int key) const {
  return const_cast<AnyContext*>(this)->FindKeys(component)->Find(key);
}

Entity* AnyContext::Single(int component) {
  // A reference into the cache, so the search through the groups happens once for each component.
  AnyGroup*& group = _singles[static_cast<size_t>(component)];
  if (!group) group = &FindGroup({Bit(component), 0, 0});
  return group->Single();
}

Entity& AnyContext::NeedSingle(int component) {
  if (Entity* entity = Single(component)) return *entity;
  throw std::logic_error(std::string(_info.Name) + " has no entity with " + NameOf(component));
}

void AnyContext::CheckNoSingle(int component) {
  if (!Single(component)) return;
  throw std::logic_error(std::string("Could not set ") + NameOf(component) + "!\n" + _info.Name +
                         " already has an entity with " +
                         _info.Components[static_cast<size_t>(component)].FullName + "!");
}

}  // namespace ecs
