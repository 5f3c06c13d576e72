/*
 * Keeps the entities that match, in the order they joined, and tells collectors when one joins,
 * leaves or has a value replaced. Leaving only blanks a place in the list, so running walks keep
 * their positions; the gaps are closed when no walk is under way.
 */
#include "ecs/Group.h"

#include "ecs/Collector.h"

namespace ecs {

Entity* AnyGroup::Single() const {
  if (_count == 0) return nullptr;
  Entity* single =
      *std::find_if(_members.begin(), _members.end(), [](Entity* member) { return member != nullptr; });
  if (_count > 1) {
    throw std::logic_error("There are " + std::to_string(_count) + " entities like " + single->ToString() +
                           ", but one was expected");
  }
  return single;
}

AnyGroup::Walk::Walk(AnyGroup& group) : _group(group) {
  if (_group._walks == 0) _group.CloseGaps();
  // Entities that join during the walk are appended beyond this end.
  _end = _group._members.size();
  ++_group._walks;
}

void AnyGroup::Update(Entity& entity, ComponentMask before, ComponentMask after) {
  const bool did = _matcher.Matches(before);
  const bool does = _matcher.Matches(after);
  // With a matcher for any of A or B, an entity with A that gains B stays a member and isn't
  // reported. Replacing A leaves the masks equal, and both kinds of collector get the entity.
  if (did == does && (!does || before != after)) return;
  if (did) {
    if (!does) Leave(entity);
    for (Collector* collector : _onRemoved) collector->Collect(entity);
  }
  if (does) {
    if (!did) Join(entity);
    for (Collector* collector : _onAdded) collector->Collect(entity);
  }
}

void AnyGroup::Join(Entity& entity) {
  // Members may come and go for long without anybody walking them.
  if (_walks == 0 && _members.size() >= 16 && _members.size() >= 2 * static_cast<size_t>(_count)) CloseGaps();
  if (_places.size() <= entity._slot) _places.resize(entity._slot + 1);
  _places[entity._slot] = static_cast<std::uint32_t>(_members.size());
  _members.push_back(&entity);
  ++_count;
}

void AnyGroup::Leave(const Entity& entity) {
  _members[_places[entity._slot]] = nullptr;
  --_count;
}

void AnyGroup::CloseGaps() {
  if (_members.size() == static_cast<size_t>(_count)) return;
  std::erase(_members, nullptr);
  // Members have moved up, and Leave would blank the wrong one by an old place.
  for (size_t i = 0; i < _members.size(); ++i) _places[_members[i]->_slot] = static_cast<std::uint32_t>(i);
}

}  // namespace ecs
