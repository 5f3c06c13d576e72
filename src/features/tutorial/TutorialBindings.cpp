/*
 * Registers the tutorial with a scope, in one function for its logic and one for its views. The
 * logic comes with its signals, analytics, assets and the finger that gives hints; the views with
 * the pointing finger, the ring and the guide window. The logic part declares the signals that
 * both parts use.
 */
#include "features/tutorial/TutorialBindings.h"

#include "features/tutorial/inside/HelperFingerService.h"
#include "features/tutorial/inside/StartTutorialSystem.h"
#include "features/tutorial/inside/TutorialController.h"
#include "features/tutorial/view/TutorialGuideController.h"
#include "features/tutorial/view/TutorialViewController.h"
#include "net/AnalyticsCollector.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace tutorial {

namespace {

// Reports a signal as a pair of the tutorial's name and the step: completing "intro" sends "intro"
// with "complete". An empty name, which marks a failure, is sent as "failed".
template <class TSignal>
void BindStepAnalytics(engine::Scope& scope, const char* what) {
  // Only the pointer is captured, so the text has to outlive the scope; the string literals passed
  // below do.
  net::BindAnalytics<TSignal>(scope, net::EventKey::Tutorial, [what](const TSignal& signal) {
    return net::EventParameters{{signal.Name.empty() ? "failed" : signal.Name, what}};
  });
}

}  // namespace

void BindTutorialGame(engine::Scope& scope) {
  // Comes before the analytics, which are bound to two of these signals.
  scope.Signals()
      .Declare<SignalTutorialStart, SignalTutorialComplete, SignalTutorialSelect, SignalTutorialDrag,
               SignalHelpTutorialSelect, SignalHelpFingerDrag, SignalPlayerTouch,
               SignalActivateMewBonusTutorial>();
  BindStepAnalytics<SignalTutorialStart>(scope, "start");
  BindStepAnalytics<SignalTutorialComplete>(scope, "complete");
  settings::BindAssets<TutorialBase>(scope);
  scope.Bind<SpecialSteps>().AsSelf();
  // Other features see only the interface, while the tutorial's own classes can ask for the
  // concrete type.
  scope.Bind<TutorialService>().As<ITutorialService>().AsSelf();
  scope.Bind<TutorialSaveService>().AsSelf();
  scope.Bind<TutorialController>().As<ITutorialController>().Order(5);
  ecs::BindSystems<StartTutorialSystem>(scope);
  scope.Bind<HelperFingerInfo>().AsSelf();
  scope.Bind<HelperFingerService>().As<profile::IPlayerLevelListener>();
}

void BindTutorialViews(engine::Scope& scope) {
  scope.Bind<TutorialFingerController>().AsSelf();
  scope.Bind<TutorialRingController>().AsSelf();
  // One controller in several roles: it hears when units are dragged, and can be found as a screen
  // part under the id TutorialFinger.
  ui::BindUiView<TutorialViewController, TutorialFingerView>(scope)
      .As<board::IGameUnitDraggingListener>()
      .WithId(ui::EScreenPart::TutorialFinger)
      .As<ui::AnyUiController>();
  ui::BindWindow<TutorialGuideWindow>(scope);
  ui::BindUiView<TutorialGuideController, TutorialGitView>(scope);
}

}  // namespace tutorial
