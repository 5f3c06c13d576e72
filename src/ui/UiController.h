#pragma once

#include "ui/IWindow.h"
#include "ui/UiView.h"

namespace ui {

struct UiControllerState : UiWindowState {
  int Order = 0;  // its place in the window, 0 is drawn on top
};

// The untyped side of a controller. Windows that share it cover and uncover each other's states.
class AnyUiController {
 public:
  explicit AnyUiController(UiView& view) : _view(view) {}
  AnyUiController(const AnyUiController&) = delete;
  virtual ~AnyUiController() = default;

  // Is shown, maybe below a popup.
  bool IsActive() const { return _isActive; }
  bool InFocus() const { return _inFocus; }

  // For windows, which change the states of all their controllers before they apply them.
  void SetState(UiControllerState state) { _states.push_back(state); }
  void Back();
  void ProcessStateOrder();
  void ProcessState();
  std::vector<UiElementView*> GetUiElements() const { return _view.GetUiElements(); }

 protected:
  // Called whenever the state of a window with this controller is applied: OnShow also when a popup covers or
  // uncovers the window, OnHide also when another window does. So both must be safe to run twice in a row.
  virtual void OnShow() {}
  virtual void OnHide() {}
  virtual void OnHasFocus(bool) {}

 private:
  UiControllerState State() const { return _states.empty() ? UiControllerState{} : _states.back(); }

  UiView& _view;
  std::vector<UiControllerState> _states;
  bool _isActive = false;
  bool _inFocus = false;
};

// Drives one view. It lives as long as its scope, even while no window shows it.
template <class TView>
class UiController : public AnyUiController {
 public:
  explicit UiController(TView& view) : AnyUiController(view), View(view) {}

 protected:
  TView& View;
};

}  // namespace ui
