#pragma once

#include <gtest/gtest.h>

#include <QFont>
#include <QQuickItem>
#include <QQuickWindow>

#include "engine/ui/Elements.h"

// What holds for every screen: no text is cut off or tiny, and every button is large enough for a finger.
//
//   ExpectReadable(*stage.Window().contentItem());
inline void ExpectReadable(const QQuickItem& item, bool scrollsSideways = false) {
  if (!item.isVisible()) return;
  if (item.inherits("QQuickFlickable") && item.property("contentWidth").toDouble() > item.width() + 1) {
    scrollsSideways = true;
  }
  // What a screen shrinks as a whole, to make it fit, may lose a fifth of its size.
  const double scale =
      std::min(1.0, std::sqrt(std::abs(item.itemTransform(nullptr, nullptr).determinant())) / 0.8);
  const std::string text = item.property("text").toString().toStdString();
  if (item.inherits("QQuickText") && !text.empty()) {
    const double width = item.property("contentWidth").toDouble();
    const double height = item.property("contentHeight").toDouble();
    EXPECT_TRUE(width <= item.width() + 1 && height <= item.height() + 1)
        << "cut off: " << text << ", " << width << " x " << height << " in " << item.width() << " x "
        << item.height();
    EXPECT_GE(item.property("font").value<QFont>().pixelSize() * scale, 14) << text;
    const QRectF place = item.mapRectToScene({0, 0, item.width(), item.height()});
    EXPECT_TRUE(scrollsSideways || (place.left() >= 0 && place.right() <= item.window()->width()))
        << "beyond the edge: " << text;
  }
  if (const auto* button = dynamic_cast<const ui::Button*>(ui::Node::Of(&item))) {
    EXPECT_GE(std::min(item.width(), item.height()) * scale, 44) << "too small to press: " << button->Name();
  }
  for (const QQuickItem* child : item.childItems()) ExpectReadable(*child, scrollsSideways);
}
