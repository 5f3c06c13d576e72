#pragma once

#include "engine/ui/Layer.h"
#include "ui/WindowBase.h"
#include "ui/localization/IUiLocalizable.h"

// How a scene gets its screens:
//
//   ui::BindWindows(scope, root);
//   ui::BindWindow<QuestsWindow>(scope);
//   ui::BindUiView<QuestsController, QuestsView>(scope);
//
// A controller that offers interfaces appends them: BindUiView<...>(scope).As<IGameStateListener>();
namespace ui {

// The sheets of a scene that views lie on, from back to front.
struct Canvases {
  explicit Canvases(Node& scene)
      : Ui(scene, "Ui"), Effects(scene, "Effects"), Notifications(scene, "Notifications") {}

  Layer Ui;
  Layer Effects;
  Layer Notifications;
};

// The scene's canvases, its stack of windows and the signals that move it.
void BindWindows(engine::Scope& scope, Node& scene, EWindowLayer layer = EWindowLayer::Local);

// Windows that share a name are found by name in the order of binding.
template <class TWindow>
void BindWindow(engine::Scope& scope) {
  scope.Bind<TWindow>().template As<IWindow>().AsSelf().From([](engine::Scope& own) {
    auto window = std::make_unique<TWindow>();
    window->Fill(own);
    return window.release();
  });
}

// Whether a feature has bound a window of this name. What would open it isn't shown before.
bool HasWindow(engine::Scope& scope, std::string_view name);

// A controller with its view, which lies on the canvas and starts hidden.
template <class TController, class TView>
engine::Scope::Binder<TController> BindUiView(engine::Scope& scope, Layer Canvases::*canvas = &Canvases::Ui) {
  auto view = scope.Bind<TView>().AsSelf().From([canvas](engine::Scope& own) {
    return engine::Construct<TView>(own, static_cast<Node*>(&(own.Get<Canvases>().*canvas)));
  });
  if constexpr (std::is_base_of_v<IUiLocalizable, TView>) view.template As<IUiLocalizable>();
  return scope.Bind<TController>().AsSelf();
}

}  // namespace ui
