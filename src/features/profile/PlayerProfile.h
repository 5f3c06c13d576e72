#pragma once

#include "features/account/AccountValues.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/progress/PlayerMigratable.h"

namespace profile {

// The one entity that holds the profile, as it is for somebody who has never played.
PlayerProfileEntity& CreatePlayerProfile(PlayerProfileContext& context);

// What the server knows about the player.
void UpdatePlayerProfile(PlayerProfileEntity& profile, const account::UserInfoValue& data);
// What was saved. The location isn't taken from there: the server tells it.
void UpdatePlayerProfile(PlayerProfileEntity& profile, const progress::PlayerMigratable& data);

}  // namespace profile
