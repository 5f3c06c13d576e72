/*
 * Hands the templates the texts of the current language as one map, at start and again after each
 * change of language.
 */
#include "ui/localization/TemplateTexts.h"

namespace ui {

void TemplateTexts::Initialize() {
  Fill();
  _languageChange = _bus.Subscribe<SignalLanguageChanged>(this, &TemplateTexts::Fill);
}

void TemplateTexts::Fill() {
  QVariantMap texts;
  for (const auto& [name, key] : _data.Keys) {
    // A key that this language lacks goes in as an empty string.
    texts.insert(QString::fromStdString(name), QString::fromStdString(key.Get(_language.CurrentLanguage())));
  }
  _stage.Texts().setProperty("all", texts);
}

}  // namespace ui
