#pragma once

#include "features/economy/WorkingUnitContext.h"

namespace economy {

// The units on the track, without the entity that counts them.
inline ecs::Group<WorkingUnitEntity> GetWorkingUnitGroup(WorkingUnitContext& context) {
  return context.GetGroup(WorkingUnitMatcher::UnitUid.NoneOf(WorkingUnitMatcher::Destroyed));
}

}  // namespace economy
