#include "engine/ui/Pictures.h"

#include <QFile>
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

QImage Draw(const QString& name, const QSize& requestedSize) {
  const QString path = QString::fromStdString((engine::ContentFolder() / "pictures").string()) + "/" + name;
  QImage image;
  if (QFile::exists(path + ".svg")) {
    QSvgRenderer renderer(path + ".svg");
    QSize target = renderer.defaultSize();
    if (requestedSize.width() > 0 || requestedSize.height() > 0) {
      // The larger of the wished sides decides nothing: the picture fits inside the wish.
      const QSize wish(requestedSize.width() > 0 ? requestedSize.width() : 1 << 14,
                       requestedSize.height() > 0 ? requestedSize.height() : 1 << 14);
      target.scale(wish, Qt::KeepAspectRatio);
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

QImage Pictures::requestImage(const QString& id, QSize* size, const QSize& requestedSize) {
  const QStringList pieces = id.split('?');
  QImage image = pieces.size() > 1 ? DrawOnce(pieces[0], requestedSize) : Draw(pieces[0], requestedSize);
  for (const QString& piece : pieces.mid(1)) {
    const QColor color(piece.section('=', 1));
    image = piece.startsWith("outline") ? Outlined(image, color) : Tinted(image, color);
  }
  if (size) *size = image.size();
  return image;
}

QImage Pictures::DrawOnce(const QString& name, const QSize& requestedSize) {
  const std::lock_guard lock(_mutex);
  const QString key = QString("%1 %2x%3").arg(name).arg(requestedSize.width()).arg(requestedSize.height());
  if (const QImage* image = _drawn.object(key)) return *image;
  const QImage image = Draw(name, requestedSize);
  _drawn.insert(key, new QImage(image), std::max<qsizetype>(1, image.sizeInBytes() / 1024));
  return image;
}

}  // namespace ui
