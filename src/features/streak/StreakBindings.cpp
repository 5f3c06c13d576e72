/*
 * Wires the streak feature in two steps. The project scope gets the settings, the signals and the
 * service that mirrors the server's replies, so these can work before there is a game scene; the
 * game scope gets saving, rewards, windows and home screen views. Views take part by interface:
 * the systems collect what is bound as IStreakInitializable or IStreakDayHandler and pass changes
 * on to all of them.
 */
#include "features/streak/StreakBindings.h"

#include "features/home/IHomePlaces.h"
#include "features/profile/ICareerController.h"
#include "features/streak/inside/DayStreakRewardService.h"
#include "features/streak/inside/StreakSaveService.h"
#include "features/streak/inside/StreakSystems.h"
#include "features/streak/view/StreakController.h"
#include "features/streak/view/StreakPlaces.h"
#include "features/streak/view/StreakRewardController.h"
#include "features/streak/view/StreakSaveController.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace streak {

namespace {

template <class TView>
void BindCalendar(engine::Scope& scope) {
  // Runs when the calendar is created, so TView has to be bound by then. Each use adds one more
  // IStreakDayHandler, here for StreakView and StreakPanelView, and both get the same days.
  scope.Bind<StreakCalendar>().As<IStreakDayHandler>().From([](engine::Scope& own) {
    return new StreakCalendar(own.Get<TView>().Calendar->Days, own.Get<StreakStyleDatabase>());
  });
}

}  // namespace

void BindStreakProject(engine::Scope& scope) {
  scope.Signals()
      .Declare<SignalOnStreakRewardSuccess, SignalOnCompletedDayAnimationEnd, SignalCompleteStreak,
               SignalGainStreak, SignalResetStreakAchievementsProgress>();
  settings::BindAssets<StreakSettingsDatabase>(scope);
  scope.Bind<DayStreakService>().AsSelf();
  BindStreakProjectSystems(scope);
}

void BindStreakGame(engine::Scope& scope) {
  settings::BindAssets<StreakStyleDatabase, StreakAnimationDatabase>(scope);
  scope.Bind<StreakSaveService>().AsSelf();
  scope.Bind<DayStreakRewardService>();
  BindStreakGameSystems(scope);

  ui::BindWindow<StreakWindow>(scope);
  ui::BindUiView<StreakController, StreakView>(scope).As<IStreakInitializable>();
  BindCalendar<StreakView>(scope);
  ui::BindWindow<StreakSaveWindow>(scope);
  ui::BindUiView<StreakSaveController, StreakSaveView>(scope).As<IStreakInitializable>();
  ui::BindWindow<StreakRewardWindow>(scope);
  // Not bound as IStreakInitializable, so StreakInitializeSystem doesn't hand it the streak.
  ui::BindUiView<StreakRewardController, StreakRewardView>(scope);

  scope.Bind<StreakSidebarItemView>().AsSelf().From(
      [](engine::Scope& own) { return new StreakSidebarItemView(&own.Get<home::IHomePlaces>().Streak()); });
  scope.Bind<StreakSidebarController>().As<IStreakInitializable>();
  scope.Bind<StreakPanelView>().AsSelf().From([](engine::Scope& own) {
    return new StreakPanelView(&own.Get<profile::ICareerController>().Place(profile::ECareerTab::Stats),
                               own.Get<StreakStyleDatabase>());
  });
  scope.Bind<StreakPanelController>().As<IStreakInitializable>();
  BindCalendar<StreakPanelView>(scope);
}

}  // namespace streak
