/*
 * Makes a view's template when the view first appears under a parent with a container, and drops
 * it with the view. Destroy tells the view, hides it and leaves the deletion to the stage, so code
 * running inside the view can finish.
 */
#include "engine/ui/View.h"

#include <QQuickItem>

#include "engine/ui/Stage.h"

namespace ui {

View::View(Node* parent) : Node(parent) { SetActive(false); }

View::~View() { DropTemplate(); }

void View::DropTemplate() {
  if (!_template) return;
  SetItem(nullptr);
  delete _template;
}

void View::Appear() {
  if (!Parent()) return;
  QQuickItem* container = Parent()->Container();
  if (!container) return;
  if (!_template && !_isBroken) {
    Stage* stage = FindStage();
    _template = stage ? stage->CreateTemplate(*this, *container) : nullptr;
    // Having no stage is no failure, so a later Appear tries again. A template that couldn't be
    // made isn't tried twice.
    _isBroken = stage && !_template;
    if (_template) SetItem(static_cast<QQuickItem*>(_template.data()));
  }
  if (!_template) return;
  if (Item()->parentItem() != container) {
    Item()->setParentItem(container);
    // The item comes last among its new siblings, so its place is set again.
    SetSiblingIndex(SiblingIndex());
  }
  Node::Appear();
}

void View::ShowItem(bool isShown) {
  if (Item()->metaObject()->indexOfProperty("shown") < 0) {
    Node::ShowItem(isShown);
    return;
  }
  // A ScreenItem, SceneItem or OverlayItem decides itself how it comes and goes.
  if (Item()->property("covers").toBool()) {
    SetHitTarget(true);
    if (Stage* stage = FindStage(); stage && isShown) stage->Pointers().Cover(*this);
  }
  Item()->setProperty("late", _isLate);
  Item()->setProperty("shown", isShown);
}

void Destroy(std::unique_ptr<View> view) {
  if (!view) return;
  view->OnDestroy();
  view->SetActive(false);
  // Without a stage, the view is deleted as this function returns.
  if (Stage* stage = view->FindStage()) {
    stage->DeleteLater(std::move(view));
  }
}

}  // namespace ui
