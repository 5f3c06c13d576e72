/*
 * Holds the available themes and the one in force, which the player's settings choose at the
 * start.
 */
#pragma once

#include "core/ISettingsService.h"
#include "engine/Hooks.h"
#include "engine/ui/Stage.h"
#include "ui/theme/Theme.h"

namespace ui {

class ThemeService : public IThemeService, public engine::IInitializable {
 public:
  ThemeService(std::vector<ThemeDatabase*> themes, core::ISettingsService& settings, Stage& stage)
      : _themes(std::move(themes)), _settings(settings), _stage(stage) {}

  void Initialize() override { SwitchTheme(); }
  // None until a switch has succeeded. AThemedController starts from None as well, so before that
  // it sees no change and leaves its view alone.
  EThemeType CurrentThemeType() const override { return _current ? _current->ThemeType : EThemeType::None; }
  void SwitchTheme() override { SwitchTheme(_settings.GetSetting().DarkTheme); }
  // Doesn't touch the settings: the next call without an argument goes back to what they say.
  void SwitchTheme(bool isDarkTheme) override;
  void SwitchElements(const ThemeElementsVo& themeElements) override;

 private:
  const std::vector<ThemeDatabase*> _themes;
  core::ISettingsService& _settings;
  Stage& _stage;
  const ThemeDatabase* _current = nullptr;
};

}  // namespace ui
