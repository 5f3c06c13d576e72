#pragma once

#include <QCache>
#include <QQuickImageProvider>

namespace ui {

// Draws the game's pictures for templates, at the size they are shown:
// "image://pictures/cats/07?tint=#ffcc00". Tinting multiplies colours, which works on every renderer.
// "?outline=#ffffff" draws a line round the picture's shape.
class Pictures : public QQuickImageProvider {
 public:
  Pictures() : QQuickImageProvider(QQuickImageProvider::Image) {}
  QImage requestImage(const QString& id, QSize* size, const QSize& requestedSize) override;

 private:
  // While a picture fades, it is tinted anew in every frame.
  QImage DrawOnce(const QString& name, const QSize& requestedSize);

  std::mutex _mutex;                     // Qt may ask from several threads
  QCache<QString, QImage> _drawn{4096};  // KB
};

}  // namespace ui
