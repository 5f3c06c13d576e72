#pragma once

#include <QPointer>
#include <QQuickItem>

#include "engine/ui/Skeleton.h"

namespace ui {

// Draws a skeleton as large as there is room for.
class UiSkeleton : public QQuickItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(ui::Skeleton* element READ Element WRITE SetElement REQUIRED FINAL)
  // So large that no room stays free, though some of it may be out of sight.
  Q_PROPERTY(bool covers MEMBER _covers FINAL)

 public:
  explicit UiSkeleton(QQuickItem* parent = nullptr) : QQuickItem(parent) { setFlag(ItemHasContents); }

  Skeleton* Element() const { return _element; }
  void SetElement(Skeleton* element) { _element = element; }

 protected:
  void componentComplete() override;
  void itemChange(ItemChange change, const ItemChangeData& value) override;
  void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;
  QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

 private:
  QPointer<Skeleton> _element;
  bool _covers = false;
  std::vector<SkeletonData::BonePose> _pose;
};

}  // namespace ui
