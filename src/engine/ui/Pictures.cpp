#include "engine/ui/Pictures.h"

#include <QFile>
#include <QGuiApplication>
#include <QImageReader>
#include <QPainter>
#include <QSvgRenderer>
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

QImage Draw(const QString& name, QSize room) {
  const QString path = QString::fromStdString((engine::ContentFolder() / "pictures").string()) + "/" + name;
  QImage image;
  if (QFile::exists(path + ".svg")) {
    QSvgRenderer renderer(path + ".svg");
    QSize target = renderer.defaultSize();
    if (room.width() > 0 || room.height() > 0) {
      constexpr int Any = 1 << 14;
      target.scale(room.width() > 0 ? room.width() : Any, room.height() > 0 ? room.height() : Any,
                   Qt::KeepAspectRatio);
    }
    image = QImage(target, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    renderer.render(&painter);
  } else {
    QImageReader reader(path + ".png");
    image = reader.read();
  }
  if (image.isNull()) {
    engine::Log::Error("[Pictures] There is no picture " + name.toStdString());
    image = QImage(1, 1, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
  }
  return image;
}

}  // namespace

QImage Pictures::requestImage(const QString& id, QSize* size, const QSize& requested) {
  QSize room = requested;
  QStringList colors;
  const QStringList pieces = id.split('?');
  for (const QString& piece : pieces.mid(1)) {
    if (piece.startsWith("size=")) {
      const QStringList sides = piece.mid(5).split('x');
      room = QSize(sides[0].toInt(), sides.value(1).toInt()) * qGuiApp->devicePixelRatio();
    } else {
      colors += piece;
    }
  }
  QImage image = colors.isEmpty() ? Draw(pieces[0], room) : DrawOnce(pieces[0], room);
  for (const QString& piece : colors) {
    const QColor color(piece.section('=', 1));
    image = piece.startsWith("outline") ? Outlined(image, color) : Tinted(image, color);
  }
  if (size) *size = image.size();
  return image;
}

QImage Pictures::DrawOnce(const QString& name, QSize room) {
  const std::lock_guard lock(_mutex);
  const QString key = QString("%1 %2x%3").arg(name).arg(room.width()).arg(room.height());
  if (const QImage* image = _drawn.object(key)) return *image;
  const QImage image = Draw(name, room);
  _drawn.insert(key, new QImage(image), std::max<qsizetype>(1, image.sizeInBytes() / 1024));
  return image;
}

}  // namespace ui
