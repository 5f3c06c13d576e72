#pragma once

#include "engine/Scope.h"
#include "ui/UiBindings.h"
#include "ui/effects/FxViews.h"

namespace ui {

class IFxPool {
 public:
  virtual ~IFxPool() = default;
  // The view belongs to the pool. Its Despawn gives it back.
  virtual FxView& Spawn(Node& parent) = 0;
};

// Views of one kind, which are used again and again. There are more of them only when all are in use.
template <class T>
class FxPool : public IFxPool, public engine::IInitializable {
 public:
  FxPool(Canvases& canvases, engine::Factory<T> views) : _canvases(canvases), _views(views) {}

  void Initialize() override {
    for (int i = 0; i < Ready; ++i) _idle.push_back(&Create());
  }

  T& Spawn(Node& parent) override {
    if (_idle.empty()) _idle.push_back(&Create());
    T& view = *_idle.back();
    _idle.pop_back();
    view.SetParent(&parent);
    view.Play();
    return view;
  }

 private:
  static constexpr int Ready = 20;

  T& Create() {
    T& view = *_all.emplace_back(_views.Create(static_cast<Node*>(&_canvases.Effects)));
    view.SetDespawn([this, &view] {
      view.Stop();
      _idle.push_back(&view);
    });
    return view;
  }

  Canvases& _canvases;
  engine::Factory<T> _views;
  std::vector<std::unique_ptr<T>> _all;
  std::vector<T*> _idle;
};

}  // namespace ui
