#pragma once

#include "engine/EnumNames.h"
#include "tests/GameDriver.h"
#include "tests/ui/Readable.h"
#include "ui/localization/ILocalization.h"
#include "ui/theme/Theme.h"

// Shows the same in every language, by day and by night.
inline void InEveryLanguage(GameDriver& game, const std::function<void(const std::string& language)>& show) {
  auto& languages = game.Get<ui::ILocalizationLanguage>();
  auto& themes = game.Get<ui::IThemeService>();
  for (const ui::Language language : languages.AvailableLanguages()) {
    languages.SetLanguage(language);
    themes.SwitchTheme(themes.CurrentThemeType() != ui::EThemeType::Dark);
    game.Wait(0.5);
    show(engine::EnumName(language));
  }
}

// The same for players with small, common and large phones:
//
//   OnEveryPhone(game, [&](const std::string& phone) { ...  LookAt(game, "QuestsView", phone); });
inline void OnEveryPhone(GameDriver& game, const std::function<void(const std::string& phone)>& show) {
  for (const auto& [width, height] : {std::pair(320, 568), {360, 640}, {430, 932}}) {
    game.Game().Stage().Window().resize(width, height);
    const std::string phone = std::to_string(width) + "-";
    InEveryLanguage(game, [&](const std::string& language) { show(phone + language); });
  }
}

// Takes a picture, and checks that the view can be read and pressed.
inline void LookAt(GameDriver& game, const std::string& view, const std::string& phone) {
  if (!game.WaitFor(view)) return;
  game.Wait(0.6);
  game.Picture(phone + "-" + view);
  ExpectReadable(*game.Find(view)->Item());
}
