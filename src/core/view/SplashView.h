#pragma once

#include "engine/ui/View.h"

namespace core {

// The first picture of the game, there until the start-up's own screen is.
class SplashView : public ui::View {
 public:
  using View::View;
};

}  // namespace core
