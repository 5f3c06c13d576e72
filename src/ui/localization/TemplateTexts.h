/*
 * Declares the link between the texts and the stage's templates; the constructor just keeps
 * references, so nothing is filled before Initialize.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/ui/Stage.h"
#include "ui/localization/ILocalization.h"
#include "ui/localization/LocalizationData.h"

namespace ui {

// Fills src/ui/style/Texts.qml, where templates find their texts, in the current language.
class TemplateTexts : public engine::IInitializable {
 public:
  TemplateTexts(Stage& stage, const LocalizationData& data, const ILocalizationLanguage& language,
                engine::SignalBus& bus)
      : _stage(stage), _data(data), _language(language), _bus(bus) {}

  void Initialize() override;

 private:
  // Also the handler of SignalLanguageChanged. It builds the whole map anew each time, so no text
  // of the previous language stays.
  void Fill();

  Stage& _stage;
  const LocalizationData& _data;
  const ILocalizationLanguage& _language;
  engine::SignalBus& _bus;
  engine::Subscription _languageChange;
};

}  // namespace ui
