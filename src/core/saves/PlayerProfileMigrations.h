#pragma once

#include "core/ITimeProvider.h"
#include "core/IUidGenerator.h"
#include "core/Migratable.h"
#include "features/economy/GameplayBonusesDatabase.h"

namespace core {

// Bring the saves of older games up to date, by the version that each one starts from.
std::map<int, DataMigration> PlayerProfileMigrations(const economy::GameplayBonusesDatabase& bonuses,
                                                     ITimeProvider& time, IUidGenerator& hangarUids);

}  // namespace core
