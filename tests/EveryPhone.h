#pragma once

#include "engine/EnumNames.h"
#include "tests/GameDriver.h"
#include "tests/ui/Readable.h"
#include "ui/localization/ILocalization.h"
#include "ui/theme/Theme.h"

// Shows the same to players with small, common and large phones, in every language, by day and by night:
//
//   OnEveryPhone(game, [&](const std::string& phone) { ...  LookAt(game, "QuestsView", phone); });
inline void OnEveryPhone(GameDriver& game, const std::function<void(const std::string& phone)>& show) {
  auto& languages = game.Get<ui::ILocalizationLanguage>();
  bool isDark = false;
  for (const auto& [width, height] : {std::pair(320, 568), {360, 640}, {430, 932}}) {
    for (const ui::Language language : languages.AvailableLanguages()) {
      game.Game().Stage().Window().resize(width, height);
      languages.SetLanguage(language);
      game.Get<ui::IThemeService>().SwitchTheme(isDark = !isDark);
      game.Wait(0.5);
      show(std::to_string(width) + "-" + engine::EnumName(language));
    }
  }
}

// Takes a picture, and checks that the view can be read and pressed.
inline void LookAt(GameDriver& game, const std::string& view, const std::string& phone) {
  game.WaitFor(view);
  game.Wait(0.6);
  game.Picture(phone + "-" + view);
  ExpectReadable(*game.Find(view)->Item());
}
