/*
 * Puts translated words into the text elements of views, and builds and splits the patterns that
 * ask for them. Subscribe shows each field once; after that static fields are redone when the
 * language changes, the others when their own text changes. Both go through Apply, which decides
 * by the field's type and the first character of its text.
 */
#include "ui/localization/UiLocalizationInjector.h"

#include "core/StringExtensions.h"
#include "ui/localization/StringUtils.h"

namespace ui {

std::string StringUtils::ToLocalizationPattern(const std::vector<std::string>& values) {
  std::string pattern = "#";
  for (size_t i = 0; i < values.size(); ++i) pattern += (i > 0 ? "|" : "") + values[i];
  return pattern;
}

std::vector<std::string> StringUtils::ValuesFromLocalizationPattern(std::string_view pattern) {
  std::vector<std::string> values;
  // "#5||Ui.Level" gives "5" and "Ui.Level": each round drops one leading character, takes what
  // stands before the next bar and cuts it off. The empty value between the two bars is skipped.
  while (!pattern.empty()) {
    pattern.remove_prefix(1);  // the "#", then each "|"
    const std::string_view value = pattern.substr(0, pattern.find('|'));
    if (!value.empty()) values.emplace_back(value);
    pattern.remove_prefix(value.size());
  }
  return values;
}

void UiLocalizationInjector::Initialize() {
  for (IUiLocalizable* view : _views) Subscribe(*view);
  _subscriptions +=
      _bus.Subscribe<SignalLanguageChanged>(this, &UiLocalizationInjector::OnChangeLocalization);
}

void UiLocalizationInjector::Subscribe(IUiLocalizable& view) {
  for (const LocalizedField& field : view.LocalizedFields()) {
    if (field.Type == LocalizationType::Static) {
      _staticFields.push_back({field.Element, field});
    } else {
      // What is shown in place of a pattern is none itself, so this doesn't go round in circles.
      QObject::connect(field.Element, &Text::textChanged, &_listener, [this, field] { Apply(field); });
    }
    Apply(field);
  }
}

void UiLocalizationInjector::Apply(const LocalizedField& field) const {
  const std::string& written = field.Element->Value();
  const bool takesValues =
      field.Type == LocalizationType::DynamicValue || field.Type == LocalizationType::Switchable;
  const bool takesKeys =
      field.Type == LocalizationType::DynamicKey || field.Type == LocalizationType::Switchable;
  // A static field ignores what is written in its element and takes the key from the field itself.
  if (field.Type == LocalizationType::Static) {
    ShowKey(field, field.Key);
  } else if (takesValues && StringUtils::IsLocalizationPattern(written)) {
    ShowValues(field);
  } else if (takesKeys && StringUtils::IsLocalizationProviderKey(written)) {
    ShowKey(field, StringUtils::KeyFromLocalizationProviderPattern(written));
  }
}

void UiLocalizationInjector::ShowValues(const LocalizedField& field) const {
  std::vector<std::string> values = StringUtils::ValuesFromLocalizationPattern(field.Element->Value());
  for (std::string& value : values) value = _texts.TryFind(value).value_or(value);
  field.Element->Set(WithCase(core::Format(_texts.Find(field.Key), values), field.Case));
}

void UiLocalizationInjector::ShowKey(const LocalizedField& field, const std::string& key) const {
  // TryFind rather than Find, so an unknown key is shown as it is without an error in the log.
  field.Element->Set(WithCase(_texts.TryFind(key).value_or(key), field.Case));
}

void UiLocalizationInjector::OnChangeLocalization() {
  // Must come before the loop, as Apply uses the element without asking whether it still exists.
  std::erase_if(_staticFields, [](const StaticField& field) { return field.Element.isNull(); });
  // The other types aren't redone here: words have replaced their pattern, so they keep those
  // until a new pattern is written.
  for (const StaticField& field : _staticFields) Apply(field.Field);
}

}  // namespace ui
