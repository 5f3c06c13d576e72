#include "engine/ui/Pictures.h"

#include <QFile>
#include <QImageReader>
#include <QPainter>
#include <QSvgRenderer>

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

}  // namespace

QImage Pictures::requestImage(const QString& id, QSize* size, const QSize& requestedSize) {
  const QStringList pieces = id.split("?tint=");
  const QString path =
      QString::fromStdString((engine::ContentFolder() / "pictures").string()) + "/" + pieces[0];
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
    engine::Log::Error("[Pictures] There is no picture " + pieces[0].toStdString());
    image = QImage(1, 1, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
  }
  if (pieces.size() > 1) image = Tinted(std::move(image), QColor(pieces[1]));
  if (size) *size = image.size();
  return image;
}

}  // namespace ui
