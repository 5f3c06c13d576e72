/*
 * Fills a dependency scope with the classes of the core layer, in three functions that each take
 * the scope to fill. Where others ask for a class, As names the interface they ask by and AsSelf
 * the class itself. Screens go in as pairs, a window and the controller with its view. The
 * functions share no state beyond the scopes they are given, and the last one also reads a build
 * setting while it is still binding.
 */
#include "core/CoreBindings.h"

#include "core/ApplicationPlayerInitialization.h"
#include "core/DataService.h"
#include "core/DebugButtonsService.h"
#include "core/LifecycleSignals.h"
#include "core/Random.h"
#include "core/SettingsService.h"
#include "core/StartupSignals.h"
#include "core/TimeProvider.h"
#include "core/TimeSignals.h"
#include "core/UidGenerator.h"
#include "core/lifecycle/ApplicationEventService.h"
#include "core/lifecycle/GameService.h"
#include "core/lifecycle/KeepAliveService.h"
#include "core/lifecycle/WebsocketsErrorHandler.h"
#include "core/saves/PlayerProfileInitializer.h"
#include "core/saves/PlayerProfileSerializationService.h"
#include "core/saves/ProgressResetService.h"
#include "core/saves/ProgressSaveService.h"
#include "core/saves/TimeService.h"
#include "core/startup/LoadSceneServices.h"
#include "core/startup/SceneLoadingService.h"
#include "core/view/FpsView.h"
#include "core/view/LoadScreenController.h"
#include "core/view/NotificationController.h"
#include "core/view/PrivacyPolicyController.h"
#include "core/view/ReconnectController.h"
#include "core/view/TechnicalWorksController.h"
#include "settings/BuildSetting.h"
#include "ui/UiBindings.h"

namespace core {

void BindCore(engine::Scope& scope) {
  scope.Signals()
      .Declare<SignalServerTimeSuccess, SignalTimeUpdated, SignalAppFocus, SignalApplicationQuit,
               SignalApplicationPause, SignalApplicationRestart, SignalError, SignalShowPrivacyPolicy,
               SignalPrivacyPolicyAgreement, SignalUseSkill>();
  scope.Bind<SettingsVo>().AsSelf();
  scope.Bind<SettingsService>().As<ISettingsService>();
  // Can be asked for by the interface and by the class, so dropping either entry breaks those who
  // ask that way.
  scope.Bind<SceneLoadingService>().As<ISceneLoadingService>().AsSelf();
  scope.Bind<TimeProvider>().As<ITimeProvider>();
  scope.Bind<DataService>().As<IDataService>();
  scope.Bind<ApplicationPlayerInitialization>();
  scope.Bind<TimeService>().As<ITimeService>();
  scope.Bind<PlayerProfileWriter>().As<Writer<PlayerMigratable>>();
  scope.Bind<PlayerProfileSerializationService>().AsSelf();
  // The seed is drawn once, when this line runs, so no fixed seed is written into the code.
  scope.Bind<Random>().AsSelf().With(std::random_device()());
  // All three answer to the same interface, so a consumer has to name the id to get its generator.
  // A new id in the enum needs an entry here too, or this loop binds nothing for it.
  for (const auto id : {EUidGeneratorInjectionType::Skill, EUidGeneratorInjectionType::Hangar,
                        EUidGeneratorInjectionType::Item}) {
    scope.Bind<UidGenerator>().WithId(id).As<IUidGenerator>();
  }
}

void BindCoreLoad(engine::Scope& scope) {
  scope.Bind<LoadingConnectionService>();
  scope.Bind<LoadingAnalyticService>();
  scope.Bind<LoadingPopUpService>();
  ui::BindWindow<LoadScreenWindow>(scope);
  ui::BindWindow<NotificationWindow>(scope);
  ui::BindWindow<PrivacyPolicyWindow>(scope);
  ui::BindWindow<TechnicalWorksWindow>(scope);
  ui::BindUiView<LoadScreenController, LoadScreenView>(scope);
  ui::BindUiView<NotificationController, NotificationView>(scope);
  ui::BindUiView<PrivacyPolicyController, PrivacyPolicyView>(scope);
  ui::BindUiView<TechnicalWorksController, TechnicalWorksView>(scope);
}

void BindCoreGame(engine::Scope& scope) {
  scope.Bind<WebsocketsErrorHandler>();
  scope.Bind<PlayerProfileInitializer>().As<IPlayerProfileInitializer>();
  scope.Bind<ProgressSaveService>().As<IProgressSaveService>();
  scope.Bind<ProgressResetService>().As<IProgressResetService>();
  scope.Bind<KeepAliveService>();
  // The only binding in this function with an explicit initialise order; keep the number when
  // moving the line.
  scope.Bind<GameService>().InitializeOrder(10);
  scope.Bind<SaveGameSystem>().As<ecs::System>();
  ui::BindWindow<ReconnectWindow>(scope);
  ui::BindUiView<ReconnectController, ReconnectView>(scope);
  scope.Bind<ApplicationEventService>();
  // The setting is read at once, not when something is resolved, so BuildSetting must be
  // obtainable from the scope before this function is called.
  if (scope.Get<settings::BuildSetting>().BuildType == settings::EBuildType::Debug) {
    // The view needs a canvas as its argument, hence a factory. It looks the canvas up in the
    // scope it is handed when it runs, not while binding.
    scope.Bind<FpsView>().AsSelf().From(
        [](engine::Scope& own) { return new FpsView(&own.Get<ui::Canvases>().Notifications); });
    scope.Bind<FpsDrawService>();
    scope.Bind<DebugButtonsService>().AsSelf();
  }
}

}  // namespace core
