#pragma once

#include "ecs/Context.h"

namespace ecs {

// Components to give to other entities, kept by an entity of its own:
//
//   ecs::Blueprint<cards::CardContext> rookie;
//   rookie.Entity().AddLevel(1);
//   rookie.ApplyToEntity(card);
template <class TContext>
class Blueprint {
 public:
  auto& Entity() { return _entity; }
  template <class TEntity>
  void ApplyToEntity(TEntity& entity) const {
    _entity.CopyTo(entity, true);
  }

 private:
  TContext _context;
  decltype(_context.CreateEntity()) _entity = _context.CreateEntity();
};

}  // namespace ecs
