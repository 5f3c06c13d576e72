/*
 * Changes which components an entity holds and passes each change on to its context. Put and
 * Detach alter one bit and report the mask from before, from which groups work out who joins or
 * leaves. Listeners are kept in a list beside the mask, where their component is held while the
 * list has one for it. Destroy clears all of this together and then gives up the context's
 * reference.
 */
#include "ecs/Entity.h"

#include "ecs/Context.h"
#include "ecs/KeyIndex.h"
#include "ecs/LinkableView.h"

namespace ecs {

void Entity::Destroy() {
  if (!_isEnabled) return;
  // Cleared and disabled before anybody is told, so a second Destroy from a view returns at once.
  const ComponentMask before = std::exchange(_components, 0);
  _isEnabled = false;
  _listeners.clear();
  _context->Destroyed(*this, before);
  while (!_views.empty()) {
    AnyLinkableView* view = _views.front();
    // Taken off before the call, as the view may change the list in its reaction.
    _views.erase(_views.begin());
    view->OnEntityDestroyed();
  }
  // Last, because without other holders this frees the slot for the next entity.
  Release();
}

std::string Entity::ToString() const {
  std::string text = std::string(_context->Info().Name) + "_" + std::to_string(_creationIndex);
  if (!_isEnabled) return text + "(destroyed)";
  std::string separator = "(";
  for (int i = 0; i < static_cast<int>(_context->Info().Components.size()); ++i) {
    // The first name gets "(" and later ones ", ". A separator that is still "(" at the end means
    // that no component was held.
    if (Holds(i)) text += std::exchange(separator, ", ") + _context->NameOf(i);
  }
  return text + (separator == "(" ? "()" : ")");
}

// Also runs when a value is replaced. The bit is then set already, and the equal masks before and
// after tell groups that the value changed, not the membership.
void Entity::Put(int component) {
  const ComponentMask before = _components;
  _components |= Bit(component);
  _context->Changed(*this, before, component);
}

void Entity::Detach(int component) {
  if (!Holds(component)) ThrowMissing(component);
  // A key left behind would still lead here and keep other entities from using it.
  if (KeyIndex* keys = _context->FindKeys(component)) keys->Remove(*this);
  const ComponentMask before = _components;
  _components &= ~Bit(component);
  _context->Changed(*this, before, component);
}

void Entity::SetFlag(int component, bool value) {
  if (Holds(component) == value) return;
  if (value) {
    CheckEnabled(component);
    Put(component);
  } else {
    Detach(component);
  }
}

void Entity::CheckEnabled(int component) const {
  if (_isEnabled) return;
  throw std::logic_error(ToString() + " can't get " + _context->NameOf(component) + " any more");
}

void Entity::CheckAbsent(int component) const {
  CheckEnabled(component);
  if (Holds(component)) throw std::logic_error(ToString() + " already has " + _context->NameOf(component));
}

void Entity::ThrowMissing(int component) const {
  throw std::logic_error(ToString() + " has no " + _context->NameOf(component));
}

// Comes before Put, since the index takes a component that is already held as a sign that an old
// key must be erased. The component has to be among the context's keys.
void Entity::SetKey(int component, int key) {
  CheckEnabled(component);
  _context->FindKeys(component)->Set(*this, key);
}

void Entity::AddListener(int component, void* listener) {
  CheckEnabled(component);
  _listeners.push_back({component, listener, nullptr});
  // Only for the first listener; another Put would look like a replaced value to the groups.
  if (!Holds(component)) Put(component);
}

// Removes one entry, even if the listener was added twice. After Destroy the list is empty and
// nothing happens.
void Entity::RemoveListener(int component, const void* listener) {
  for (size_t i = 0; i < _listeners.size(); ++i) {
    if (_listeners[i].Component == component && _listeners[i].Object == listener) return RemoveListener(i);
  }
}

void Entity::RemoveListener(size_t place) {
  const int component = _listeners[place].Component;
  _listeners.erase(_listeners.begin() + static_cast<std::ptrdiff_t>(place));
  const bool hasMore = std::any_of(_listeners.begin(), _listeners.end(),
                                   [&](const Listener& other) { return other.Component == component; });
  if (!hasMore) Detach(component);
}

bool Entity::IsListening(int component, const void* listener) const {
  return std::any_of(_listeners.begin(), _listeners.end(), [&](const Listener& other) {
    return other.Component == component && other.Object == listener;
  });
}

void Entity::CopyAll(Entity& target) const {
  // If the source holds 0b1101 and the target 0b0100, component 2 is in both and named in the
  // error. Nothing has been copied by then.
  const ComponentMask both = _components & target._components & ~_context->ListenerComponents();
  if (both != 0) {
    throw std::logic_error(std::string("Cannot copy component '") + _context->NameOf(std::countr_zero(both)) +
                           "' to " + target.ToString() + ": say whether to replace what is there");
  }
  CopyAll(target, true, ~ComponentMask{0});
}

void Entity::CopyAll(Entity& target, bool replaceExisting, ComponentMask which) const {
  which &= _components & ~_context->ListenerComponents();
  // With the same masks, 0b1001 is left, so components 0 and 3 are copied and the target keeps its
  // own 2.
  if (!replaceExisting) which &= ~target._components;
  for (; which != 0; which &= which - 1) CopyValue(std::countr_zero(which), target);
}

void Entity::Recycle() { _context->Recycle(*this); }

}  // namespace ecs
