#pragma once

#include <QQuickImageProvider>

namespace ui {

// Draws the game's pictures for templates, at the size they are shown: "image://pictures/cats/07?size=48x48".
// A side of 0 is as long as the other makes it. "?tint=#ffcc00" multiplies colours, which works on every
// renderer, and "?outline=#ffffff" draws a line round the picture's shape.
// Only what shows them as they are gets them, like an Image: whatever asks Qt for their pixels, like an
// ImageParticle, finds none.
class Pictures : public QQuickImageProvider {
 public:
  Pictures() : QQuickImageProvider(QQuickImageProvider::Texture) {}
  QQuickTextureFactory* requestTexture(const QString& id, QSize* size, const QSize&) override;
};

// For what makes its textures itself.
QImage DrawPicture(const QString& id, QSize size);

}  // namespace ui
