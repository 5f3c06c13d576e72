#pragma once

#include "engine/ui/View.h"

namespace session {

// The first picture of the game, there until the start-up's own screen is.
class SplashView : public ui::View {
 public:
  using View::View;
};

}  // namespace session
