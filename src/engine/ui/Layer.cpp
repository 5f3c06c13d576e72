/*
 * Creates a plain item on the parent's container when the layer first appears with one there, and
 * fits it again whenever the container changes its size. The layer deletes the sheet itself.
 */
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
    sheet->setTransformOrigin(QQuickItem::TopLeft);
    const auto fit = [this, sheet, below] {
      QSizeF size = below->size();
      if (_widest > 0) size.setWidth(std::min(size.width(), std::ceil(size.height() * _widest)));
      sheet->setX(std::floor((below->width() - size.width()) / 2));
      // What is lower or narrower than any phone shows a whole phone, smaller.
      constexpr QSizeF Smallest(320, 568);
      // With a widest of 0.6, a container of 1000 by 284 gives a width of 171 and a scale of 284 /
      // 568 = 0.5. The sheet is then 342 by 568 inside, but drawn as 171 by 284.
      const double scale =
          _widest > 0 && !size.isEmpty()
              ? std::min({1.0, size.width() / Smallest.width(), size.height() / Smallest.height()})
              : 1;
      sheet->setScale(scale);
      sheet->setSize(size / scale);
      sheet->setClip(size.width() < below->width());  // effects may be wider than a phone
    };
    fit();
    connect(below, &QQuickItem::widthChanged, sheet, fit);
    connect(below, &QQuickItem::heightChanged, sheet, fit);
    SetItem(sheet);
  }
  Node::Appear();
}

}  // namespace ui
