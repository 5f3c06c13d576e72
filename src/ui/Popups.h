#pragma once

#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

// The popups that every feature may use; PopupSignals.h says how.
namespace ui {

class CongratulationWindow : public WindowBase, public IPopUp {
 public:
  std::string_view Name() const override { return WindowNames::CONGRATULATION; }
  void AddControllers() override;
};

class ConfirmWindow : public WindowBase, public IPopUp {
 public:
  std::string_view Name() const override { return WindowNames::CONFIRMATION; }
  void AddControllers() override;
};

// Opens by itself on core::SignalError.
class ErrorMessageWindow : public WindowBase, public IPopUp {
 public:
  std::string_view Name() const override { return WindowNames::ERROR_MESSAGE; }
  void AddControllers() override;
};

}  // namespace ui
