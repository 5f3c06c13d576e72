/*
 * Gives a scene its canvases, window state and window controller, and answers whether a window
 * name is bound. The windows themselves come from BindWindow, which offers each as an IWindow;
 * that is how HasWindow finds them.
 */
#include "ui/UiBindings.h"

#include "ui/WindowsController.h"

namespace ui {

namespace {
// The layer serves as the signal's id, which keeps the same signal types of two layers apart.
template <class... TSignals>
void DeclareFor(EWindowLayer layer, engine::SignalBus& bus) {
  (bus.DeclareWithId<TSignals>(layer), ...);
}
}  // namespace

void BindWindows(engine::Scope& scope, Node& scene, EWindowLayer layer) {
  DeclareFor<SignalOpenWindow, SignalBackWindow, SignalOpenRootWindow, SignalDismissWindow, SignalCloseWindow,
             SignalShowWindow, SignalActiveWindow, SignalFocusWindow>(layer, scope.Signals());
  // The scene is captured by reference, so it must still exist when the canvases are made.
  scope.Bind<Canvases>().AsSelf().From([&scene](engine::Scope&) { return new Canvases(scene); });
  scope.Bind<WindowState>().AsSelf().As<IWindowState>();
  scope.Bind<WindowsController>().AsSelf().With(layer).InitializeOrder(-1000);
}

bool HasWindow(engine::Scope& scope, std::string_view name) {
  const std::vector<IWindow*> windows = scope.All<IWindow>();
  return std::any_of(windows.begin(), windows.end(),
                     [name](const IWindow* window) { return window->Name() == name; });
}

}  // namespace ui
