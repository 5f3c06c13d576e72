#pragma once

#include "engine/ui/View.h"

namespace ui {

// What is wrong with the input field above it. Hidden until there is something to say.
class ErrorInputFieldView : public View {
 public:
  using View::View;
  Text ErrorText{this, "errorText"};
};

}  // namespace ui
