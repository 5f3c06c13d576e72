/*
 * Declares the injector that fills localized elements and keeps the static ones in the current
 * language; it doesn't own the views, which must still exist when Initialize goes through them.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "ui/localization/ILocalization.h"
#include "ui/localization/IUiLocalizable.h"

namespace ui {

class UiLocalizationInjector : public IUiLocalizationInjector, public engine::IInitializable {
 public:
  UiLocalizationInjector(const ILocalizationProvider& texts, engine::SignalBus& bus,
                         std::vector<IUiLocalizable*> views)
      : _texts(texts), _bus(bus), _views(std::move(views)) {}

  void Initialize() override;
  void Subscribe(IUiLocalizable& view) override;

 private:
  void Apply(const LocalizedField& field) const;
  void ShowValues(const LocalizedField& field) const;
  void ShowKey(const LocalizedField& field, const std::string& key) const;
  void OnChangeLocalization();

  const ILocalizationProvider& _texts;
  engine::SignalBus& _bus;
  const std::vector<IUiLocalizable*> _views;
  // The QPointer turns null when the element is deleted, which tells OnChangeLocalization to drop
  // the entry instead of applying it.
  struct StaticField {
    QPointer<Text> Element;  // gone with its view
    LocalizedField Field;
  };
  std::vector<StaticField> _staticFields;
  QObject _listener;  // ends the connections to the texts
  engine::Subscriptions _subscriptions;
};

}  // namespace ui
