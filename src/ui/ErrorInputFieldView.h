#pragma once

#include "engine/ui/View.h"

namespace ui {

// What is wrong with the input field above it. Hidden until there is something to say.
class ErrorInputFieldView : public View {
 public:
  using View::View;
  Text ErrorText{this, "errorText"};
};

// Its place in another view, the `error` of an InputBox:
//
//   ui::InputField email{this, "email"};
//   ui::ErrorInputFieldPlace errorEmail{this, "errorEmail"};
//   _errors.ShowErrorMessage("Error.IncorrectEmail", View.errorEmail.Label, 0);
class ErrorInputFieldPlace : public Object {
 public:
  using Object::Object;
  ErrorInputFieldView Label{this};
};

}  // namespace ui
