#pragma once

#include "features/skills/SkillContext.h"
#include "features/skills/SkillVariables.h"

namespace bonuses {

// Whether another cast would bring its whole time. Nobody pays for minutes that he doesn't get.
inline bool HasRoomFor(const skills::BonusDurationVariables& cast, const skills::SkillEntity* running) {
  const std::int64_t left = running && running->HasTimerTimeLeft() ? running->TimerTimeLeft().Seconds : 0;
  return left + cast.Duration <= cast.MaxDuration;
}

}  // namespace bonuses
