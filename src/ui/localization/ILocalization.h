#pragma once

#include <optional>
#include <vector>

#include "ui/localization/Language.h"

namespace ui {

// The current language was set, perhaps to the same one.
struct SignalLanguageChanged {};

// The texts in the current language. Those with places like {0} are filled by core::Format.
class ILocalizationProvider {
 public:
  virtual ~ILocalizationProvider() = default;

  // A key that doesn't exist is logged and returned, so that it shows on the screen.
  virtual std::string Find(const std::string& key) const = 0;
  std::string Find(const std::string& domain, const std::string& key) const {
    return Find(domain + "." + key);
  }
  // Where it is no fault that there is no such key.
  virtual std::optional<std::string> TryFind(const std::string& key) const = 0;
};

class ILocalizationLanguage {
 public:
  virtual ~ILocalizationLanguage() = default;

  virtual const std::vector<Language>& AvailableLanguages() const = 0;
  // Unknown until the game's start has chosen one.
  virtual Language CurrentLanguage() const = 0;
  // Any language, also one that the game has no texts for.
  virtual void SetCurrentLanguage(Language language) = 0;
  // The first available one when this one isn't.
  virtual void SetLanguage(Language language) = 0;
  virtual void NextLanguage() = 0;
  virtual void PreviousLanguage() = 0;
};

}  // namespace ui
