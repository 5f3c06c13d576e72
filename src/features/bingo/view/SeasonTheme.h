#pragma once

#include "ui/localization/ILocalization.h"

namespace bingo {

// What the items of a season are about. A season that is younger than this version of the game has only its
// number.
inline std::string GetTheme(const ui::ILocalizationProvider& texts, int seasonId) {
  const std::string id = std::to_string(seasonId);
  return texts.TryFind("BingoSeason." + id).value_or(id);
}

}  // namespace bingo
