#include "features/profile/ProfileBindings.h"

#include "features/profile/ProfileSignals.h"
#include "features/profile/UnitExperienceDatabase.h"
#include "settings/Assets.h"

namespace profile {

void BindProfileGame(engine::Scope& scope) {
  scope.Signals().Declare<SignalAddExperience>();
  settings::BindAssets<UnitExperienceDatabase>(scope);
}

}  // namespace profile
