#include "features/profile/inside/ProfileSystems.h"

#include "features/profile/PlayerProfile.h"
#include "features/profile/ProfileSignals.h"

namespace profile {

void PlayerProfileProjectInitializeSystem::Initialize() { CreatePlayerProfile(_profile); }

void PlayerProfileGameInitializeSystem::Initialize() {
  _levels.UpdateLevel();
  for (IPlayerProfileListener* listener : _listeners) listener->Init(_profile);
}

void PlayerProfileAuthorizedSystem::OnChange() {
  _bus.Fire(SignalPlayerProfileAuthorized{_profile.IsAuthorized()});
}

void PlayerProfileMembershipSystem::OnChange() {
  const int id = _profile.MembershipId().Value;
  if (_memberships) _memberships->SetStatus(id);
  if (_bonuses) _bonuses->SetStatus(id);
}

void PlayerProfileLocationLevelSystem::OnChange() {
  const int level = _profile.LocationLevel().Value;
  if (_map) _map->StartAnimation(level);
  if (_cards) _cards->UpdateCardsStates(level);
}

}  // namespace profile
