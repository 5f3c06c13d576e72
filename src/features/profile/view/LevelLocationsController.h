/*
 * Declares the map window's controller, which joins the view, the player's state, the location
 * tables and the animation. StartAnimation comes from ILevelLocationsController, while OnShow and
 * OnHide follow the window's life. _levelIndex and the number of islands together give the scroll
 * position, so a change of the index comes before a scroll.
 */
#pragma once

#include "engine/Hooks.h"
#include "features/profile/ICareerController.h"
#include "features/profile/ILevelLocationsController.h"
#include "features/profile/ILevelLocationsService.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/profile/view/LevelLocationAnimationController.h"
#include "features/tutorial/TutorialContext.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace profile {

class LevelLocationsController : public ui::UiController<LevelLocationsView>,
                                 public engine::IInitializable,
                                 public ILevelLocationsController {
 public:
  LevelLocationsController(LevelLocationsView& view, engine::SignalBus& bus, engine::Tweens& tweens,
                           PlayerProfileContext& player, tutorial::TutorialContext& tutorial,
                           const LevelLocationsDatabase& locations,
                           const LevelLocationSettingsDatabase& settings,
                           const ui::ILocalizationProvider& texts, ILevelLocationsService& service,
                           LevelLocationAnimationController& animation, DrawingPathAnimation& paths,
                           ICareerController* career)
      : UiController(view),
        _bus(bus),
        _tweens(tweens),
        _player(player),
        _tutorial(tutorial),
        _locations(locations),
        _settings(settings),
        _texts(texts),
        _service(service),
        _animation(animation),
        _paths(paths),
        _career(career) {}

  void Initialize() override;
  // Plays the opening if the window is active; otherwise it only records the level and updates the
  // islands.
  void StartAnimation(int locationLevel) override;

 protected:
  void OnShow() override;
  // Without this reset the next OnShow would take itself for a return from an island's description
  // and keep the old position.
  void OnHide() override { _isOpen = false; }

 private:
  std::string NameOf(const LocationVo& location) const;
  // The way to the map: the player's career says where he is.
  void AddCareerRow();
  void ShowLocationInCareer();
  void CreateIsland(const LocationVo& location, int level);
  void CheckAvailableLocations();
  // Takes a location's id, counted from 1, while _levelIndex counts from 0.
  void OnLocationClick(int locationLevel);
  // Of the whole way, from one island to the next.
  double LocationSpace() const;
  // With five islands and _levelIndex 2 it is 0.25 * 2 = 0.5, the middle of the map.
  double Position() const { return LocationSpace() * _levelIndex; }

  engine::SignalBus& _bus;
  engine::Tweens& _tweens;
  PlayerProfileContext& _player;
  tutorial::TutorialContext& _tutorial;
  const LevelLocationsDatabase& _locations;
  const LevelLocationSettingsDatabase& _settings;
  const ui::ILocalizationProvider& _texts;
  ILevelLocationsService& _service;
  LevelLocationAnimationController& _animation;
  DrawingPathAnimation& _paths;
  // May be null; then Initialize adds no career row and makes none of its subscriptions.
  ICareerController* const _career;
  // Points at the row that AddRow returned; null until AddCareerRow runs, so ShowLocationInCareer
  // must not come earlier.
  CareerRowView* _careerRow = nullptr;
  int _levelIndex = 0;  // of the island in the middle, from 0
  bool _isOpen = false;
  engine::Subscriptions _subscriptions;
};

struct LevelLocationsWindow : ui::WindowOf<ui::WindowNames::LEVEL_LOCATIONS, LevelLocationsController,
                                           ui::EScreenPart::TutorialFinger> {};

}  // namespace profile
