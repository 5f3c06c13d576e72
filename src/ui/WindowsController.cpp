/*
 * Turns the requests to one layer into changes of its stack of windows. Take passes a request on
 * at once, or queues it while Change is telling windows their new state. Open covers the top
 * window, pushes the new one and then fires the news; OnBack pops, fires the close and lets
 * Uncover bring back what was covered. Between the pop and Uncover, _closed remembers that the
 * covering is still to be undone, so Open and OnBack both begin by settling it.
 */
#include "ui/WindowsController.h"

namespace ui {

namespace {

bool IsPopUp(const IWindow& window) { return dynamic_cast<const IPopUp*>(&window); }
bool IsNoneHidden(const IWindow& window) { return dynamic_cast<const INoneHidden*>(&window); }
bool IsBrief(const IWindow& window) { return dynamic_cast<const IBrief*>(&window); }

// Of the popups in front, those that were shown before something covered them, from the lowest up: the
// topmost one, and others only if they are never hidden.
std::vector<IWindow*> GetPopupsOpened(const std::vector<IWindow*>& windows) {
  // With popups C over B over A over a normal window, and only B never hidden, this collects C and
  // B, stops at the normal window and returns B, C.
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
  Take<SignalOpenWindow>([this](const SignalOpenWindow& signal) { OnOpen(signal); });
  Take<SignalBackWindow>([this](const SignalBackWindow&) { OnBack(); });
  Take<SignalOpenRootWindow>([this](const SignalOpenRootWindow&) { OnOpenRootWindow(); });
  Take<SignalDismissWindow>([this](const SignalDismissWindow& signal) { OnDismiss(signal); });
}

template <class TSignal, class TRequest>
void WindowsController::Take(TRequest request) {
  _subscriptions += _bus.Subscribe<TSignal>(_layer, [this, request](const TSignal& signal) {
    if (_isChanging) {
      // Holds its own copy of the signal, since it runs after the sender's Fire has returned.
      _requests.push_back([request, signal] { request(signal); });
    } else {
      request(signal);
    }
  });
}

template <class TChange>
void WindowsController::Change(TChange change) {
  _isChanging = true;
  change();
  _isChanging = false;
  // The list is taken out first: a request may start a change of its own, which uses _requests
  // again while this loop runs.
  for (const auto& request : std::exchange(_requests, {})) request();
}

std::vector<IWindow*> WindowsController::Windows() const {
  std::vector<IWindow*> windows;
  for (auto opening = _stack.rbegin(); opening != _stack.rend(); ++opening) {
    windows.push_back(opening->Window);
  }
  return windows;
}

void WindowsController::OnOpen(const SignalOpenWindow& signal) {
  // The type wins over the name and must be the exact class: a window derived from it doesn't
  // match.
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
  Uncover();
  Change([&] {
    // Has to come before the push, as Cover takes the back of the stack for the window to be
    // covered.
    if (!_stack.empty()) Cover(window);
    _stack.push_back({&window});
    _state._name = window.Name();
    _state._open.push_back(window.Name());
    window.SetState({.IsActive = true, .InFocus = true, .IsLate = IsBrief(window)});
  });
  _bus.Fire(SignalShowWindow{&window}, _layer);
  ActiveAndFocus(window);
}

void WindowsController::Cover(const IWindow& by) {
  const bool byPopUp = IsPopUp(by);
  IWindow& top = *_stack.back().Window;
  if (!IsPopUp(top) && byPopUp) {
    top.SetState(UiWindowState::IsActiveNotFocus);
  } else if (!IsPopUp(top) || byPopUp) {
    top.SetState({.IsActive = IsNoneHidden(top), .InFocus = false, .IsLate = IsBrief(by)});
  } else {
    // A normal window over popups. With N, A, B from the bottom up, N normal and neither popup
    // never hidden, N and B are switched off here; A already was when B covered it.
    const std::vector<IWindow*> opened = GetPreviouslyOpenedWindows();
    opened.back()->SetState(UiWindowState::NotActiveNotFocus);
    for (IWindow* popUp : GetPopupsOpened(opened)) popUp->SetState(UiWindowState::NotActiveNotFocus);
  }
}

void WindowsController::ActiveAndFocus(IWindow& window) {
  // Its own controllers, or whoever hears of it first, may have opened another one over it.
  const auto isInFront = [this, &window] { return !_stack.empty() && _stack.back().Window == &window; };
  if (isInFront()) _bus.Fire(SignalActiveWindow{&window}, _layer);
  if (isInFront()) _bus.Fire(SignalFocusWindow{&window}, _layer);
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
  Uncover();
  if (_stack.empty()) return;
  // Moved out before anybody is told, since listeners may open or close windows and so change
  // _stack.
  const Opening closed = std::move(_stack.back());
  _stack.pop_back();
  _state._open.pop_back();
  _closed = closed.Window;
  Change([&] { closed.Window->Back(); });
  _bus.Fire(SignalCloseWindow{closed.Window}, _layer);
  if (IWindow* front = Uncover()) ActiveAndFocus(*front);
  if (closed.Closed) closed.Closed();
  // A window that was dismissed while covered closes now that it is in front, and then perhaps the
  // next one below it.
  if (!_stack.empty() && _stack.back().IsToClose) OnBack();
}

IWindow* WindowsController::Uncover() {
  const IWindow* closed = std::exchange(_closed, nullptr);
  if (!closed || _stack.empty()) return nullptr;
  IWindow& top = *_stack.back().Window;
  _state._name = top.Name();
  Change([&] {
    // The same cases as in Cover, so that each SetState there gets its Back here. This relies on
    // the closed window having been popped: the stack is again what Cover saw.
    if (!IsPopUp(top) || IsPopUp(*closed)) {
      top.Back();
    } else {
      const std::vector<IWindow*> opened = GetPreviouslyOpenedWindows();
      opened.back()->Back();
      for (IWindow* popUp : GetPopupsOpened(opened)) popUp->Back();
    }
  });
  return &top;
}

void WindowsController::OnOpenRootWindow() {
  while (_stack.size() > 1) OnBack();
}

void WindowsController::Reset() {
  while (!_stack.empty()) OnBack();
}

// Marks the topmost opening of this class that isn't marked yet; passing over marked ones is what
// ends the recursion for IsEach. With W under Y, W only gets its mark, and OnBack closes it right
// after Y.
void WindowsController::OnDismiss(const SignalDismissWindow& signal) {
  const auto opening = std::find_if(_stack.rbegin(), _stack.rend(), [&](const Opening& open) {
    return !open.IsToClose && typeid(*open.Window) == *signal.Type;
  });
  if (opening == _stack.rend()) return;
  opening->IsToClose = true;
  if (signal.Closed) opening->Closed = signal.Closed;
  if (opening == _stack.rbegin()) OnBack();
  if (signal.IsEach) OnDismiss(signal);
}

}  // namespace ui
