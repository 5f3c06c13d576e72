/*
 * Picks the theme that is in force and paints the listed elements of a view with its colours and
 * pictures. Switching sets the current theme and the stage's "dark" property together; views are
 * painted separately, when somebody calls SwitchElements with their lists.
 */
#include "ui/theme/ThemeService.h"

#include "engine/EnumNames.h"
#include "engine/Log.h"

namespace ui {

// The key is the enum value's name as text, so the keys in the theme's data must be spelled like
// the enumerators, "ActiveTab" for instance.
engine::Color ThemeDatabase::GetColorByElementType(EThemeElementType type) const {
  const auto found = ThemeColors.find(engine::EnumName(type));
  if (found != ThemeColors.end()) return found->second;
  engine::Log::Error("[ThemeDatabase] Theme color element not found: " + engine::EnumName(type));
  return {};
}

std::string ThemeDatabase::GetSpriteByElementType(EThemeElementType type) const {
  const auto found = ThemeImages.find(engine::EnumName(type));
  if (found != ThemeImages.end()) return found->second;
  engine::Log::Error("[ThemeDatabase] Theme sprite element not found: " + engine::EnumName(type));
  return "";
}

void ThemeService::SwitchTheme(bool isDarkTheme) {
  const EThemeType type = isDarkTheme ? EThemeType::Dark : EThemeType::Gray;
  const auto found = std::find_if(_themes.begin(), _themes.end(),
                                  [&](const ThemeDatabase* theme) { return theme->ThemeType == type; });
  // A missing theme changes nothing: the current theme and the "dark" property both stay as they
  // were, and so keep matching.
  if (found == _themes.end()) {
    engine::Log::Error("[ThemeService]There is no theme database with type: " + engine::EnumName(type));
    return;
  }
  _current = *found;
  _stage.Theme().setProperty("dark", isDarkTheme);
}

// Each type is looked up once for its whole group, so a missing entry is logged once, however many
// elements share it. The pointers in the lists are used unchecked and must be alive.
void ThemeService::SwitchElements(const ThemeElementsVo& themeElements) {
  if (!_current) return;
  for (const auto& [type, elements] : themeElements.ThemeColorElements) {
    const engine::Color color = _current->GetColorByElementType(type);
    for (Element* element : elements) element->SetColor(color);
  }
  for (const auto& [type, images] : themeElements.ThemeImageElements) {
    const std::string sprite = _current->GetSpriteByElementType(type);
    for (Image* image : images) image->Set(sprite);
  }
}

}  // namespace ui
