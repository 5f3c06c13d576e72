/*
 * Fills the game scene's scope with the shared signals, the window handling, the element finder,
 * the touch filter, the error messages and the popups. Three popups are bound as a window together
 * with a controller and its view. Gameplay notifications have a controller and a view but no
 * window here, and name the Notifications canvas instead.
 */
#include "ui/GameUiBindings.h"

#include "settings/Assets.h"
#include "ui/CustomUiMapperManager.h"
#include "ui/ErrorMessageService.h"
#include "ui/Popups.h"
#include "ui/UiBindings.h"
#include "ui/UiFilterService.h"
#include "ui/popups/ConfirmController.h"
#include "ui/popups/CongratulationController.h"
#include "ui/popups/ErrorMessageController.h"
#include "ui/popups/GameplayNotificationsController.h"

namespace ui {

namespace {

void BindPopups(engine::Scope& scope) {
  scope.Signals()
      .Declare<SignalRewardClaim, SignalConfirmation, SignalOpenWaiting, SignalCloseWaiting,
               SignalWaitingWindowClosed>();
  // Nothing is read yet: a faulty file throws when GamePlaySettings is first asked for, not while
  // binding.
  settings::BindAssets<GamePlaySettings>(scope);
  BindWindow<CongratulationWindow>(scope);
  BindUiView<CongratulationController, CongratulationView>(scope);
  BindWindow<ConfirmWindow>(scope);
  BindUiView<ConfirmController, ConfirmView>(scope);
  BindWindow<ErrorMessageWindow>(scope);
  BindUiView<ErrorMessageController, ErrorMessageView>(scope);
  BindUiView<GameplayNotificationsController, GameplayNotificationsView>(scope, &Canvases::Notifications);
}

}  // namespace

void BindGameUi(engine::Scope& scope, Node& scene) {
  scope.Signals().Declare<SignalUpdateWindowUiElements>();
  BindWindows(scope, scene);
  // Asked for by its own type, unlike the two services below, which are bound to their interfaces.
  scope.Bind<CustomUiMapperManager>().AsSelf();
  scope.Bind<UiFilterService>().As<IUiFilterService>();
  scope.Bind<ErrorMessageService>().As<IErrorMessageService>();
  BindPopups(scope);
}

}  // namespace ui
