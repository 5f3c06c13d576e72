/*
 * Registers the coach systems for project and game, along with the selection window and the
 * platform.
 */
#include "features/cards/CoachBindings.h"

#include "features/cards/inside/CoachCommandSystems.h"
#include "features/cards/view/CoachPlatformController.h"
#include "features/cards/view/CoachSelectionController.h"
#include "features/home/IHomePlaces.h"
#include "ui/UiBindings.h"

namespace cards {

void BindCoachesProject(engine::Scope& scope) { BindCoachProjectSystems(scope); }

void BindCoachesGame(engine::Scope& scope) {
  BindCoachGameSystems(scope);
  ui::BindWindow<CoachSelectionWindow>(scope);
  ui::BindUiView<CoachSelectionController, CoachSelectionView>(scope).As<ICoachSelectionController>();
  // The view needs a node that belongs to the home screen, so it is made by hand, and the scope
  // must be able to supply IHomePlaces.
  scope.Bind<CoachPlatformView>().AsSelf().From([](engine::Scope& own) {
    return new CoachPlatformView(&own.Get<home::IHomePlaces>().CoachPlatform());
  });
  scope.Bind<CoachPlatformController>().As<ICoachPlatformController>();
}

}  // namespace cards
