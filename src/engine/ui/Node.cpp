/*
 * Keeps a tree of nodes beside the Qt items that draw them. Place, scale, rotation, opacity and
 * activity are stored in the node, so they can be set before it has an item; SetItem applies them
 * when one comes, and again when it is replaced. The order of the children decides how their items
 * are stacked, and a node that becomes active passes Appear down to its active children. One table
 * shared by all nodes leads from an item back to its node.
 */
#include "engine/ui/Node.h"

#include <QHash>
#include <QQuickItem>

#include "engine/ui/Stage.h"

namespace ui {

namespace {

int nextId = 1;

QHash<const QObject*, Node*>& NodesByItem() {
  static QHash<const QObject*, Node*> nodes;
  return nodes;
}

}  // namespace

Node::Node(Node* parent, const char* name) : _id(nextId++), _name(name), _parent(parent) {
  if (_parent) _parent->_children.push_back(this);
}

Node::~Node() {
  // A view's elements end before the view does, and its template must not be left with half of them.
  if (_parent && IsPartOfTemplate()) _parent->DropTemplate();
  // Children are not deleted with their parent; they live on as roots.
  for (Node* child : _children) child->_parent = nullptr;
  if (_parent) std::erase(_parent->_children, this);
  NodesByItem().remove(_item);
}

QQuickItem* Node::Item() const { return static_cast<QQuickItem*>(_item.data()); }
QQuickItem* Node::Container() const {
  return _container ? static_cast<QQuickItem*>(_container.data()) : Item();
}

Node* Node::Of(const QQuickItem* item) { return NodesByItem().value(item, nullptr); }

void Node::SetParent(Node* parent) {
  if (_parent) std::erase(_parent->_children, this);
  _parent = parent;
  if (!_parent) {
    if (_item) Item()->setParentItem(nullptr);
    return;
  }
  _parent->_children.push_back(this);
  if (_item) Item()->setParentItem(_parent->Container());
  if (IsActive()) Appear();
}

int Node::SiblingIndex() const {
  if (!_parent) return 0;
  const auto& siblings = _parent->_children;
  return static_cast<int>(std::find(siblings.begin(), siblings.end(), this) - siblings.begin());
}

void Node::SetSiblingIndex(int index) {
  if (!_parent) return;
  auto& siblings = _parent->_children;
  std::erase(siblings, this);
  // The index counts without the node itself: in A, B, C, moving A to 1 gives B, A, C. An index
  // too large puts it last.
  siblings.insert(siblings.begin() + std::clamp<int>(index, 0, static_cast<int>(siblings.size())), this);
  ApplyOrder();
}

bool Node::IsWithin(const Node& ancestor) const {
  for (const Node* node = this; node; node = node->_parent) {
    if (node == &ancestor) return true;
  }
  return false;
}

void Node::SetActive(bool isActive) {
  if (_isActive == isActive) return;
  _isActive = isActive;
  if (_item) ShowItem(isActive);
  // Under an inactive ancestor nothing appears yet. Once that one is switched on, its Appear comes
  // down here.
  if (isActive && IsActive()) Appear();
}

void Node::ShowItem(bool isShown) { Item()->setVisible(isShown); }

bool Node::IsActive() const {
  for (const Node* node = this; node; node = node->_parent) {
    if (!node->_isActive) return false;
  }
  return true;
}

void Node::Appear() {
  // By index: a template that appears may add children.
  for (size_t i = 0; i < _children.size(); ++i) {
    if (_children[i]->_isActive) _children[i]->Appear();
  }
}

void Node::SetPosition(engine::Vector2 position) {
  // Connects once for each item: _position is empty only at the first call, or when ApplyPlace has
  // emptied it for a new item.
  if (_item && !_position) {
    connect(Item(), &QQuickItem::widthChanged, this, &Node::ApplyPosition);
    connect(Item(), &QQuickItem::heightChanged, this, &Node::ApplyPosition);
  }
  _position = position;
  ApplyPosition();
}

void Node::SetScreenPosition(engine::Vector2 position) {
  if (const QQuickItem* parent = _item ? Item()->parentItem() : nullptr) {
    const QPointF point = parent->mapFromScene({position.X, position.Y});
    position = {point.x(), point.y()};
  }
  SetPosition(position);
}

void Node::SetScale(double scale) {
  _scale = scale;
  if (_item) Item()->setScale(scale);
}

void Node::SetRotation(double degrees) {
  _rotation = degrees;
  if (_item) Item()->setRotation(degrees);
}

void Node::SetOpacity(double opacity) {
  _opacity = opacity;
  if (_item) Item()->setOpacity(opacity);
}

engine::Vector2 Node::ScreenPosition() const {
  if (!_item) return {};
  if (Stage* stage = FindStage()) stage->EnsureLayout(*Item());
  const QPointF centre = Item()->mapToScene({Item()->width() / 2, Item()->height() / 2});
  return {centre.x(), centre.y()};
}

engine::Vector2 Node::ScreenSize() const {
  if (!_item) return {};
  if (Stage* stage = FindStage()) stage->EnsureLayout(*Item());
  // Scale counts, and a turned item gives the upright rectangle around it: 100 by 20, turned by 90
  // degrees, is 20 by 100.
  const QRectF area = Item()->mapRectToScene({0, 0, Item()->width(), Item()->height()});
  return {area.width(), area.height()};
}

PointerHandlers& Node::Pointer() {
  if (!_pointer) _pointer = std::make_unique<PointerHandlers>();
  // Merely asking for the handlers makes the node a target for hits, even if none is added.
  _isHitTarget = true;
  return *_pointer;
}

void Node::SetItem(QQuickItem* item) {
  if (_item == item) return;
  if (_item) {
    NodesByItem().remove(_item);
    // Otherwise the old item's size changes would go on calling ApplyPosition.
    disconnect(_item, nullptr, this, nullptr);
  }
  _item = item;
  if (_item) {
    NodesByItem().insert(_item, this);
    // An item may end before its node. Its entry must go then, or a later item at the same address
    // would be taken for this node's.
    connect(_item, &QObject::destroyed, this, [](QObject* gone) { NodesByItem().remove(gone); });
    ApplyPlace();
  }
  Q_EMIT itemChanged();
}

void Node::SetContainer(QQuickItem* container) {
  _container = container;
  Q_EMIT itemChanged();
}

void Node::ApplyPlace() {
  ShowItem(_isActive);
  // Values still at their default are not written, so the item keeps what it came with.
  if (_scale != 1) Item()->setScale(_scale);
  if (_rotation != 0) Item()->setRotation(_rotation);
  if (_opacity != 1) Item()->setOpacity(_opacity);
  // Taken out and set again, so that SetPosition finds it empty and connects to the new item's
  // size.
  if (_position) SetPosition(*std::exchange(_position, std::nullopt));
  ApplyOrder();
}

void Node::ApplyPosition() {
  if (!_item || !_position) return;
  // The position is that of the centre: 100, 50 with a size of 40 by 20 puts the corner at 80, 40.
  // Hence the need to follow the size.
  Item()->setPosition({_position->X - Item()->width() / 2, _position->Y - Item()->height() / 2});
}

void Node::ApplyOrder() {
  // What belongs to a template stands where the template has it.
  if (!_item || !_parent || IsPartOfTemplate()) return;
  const auto isBeside = [this](const Node* other) {
    const QQuickItem* item = other->Item();
    return item && !other->IsPartOfTemplate() && item->parentItem() == Item()->parentItem();
  };
  const auto& siblings = _parent->_children;
  const auto me = std::find(siblings.begin(), siblings.end(), this);
  // The nearest later sibling under the same parent item decides; if there is none, the nearest
  // earlier one does. If only A and C of A, B, C have items, A goes right below C. The node must
  // be among its parent's children, or me + 1 would run past the end.
  if (const auto next = std::find_if(me + 1, siblings.end(), isBeside); next != siblings.end()) {
    Item()->stackBefore((*next)->Item());
  } else if (const auto previous = std::find_if(std::reverse_iterator(me), siblings.rend(), isBeside);
             previous != siblings.rend()) {
    Item()->stackAfter((*previous)->Item());
  }
}

}  // namespace ui
