#pragma once

#include "engine/SignalBus.h"
#include "ui/IWindow.h"

// Windows open and close before these calls return:
//
//   ui::OpenWindow<CareerWindow>(_bus);
//   ui::BackWindow(_bus);                  // in the window's own close button
//   ui::CloseWindow<WaitingWindow>(_bus);  // everywhere else: by now another window may lie on top
namespace ui {

// All of these are declared and fired for each layer.

// Requests.
struct SignalOpenWindow {
  const std::type_info* Type = nullptr;  // or by its name
  std::string Name;
};
struct SignalBackWindow {};
struct SignalOpenRootWindow {};  // closes windows until one is left
struct SignalDismissWindow {
  const std::type_info* Type = nullptr;
  std::function<void()> Closed;
  bool IsEach = false;  // of those that are open several times
};

// News, in the order in which they come.
struct SignalCloseWindow {
  IWindow* Window = nullptr;
};
struct SignalShowWindow {
  IWindow* Window = nullptr;
};
struct SignalActiveWindow {
  IWindow* Window = nullptr;
};
struct SignalFocusWindow {
  IWindow* Window = nullptr;
};

template <class TWindow>
void OpenWindow(engine::SignalBus& bus, EWindowLayer layer = EWindowLayer::Local) {
  bus.Fire(SignalOpenWindow{.Type = &typeid(TWindow)}, layer);
}
inline void OpenWindow(engine::SignalBus& bus, const std::type_info& type,
                       EWindowLayer layer = EWindowLayer::Local) {
  bus.Fire(SignalOpenWindow{.Type = &type}, layer);
}
inline void OpenWindow(engine::SignalBus& bus, std::string_view name,
                       EWindowLayer layer = EWindowLayer::Local) {
  bus.Fire(SignalOpenWindow{.Name = std::string(name)}, layer);
}
// Closes whatever is on top.
inline void BackWindow(engine::SignalBus& bus, EWindowLayer layer = EWindowLayer::Local) {
  bus.Fire(SignalBackWindow{}, layer);
}
// Closes this window, now or, if others cover it, as soon as it is in front again; then calls `closed`. Does
// nothing when the window isn't open.
template <class TWindow>
void CloseWindow(engine::SignalBus& bus, std::function<void()> closed = nullptr,
                 EWindowLayer layer = EWindowLayer::Local) {
  bus.Fire(SignalDismissWindow{&typeid(TWindow), std::move(closed)}, layer);
}
// The same with each opening of this window.
template <class TWindow>
void CloseWindows(engine::SignalBus& bus, std::function<void()> closed = nullptr,
                  EWindowLayer layer = EWindowLayer::Local) {
  bus.Fire(SignalDismissWindow{&typeid(TWindow), std::move(closed), true}, layer);
}

}  // namespace ui
