#pragma once

#include "engine/ui/Elements.h"

namespace ui {

// How much is waiting behind a button. Style's Badge draws it:
//
//   Badge { element: root.dot; text: root.dot.text }
class NotificationDotView : public Text {
 public:
  explicit NotificationDotView(Node* parent, const char* name) : Text(parent, name) { TurnOff(); }

  // One thing is an exclamation mark, more are a number.
  void SetCount(int count) {
    SetActive(count > 0);
    Set(count > 1 ? std::to_string(count) : "!");
  }
  void SetExclamationMark(bool isActive) { SetCount(isActive ? 1 : 0); }
  void TurnOff() { SetCount(0); }
};

}  // namespace ui
