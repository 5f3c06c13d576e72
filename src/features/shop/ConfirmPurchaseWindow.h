#pragma once

#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace shop {

// Whoever closes a window that sells something closes this one first.
class ConfirmPurchaseWindow : public ui::WindowBase, public ui::IPopUp {
 public:
  std::string_view Name() const override { return ui::WindowNames::CONFIRM_PURCHASE; }
  void AddControllers() override;
};

}  // namespace shop
