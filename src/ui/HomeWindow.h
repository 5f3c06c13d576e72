#pragma once

#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace ui {

// The game's main screen. Features add what belongs on it.
class HomeWindow : public WindowBase {
 public:
  std::string_view Name() const override { return WindowNames::HOME; }
  void AddControllers() override;
};

}  // namespace ui
