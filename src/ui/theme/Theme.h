#pragma once

#include "engine/Color.h"
#include "engine/Json.h"
#include "engine/ui/Elements.h"

namespace ui {

enum class EThemeType { None, Gray, Dark };

enum class EThemeElementType {
  DarkColor,
  LightColor,
  Background,
  ProgressbarColor,
  ProgressbarWithMaterialColor,
  InappItemsColor,
  StreakDarkColor,
  StreakWhiteColor,
  StreakBackgroundColor,
  StreakTogglesColor,
  TournamentAvatarColor,
  ActiveTab,
  InactiveTab,
};

// The player has chosen another theme. What is always on the screen restyles itself now, windows when they
// are shown next.
struct SignalChangeTheme {};

// A theme's colours and pictures, by the names of EThemeElementType.
struct ThemeDatabase {
  EThemeType ThemeType = EThemeType::None;
  std::map<std::string, engine::Color> ThemeColors;
  std::map<std::string, std::string> ThemeImages;

  // White when there is none, which is logged.
  engine::Color GetColorByElementType(EThemeElementType type) const;
  // No picture when there is none, which is logged.
  std::string GetSpriteByElementType(EThemeElementType type) const;

  void Describe(engine::json::Fields& f) {
    f("themeType", ThemeType);
    f("themeColors", ThemeColors);
    f("themeImages", ThemeImages);
  }
};

// What of a view follows the theme beyond its template, where the components of src/ui/style do by
// themselves.
struct ThemeElementsVo {
  struct ColorElement {
    EThemeElementType ThemeElement;
    std::vector<Element*> Images;
  };
  struct ImageElement {
    EThemeElementType ThemeElement;
    std::vector<Image*> Images;
  };
  std::vector<ColorElement> ThemeColorElements;
  std::vector<ImageElement> ThemeImageElements;
};

class IThemeService {
 public:
  virtual ~IThemeService() = default;
  virtual EThemeType CurrentThemeType() const = 0;
  // To the one that the player's settings name.
  virtual void SwitchTheme() = 0;
  virtual void SwitchTheme(bool isDarkTheme) = 0;
  virtual void SwitchElements(const ThemeElementsVo& themeElements) = 0;
};

}  // namespace ui
