#pragma once

#include "ui/UiView.h"

namespace ui {

// A button under a ribbon that says what it costs or gives. A window holds it as a
// Nested<RibbonedButtonView>.
class RibbonedButtonView : public UiView {
 public:
  explicit RibbonedButtonView(Node* parent = nullptr) : UiView(parent) { SetLockState(false); }

  void SetLockState(bool lockState) {
    _mainButtonLockState.SetActive(lockState);
    _ribbonLockState.SetActive(lockState);
  }

  Button MainButton{this, "mainButton"};
  Text MainButtonText{this, "mainButtonText"};
  Text RibbonText{this, "ribbonText"};
  Image RibbonIcon{this, "ribbonIcon"};

 private:
  Object _mainButtonLockState{this, "mainButtonLockState"};
  Object _ribbonLockState{this, "ribbonLockState"};
};

}  // namespace ui
