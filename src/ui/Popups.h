#pragma once

#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

// The popups that every feature may use.
namespace ui {

class CongratulationWindow : public WindowBase, public IPopUp {
 public:
  std::string_view Name() const override { return WindowNames::CONGRATULATION; }
  void AddControllers() override;
};

}  // namespace ui
