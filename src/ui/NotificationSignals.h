#pragma once

#include <string>
#include <vector>

namespace ui {

// Shows a short notice: a text's key and what to put into the text.
struct SignalGameplayNotification {
  std::string Message;
  std::vector<std::string> Arguments = {};
};

}  // namespace ui
