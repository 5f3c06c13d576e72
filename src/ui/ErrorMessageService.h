/*
 * Turns an error's key and a number into a localized message and shows it in the view that the
 * caller passes. The service remembers no view, so one instance can serve many fields.
 */
#pragma once

#include "core/StringExtensions.h"
#include "ui/ErrorInputFieldView.h"
#include "ui/localization/ILocalization.h"

namespace ui {

class IErrorMessageService {
 public:
  virtual ~IErrorMessageService() = default;
  // The argument stands where the text has {0}.
  virtual void ShowErrorMessage(const std::string& errorKey, ErrorInputFieldView& view, int argument) = 0;
};

class ErrorMessageService : public IErrorMessageService {
 public:
  explicit ErrorMessageService(ILocalizationProvider& texts) : _texts(texts) {}

  void ShowErrorMessage(const std::string& errorKey, ErrorInputFieldView& view, int argument) override {
    // The text is set before the view is activated, so an earlier message doesn't show first.
    view.ErrorText.Set(core::Format(_texts.Find(errorKey), {std::to_string(argument)}));
    view.SetActive(true);
  }

 private:
  ILocalizationProvider& _texts;
};

}  // namespace ui
