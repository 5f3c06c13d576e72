/*
 * Registers the session's signals, services, windows and views with a scope, split into four
 * functions so that a scope takes just the set it needs: the basics, the load screens, the running
 * game and the background. Mostly they state which interfaces a type is offered under, and leave
 * building it to the scope. Two things happen during binding itself: the random seed is drawn and
 * the build type is read.
 */
#include "session/SessionBindings.h"

#include "core/ApplicationPlayerInitialization.h"
#include "core/DataService.h"
#include "core/LifecycleSignals.h"
#include "core/Random.h"
#include "core/SettingsService.h"
#include "core/StartupSignals.h"
#include "core/TimeSignals.h"
#include "core/UidGenerator.h"
#include "session/DebugButtonsService.h"
#include "session/PopUpQueueService.h"
#include "session/TimeProvider.h"
#include "session/lifecycle/ApplicationEventService.h"
#include "session/lifecycle/GameService.h"
#include "session/lifecycle/KeepAliveService.h"
#include "session/lifecycle/WebsocketsErrorHandler.h"
#include "session/saves/PlayerProfileInitializer.h"
#include "session/saves/PlayerProfileSerializationService.h"
#include "session/saves/ProgressResetService.h"
#include "session/saves/ProgressSaveService.h"
#include "session/saves/TimeService.h"
#include "session/startup/LoadSceneServices.h"
#include "session/startup/SceneLoadingService.h"
#include "session/view/BackgroundView.h"
#include "session/view/FpsView.h"
#include "session/view/LoadScreenController.h"
#include "session/view/NotificationController.h"
#include "session/view/PrivacyPolicyController.h"
#include "session/view/ReconnectController.h"
#include "session/view/TechnicalWorksController.h"
#include "session/view/WaitingController.h"
#include "settings/BuildSetting.h"
#include "ui/UiBindings.h"

namespace session {

void BindSession(engine::Scope& scope) {
  scope.Signals()
      .Declare<core::SignalServerTimeSuccess, core::SignalTimeUpdated, core::SignalAppFocus,
               core::SignalApplicationQuit, core::SignalApplicationPause, core::SignalApplicationRestart,
               core::SignalError, core::SignalShowPrivacyPolicy, core::SignalPrivacyPolicyAgreement,
               SignalUseSkill>();
  scope.Bind<core::SettingsVo>().AsSelf();
  scope.Bind<core::SettingsService>().As<core::ISettingsService>();
  scope.Bind<SceneLoadingService>().As<ISceneLoadingService, core::IGameRestart>().AsSelf();
  scope.Bind<TimeProvider>().As<core::ITimeProvider>();
  scope.Bind<core::DataService>().As<core::IDataService>();
  scope.Bind<core::ApplicationPlayerInitialization>();
  scope.Bind<TimeService>().As<core::ITimeService>();
  scope.Bind<PlayerProfileWriter>().As<core::Writer<progress::PlayerMigratable>>();
  scope.Bind<PlayerProfileSerializationService>().AsSelf();
  // The seed is drawn right here, once per call of BindSession, and not when Random is built.
  scope.Bind<core::Random>().AsSelf().With(std::random_device()());
  // The three generators share one interface, so the id is what tells them apart: whoever needs
  // one has to ask with the same id. A new injection type must be added to this list to get its
  // generator.
  for (const auto id : {core::EUidGeneratorInjectionType::Skill, core::EUidGeneratorInjectionType::Hangar,
                        core::EUidGeneratorInjectionType::Item}) {
    scope.Bind<core::UidGenerator>().WithId(id).As<core::IUidGenerator>();
  }
}

void BindSessionLoad(engine::Scope& scope) {
  // These three name no interface and no AsSelf, unlike services that others are meant to ask for.
  scope.Bind<LoadingConnectionService>();
  scope.Bind<LoadingAnalyticService>();
  scope.Bind<LoadingPopUpService>();
  // A screen here takes two bindings, one for its window and one for its controller with the view.
  ui::BindWindow<LoadScreenWindow>(scope);
  ui::BindWindow<NotificationWindow>(scope);
  ui::BindWindow<PrivacyPolicyWindow>(scope);
  ui::BindWindow<TechnicalWorksWindow>(scope);
  ui::BindUiView<LoadScreenController, LoadScreenView>(scope);
  ui::BindUiView<NotificationController, NotificationView>(scope);
  ui::BindUiView<PrivacyPolicyController, PrivacyPolicyView>(scope);
  ui::BindUiView<TechnicalWorksController, TechnicalWorksView>(scope);
}

void BindSessionGame(engine::Scope& scope) {
  // Its constructor also takes the window state, the touch filter, the tutorial context and the
  // game settings, so the scope has to provide those.
  scope.Bind<PopUpQueueService>().As<ui::IPopUpQueueService>();
  // Closes before others open their windows on the same replies.
  ui::BindWindow<WaitingWindow>(scope);
  ui::BindUiView<WaitingController, WaitingView>(scope).InitializeOrder(-100);
  scope.Bind<WebsocketsErrorHandler>();
  scope.Bind<PlayerProfileInitializer>().As<progress::IPlayerProfileInitializer>();
  scope.Bind<ProgressSaveService>().As<core::IProgressSaveService>();
  scope.Bind<ProgressResetService>().As<core::IProgressResetService, board::IGameStateListener>();
  scope.Bind<KeepAliveService>();
  // With 10 against the -100 of WaitingController, this comes later in the order of
  // initialization.
  scope.Bind<GameService>().InitializeOrder(10);
  ecs::BindSystems<SaveGameSystem>(scope);
  ui::BindWindow<ReconnectWindow>(scope);
  ui::BindUiView<ReconnectController, ReconnectView>(scope);
  scope.Bind<ApplicationEventService>();
  // Read while binding, so BuildSetting must be available from the scope before this function is
  // called. In other builds the three types below aren't bound, and code that runs there can't
  // rely on them.
  if (scope.Get<settings::BuildSetting>().BuildType == settings::EBuildType::Debug) {
    // The canvas is looked up inside the factory, from the scope handed to it, and not by this
    // function.
    scope.Bind<FpsView>().AsSelf().From(
        [](engine::Scope& own) { return new FpsView(&own.Get<ui::Canvases>().Notifications); });
    scope.Bind<FpsDrawService>();
    // Takes the location settings and the places of the profile feature, which a Debug build's
    // scope must therefore offer.
    scope.Bind<DebugButtonsService>().AsSelf();
  }
}

void BindBackground(engine::Scope& scope) {
  // Built through a factory because the parent of the Ui canvas has to be passed in explicitly.
  scope.Bind<BackgroundView>().As<ui::IBackgroundView, home::IHomeListener>().From([](engine::Scope& own) {
    return engine::Construct<BackgroundView>(own, own.Get<ui::Canvases>().Ui.Parent());
  });
}

}  // namespace session
