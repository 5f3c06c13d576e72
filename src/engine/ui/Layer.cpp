#include "engine/ui/Layer.h"

#include <QQuickItem>

namespace ui {

Layer::Layer(Node& parent, const char* name) : Node(&parent, name) {
  if (IsActive()) Appear();
}

Layer::~Layer() { delete Item(); }

void Layer::Appear() {
  QQuickItem* below = Parent()->Container();
  if (!Item() && below) {
    auto* sheet = new QQuickItem(below);
    const auto fit = [sheet, below] { sheet->setSize(below->size()); };
    fit();
    connect(below, &QQuickItem::widthChanged, sheet, fit);
    connect(below, &QQuickItem::heightChanged, sheet, fit);
    SetItem(sheet);
  }
  Node::Appear();
}

}  // namespace ui
