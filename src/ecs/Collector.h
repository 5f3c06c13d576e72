#pragma once

#include <span>
#include <vector>

#include "ecs/Entity.h"

namespace ecs {

class AnyContext;
class AnyGroup;

// Gathers the entities that raise a trigger, each once, from its construction on. It holds them until they
// are taken, so it belongs only where that regularly happens: inside the systems.
class Collector {
 public:
  Collector(AnyContext& context, std::span<const AnyTrigger> triggers);
  Collector(const Collector&) = delete;
  ~Collector();

  bool IsEmpty() const { return _entities.empty(); }
  void Collect(Entity& entity) {
    if (entity._slot >= _rounds.size()) _rounds.resize(entity._slot + 1, 0);
    if (std::exchange(_rounds[entity._slot], _round) == _round) return;
    entity.Retain();
    _entities.push_back(&entity);
  }
  void Clear();

  // What was collected, held until this goes. Meanwhile the collector gathers for the next time.
  class Taken {
   public:
    explicit Taken(Collector& collector);
    Taken(const Taken&) = delete;
    ~Taken();
    const std::vector<Entity*>& Entities() const { return _collector._taken; }

   private:
    Collector& _collector;
  };

 private:
  std::vector<AnyGroup*> _groups;
  std::vector<Entity*> _entities;
  std::vector<Entity*> _taken;
  std::vector<std::uint32_t> _rounds;  // by the entity's slot: the round that last collected it
  std::uint32_t _round = 1;
};

}  // namespace ecs
