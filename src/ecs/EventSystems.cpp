/*
 * Passes collected component changes on to listeners. Each event has its own collector, and Update
 * empties them in the order of the context's events. A change made by a listener waits for the
 * next Update if its event has had its turn, but is still told in this one if its event comes
 * later.
 */
#include "ecs/EventSystems.h"

#include "engine/Log.h"

namespace ecs {

EventSystems::Event::Event(AnyContext& context, const EventInfo& info)
    : Info(info),
      Changes(context, std::array{AnyTrigger{{Bit(info.Component), 0, 0},
                                             info.OnRemoved ? EGroupEvent::Removed : EGroupEvent::Added}}),
      AnyListeners(info.ToAny ? &context.FindGroup({Bit(info.Listeners), 0, 0}) : nullptr) {}

EventSystems::EventSystems(AnyContext& context) {
  for (const EventInfo& info : context.Info().Events)
    _events.push_back(std::make_unique<Event>(context, info));
}

void EventSystems::Update() {
  for (const auto& event : _events) {
    if (event->Changes.IsEmpty()) continue;
    const Collector::Taken taken(event->Changes);
    for (Entity* entity : taken.Entities()) {
      if (event->AnyListeners) {
        for (Entity& holder : Group<Entity>(*event->AnyListeners)) Tell(event->Info, *entity, holder);
      } else {
        Tell(event->Info, *entity, *entity);
      }
    }
  }
}

void EventSystems::Clear() {
  // Forgets the changes gathered so far without telling anyone.
  for (const auto& event : _events) event->Changes.Clear();
}

void EventSystems::Tell(const EventInfo& info, Entity& changed, const Entity& holder) {
  if (!holder.Holds(info.Listeners)) return;
  // Works on a copy, because a listener may add or remove listeners while it is being told, which
  // would upset a walk over the holder's own list.
  _listeners.clear();
  for (const Entity::Listener& listener : holder._listeners) {
    if (listener.Component == info.Listeners) _listeners.push_back(listener.Object);
  }
  for (void* listener : _listeners) {
    // The one before may have changed the component again, or ended this one, whose object may then be gone.
    if (changed.Holds(info.Component) == info.OnRemoved) return;
    // Compares the pointer without following it, so a listener that has left is skipped even if
    // its object is gone.
    if (!holder.IsListening(info.Listeners, listener)) continue;
    // One listener's exception is logged and the remaining ones still get their turn.
    try {
      info.Notify(changed, listener);
    } catch (const std::exception& error) {
      engine::Log::Write(engine::ELogType::Exception,
                         std::string("[") + info.Name + "EventSystem] " + error.what());
    }
  }
}

}  // namespace ecs
