#include "engine/ui/Layer.h"

#include <QQuickItem>

namespace ui {

Layer::Layer(Node& parent, const char* name, double widest) : Node(&parent, name), _widest(widest) {
  if (IsActive()) Appear();
}

Layer::~Layer() { delete Item(); }

void Layer::Appear() {
  QQuickItem* below = Parent()->Container();
  if (!Item() && below) {
    auto* sheet = new QQuickItem(below);
    const auto fit = [this, sheet, below] {
      QSizeF size = below->size();
      if (_widest > 0) size.setWidth(std::min(size.width(), std::floor(size.height() * _widest)));
      sheet->setSize(size);
      sheet->setX(std::floor((below->width() - size.width()) / 2));
    };
    fit();
    connect(below, &QQuickItem::widthChanged, sheet, fit);
    connect(below, &QQuickItem::heightChanged, sheet, fit);
    SetItem(sheet);
  }
  Node::Appear();
}

}  // namespace ui
