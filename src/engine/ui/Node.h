#pragma once

#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <QPointer>

#include "engine/Subscription.h"
#include "engine/Vector2.h"

class QQuickItem;
Q_MOC_INCLUDE(<QQuickItem>)

namespace ui {

class Node;
class Stage;

struct PointerEvent {
  engine::Vector2 Position;  // on the screen
  engine::Vector2 Movement;  // since the last event
  Node* Hit;                 // what lies under the finger, or nullptr; for a drag, below buttons and lists
};

// Who listens to the finger on a node.
struct PointerHandlers {
  engine::CallList<const PointerEvent&> Down;
  engine::CallList<const PointerEvent&> Up;  // always follows Down, wherever the finger is by then
  engine::CallList<const PointerEvent&> Click;
  engine::CallList<const PointerEvent&> Refused;  // a click on a button that isn't interactable
  engine::CallList<const PointerEvent&> Enter;    // Enter and Exit only while the finger is down
  engine::CallList<const PointerEvent&> Exit;
  engine::CallList<const PointerEvent&> BeginDrag;
  engine::CallList<const PointerEvent&> Drag;
  engine::CallList<const PointerEvent&> EndDrag;
  std::function<bool()> CanDrag;  // a finger that can't drag it now may still tap it; none means always
};

// The scene is a tree of nodes, which own all state: what is shown, in which order, where. Nothing here needs
// a window; when there is one, each active node has an item that draws it (View.h says where items come
// from). A node doesn't own its children: they are members of a view, objects of a scope, or kept by a
// collection.
class Node : public QObject {
  Q_OBJECT
  QML_NAMED_ELEMENT(NodeElement)
  QML_UNCREATABLE("made by the game")
  Q_PROPERTY(QQuickItem* item READ Item WRITE SetItem NOTIFY itemChanged FINAL)
  Q_PROPERTY(QQuickItem* container READ Container WRITE SetContainer NOTIFY itemChanged FINAL)

 public:
  explicit Node(Node* parent = nullptr, const char* name = "");
  ~Node() override;

  // The same number for as long as the node lives; no other node of this run has it.
  int Id() const { return _id; }
  const std::string& Name() const { return _name; }
  void SetName(std::string name) { _name = std::move(name); }

  Node* Parent() const { return _parent; }
  const std::vector<Node*>& Children() const { return _children; }
  // Joins as the last child, so it is drawn over its siblings.
  void SetParent(Node* parent);
  int SiblingIndex() const;
  void SetSiblingIndex(int index);
  bool IsWithin(const Node& ancestor) const;

  void SetActive(bool isActive);
  bool IsActiveSelf() const { return _isActive; }
  // Active, with everything above it.
  bool IsActive() const;

  // Moves the node's centre to a point of its parent. Until this is called, the template's layout decides.
  void SetPosition(engine::Vector2 position);
  // The same with a point on the screen.
  void SetScreenPosition(engine::Vector2 position);
  void SetScale(double scale);
  void SetRotation(double degrees);
  void SetOpacity(double opacity);
  double Scale() const { return _scale; }
  double Rotation() const { return _rotation; }
  double Opacity() const { return _opacity; }

  // Its centre and size on the screen, as laid out by now. Zero while it isn't drawn.
  engine::Vector2 ScreenPosition() const;
  engine::Vector2 ScreenSize() const;

  // Asking makes the node something that a finger can hit.
  PointerHandlers& Pointer();
  PointerHandlers* PointerOrNull() const { return _pointer.get(); }
  // A hit target without handlers covers what lies under it.
  void SetHitTarget(bool isHitTarget) { _isHitTarget = isHitTarget; }
  bool IsHitTarget() const { return _isHitTarget; }

  template <class TCallback>
  engine::Subscription OnClick(TCallback callback) {
    return Pointer().Click.Add([callback = std::move(callback)](const PointerEvent& event) mutable {
      if constexpr (std::is_invocable_v<TCallback, const PointerEvent&>) {
        callback(event);
      } else {
        callback();
      }
    });
  }

  QQuickItem* Item() const;
  void SetItem(QQuickItem* item);
  // Where the items of its children go; the item itself unless the template names another.
  QQuickItem* Container() const;
  void SetContainer(QQuickItem* container);

  // The node whose item this is, or nullptr.
  static Node* Of(const QQuickItem* item);

  Q_SIGNAL void itemChanged();

 protected:
  friend class Stage;

  virtual Stage* FindStage() const { return _parent ? _parent->FindStage() : nullptr; }
  // Makes the items of all nodes from here down that are active and still lack one.
  virtual void Appear();
  // A node that is part of its parent's template can't be drawn without it.
  virtual bool IsPartOfTemplate() const { return true; }
  virtual void DropTemplate() {}
  virtual void ShowItem(bool isShown);

 private:
  void ApplyPlace();
  void ApplyPosition();
  void ApplyOrder();

  const int _id;
  std::string _name;
  Node* _parent = nullptr;
  std::vector<Node*> _children;
  // As QObject, so that this header needn't know Qt Quick, which costs seconds in every file.
  QPointer<QObject> _item;
  QPointer<QObject> _container;
  std::unique_ptr<PointerHandlers> _pointer;
  std::optional<engine::Vector2> _position;
  double _scale = 1;
  double _rotation = 0;
  double _opacity = 1;
  bool _isActive = true;
  bool _isHitTarget = false;
};

}  // namespace ui
