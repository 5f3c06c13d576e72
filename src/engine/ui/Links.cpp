/*
 * Asks the text's item for the link by calling its linkAt by name, with the point turned into the
 * item's own coordinates.
 */
#include "engine/ui/Links.h"

#include <QQuickItem>

namespace ui {

std::string LinkAt(const RichText& text, engine::Vector2 point) {
  QString link;
  if (QQuickItem* item = text.Item()) {
    const QPointF inside = item->mapFromScene({point.X, point.Y});
    QMetaObject::invokeMethod(item, "linkAt", Q_RETURN_ARG(QString, link), Q_ARG(qreal, inside.x()),
                              Q_ARG(qreal, inside.y()));
  }
  return link.toStdString();
}

}  // namespace ui
