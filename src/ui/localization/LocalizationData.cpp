/*
 * Loads the offered languages and reads one text file for each into a single table by key, then
 * answers which language should stand in for one that isn't available.
 */
#include "ui/localization/LocalizationData.h"

#include "engine/ContentFolder.h"
#include "engine/EnumNames.h"
#include "settings/Assets.h"

namespace ui {

LocalizationData LoadLocalization() {
  auto data = settings::Load<LocalizationData>();
  for (const Language language : data.Languages) {
    const LanguageName* name = LanguageName::FindById(language);
    if (!name) throw std::runtime_error("[LocalizationData] No code for " + engine::EnumName(language));
    data.Add(language, settings::ReadAsset<std::map<std::string, std::string>>(
                           engine::ContentFolder() / "texts" / (name->Code + std::string(".json"))));
  }
  return data;
}

Language LanguageGroups::FindSubstitution(Language desire) const {
  // The first group that lists the language wins, so the order of the groups matters.
  for (const LanguageGroup& group : Groups) {
    if (std::find(group.Desire.begin(), group.Desire.end(), desire) != group.Desire.end()) {
      return group.Substitution;
    }
  }
  return Language::English;
}

Language LanguageGroups::FindSubstitution(const std::vector<Language>& available, Language desire) const {
  constexpr int MostSteps = 10;  // groups may lead in a circle
  // Steps 0 to 10 make eleven checks: if A leads to B and B back to A, with neither available, the
  // loop runs out and the answer is English.
  for (int step = 0; step <= MostSteps; ++step) {
    if (std::find(available.begin(), available.end(), desire) != available.end()) return desire;
    desire = FindSubstitution(desire);
  }
  return Language::English;
}

}  // namespace ui
