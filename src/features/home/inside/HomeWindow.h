#pragma once

#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace home {

// The game's main screen.
class HomeWindow : public ui::WindowBase {
 public:
  std::string_view Name() const override { return ui::WindowNames::HOME; }
  void AddControllers() override;
};

}  // namespace home
