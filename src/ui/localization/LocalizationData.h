#pragma once

#include "engine/Json.h"
#include "ui/localization/Language.h"

namespace ui {

// All texts of the game. The settings name the languages it is translated into; each has a file below
// content/texts.
struct LocalizationData {
  // One text in every language that has it.
  struct Key {
    std::map<Language, std::string> Values;

    bool Exists(Language language) const { return Values.contains(language); }
    // Empty when the language lacks it.
    std::string Get(Language language) const {
      const auto found = Values.find(language);
      return found == Values.end() ? "" : found->second;
    }
  };

  std::vector<Language> Languages;  // in the order in which the player is offered them
  std::map<std::string, Key, std::less<>> Keys;

  // nullptr when no language has the key.
  const Key* Find(std::string_view name) const {
    const auto found = Keys.find(name);
    return found == Keys.end() ? nullptr : &found->second;
  }
  bool HasLanguage(Language language) const {
    return std::find(Languages.begin(), Languages.end(), language) != Languages.end();
  }

  // The texts of a language, by key.
  void Add(Language language, const std::map<std::string, std::string>& texts) {
    for (const auto& [name, text] : texts) Keys[name].Values[language] = text;
  }

  void Describe(engine::json::Fields& f) { f("_languages", Languages); }
};

LocalizationData LoadLocalization();

// Which language stands in for one that the game lacks.
struct LanguageGroup {
  std::vector<Language> Desire;
  Language Substitution = Language::English;

  JSON_FIELDS(Desire, Substitution)
};

struct LanguageGroups {
  std::vector<LanguageGroup> Groups;

  Language FindSubstitution(Language desire) const;
  // Goes from one substitute to the next until one is available. English when none is.
  Language FindSubstitution(const std::vector<Language>& available, Language desire) const;

  void Describe(engine::json::Fields& f) { f("_groups", Groups); }
};

}  // namespace ui
