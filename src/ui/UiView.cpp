/*
 * Switches a view on and off, places it among its siblings and gathers its marked elements.
 */
#include "ui/UiView.h"

namespace ui {

void UiView::Show() {
  SetActive(true);
  OnShow();
}

void UiView::Hide() {
  SetActive(false);
  OnHide();
}

void UiView::SetOrder(int index) {
  // Later siblings are drawn on top, so the index is turned round: with 5 children, order 0
  // becomes index 4 and order 1 becomes 3.
  if (Parent()) SetSiblingIndex(static_cast<int>(Parent()->Children().size()) - 1 - index);
}

namespace {
void Collect(const Node& node, std::vector<UiElementView*>& elements) {
  if (!node.IsActiveSelf()) return;
  for (Node* child : node.Children()) {
    // An element marks its parent, so the parent's active state, checked above, decides; the
    // element's own isn't asked here.
    if (auto* element = dynamic_cast<UiElementView*>(child)) elements.push_back(element);
    Collect(*child, elements);
  }
}
}  // namespace

std::vector<UiElementView*> UiView::GetUiElements() const {
  std::vector<UiElementView*> elements;
  Collect(*this, elements);
  return elements;
}

}  // namespace ui
