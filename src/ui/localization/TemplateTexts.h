#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/ui/Stage.h"
#include "ui/localization/ILocalization.h"
#include "ui/localization/LocalizationData.h"

class QQmlPropertyMap;

namespace ui {

// Gives templates the texts that never change while they are shown: Text { text: Texts["Ui.Button.Ok"] }.
// They follow the language.
class TemplateTexts : public engine::IInitializable {
 public:
  TemplateTexts(Stage& stage, const LocalizationData& data, const ILocalizationLanguage& language,
                engine::SignalBus& bus);

  void Initialize() override;

 private:
  void Fill();

  const LocalizationData& _data;
  const ILocalizationLanguage& _language;
  engine::SignalBus& _bus;
  QQmlPropertyMap* _texts;  // the stage's, which outlives this
  engine::Subscription _languageChange;
};

}  // namespace ui
