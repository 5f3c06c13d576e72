#pragma once

#include "engine/ui/View.h"
#include "ui/IUiElement.h"

namespace ui {

// A view that a window's controller or a collection shows and hides. It starts hidden.
class UiView : public View {
 public:
  using View::View;

  bool IsShow() const { return IsActiveSelf(); }
  void Show();
  void Hide();
  // 0 is drawn over all its siblings, 1 is the next below, and so on.
  void SetOrder(int index);
  // Those that are shown.
  std::vector<IUiElement*> GetUiElements() const;

 protected:
  virtual void OnShow() {}
  virtual void OnHide() {}
};

// Gives a part of a view a name for the tutorial: ui::Button buy{this, "buy"}; SelectElementView
// select{&buy};
class UiElementView : public Node, public IUiElement {
 public:
  explicit UiElementView(Node* marked, const char* name = "") : Node(marked, name) {}

  const std::string& Name() const override { return Node::Name(); }
  int Id() const override { return Parent()->Id(); }
  engine::Vector2 Position() const override { return Parent()->ScreenPosition(); }

 protected:
  bool IsPartOfTemplate() const override { return false; }
};

}  // namespace ui
