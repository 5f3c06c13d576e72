#pragma once

#include <string>

namespace ui {

// What the congratulation window shows; open it after firing this.
struct SignalRewardClaim {
  std::string Image;  // a picture's name
  std::string Text;   // shown as it is
};

}  // namespace ui
