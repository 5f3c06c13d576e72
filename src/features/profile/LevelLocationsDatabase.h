#pragma once

#include "engine/Json.h"
#include "settings/Rows.h"

namespace profile {

// A place that the player lives in for a while, and then leaves for the next one.
struct LocationVo {
  int Id = 0;         // the location's level, counted from 1
  std::string Name;   // the end of its text's key
  int Multiply = 1;   // of all income
  int Condition = 0;  // the best cat's level that it takes to move here

  JSON_FIELDS(Id, Name, Multiply, Condition)
};

struct LevelLocationsDatabase {
  std::vector<LocationVo> Locations;  // in the order in which the player sees them

  const LocationVo& GetLocationById(int id) const {
    return settings::FindRow(Locations, &LocationVo::Id, id,
                             "[LevelLocationsDatabase] Can't find location with id: ");
  }
  const LocationVo& GetLastLocation() const { return Locations.at(Locations.size() - 1); }

  void Describe(engine::json::Fields& f) { f("_locations", Locations); }
};

struct LocationSettingVo {
  int LocationId = 0;
  std::string LocationSprite;  // its island on the map
  std::string LocationLockedSprite;
  std::string Style;  // a place in PlacesDatabase

  JSON_FIELDS(LocationId, LocationSprite, LocationLockedSprite, Style)
};

// How the islands lie on the map: to the right and to the left of its middle in turn, the first one on the
// left.
struct LocationCreateItemVo {
  struct PointVo {
    double X = 0;
    double Y = 0;

    JSON_FIELDS(X, Y)
  };

  double distanceWithCenter = 0;
  // Where the path to an island begins, from the middle of the island's row and in thirds of a pixel.
  PointVo RightPointMovePath;  // to those on the left
  PointVo LeftPointMovePath;

  JSON_FIELDS(distanceWithCenter, RightPointMovePath, LeftPointMovePath)
};

// How the map shows the way to a new location. In seconds.
struct LocationOpenAnimationSettingVo {
  double DurationScrollBeforePath = 0;
  double TimeBeforeDrawingPath = 0;
  double DurationScrollWithPath = 0;
  double PathDrawingTime = 0;
  double LaneSpacing = 0;  // from one paw print to the next, in thirds of a pixel
  double TimeBeforeClosingMap = 0;

  JSON_FIELDS(DurationScrollBeforePath, TimeBeforeDrawingPath, DurationScrollWithPath, PathDrawingTime,
              LaneSpacing, TimeBeforeClosingMap)
};

struct LevelLocationSettingsDatabase {
  LocationCreateItemVo LocationCreateItem;
  LocationOpenAnimationSettingVo LocationOpenAnimationSetting;
  std::vector<LocationSettingVo> Settings;
  std::string GamblingPlatformSprite;  // the same everywhere

  const LocationSettingVo& GetLocationSettingById(int id) const {
    return settings::FindRow(Settings, &LocationSettingVo::LocationId, id,
                             "[LevelLocationSettingsDatabase] Location setting with id: ", " not found");
  }

  void Describe(engine::json::Fields& f) {
    f("_locationCreateItem", LocationCreateItem);
    f("_animationSettingVo", LocationOpenAnimationSetting);
    f("_settings", Settings);
    f("GamblingPlatformSprite", GamblingPlatformSprite);
  }
};

// What the game takes on from the player's location.
struct LocationStyleVo {
  std::string GameLocationBackground;
  std::string GameLocationHangar;
  std::string GameLocationTrack;
  std::string TrackPlaceColor;  // "#RRGGBB"
};

// What those who drew the places tell of their pictures.
struct PlacesDatabase {
  struct TrackVo {
    std::string Path;  // as SVG has it, in the background's pixels
    int Road = 0;      // its width

    JSON_FIELDS(Path, Road)
  };
  struct PlaceVo {
    std::string TrackPlaceColor;
    std::string FinishColor;
    std::string Sky;

    JSON_FIELDS(TrackPlaceColor, FinishColor, Sky)
  };

  TrackVo Track;
  std::map<std::string, PlaceVo> Places;

  LocationStyleVo GetStyle(const std::string& place) const {
    return {"backgrounds/" + place, "hangars/" + place, "tracks/" + place, Places.at(place).TrackPlaceColor};
  }

  JSON_FIELDS(Track, Places)
};

}  // namespace profile
