#pragma once

#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickWindow>

#include "engine/FrameLoop.h"
#include "engine/ui/Fingers.h"
#include "engine/ui/Keys.h"
#include "engine/ui/View.h"

namespace ui {

// The window and what is drawn in it. The game has one; a test that looks at no picture needs none.
class Stage {
 public:
  // The event loop ends with this code when the graphics driver doesn't work. Qt draws without it, but only
  // in a process that was told so before its first window.
  static constexpr int NoDriver = 3;

  explicit Stage(engine::FrameLoop& loop, int width = 360, int height = 640);
  ~Stage();
  Stage(const Stage&) = delete;

  // What hangs below it is on the screen.
  Node& Root() { return *_root; }
  QQuickWindow& Window() { return *_window; }
  // A low screen shows the whole window, in the shape of a phone all the same.
  void Show();
  QQmlEngine& Qml() { return *_qml; }
  Fingers& Pointers() { return *_fingers; }
  ui::Keys& Keys() { return *_keys; }
  engine::FrameLoop& Loop() { return _loop; }

  // The topmost hit target under a point of the screen, or nullptr. `isMeant` works as the filter below.
  Node* Pick(engine::Vector2 point, const std::function<bool(const Node&)>& isMeant = nullptr) const;
  // Nodes for which the filter says no are looked through.
  void SetPickFilter(std::function<bool(const Node&)> filter) { _pickFilter = std::move(filter); }

  // Lays out what still waits for it, from the window down to the item.
  void EnsureLayout(QQuickItem& item);

  // The colours and measures that all templates share (src/ui/style/Theme.qml):
  // `Theme().setProperty("dark", true)` recolours the whole screen.
  QObject& Theme() { return *_theme; }
  // The texts that templates show by themselves (src/ui/style/Texts.qml).
  QObject& Texts() { return *_texts; }

  bool SavePicture(const std::string& path);

 private:
  friend class View;
  friend void Destroy(std::unique_ptr<View> view);
  class RootNode;
  class AnimationDriver;

  QQuickItem* CreateTemplate(View& view, QQuickItem& container);
  QQmlComponent* FindComponent(const std::string& className);
  void DeleteLater(std::unique_ptr<View> view) { _deleted.push_back(std::move(view)); }

  engine::FrameLoop& _loop;
  std::shared_ptr<AnimationDriver> _animations;
  std::unique_ptr<QQmlEngine> _qml;
  std::unique_ptr<QQuickWindow> _window;
  QPointer<QObject> _theme;
  QPointer<QObject> _texts;
  std::unique_ptr<Node> _root;
  std::unique_ptr<Fingers> _fingers;
  std::unique_ptr<ui::Keys> _keys;
  std::unordered_map<std::string, std::unique_ptr<QQmlComponent>> _components;
  std::function<bool(const Node&)> _pickFilter;
  std::vector<std::unique_ptr<View>> _deleted;
  engine::Subscriptions _subscriptions;
};

}  // namespace ui
