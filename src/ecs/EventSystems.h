#pragma once

#include "ecs/Collector.h"
#include "ecs/Context.h"
#include "ecs/System.h"

namespace ecs {

// Tells views and services of changed components: all event systems of a context, in their order.
// A listener hears what is true when its turn comes, not what was true when the component changed.
class EventSystems : public System {
 public:
  explicit EventSystems(AnyContext& context);
  void Update() override;
  void Clear() override;

 private:
  struct Event {
    Event(AnyContext& context, const EventInfo& info);
    const EventInfo& Info;
    Collector Changes;
    AnyGroup* AnyListeners;  // for events that reach listeners on any entity
  };

  void Tell(const EventInfo& info, Entity& changed, const Entity& holder);

  std::vector<std::unique_ptr<Event>> _events;
  std::vector<void*> _listeners;
};

}  // namespace ecs
