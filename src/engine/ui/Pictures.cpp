#include "engine/ui/Pictures.h"

#include <QCache>
#include <QFile>
#include <QGuiApplication>
#include <QPainter>
#include <QQuickWindow>
#include <QSvgRenderer>
#include <QXmlStreamReader>
#include <numbers>

#include "engine/ContentFolder.h"
#include "engine/Log.h"

namespace ui {

namespace {

QImage Tinted(QImage image, const QColor& tint) {
  image = image.convertToFormat(QImage::Format_ARGB32_Premultiplied);
  for (int y = 0; y < image.height(); ++y) {
    auto* pixel = reinterpret_cast<QRgb*>(image.scanLine(y));
    for (const QRgb* end = pixel + image.width(); pixel != end; ++pixel) {
      const int alpha = tint.alpha();
      *pixel = qRgba(qRed(*pixel) * tint.red() / 255 * alpha / 255,
                     qGreen(*pixel) * tint.green() / 255 * alpha / 255,
                     qBlue(*pixel) * tint.blue() / 255 * alpha / 255, qAlpha(*pixel) * alpha / 255);
    }
  }
  return image;
}

// With a line of the colour round its shape, which gets smaller for it.
QImage Outlined(const QImage& image, const QColor& color) {
  const double size = image.height() * 0.05;
  const QRectF inner = QRectF(image.rect()).adjusted(size, size, -size, -size);
  QImage shape = image;
  QPainter filling(&shape);
  filling.setCompositionMode(QPainter::CompositionMode_SourceIn);
  filling.fillRect(shape.rect(), color);
  filling.end();

  QImage result(image.size(), QImage::Format_ARGB32_Premultiplied);
  result.fill(Qt::transparent);
  QPainter painter(&result);
  painter.setRenderHint(QPainter::SmoothPixmapTransform);
  constexpr int Directions = 16;
  for (int i = 0; i < Directions; ++i) {
    const double angle = i * 2 * std::numbers::pi / Directions;
    painter.drawImage(inner.translated(size * std::cos(angle), size * std::sin(angle)), shape);
  }
  painter.drawImage(inner, image);
  return result;
}

// What an address asks for.
struct Order {
  QString File;      // none for a picture that doesn't exist
  QSize Size{1, 1};  // in pixels
  QStringList Colors;
};

// As its first line says, which costs next to nothing beside drawing it.
QSize SizeOf(const QString& drawing) {
  QFile file(drawing);
  if (!file.open(QFile::ReadOnly)) return {};
  QXmlStreamReader reader(&file);
  reader.readNextStartElement();
  const QStringList box = reader.attributes().value("viewBox").toString().split(' ');
  return QSizeF(box.value(2).toDouble(), box.value(3).toDouble()).toSize();
}

Order Read(const QString& id, QSize room) {
  Order order;
  const QStringList pieces = id.split('?');
  for (const QString& piece : pieces.mid(1)) {
    if (piece.startsWith("size=")) {
      const QStringList sides = piece.mid(5).split('x');
      room = QSize(sides[0].toInt(), sides.value(1).toInt()) * qGuiApp->devicePixelRatio();
    } else {
      order.Colors += piece;
    }
  }
  // Light that is often larger than the screen, and looks the same when it isn't sharp.
  if (pieces[0] == "effects/rays") room = room.boundedTo({400, 400});

  const std::filesystem::path file =
      engine::ContentFolder() / "pictures" / (pieces[0].toStdString() + ".svg");
  const QSize size = SizeOf(QString::fromStdString(file.string()));
  if (size.isEmpty()) {
    engine::Log::Error("[Pictures] There is no picture " + pieces[0].toStdString());
    return order;
  }
  constexpr int Any = 1 << 14;
  if (room.width() <= 0 && room.height() <= 0) room = size;
  order.File = QString::fromStdString(file.string());
  order.Size = size.scaled(room.width() > 0 ? room.width() : Any, room.height() > 0 ? room.height() : Any,
                           Qt::KeepAspectRatio)
                   .expandedTo({1, 1});
  return order;
}

QImage DrawPlain(const Order& order) {
  QImage image(order.Size, QImage::Format_ARGB32_Premultiplied);
  image.fill(Qt::transparent);
  if (order.File.isEmpty()) return image;
  QSvgRenderer renderer(order.File);
  QPainter painter(&image);
  renderer.render(&painter);
  return image;
}

// While a picture fades, it is tinted anew in every frame.
QImage DrawPlainOnce(const Order& order) {
  static std::mutex mutex;
  static QCache<QString, QImage> drawn(4096);  // KB
  const std::lock_guard lock(mutex);
  const QString key = QString("%1 %2x%3").arg(order.File).arg(order.Size.width()).arg(order.Size.height());
  if (const QImage* image = drawn.object(key)) return *image;
  const QImage image = DrawPlain(order);
  drawn.insert(key, new QImage(image), std::max<qsizetype>(1, image.sizeInBytes() / 1024));
  return image;
}

QImage Draw(const Order& order) {
  QImage image = order.Colors.isEmpty() ? DrawPlain(order) : DrawPlainOnce(order);
  for (const QString& piece : order.Colors) {
    const QColor color(piece.section('=', 1));
    image = piece.startsWith("outline") ? Outlined(image, color) : Tinted(image, color);
  }
  return image;
}

// Draws only for a texture: items ask before they are laid out, and hidden ones, too. It keeps no picture
// beside the texture. Qt may keep it longer than the engine that it was made for, and call it on the
// rendering thread.
class PictureTexture : public QQuickTextureFactory {
 public:
  explicit PictureTexture(Order order) : _order(std::move(order)) {}
  QSGTexture* createTexture(QQuickWindow* window) const override {
    return window->createTextureFromImage(Draw(_order), QQuickWindow::TextureCanUseAtlas);
  }
  QSize textureSize() const override { return _order.Size; }
  int textureByteCount() const override { return _order.Size.width() * _order.Size.height() * 4; }
  // Each item asks for it, only to see that it has no colour space.
  QImage image() const override { return {}; }

 private:
  const Order _order;
};

}  // namespace

QQuickTextureFactory* Pictures::requestTexture(const QString& id, QSize* size, const QSize& requested) {
  auto* texture = new PictureTexture(Read(id, requested));
  if (size) *size = texture->textureSize();
  return texture;
}

QImage DrawPicture(const QString& id, QSize size) { return Draw(Read(id, size)); }

}  // namespace ui
