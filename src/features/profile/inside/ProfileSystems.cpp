/*
 * Creates the player's profile, brings its level up to date, hands it to the listeners and
 * announces changes of authorization.
 */
#include "features/profile/inside/ProfileSystems.h"

#include "features/profile/PlayerProfile.h"
#include "features/profile/ProfileSignals.h"

namespace profile {

void PlayerProfileProjectInitializeSystem::Initialize() { CreatePlayerProfile(_profile); }

void PlayerProfileGameInitializeSystem::Initialize() {
  // Comes before the listeners, as an Init may read the level at once.
  _levels.UpdateLevel();
  for (IPlayerProfileListener* listener : _listeners) listener->Init(_profile);
}

void PlayerProfileAuthorizedSystem::OnChange() {
  _bus.Fire(SignalPlayerProfileAuthorized{_profile.IsAuthorized()});
}

}  // namespace profile
