#pragma once

#include "engine/Hooks.h"
#include "ui/WindowSignals.h"

namespace ui {

class WindowState : public IWindowState {
 public:
  std::string_view CurrentWindowName() const override { return _name; }
  bool IsOpen(std::string_view name) const override {
    return std::find(_open.begin(), _open.end(), name) != _open.end();
  }

 private:
  friend class WindowsController;
  std::string_view _name;
  std::vector<std::string_view> _open;
};

// Keeps the open windows of one layer on a stack, and decides which of them are shown and which one has the
// focus: a normal window hides those below it, a popup leaves the normal window below it visible and hides
// the popup that it covers.
class WindowsController : public engine::IInitializable, public engine::IDisposable {
 public:
  WindowsController(EWindowLayer layer, engine::SignalBus& bus, std::vector<IWindow*> windows,
                    WindowState& state)
      : _layer(layer), _bus(bus), _windows(std::move(windows)), _state(state) {}

  void Initialize() override;
  void Dispose() override { _subscriptions.Clear(); }

  // The open windows, the topmost first.
  std::vector<IWindow*> Windows() const;
  // Closes them all, one after the other.
  void Reset();

 private:
  struct Opening {
    IWindow* Window;
    bool IsToClose = false;
    std::function<void()> Closed = nullptr;
  };

  template <class TSignal, class TRequest>
  void Take(TRequest request);
  // Changes what the windows show. Their controllers may ask for more while they are told of it; that comes
  // as soon as all of them know.
  template <class TChange>
  void Change(TChange change);

  void OnOpen(const SignalOpenWindow& signal);
  void OnBack();
  void OnOpenRootWindow();
  void OnDismiss(const SignalDismissWindow& signal);

  void Open(IWindow& window);
  // A popup covers only what is in front, a normal window everything that is to be seen.
  void Cover(const IWindow& by);
  // Shows again what the window that has just closed had covered, and returns what is in front now. nullptr
  // when there is nothing, or when it has been done: whoever hears of the end of a window may open or close
  // others at once.
  IWindow* Uncover();
  void ActiveAndFocus(IWindow& window);
  std::vector<IWindow*> GetPreviouslyOpenedWindows() const;

  const EWindowLayer _layer;
  engine::SignalBus& _bus;
  const std::vector<IWindow*> _windows;
  WindowState& _state;
  std::vector<Opening> _stack;  // the topmost last
  IWindow* _closed = nullptr;   // what it had covered still is
  bool _isChanging = false;
  std::vector<std::function<void()>> _requests;  // made during the change
  engine::Subscriptions _subscriptions;
};

}  // namespace ui
