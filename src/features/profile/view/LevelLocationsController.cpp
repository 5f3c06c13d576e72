/*
 * Builds the map of islands and keeps it in step with the player's location level. Initialize
 * creates the islands, marks the open ones and, if there is a career, adds a row there that leads
 * to the map. OnShow refreshes names and notifications and centres the player's island; a click
 * scrolls to an island or, on the centred one, opens its description. StartAnimation receives a
 * new level and hands it to _animation while the map is active.
 */
#include "features/profile/view/LevelLocationsController.h"

#include "features/profile/ProfileSignals.h"

namespace profile {

namespace {

constexpr double PrintSpace = 65;  // on the paths that the player has gone already

}  // namespace

void LevelLocationsController::Initialize() {
  _subscriptions += View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
  _animation.SetLocationLevel(_player.LocationLevel().Value);
  // From the last location down to the first, because the map has the last one at the top; a level
  // is the location's index plus one.
  for (int level = static_cast<int>(_locations.Locations.size()); level > 0; --level) {
    CreateIsland(_locations.Locations[static_cast<size_t>(level - 1)], level);
  }
  CheckAvailableLocations();
  if (_career) AddCareerRow();
}

std::string LevelLocationsController::NameOf(const LocationVo& location) const {
  return _texts.TryFind("Location." + location.Name).value_or(location.Name);
}

void LevelLocationsController::AddCareerRow() {
  _careerRow = &_career->AddRow(ECareerTab::Profile, {"icons/place", "Ui.Career.Location", [this] {
                                                        ui::OpenWindow<LevelLocationsWindow>(_bus);
                                                      }});
  ShowLocationInCareer();
  _subscriptions += _bus.Subscribe<SignalLocationSettings>([this] { ShowLocationInCareer(); });
  _subscriptions += _bus.Subscribe<ui::SignalLanguageChanged>([this] { ShowLocationInCareer(); });
}

void LevelLocationsController::ShowLocationInCareer() {
  const int level = _player.LocationLevel().Value;
  _careerRow->Icon.Set(_settings.GetLocationSettingById(level).LocationSprite);
  _careerRow->Value.Set(NameOf(_locations.GetLocationById(level)));
}

void LevelLocationsController::CreateIsland(const LocationVo& location, int level) {
  LevelLocationItemView& island = View.Collection.Create(_tweens, level);
  island.SelectElementView.Initialize(_bus, "LocationLevel" + std::to_string(level));
  island.SetLocationSetting(_settings.GetLocationSettingById(location.Id));
  const LocationCreateItemVo& layout = _settings.LocationCreateItem;
  const bool isEven = level % 2 == 0;
  island.SetPositionX(isEven ? layout.distanceWithCenter : -layout.distanceWithCenter);
  const auto& start = isEven ? layout.LeftPointMovePath : layout.RightPointMovePath;
  island.SetPath({start.X, start.Y});
  // OnLocationClick compares this id with a position counted from 1, so ids have to follow the
  // order of _locations.Locations.
  _subscriptions += island.LocationButton.OnClick([this, id = location.Id] { OnLocationClick(id); });
}

void LevelLocationsController::CheckAvailableLocations() {
  for (const auto& island : View.Collection) {
    const bool isOpen = _player.LocationLevel().Value >= island->Level;
    island->SetLocationActive(isOpen);
    // Paths already drawn are kept, which lets StartAnimation come here again. Island 1 has none,
    // as nothing comes before it.
    if (isOpen && island->Level > 1 && island->Hatches.Count() == 0) _paths.DrawPath(*island, PrintSpace);
  }
}

double LevelLocationsController::LocationSpace() const {
  const int count = View.Collection.Count();
  // Five islands give 0.25; fewer than two give 0, which avoids a division by zero.
  return count < 2 ? 0 : 1.0 / (count - 1);
}

void LevelLocationsController::OnShow() {
  const int level = _player.LocationLevel().Value;
  const bool canMove = _service.IsCanTransition();
  for (const auto& island : View.Collection) {
    const LocationVo& location = _locations.Locations[static_cast<size_t>(island->Level - 1)];
    island->LocationName.Set(std::to_string(location.Id) + ". " + NameOf(location));
    // With the player at level 2 it is the island of level 3 that shows it, and only while the
    // service permits a transition.
    island->SetActiveLocationOpenNotification(canMove && island->Level == level + 1);
  }
  // Not when the description of an island closes.
  if (std::exchange(_isOpen, true)) return;
  // PlayAnimationOpenLocation hides the button and leaves it hidden, so a fresh opening has to
  // bring it back.
  View.CloseButton.SetActive(true);
  if (_tutorial.IsTutorialActive()) return;
  _levelIndex = level - 1;
  View.SetPosition(Position());
}

void LevelLocationsController::OnLocationClick(int locationLevel) {
  const int middle = _levelIndex + 1;
  _bus.Fire(SignalLocationClick{middle});
  if (locationLevel == middle) {
    _service.OpenLocationInfo(locationLevel);
    return;
  }
  _levelIndex = locationLevel - 1;
  constexpr double Seconds = 0.5;
  _animation.ScrollTo(Position(), Seconds);
}

void LevelLocationsController::StartAnimation(int locationLevel) {
  if (IsActive()) {
    _animation.PlayAnimationOpenLocation(locationLevel, LocationSpace());
  } else {
    // The server has moved the player, who is looking at something else.
    _animation.SetLocationLevel(locationLevel);
    // Reads the level from _player, not from the argument, so the player has to be moved before
    // StartAnimation is called.
    CheckAvailableLocations();
  }
}

}  // namespace profile
