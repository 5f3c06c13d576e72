/*
 * Turns the current pose of a skeleton into scene graph nodes, a picture for each slot.
 * updatePaintNode keeps the node tree while look and scale stay the same and then just moves and
 * fades the slots; when either changes, it builds a new tree. Textures come from a cache that
 * doesn't own them, so they live as long as some slot node shows them.
 */
#include "engine/ui/UiSkeleton.h"

#include <QQuickWindow>
#include <QSGImageNode>

#include "engine/ui/Pictures.h"

namespace ui {

namespace {

using Texture = std::shared_ptr<QSGTexture>;

// Items that show the same picture at the same size share it.
Texture FindTexture(QQuickWindow& window, const std::string& picture, QSize size) {
  // Weak references, so the cache keeps no texture alive. When the last node lets go, the entry
  // stays behind expired, and the next request draws the picture again.
  static std::map<std::tuple<QQuickWindow*, std::string, int, int>, std::weak_ptr<QSGTexture>> textures;
  std::weak_ptr<QSGTexture>& known = textures[{&window, picture, size.width(), size.height()}];
  Texture texture = known.lock();
  if (!texture) {
    const QImage image = DrawPicture(QString::fromStdString(picture), size);
    texture.reset(window.createTextureFromImage(image, QQuickWindow::TextureHasAlphaChannel));
    known = texture;
  }
  return texture;
}

// A picture below what moves and fades it.
class SlotNode : public QSGOpacityNode {
 public:
  SlotNode(QQuickWindow& window, Texture texture, const QRectF& area) : _texture(std::move(texture)) {
    QSGImageNode* image = window.createImageNode();
    image->setTexture(_texture.get());
    image->setFiltering(QSGTexture::Linear);
    image->setRect(area);
    // This node is a member, so its parent must not delete it. The image node below keeps the
    // default and goes with it.
    _place.setFlag(OwnedByParent, false);
    _place.appendChildNode(image);
    appendChildNode(&_place);
  }

  void Show(const SkeletonData::BonePose& pose) {
    if (pose.Opacity != opacity()) setOpacity(pose.Opacity);
    if (pose.Place == _shown) return;
    _shown = pose.Place;
    _place.setMatrix(QMatrix4x4(pose.Place));
  }

 private:
  // Declared before _place and so destroyed after it: the image node points to the texture until
  // it is gone itself.
  const Texture _texture;
  // Starts as the identity, like the matrix of a new node, so a first pose without any change can
  // be skipped.
  QTransform _shown;
  QSGTransformNode _place;
};

// Remembers the look and scale it was built for, which tells updatePaintNode whether it still
// fits. Slots has the order of the skeleton's slots, since poses are handed out by index; the tree
// owns the nodes.
struct DrawingNode : QSGTransformNode {
  DrawingNode(const Skeleton& skeleton, double scale, QQuickWindow& window)
      : Look(skeleton.Look()), Scale(scale) {
    for (const SkeletonData::Slot& slot : skeleton.Data()->Slots) {
      // What is wider than the drawing is light, which needn't be sharp, and would take long to paint.
      const bool isLight = slot.Width > skeleton.Data()->Width;
      // At scale 2 and a pixel ratio of 3, a slot 50 wide gets 300 pixels. In a drawing 100 wide,
      // a slot of 150 is light and gets 300 instead of 900.
      const double pixels = isLight ? scale : scale * window.effectiveDevicePixelRatio();
      const QSize size(qCeil(slot.Width * pixels), qCeil(slot.Height * pixels));
      const QRectF area(slot.X - slot.Width / 2, slot.Y - slot.Height / 2, slot.Width, slot.Height);
      Slots.push_back(new SlotNode(window, FindTexture(window, skeleton.PictureOf(slot), size), area));
      appendChildNode(Slots.back());
    }
  }

  const int Look;
  const double Scale;
  std::vector<SlotNode*> Slots;
};

}  // namespace

void UiSkeleton::componentComplete() {
  QQuickItem::componentComplete();
  _element->SetItem(this);
}

void UiSkeleton::itemChange(ItemChange change, const ItemChangeData& value) {
  if (change == ItemVisibleHasChanged && value.boolValue) update();
  QQuickItem::itemChange(change, value);
}

void UiSkeleton::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) {
  QQuickItem::geometryChange(newGeometry, oldGeometry);
  if (newGeometry.size() != oldGeometry.size()) update();
}

QSGNode* UiSkeleton::updatePaintNode(QSGNode* old, UpdatePaintNodeData*) {
  const SkeletonData* data = _element ? _element->Data() : nullptr;
  if (!data || width() <= 0 || height() <= 0) {
    delete old;
    return nullptr;
  }
  const double across = width() / data->Width;
  const double down = height() / data->Height;
  // A drawing of 100 x 200 in a room of 300 x 400 has the factors 3 and 2. The smaller leaves 50
  // free on either side; with `covers`, the larger hides 100 above and below.
  const double scale = _covers ? std::max(across, down) : std::min(across, down);
  auto* drawing = static_cast<DrawingNode*>(old);
  if (!drawing || drawing->Look != _element->Look() || drawing->Scale != scale) {
    drawing = new DrawingNode(*_element, scale, *window());
    delete old;  // only now, since both may share pictures
  }
  QMatrix4x4 place;
  place.translate(static_cast<float>((width() - data->Width * scale) / 2),
                  static_cast<float>((height() - data->Height * scale) / 2));
  place.scale(static_cast<float>(scale));
  if (drawing->matrix() != place) drawing->setMatrix(place);

  _element->GetPose(_pose);
  for (size_t i = 0; i < data->Slots.size(); ++i) drawing->Slots[i]->Show(_pose[data->Slots[i].BoneIndex]);
  return drawing;
}

}  // namespace ui
