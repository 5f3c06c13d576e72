#pragma once

#include "core/ITimeProvider.h"
#include "core/IUidGenerator.h"
#include "core/Migratable.h"
#include "features/economy/GameplayBonusesDatabase.h"

namespace session {

// Bring the saves of older games up to date, by the version that each one starts from.
std::map<int, core::DataMigration> PlayerProfileMigrations(const economy::GameplayBonusesDatabase& bonuses,
                                                           core::ITimeProvider& time,
                                                           core::IUidGenerator& hangarUids);

}  // namespace session
