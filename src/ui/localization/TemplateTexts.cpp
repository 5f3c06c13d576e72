#include "ui/localization/TemplateTexts.h"

#include <QQmlContext>
#include <QQmlPropertyMap>

namespace ui {

TemplateTexts::TemplateTexts(Stage& stage, const LocalizationData& data,
                             const ILocalizationLanguage& language, engine::SignalBus& bus)
    : _data(data), _language(language), _bus(bus), _texts(new QQmlPropertyMap(&stage.Qml())) {
  stage.Qml().rootContext()->setContextProperty("Texts", _texts);
}

void TemplateTexts::Initialize() {
  Fill();
  _languageChange = _bus.Subscribe<SignalLanguageChanged>(this, &TemplateTexts::Fill);
}

void TemplateTexts::Fill() {
  QVariantHash texts;
  for (const auto& [name, key] : _data.Keys) {
    texts.insert(QString::fromStdString(name), QString::fromStdString(key.Get(_language.CurrentLanguage())));
  }
  _texts->insert(texts);
}

}  // namespace ui
