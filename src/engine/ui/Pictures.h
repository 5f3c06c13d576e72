#pragma once

#include <QCache>
#include <QQuickImageProvider>

namespace ui {

// Draws the game's pictures for templates, at the size they are shown: "image://pictures/cats/07?size=48x48".
// A side of 0 is as long as the other makes it. "?tint=#ffcc00" multiplies colours, which works on every
// renderer, and
// "?outline=#ffffff" draws a line round the picture's shape.
class Pictures : public QQuickImageProvider {
 public:
  Pictures() : QQuickImageProvider(QQuickImageProvider::Image) {}
  QImage requestImage(const QString& id, QSize* size, const QSize&) override;

 private:
  // While a picture fades, it is tinted anew in every frame.
  QImage DrawOnce(const QString& name, QSize room);

  std::mutex _mutex;                     // Qt may ask from several threads
  QCache<QString, QImage> _drawn{4096};  // KB
};

}  // namespace ui
