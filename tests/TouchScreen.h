#pragma once

#include <QtGui/qtestsupport_gui.h>
#include <QCoreApplication>
#include <QQuickWindow>

// Several fingers on a window. Each touch says what one of them does, and where the others rest meanwhile.
class TouchScreen {
 public:
  void Touch(QQuickWindow& window, QEventPoint::State state, int finger, QPointF point) {
    const auto at = [&](int id, QEventPoint::State does, QPointF place) {
      return QEventPoint(id, does, {}, window.mapToGlobal(place));
    };
    _fingers.erase(finger);
    QList<QEventPoint> points;
    for (const auto& [id, place] : _fingers) points.append(at(id, QEventPoint::Stationary, place));
    points.append(at(finger, state, point));
    if (state != QEventPoint::Released) _fingers[finger] = point;
    static const QPointingDevice* const screen = QTest::createTouchDevice();
    qt_handleTouchEvent(&window, screen, points);
    QCoreApplication::processEvents();
  }

 private:
  std::map<int, QPointF> _fingers;  // that are on the screen
};
