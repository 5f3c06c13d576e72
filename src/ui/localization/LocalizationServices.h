/*
 * Declares the holder of the current language, the text lookup that depends on it and the choice
 * made at start. The classes keep references to the texts and to each other's interfaces, so what
 * they are given must outlive them. The language is Unknown until it is set for the first time,
 * and lookups before that find no words, so the initialization has to run first.
 */
#pragma once

#include "core/IDataService.h"
#include "engine/Hooks.h"
#include "engine/IDevice.h"
#include "engine/SignalBus.h"
#include "ui/localization/ILocalization.h"
#include "ui/localization/LocalizationData.h"

namespace ui {

// The list and its order come straight from the settings data; the one thing kept here is which
// language is current.
class LanguageDetector : public ILocalizationLanguage {
 public:
  LanguageDetector(const LocalizationData& data, engine::SignalBus& bus) : _data(data), _bus(bus) {}
  ~LanguageDetector() override;

  const std::vector<Language>& AvailableLanguages() const override { return _data.Languages; }
  Language CurrentLanguage() const override { return _language; }
  void SetCurrentLanguage(Language language) override;
  // SetCurrentLanguage takes a language unchecked. This one goes to the first in the list when the
  // given one isn't offered, and throws when the list is empty.
  void SetLanguage(Language language) override {
    SetCurrentLanguage(AvailableLanguages().at(Index(language, 0)));
  }
  void NextLanguage() override { Step(1); }
  void PreviousLanguage() override { Step(-1); }

 private:
  int Index(Language language, int ifAbsent) const;
  void Step(int by);

  const LocalizationData& _data;
  engine::SignalBus& _bus;
  Language _language = Language::Unknown;
};

class LocalizationProvider : public ILocalizationProvider {
 public:
  LocalizationProvider(const LocalizationData& data, const ILocalizationLanguage& language)
      : _data(data), _language(language) {}

  using ILocalizationProvider::Find;
  std::string Find(const std::string& key) const override;
  std::optional<std::string> TryFind(const std::string& key) const override;

 private:
  const LocalizationData& _data;
  const ILocalizationLanguage& _language;
};

struct SystemLanguageProvider {
  // Unknown for a device whose language isn't in our table.
  static Language GetSystemLanguage(const engine::IDevice& device);
};

// Chooses the language at every start, and for another player: his own choice, else what fits the device.
class LocalizationLanguageInitialization : public engine::IInitializable {
 public:
  LocalizationLanguageInitialization(core::IDataService& preferences, const engine::IDevice& device,
                                     const LocalizationData& data, ILocalizationLanguage& language)
      : _preferences(preferences), _device(device), _data(data), _language(language) {}

  void Initialize() override;

 private:
  core::IDataService& _preferences;
  const engine::IDevice& _device;
  const LocalizationData& _data;
  ILocalizationLanguage& _language;
};

}  // namespace ui
