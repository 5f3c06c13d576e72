#include "engine/ui/View.h"

#include "engine/ui/Stage.h"

namespace ui {

View::View(Node* parent) : Node(parent) { SetActive(false); }

View::~View() { DropTemplate(); }

void View::DropTemplate() {
  if (QQuickItem* item = _template) {
    SetItem(nullptr);
    delete item;
  }
}

void View::Appear() {
  if (!Parent()) return;
  QQuickItem* container = Parent()->Container();
  if (!container) return;
  if (!_template && !_isBroken) {
    Stage* stage = FindStage();
    _template = stage ? stage->CreateTemplate(*this, *container) : nullptr;
    _isBroken = stage && !_template;
    if (_template) SetItem(_template);
  }
  if (!_template) return;
  if (_template->parentItem() != container) {
    _template->setParentItem(container);
    SetSiblingIndex(SiblingIndex());
  }
  Node::Appear();
}

void Destroy(std::unique_ptr<View> view) {
  if (!view) return;
  view->OnDestroy();
  view->SetActive(false);
  if (Stage* stage = view->FindStage()) {
    stage->DeleteLater(std::move(view));
  }
}

}  // namespace ui
