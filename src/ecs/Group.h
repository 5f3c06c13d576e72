#pragma once

#include <vector>

#include "ecs/Entity.h"

namespace ecs {

class Collector;

// The entities of a context that match, in the order they joined. The context keeps it up to date.
class AnyGroup {
 public:
  explicit AnyGroup(const AnyMatcher& matcher) : _matcher(matcher) {}
  AnyGroup(const AnyGroup&) = delete;

  int Count() const { return _count; }
  // nullptr when there is none, an error when there are several.
  Entity* Single() const;

  // Walking a group is safe while its members change: those that leave are skipped, those that join wait for
  // the next walk.
  class Walk {
   public:
    explicit Walk(AnyGroup& group);
    Walk(const Walk&) = delete;
    ~Walk() { --_group._walks; }

    Entity& Current() const { return *_group._members[_position]; }
    void Next() { ++_position; }
    bool IsAtEnd() {
      while (_position < _end && !_group._members[_position]) ++_position;
      return _position == _end;
    }

   private:
    AnyGroup& _group;
    size_t _position = 0;
    size_t _end;
  };

 private:
  friend class AnyContext;
  friend class Collector;

  void Update(Entity& entity, ComponentMask before, ComponentMask after);
  void Join(Entity& entity);
  void Leave(const Entity& entity);
  void CloseGaps();

  const AnyMatcher _matcher;
  std::vector<Entity*> _members;       // nullptr where one has left
  std::vector<std::uint32_t> _places;  // in _members, by the entity's slot
  int _count = 0;
  int _walks = 0;
  std::vector<Collector*> _onAdded;
  std::vector<Collector*> _onRemoved;
};

//   for (CardEntity& card : context.GetGroup(CardMatcher::Active)) ...
// Light, and shared by equal matchers: keep it as a member where it's used often.
template <class TEntity>
class Group {
 public:
  explicit Group(AnyGroup& group) : _group(&group) {}

  int Count() const { return _group->Count(); }
  bool IsEmpty() const { return Count() == 0; }
  TEntity* Single() const { return static_cast<TEntity*>(_group->Single()); }

  struct End {};
  class Iterator {
   public:
    explicit Iterator(AnyGroup& group) : _walk(group) {}
    TEntity& operator*() const { return static_cast<TEntity&>(_walk.Current()); }
    void operator++() { _walk.Next(); }
    bool operator!=(End) { return !_walk.IsAtEnd(); }

   private:
    AnyGroup::Walk _walk;
  };
  Iterator begin() const { return Iterator(*_group); }
  End end() const { return {}; }

  // A copy, to sort or to pick from.
  std::vector<TEntity*> Entities() const {
    std::vector<TEntity*> entities;
    entities.reserve(static_cast<size_t>(Count()));
    for (TEntity& entity : *this) entities.push_back(&entity);
    return entities;
  }

 private:
  AnyGroup* _group;
};

}  // namespace ecs
