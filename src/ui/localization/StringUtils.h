#pragma once

#include <string>
#include <vector>

namespace ui {

// Two forms of text that a localized text element (IUiLocalizable.h) turns into words.
struct StringUtils {
  // "#5|Ui.Level": values for the places of the element's own text. Those that are keys are translated.
  static std::string ToLocalizationPattern(const std::vector<std::string>& values);
  // "%Ui.Level": the text of this key.
  static std::string ToLocalizationProviderKey(const std::string& key) { return "%" + key; }

  static bool IsLocalizationPattern(std::string_view text) { return text.starts_with('#'); }
  static bool IsLocalizationProviderKey(std::string_view text) { return text.starts_with('%'); }
  // Without those that are empty.
  static std::vector<std::string> ValuesFromLocalizationPattern(std::string_view pattern);
  static std::string KeyFromLocalizationProviderPattern(std::string_view pattern) {
    return std::string(pattern.substr(1));
  }
};

}  // namespace ui
