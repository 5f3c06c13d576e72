#pragma once

#include <memory_resource>
#include <unordered_map>
#include <vector>

#include "ecs/Entity.h"

namespace ecs {

// Finds the one entity that has a key.
class KeyIndex {
 public:
  explicit KeyIndex(int component) : _component(component) {}

  int Component() const { return _component; }
  Entity* Find(int key) const {
    const auto found = _entities.find(key);
    return found == _entities.end() ? nullptr : found->second;
  }
  // Fails before anything has changed when another entity has the key.
  void Set(Entity& entity, int key);
  void Remove(const Entity& entity) { _entities.erase(_keys[entity._slot]); }

 private:
  const int _component;
  std::pmr::unsynchronized_pool_resource _memory;  // a key that comes back allocates nothing
  std::pmr::unordered_map<int, Entity*> _entities{&_memory};
  std::vector<int> _keys;  // by the entity's slot
};

}  // namespace ecs
