#include "engine/ui/Fingers.h"

#include <QCoreApplication>
#include <QMouseEvent>
#include <QQuickItem>
#include <QTouchEvent>

#include "engine/ui/Stage.h"

namespace ui {

namespace {

// Fingers tremble: below this distance a press stays a tap.
constexpr double TapDistance = 10;
// Two taps that are closer than this are one double tap.
constexpr double DoubleTapTime = 0.3;
constexpr double DoubleTapDistance = 30;
// Who has held a finger there for longer isn't tapping.
constexpr double LongestTap = 0.3;
constexpr int Mouse = -1;  // among the fingers

// From the node upwards on the screen, so that a picture on a button still presses it.
template <class TTest>
Node* FindAbove(Node* node, TTest test) {
  for (QQuickItem* item = node ? node->Item() : nullptr; item; item = item->parentItem()) {
    if (Node* found = Node::Of(item); found && test(*found)) return found;
  }
  return nullptr;
}

bool HasHandler(const Node& node, engine::CallList<const PointerEvent&> PointerHandlers::*handler) {
  const PointerHandlers* handlers = node.PointerOrNull();
  return handlers && !(handlers->*handler).IsEmpty();
}

std::optional<engine::Color> ColorOf(const Node* node) {
  const auto* element = dynamic_cast<const Element*>(node);
  return element ? element->Color() : std::nullopt;
}

bool IsDrivenByQt(const Node& node) {
  return dynamic_cast<const ScrollArea*>(&node) || dynamic_cast<const InputField*>(&node);
}

}  // namespace

Fingers::Fingers(Stage& stage, engine::FrameLoop& loop)
    : _stage(stage),
      _forwarding("finger", 1, QInputDevice::DeviceType::Mouse, QPointingDevice::PointerType::Generic,
                  QInputDevice::Capability::Position, 1, 1) {
  stage.Window().installEventFilter(this);
  _subscriptions += loop.OnInput([this] { RunFrame(); });
}

bool Fingers::eventFilter(QObject*, QEvent* event) {
  if (_isForwarding) return false;
  const auto at = [](const QPointF& point) { return engine::Vector2{point.x(), point.y()}; };
  switch (event->type()) {
    case QEvent::MouseButtonPress:
    case QEvent::MouseButtonDblClick:
      Queue(EPhase::Down, Mouse, at(static_cast<QMouseEvent*>(event)->position()));
      return true;
    case QEvent::MouseMove: {
      const auto* mouse = static_cast<QMouseEvent*>(event);
      // When something else took the mouse meanwhile, its release never came.
      const bool isReleased = _isDown && _finger == Mouse && _inputs.empty() && !mouse->buttons();
      Queue(isReleased ? EPhase::Cancel : EPhase::Move, Mouse, at(mouse->position()));
      return true;
    }
    case QEvent::MouseButtonRelease:
      Queue(EPhase::Up, Mouse, at(static_cast<QMouseEvent*>(event)->position()));
      return true;
    case QEvent::TouchBegin:
      // The first finger on the screen: if another is still down, its release never came.
      Queue(EPhase::Cancel, Mouse, _position);
      [[fallthrough]];
    case QEvent::TouchUpdate:
    case QEvent::TouchEnd:
      for (const QEventPoint& point : static_cast<QTouchEvent*>(event)->points()) {
        if (point.state() == QEventPoint::Stationary) continue;
        const EPhase phase = point.state() == QEventPoint::Pressed    ? EPhase::Down
                             : point.state() == QEventPoint::Released ? EPhase::Up
                                                                      : EPhase::Move;
        Queue(phase, point.id(), at(point.position()));
      }
      event->accept();
      return true;
    case QEvent::TouchCancel:
      Queue(EPhase::Cancel, Mouse, _position);
      return true;
    case QEvent::Wheel: {
      const auto* wheel = static_cast<QWheelEvent*>(event);
      return !FindAbove(_stage.Pick(at(wheel->position())), IsDrivenByQt);
    }
    default:
      return false;
  }
}

void Fingers::Queue(EPhase phase, int finger, engine::Vector2 position) {
  // Of a finger's latest way only the end counts, also while others move.
  for (auto last = _inputs.rbegin(); phase == EPhase::Move && last != _inputs.rend(); ++last) {
    if (last->Phase != EPhase::Move) break;
    if (last->Finger == finger) return void(last->Position = position);
  }
  _inputs.push_back({phase, finger, position});
}

void Fingers::RunFrame() {
  const bool wasDragging = _dragged;
  while (!_inputs.empty() && !Take()) {
  }
  // A finger often moves a little more and lets go within one frame. What it drags shouldn't hang on to it.
  if (wasDragging && !_inputs.empty() && _inputs.front().Phase == EPhase::Up) Take();
}

bool Fingers::Take() {
  const Input input = _inputs.front();
  const bool isOther = _isDown && input.Finger != _finger && input.Phase != EPhase::Cancel;
  if (_isDown && input.Phase == EPhase::Down && !(isOther && IsBusy())) {
    // The newest finger plays, from the next frame on. What the one before has just tapped counts; a thumb
    // that only rests there has pressed nothing.
    Release(!isOther || _stage.Loop().Time() > _pressTime + LongestTap);
    return true;
  }
  _inputs.pop_front();
  if (isOther) return false;
  _movement = input.Position - _position;
  _position = input.Position;
  if (input.Phase == EPhase::Down) {
    _finger = input.Finger;
    Press();
    return true;
  }
  if (!_isDown) return false;
  if (input.Phase == EPhase::Move) {
    Move();
  } else {
    Release(input.Phase == EPhase::Cancel);
  }
  return true;
}

template <class TCallback>
void Fingers::Tell(const QPointer<Node>& node, TCallback callback) {
  // Any handler may delete any node, so each is asked for again.
  if (!node || !node->PointerOrNull()) return;
  callback(*node->PointerOrNull(), PointerEvent{_position, _movement, _hit});
}

// A thumb that has once moved a list and now rests on it is not.
bool Fingers::IsBusy() const { return _dragged || _stage.Loop().Time() < _scrollTime + LongestTap; }

void Fingers::Press() {
  _isDown = true;
  _pressTime = _stage.Loop().Time();
  _scrollTime = -1;
  _start = _position;
  _movement = {};
  _hit = _stage.Pick(_position);
  const auto handles = [](auto handler) {
    return [handler](const Node& node) { return HasHandler(node, handler); };
  };
  _pressed = FindAbove(_hit, [](const Node& node) {
    return dynamic_cast<const Button*>(&node) || HasHandler(node, &PointerHandlers::Down) ||
           HasHandler(node, &PointerHandlers::Up);
  });
  _clicked = FindAbove(_hit, handles(&PointerHandlers::Click));
  _isMeantForAnother = IsMeantForAnother(_clicked);
  if (_isMeantForAnother) _clicked = nullptr;
  _draggable = FindAbove(_hit, [](const Node& node) {
    return HasHandler(node, &PointerHandlers::BeginDrag) || HasHandler(node, &PointerHandlers::Drag);
  });
  Node* scrolled = FindAbove(_hit, IsDrivenByQt);
  // The inner one wins: a slider in a list doesn't scroll it.
  _isQtFollowing = scrolled && !(_draggable && _draggable->IsWithin(*scrolled));

  if (auto* button = dynamic_cast<Button*>(_pressed.data())) {
    button->SetPressed(button->IsInteractable() && !_isMeantForAnother);
  }
  Tell(_pressed, [](PointerHandlers& to, const PointerEvent& event) { to.Down.Call(event); });
  Hover(_hit);
  if (_isQtFollowing) ForwardToQt(EPhase::Down);
}

void Fingers::Move() {
  _hit = _stage.Pick(_position);
  if (!_dragged && (_position - _start).Length() > TapDistance) {
    if (_isQtFollowing) _scrollTime = _stage.Loop().Time();
    if (_draggable || _isQtFollowing) {
      // Not a tap any more, except on what is itself dragged about.
      if (_clicked != _draggable || _isQtFollowing) _clicked = nullptr;
      if (auto* button = dynamic_cast<Button*>(_pressed.data()); button && !_clicked)
        button->SetPressed(false);
    }
    if (_draggable && !_isQtFollowing) {
      _dragged = _draggable;
      Tell(_dragged, [](PointerHandlers& to, const PointerEvent& event) { to.BeginDrag.Call(event); });
    }
  }
  Tell(_dragged, [](PointerHandlers& to, const PointerEvent& event) { to.Drag.Call(event); });
  Hover(_hit);
  if (_isQtFollowing) ForwardToQt(EPhase::Move);
}

void Fingers::Release(bool isCancelled) {
  _isDown = false;
  _hit = isCancelled ? nullptr : _stage.Pick(_position);
  if (_isQtFollowing) ForwardToQt(EPhase::Up);
  if (auto* button = dynamic_cast<Button*>(_pressed.data())) button->SetPressed(false);
  Tell(_pressed, [](PointerHandlers& to, const PointerEvent& event) { to.Up.Call(event); });

  // Whoever goes on tapping hasn't seen yet what has come there.
  if (_isMeantForAnother) _lastTap.Time = _stage.Loop().Time();
  const bool isClick = !isCancelled && !_dragged && _clicked &&
                       FindAbove(_hit, [this](const Node& node) { return &node == _clicked; });
  if (isClick) {
    _lastTap = {_stage.Loop().Time(), _position, _clicked, ColorOf(_clicked)};
    const auto* button = dynamic_cast<Button*>(_clicked.data());
    const bool isRefused = button && !button->IsInteractable();
    Tell(_clicked, [isRefused](PointerHandlers& to, const PointerEvent& event) {
      (isRefused ? to.Refused : to.Click).Call(event);
    });
  }
  // The drag ends before the hover does: its handlers may still ask what is hovered.
  Tell(std::exchange(_dragged, nullptr),
       [](PointerHandlers& to, const PointerEvent& event) { to.EndDrag.Call(event); });
  Hover(nullptr);
  _pressed = _clicked = _draggable = nullptr;
}

// The second tap of a double tap is for what the first one hit. A button that has come there since, or that
// has changed its colour since and so does something else, would be pressed unseen, and it may cost coins.
bool Fingers::IsMeantForAnother(const Node* clicked) const {
  return _stage.Loop().Time() < _lastTap.Time + DoubleTapTime &&
         (_position - _lastTap.Position).Length() < DoubleTapDistance &&
         (clicked != _lastTap.Clicked || ColorOf(clicked) != _lastTap.Color);
}

void Fingers::Hover(Node* node) {
  Node* target = FindAbove(node, [](const Node& above) {
    return HasHandler(above, &PointerHandlers::Enter) || HasHandler(above, &PointerHandlers::Exit);
  });
  if (target == _hovered) return;
  const QPointer<Node> entered = target;
  Tell(std::exchange(_hovered, entered),
       [](PointerHandlers& to, const PointerEvent& event) { to.Exit.Call(event); });
  Tell(entered, [](PointerHandlers& to, const PointerEvent& event) { to.Enter.Call(event); });
}

void Fingers::ForwardToQt(EPhase phase) {
  const QPointF point(_position.X, _position.Y);
  const QEvent::Type type = phase == EPhase::Down   ? QEvent::MouseButtonPress
                            : phase == EPhase::Move ? QEvent::MouseMove
                                                    : QEvent::MouseButtonRelease;
  QMouseEvent event(type, point, _stage.Window().mapToGlobal(point),
                    phase == EPhase::Move ? Qt::NoButton : Qt::LeftButton,
                    phase == EPhase::Up ? Qt::NoButton : Qt::LeftButton, Qt::NoModifier, &_forwarding);
  event.setTimestamp(static_cast<quint64>(_stage.Loop().Time() * 1000));
  _isForwarding = true;
  QCoreApplication::sendEvent(&_stage.Window(), &event);
  _isForwarding = false;
}

}  // namespace ui
