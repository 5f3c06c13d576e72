#include "ui/WindowsController.h"

namespace ui {

namespace {

bool IsPopUp(const IWindow& window) { return dynamic_cast<const IPopUp*>(&window); }
bool IsNoneHidden(const IWindow& window) { return dynamic_cast<const INoneHidden*>(&window); }

// Of the popups in front, those that were shown before something covered them, from the lowest up: the
// topmost one, and others only if they are never hidden.
std::vector<IWindow*> GetPopupsOpened(const std::vector<IWindow*>& windows) {
  std::vector<IWindow*> popUps;
  for (IWindow* window : windows) {
    if (!IsPopUp(*window)) break;
    if (popUps.empty() || IsNoneHidden(*window)) popUps.push_back(window);
  }
  std::reverse(popUps.begin(), popUps.end());
  return popUps;
}

}  // namespace

void WindowsController::Initialize() {
  _subscriptions += _bus.Subscribe<SignalOpenWindow>(_layer, this, &WindowsController::OnOpen);
  _subscriptions += _bus.Subscribe<SignalBackWindow>(_layer, this, &WindowsController::OnBack);
  _subscriptions += _bus.Subscribe<SignalOpenRootWindow>(_layer, this, &WindowsController::OnOpenRootWindow);
  _subscriptions += _bus.Subscribe<SignalDismissWindow>(_layer, this, &WindowsController::OnDismiss);
}

std::vector<IWindow*> WindowsController::Windows() const {
  std::vector<IWindow*> windows;
  for (auto opening = _stack.rbegin(); opening != _stack.rend(); ++opening) {
    windows.push_back(opening->Window);
  }
  return windows;
}

void WindowsController::OnOpen(const SignalOpenWindow& signal) {
  const auto window = std::find_if(_windows.begin(), _windows.end(), [&](const IWindow* bound) {
    return signal.Type ? typeid(*bound) == *signal.Type : bound->Name() == signal.Name;
  });
  if (window == _windows.end()) {
    engine::Log::Error("[WindowsController] There is no window " +
                       (signal.Type ? engine::TypeName(*signal.Type) : '"' + signal.Name + '"'));
    return;
  }
  Open(**window);
}

void WindowsController::Open(IWindow& window) {
  const bool isPopUp = IsPopUp(window);
  if (!_stack.empty()) Cover(isPopUp);
  _stack.push_back({&window});
  _state._name = window.Name();
  window.SetState(UiWindowState::IsActiveAndFocus);
  _bus.Fire(SignalShowWindow{&window}, _layer);
  ActiveAndFocus(window, isPopUp);
}

void WindowsController::Cover(bool byPopUp) {
  IWindow& top = *_stack.back().Window;
  const UiWindowState covered =
      IsNoneHidden(top) ? UiWindowState::IsActiveNotFocus : UiWindowState::NotActiveNotFocus;
  if (!IsPopUp(top)) {
    if (_window) _window->SetState(byPopUp ? UiWindowState::IsActiveNotFocus : covered);
  } else if (byPopUp) {
    top.SetState(covered);
  } else {
    const std::vector<IWindow*> opened = GetPreviouslyOpenedWindows();
    opened.back()->SetState(UiWindowState::NotActiveNotFocus);
    for (IWindow* popUp : GetPopupsOpened(opened)) popUp->SetState(UiWindowState::NotActiveNotFocus);
  }
}

void WindowsController::ActiveAndFocus(IWindow& window, bool isPopUp) {
  if (!isPopUp) _window = &window;
  _bus.Fire(SignalActiveWindow{&window}, _layer);
  _bus.Fire(SignalFocusWindow{&window}, _layer);
}

// The popups in front, the topmost first, and the normal window below them, if there is one.
std::vector<IWindow*> WindowsController::GetPreviouslyOpenedWindows() const {
  std::vector<IWindow*> windows = Windows();
  const auto normal =
      std::find_if(windows.begin(), windows.end(), [](const IWindow* window) { return !IsPopUp(*window); });
  if (normal != windows.end()) windows.erase(normal + 1, windows.end());
  return windows;
}

void WindowsController::OnBack() {
  if (_stack.empty()) return;
  const Opening closed = std::move(_stack.back());
  _stack.pop_back();
  closed.Window->Back();
  _bus.Fire(SignalCloseWindow{closed.Window}, _layer);
  OpenPreviousWindows();
  if (closed.Closed) closed.Closed();
  if (!_stack.empty() && _stack.back().IsToClose) OnBack();
}

void WindowsController::OpenPreviousWindows() {
  if (_stack.empty()) {
    _window = nullptr;
    return;
  }
  const std::vector<IWindow*> opened = GetPreviouslyOpenedWindows();
  const std::vector<IWindow*> popUps = GetPopupsOpened(opened);
  IWindow* normal = IsPopUp(*opened.back()) ? nullptr : opened.back();
  // A popup has covered only what was in front, a normal window everything that was to be seen.
  const bool wasPopUp = normal == _window;
  if (popUps.empty() || !wasPopUp) {
    opened.back()->Back();
    _window = normal;
  }
  if (popUps.empty()) {
    _state._name = normal->Name();
    ActiveAndFocus(*normal, false);
    return;
  }
  IWindow& front = *popUps.back();
  if (wasPopUp) {
    front.Back();
  } else {
    for (IWindow* popUp : popUps) popUp->Back();
  }
  _state._name = front.Name();
  ActiveAndFocus(front, true);
}

void WindowsController::OnOpenRootWindow() {
  while (_stack.size() > 1) OnBack();
}

void WindowsController::Reset() {
  while (!_stack.empty()) OnBack();
}

void WindowsController::OnDismiss(const SignalDismissWindow& signal) {
  const auto opening = std::find_if(_stack.rbegin(), _stack.rend(), [&](const Opening& open) {
    return !open.IsToClose && typeid(*open.Window) == *signal.Type;
  });
  if (opening == _stack.rend()) return;
  opening->IsToClose = true;
  if (signal.Closed) opening->Closed = signal.Closed;
  if (opening == _stack.rbegin()) OnBack();
}

}  // namespace ui
