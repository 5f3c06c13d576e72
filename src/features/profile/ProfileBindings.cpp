/*
 * Registers the player's profile, levels, locations and career window, in three steps. The project
 * step holds what has to outlast the game scene: the profile service, the claimed move and the
 * location tables. The game step adds the services for levels and locations, which build on those,
 * and the view step adds windows and tabs. The numbers given as orders matter where one service
 * counts on another having gone before.
 */
#include "features/profile/ProfileBindings.h"

#include "engine/ContentFolder.h"
#include "features/profile/CareerSignals.h"
#include "features/profile/UnitExperienceDatabase.h"
#include "features/profile/inside/LevelLocationsService.h"
#include "features/profile/inside/PlayerLevelService.h"
#include "features/profile/inside/PlayerProfileService.h"
#include "features/profile/inside/ProfileSystems.h"
#include "features/profile/view/CareerController.h"
#include "features/profile/view/LanguageSelectionController.h"
#include "features/profile/view/LevelLocationsController.h"
#include "features/profile/view/LevelUpController.h"
#include "features/profile/view/LocationPopups.h"
#include "net/AnalyticsCollector.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace profile {

void BindProfileProject(engine::Scope& scope) {
  scope.Signals().Declare<SignalBossWin, SignalExperienceFxFinish>();
  settings::BindAssets<LevelLocationsDatabase, LevelLocationSettingsDatabase>(scope);
  // Read from a file beside the pictures that it describes, not through BindAssets like the two
  // tables above.
  scope.Bind<PlacesDatabase>().AsSelf().From([](engine::Scope&) {
    return new PlacesDatabase(
        settings::ReadAsset<PlacesDatabase>(engine::ContentFolder() / "pictures" / "places.json"));
  });
  // Bound here and not with the game, so that the id of a request still under way isn't lost when
  // the game scope goes.
  scope.Bind<ClaimedMove>().AsSelf();
  // Before all services that read the profile when a reply comes.
  scope.Bind<PlayerProfileService>().AsSelf().InitializeOrder(-95);
  ecs::BindSystems<PlayerProfileProjectInitializeSystem>(scope);
}

void BindProfileGame(engine::Scope& scope) {
  scope.Signals()
      .Declare<SignalLevelUp, SignalAddExperience, SignalPlayerProfileAuthorized, SignalLocationInfoRequest,
               SignalLocationClick, SignalLocationSettings>();
  // PreviousLevel isn't sent: a signal with previous level 3 and new level 6 is reported as a
  // single event with lvl 6.
  net::BindAnalytics<SignalLevelUp>(scope, net::EventKey::LevelUp, [](const SignalLevelUp& signal) {
    return net::EventParameters{{"lvl", std::to_string(signal.LevelModel.Level)}};
  });
  settings::BindAssets<LevelsDatabase, UnitExperienceDatabase>(scope);
  scope.Bind<PlayerLevelService>().As<IPlayerLevelService>().Order(-1);
  // After those who take on a location's looks.
  scope.Bind<LevelLocationsService>().As<ILevelLocationsService>().Order(1);

  ecs::BindSystems<PlayerProfileGameInitializeSystem, PlayerProfileAuthorizedSystem,
                   PlayerProfileMaxUnitLevelAddedSystem>(scope);
}

void BindProfileViews(engine::Scope& scope) {
  ui::BindWindow<LevelUpWindow>(scope);
  ui::BindUiView<LevelUpController, LevelUpView>(scope);
  scope.Bind<DrawingPathAnimation>().AsSelf();
  scope.Bind<LevelLocationAnimationController>().AsSelf();
  ui::BindWindow<LevelLocationsWindow>(scope);
  ui::BindUiView<LevelLocationsController, LevelLocationsView>(scope).As<ILevelLocationsController>().Order(
      5);
  ui::BindWindow<LevelLocationConfirmWindow>(scope);
  ui::BindUiView<LevelLocationConfirmController, LevelLocationConfirmView>(scope);
  ui::BindWindow<LocationInfoWindow>(scope);
  ui::BindUiView<LocationInfoController, LocationInfoView>(scope);

  scope.Signals()
      .Declare<SignalOpenProfileCareerTab, SignalOpenStatusProfileCareerTab, SignalOpenCareerSettingsTab>();
  ui::BindWindow<CareerWindow>(scope);
  // This tab and the next are given the profile as listeners; the settings tab isn't one.
  ui::BindUiTabView<CareerProfileTab>(scope, &CareerView::ProfileTab).As<IPlayerProfileListener>();
  ui::BindUiTabView<CareerStatsTab>(scope, &CareerView::StatsTab).As<IPlayerProfileListener>();
  ui::BindUiTabView<CareerSettingsTab>(scope, &CareerView::SettingsTab);
  // Other features reach the window through this interface to add their rows and switches.
  ui::BindUiView<CareerController, CareerView>(scope).As<ICareerController>();
  ui::BindWindow<LanguageSelectionWindow>(scope);
  ui::BindUiView<LanguageSelectionController, LanguageSelectionView>(scope);
}

}  // namespace profile
