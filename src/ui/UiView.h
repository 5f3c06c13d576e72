#pragma once

#include "engine/ui/View.h"

namespace ui {

class UiElementView;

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
  std::vector<UiElementView*> GetUiElements() const;

 protected:
  virtual void OnShow() {}
  virtual void OnHide() {}
};

// Names a part of a window, so that the tutorial can point at it. It lies below the node that it marks:
//
//   ui::Button buy{this, "buy"};
//   SelectElementView selectBuy{&buy, "Buy"};
class UiElementView : public Node {
 public:
  // The name is unique within a window.
  explicit UiElementView(Node* marked, const char* name = "") : Node(marked, name) {}

  Node& Marked() const { return *Parent(); }
  virtual void Highlight() = 0;
  virtual void Reset() = 0;

 protected:
  bool IsPartOfTemplate() const override { return false; }
};

}  // namespace ui
