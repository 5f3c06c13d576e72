#pragma once

#include "engine/ui/Elements.h"
#include "ui/localization/Language.h"

namespace ui {

enum class LocalizationType {
  Static,        // the text of the field's key
  DynamicValue,  // the text of the field's key, filled with the values that the game writes as "#5|12"
  DynamicKey,    // the text of the key that the game writes as "%Ui.Level"
  Switchable,    // either, as it is written
};

struct LocalizedField {
  Text* Element;
  std::string Key;
  LocalizationType Type = LocalizationType::Static;
  TextCase Case = TextCase::None;
};

// A view with texts that find their words by themselves; StringUtils.h makes what is written into them.
// BindUiView makes them known, a view of a collection or list needs IUiLocalizationInjector. Texts that never
// change need none of this: a template shows them with Texts.find("Ui.Button.Ok").
class IUiLocalizable {
 public:
  virtual ~IUiLocalizable() = default;
  virtual std::vector<LocalizedField> LocalizedFields() = 0;
};

class IUiLocalizationInjector {
 public:
  virtual ~IUiLocalizationInjector() = default;
  // For views that are made while the scene runs.
  virtual void Subscribe(IUiLocalizable& view) = 0;
};

}  // namespace ui
