/*
 * Registers the memberships in two scopes. The project part holds the sale and bonus tables, the
 * remote configuration and the amounts left; the game part adds the services, the profile system,
 * the windows and their controllers. The game's services take the tables and amounts of the
 * project part in their constructors, so those must be bound where the game scope can find them.
 */
#include "features/memberships/MembershipBindings.h"

#include "features/memberships/inside/MembershipServices.h"
#include "features/memberships/view/MembershipPlaces.h"
#include "net/RemoteConfigs.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace memberships {

void BindMembershipsProject(engine::Scope& scope) {
  settings::BindAssets<StatusesMembershipDatabase, StatusGameplayBonusesDatabase>(scope);
  net::BindRemoteConfig<StatusesMembershipDatabase>(scope, net::EConfigType::Memebership);
  // Bound as itself, so the service that writes the amounts and the one that reads them can both
  // ask for it.
  scope.Bind<MembershipAmount>().AsSelf();
  scope.Bind<MembershipAmountService>();
}

void BindMembershipsGame(engine::Scope& scope) {
  scope.Signals().Declare<SignalStatusChange, SignalMembershipReadyToUse, SignalSetMembershipDetailsData>();
  settings::BindAssets<StatusesDatabase, StatusesMembershipViewDatabase>(scope);
  // Bound by its interface, which is what the profile system's constructor asks for; the same goes
  // for the bonuses below.
  scope.Bind<MembershipService>().As<IMembershipService>();
  scope.Bind<MembershipGameplayBonusesService>().As<IMembershipGameplayBonusesService>();
  scope.Bind<AbsentMemberService>();
  ecs::BindSystems<PlayerProfileMembershipSystem>(scope);
  scope.Bind<MembershipProducts>().AsSelf();

  ui::BindWindow<MembershipsTablesWindow>(scope);
  ui::BindWindow<MembershipDetailsWindow>(scope);
  ui::BindWindow<MembershipWarningWindow>(scope);
  ui::BindUiView<MembershipsTablesController, MembershipsTablesView>(scope);
  ui::BindUiView<MembershipDetailsController, MembershipDetailsView>(scope);
  ui::BindUiView<MembershipWarningController, MembershipWarningView>(scope);
  scope.Bind<InAppMembershipCategoryController>().As<shop::IInAppCategoryController>();
  scope.Bind<CareerMembershipRow>();
}

}  // namespace memberships
