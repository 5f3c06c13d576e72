/*
 * Registers a collector with the groups of its triggers and manages the references it holds on
 * gathered entities.
 */
#include "ecs/Collector.h"

#include "ecs/Context.h"

namespace ecs {

Collector::Collector(AnyContext& context, std::span<const AnyTrigger> triggers) {
  for (const AnyTrigger& trigger : triggers) {
    AnyGroup& group = context.FindGroup(trigger.Watched);
    _groups.push_back(&group);
    if (trigger.Event != EGroupEvent::Removed) group._onAdded.push_back(this);
    if (trigger.Event != EGroupEvent::Added) group._onRemoved.push_back(this);
  }
}

Collector::~Collector() {
  for (AnyGroup* group : _groups) {
    std::erase(group->_onAdded, this);
    std::erase(group->_onRemoved, this);
  }
  Clear();
}

void Collector::Clear() {
  // A new round lets entities that were collected before be collected again.
  ++_round;
  for (Entity* entity : _entities) entity->Release();
  _entities.clear();
}

Collector::Taken::Taken(Collector& collector) : _collector(collector) {
  // The previous Taken must be gone: its destructor empties _taken, which becomes the list to
  // gather into.
  std::swap(collector._entities, collector._taken);
  collector._entities.reserve(collector._taken.size());
  ++collector._round;
}

Collector::Taken::~Taken() {
  for (Entity* entity : _collector._taken) entity->Release();
  _collector._taken.clear();
}

}  // namespace ecs
