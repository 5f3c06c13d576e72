#include "engine/ui/Fingers.h"

#include <QCoreApplication>
#include <QMouseEvent>
#include <QQuickItem>
#include <QTouchEvent>

#include "engine/ui/Stage.h"

namespace ui {

namespace {

// Fingers tremble: what is closer than this to where one came down, or rests, is the same place.
constexpr double SamePlace = 10;
// A tap that moves nothing may slide this far on its button. Beyond that it is a swipe.
constexpr double LongestSlide = 30;
// A list that glides more slowly looks still, and can be tapped.
constexpr double SlowGlide = 100;
// Two taps that are closer than this are one double tap.
constexpr double DoubleTapTime = 0.3;
constexpr double DoubleTapDistance = 30;
// A player who still taps what has come there after this time has seen it.
constexpr double LongestHabit = 0.9;
// A finger that is held there for longer isn't tapping.
constexpr double LongestTap = 0.3;
// Nobody reacts sooner to what has just appeared.
constexpr double ReactionTime = 0.2;
// Lasts until the next frame, however long that takes.
constexpr double Now = std::numeric_limits<double>::infinity();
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

bool CanBeDragged(const Node& node) {
  return (HasHandler(node, &PointerHandlers::BeginDrag) || HasHandler(node, &PointerHandlers::Drag)) &&
         (!node.PointerOrNull()->CanDrag || node.PointerOrNull()->CanDrag());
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
    case QEvent::MouseButtonRelease: {
      const auto* mouse = static_cast<QMouseEvent*>(event);
      const bool isUp = event->type() == QEvent::MouseButtonRelease;
      if (mouse->button() == Qt::LeftButton)
        Take(isUp ? EPhase::Up : EPhase::Down, Mouse, at(mouse->position()));
      return true;
    }
    case QEvent::MouseMove: {
      const auto* mouse = static_cast<QMouseEvent*>(event);
      // When something else took the mouse meanwhile, its release never came.
      const bool isHeld = mouse->buttons().testFlag(Qt::LeftButton);
      Take(isHeld ? EPhase::Move : EPhase::Cancel, Mouse, at(mouse->position()));
      return true;
    }
    case QEvent::TouchBegin:
      // The first finger on the screen: if another is still down, its release never came.
      CancelAll();
      [[fallthrough]];
    case QEvent::TouchUpdate:
    case QEvent::TouchEnd:
      for (const QEventPoint& point : static_cast<QTouchEvent*>(event)->points()) {
        if (point.state() == QEventPoint::Stationary) continue;
        const EPhase phase = point.state() == QEventPoint::Pressed    ? EPhase::Down
                             : point.state() == QEventPoint::Released ? EPhase::Up
                                                                      : EPhase::Move;
        Take(phase, point.id(), at(point.position()));
      }
      event->accept();
      return true;
    case QEvent::TouchCancel:
      CancelAll();
      return true;
    case QEvent::Wheel: {
      const auto* wheel = static_cast<QWheelEvent*>(event);
      return !FindAbove(_stage.Pick(at(wheel->position())), IsDrivenByQt);
    }
    default:
      return false;
  }
}

void Fingers::Take(EPhase phase, int finger, engine::Vector2 position) {
  const auto isOnScreen = [](const Touch& touch) { return touch.Phase == EPhase::Down; };
  if (phase == EPhase::Down) {
    Take(EPhase::Cancel, finger, position);  // if it is still there, its release never came
    const bool isSecond = std::any_of(_touches.begin(), _touches.end(), isOnScreen);
    // What the finger that plays has done before is no pinch.
    if (_isDown) _touches.front().Start = _touches.front().Position;
    const Target target = TargetOf(_stage.Pick(position));
    _touches.push_back({finger, position, position, target, isSecond, IsSeen(position)});
    return;
  }
  const auto touch = std::find_if(_touches.begin(), _touches.end(), [&](const Touch& other) {
    return other.Finger == finger && isOnScreen(other);
  });
  if (touch == _touches.end()) return;  // the mouse without its button, or a finger that is out
  if (touch->Position != position) touch->HasMoved = true;
  touch->Position = position;
  if (phase != EPhase::Move) touch->Phase = phase;
}

void Fingers::CancelAll() {
  for (Touch& touch : _touches) {
    if (touch.Phase == EPhase::Down) touch.Phase = EPhase::Cancel;
  }
}

void Fingers::Cancel() {
  if (_isDown) _touches.front().Phase = EPhase::Cancel;
}

void Fingers::Cover(Node& view) {
  _cover = &view;
  _coverTime = Now;
}

bool Fingers::IsSeen(engine::Vector2 point) const {
  if (!_cover || _stage.Loop().Time() >= _coverTime + ReactionTime) return true;
  const Node* hit = _stage.Pick(point);
  return !hit || !hit->IsWithin(*_cover);
}

void Fingers::RunFrame() {
  // What has changed in the last frame may have taken long to be drawn. The player sees it only now.
  _lastTap.Time = std::min(_lastTap.Time, _stage.Loop().Time());
  _coverTime = std::min(_coverTime, _stage.Loop().Time());
  if (_isDown) Play();
  // Of a finger that has left before its turn only a tap still counts.
  const auto hasLeft = [](const Touch& touch) {
    return touch.Phase == EPhase::Cancel || (touch.Phase == EPhase::Up && !touch.CanTap);
  };
  const auto waiting = _touches.begin() + (_isDown ? 1 : 0);
  _touches.erase(std::remove_if(waiting, _touches.end(), hasLeft), _touches.end());
  _hasPressed = !_isDown && !_touches.empty();
  if (_hasPressed) Press();
}

void Fingers::Play() {
  const bool wasDragging = _dragged;
  if (std::exchange(_touches.front().HasMoved, false)) Move();
  if (IsMoving() || IsPinch()) {
    for (Touch& touch : _touches) {
      if (touch.IsSecond) touch.CanTap = false;
    }
  }
  // The places where it can be dropped may show only in the next frame.
  if (_dragged && !wasDragging) return;
  const EPhase phase = _touches.front().Phase;
  if (phase != EPhase::Down || GivesWay()) Release(phase != EPhase::Up);
}

// Nothing can be dropped on a button or a list. It is meant for what lies below.
Node* Fingers::FindHit() const {
  if (!_dragged) return _stage.Pick(_position);
  return _stage.Pick(
      _position, [](const Node& node) { return !dynamic_cast<const Button*>(&node) && !IsDrivenByQt(node); });
}

void Fingers::Tell(const QPointer<Node>& node, Handler handler) {
  // Any handler may delete any node, so each is asked for again.
  if (!node || !node->PointerOrNull()) return;
  (node->PointerOrNull()->*handler).Call({_position, _movement, _hit});
}

Fingers::Target Fingers::TargetOf(Node* hit) {
  Node* clicked = FindAbove(hit, [](const Node& node) { return HasHandler(node, &PointerHandlers::Click); });
  const auto* element = dynamic_cast<const Element*>(clicked);
  return {clicked, element ? element->Color() : std::nullopt};
}

bool Fingers::IsHit(const Node* node, engine::Vector2 point) const {
  return node && FindAbove(_stage.Pick(point), [node](const Node& above) { return &above == node; });
}

void Fingers::Press() {
  const Touch& touch = _touches.front();
  _isDown = true;
  _hasMoved = false;
  _start = _position = touch.Start;
  _restTime = _stage.Loop().Time();
  _movement = {};
  _hit = _stage.Pick(_start);

  const Target target = TargetOf(_hit);
  const bool isMeantForAnother = IsMeantForAnother(target);
  // Whoever goes on tapping hasn't seen yet what has come there.
  if (isMeantForAnother) _lastTap.Time = Now;
  if (isMeantForAnother && target != _lastTap.Missed) {
    _lastTap.Missed = target;
    _lastTap.MissTime = _stage.Loop().Time();
  }
  double glide = 0;
  _scrollRange = {};
  FindAbove(_hit, [&](const Node& node) {
    if (const auto* area = dynamic_cast<const ScrollArea*>(&node)) {
      glide = std::max(glide, area->Velocity().Length());
      _scrollRange = _scrollRange + area->MaxOffset();
    }
    return false;  // a list may lie in another
  });
  _pressed = FindAbove(_hit, [](const Node& node) {
    return dynamic_cast<const Button*>(&node) || HasHandler(node, &PointerHandlers::Down) ||
           HasHandler(node, &PointerHandlers::Up);
  });
  _draggable = FindAbove(_hit, CanBeDragged);
  const bool hasSlid = touch.IsSecond && IsTooFarForATap(touch.Position - _start);
  const bool canTap =
      touch.CanTap && !hasSlid && target == touch.Seen && !isMeantForAnother && glide <= SlowGlide;
  _clicked = canTap ? target.Clicked : nullptr;
  if (_clicked) _tapped = _clicked->Item()->mapFromScene({_start.X, _start.Y});
  Node* scrolled = FindAbove(_hit, IsDrivenByQt);
  // The inner one wins: a slider in a list doesn't scroll it.
  _isQtFollowing = scrolled && !(_draggable && _draggable->IsWithin(*scrolled));
  if (_isQtFollowing) _draggable = nullptr;
  // A list shouldn't jump after a finger that has slid on while it waited.
  if (_isQtFollowing && hasSlid) _start = _position = touch.Position;
  _restPlace = _position;

  if (auto* button = dynamic_cast<Button*>(_pressed.data())) {
    button->SetPressed(button->IsInteractable() && canTap);
  }
  Tell(_pressed, &PointerHandlers::Down);
  Hover(_hit);
  if (_isQtFollowing) ForwardToQt(EPhase::Down);
}

void Fingers::Move() {
  const engine::Vector2 position = _touches.front().Position;
  _movement = position - _position;
  _position = position;
  _hit = FindHit();
  if ((_position - _restPlace).Length() > SamePlace) {
    _restPlace = _position;
    _restTime = _stage.Loop().Time();
  }
  if (!_hasMoved && CanPlay() && IsTooFarForATap(_position - _start)) {
    _hasMoved = true;
    _clicked = nullptr;
    if (auto* button = dynamic_cast<Button*>(_pressed.data())) button->SetPressed(false);
    // A window may have come over it since, or it can't be dragged any more.
    if (IsHit(_draggable, _start) && CanBeDragged(*_draggable)) {
      _dragged = _draggable;
      Tell(_dragged, &PointerHandlers::BeginDrag);
    }
  }
  Tell(_dragged, &PointerHandlers::Drag);
  Hover(_hit);
  if (_isQtFollowing) ForwardToQt(EPhase::Move);
}

bool Fingers::IsTooFarForATap(engine::Vector2 way) const {
  const bool scrolls = (_scrollRange.X >= 1 && std::abs(way.X) > SamePlace) ||
                       (_scrollRange.Y >= 1 && std::abs(way.Y) > SamePlace);
  return scrolls || IsPinch() || way.Length() > (_draggable ? SamePlace : LongestSlide);
}

// Two thumbs that tap by turns tremble, too.
bool Fingers::IsPinch() const {
  if (_touches.size() < 2 || !_touches[1].IsSecond) return false;
  const double before = (_touches[1].Start - _touches[0].Start).Length();
  const double now = (_touches[1].Position - _touches[0].Position).Length();
  return std::abs(now - before) > 2 * SamePlace;
}

bool Fingers::IsResting() const { return _stage.Loop().Time() > _restTime + LongestTap; }
bool Fingers::IsMoving() const {
  // A thumb that rests on a cat shifts, too.
  const bool isDragging = _dragged && (_position - _start).Length() > LongestSlide;
  return isDragging || (_hasMoved && !IsResting());
}
bool Fingers::CanPlay() const { return _clicked || _draggable || _isQtFollowing; }
bool Fingers::GivesWay() const {
  if (_touches.size() < 2 || IsMoving()) return false;
  return IsResting() || !CanPlay() || !_touches[0].CanTap || (!_draggable && IsPinch());
}

void Fingers::Release(bool isCancelled) {
  const Target seen = _touches.front().Seen;
  _touches.pop_front();
  _isDown = false;
  _hit = isCancelled ? nullptr : FindHit();
  if (_isQtFollowing) ForwardToQt(EPhase::Up);
  if (auto* button = dynamic_cast<Button*>(_pressed.data())) button->SetPressed(false);
  Tell(_pressed, &PointerHandlers::Up);

  if (!isCancelled && IsHit(_clicked, PlaceOfTap()) && TargetOf(_clicked) == seen) {
    _lastTap = {Now, _position, seen};
    const auto* button = dynamic_cast<Button*>(_clicked.data());
    const bool isRefused = button && !button->IsInteractable();
    Tell(_clicked, isRefused ? &PointerHandlers::Refused : &PointerHandlers::Click);
  }
  // The drag ends before the hover does: its handlers may still ask what is hovered.
  Tell(std::exchange(_dragged, nullptr), &PointerHandlers::EndDrag);
  Hover(nullptr);
  _pressed = _clicked = _draggable = nullptr;
}

// A finger that taps a button's edge often lifts beside it, and a button may fly on under the finger.
engine::Vector2 Fingers::PlaceOfTap() const {
  const QQuickItem* item = _clicked ? _clicked->Item() : nullptr;
  if (!item || (_position - _start).Length() > SamePlace) return _position;
  const QPointF place = item->mapToScene(_tapped);
  return {place.x(), place.y()};
}

// The second tap of a double tap is for what the first one hit. A button that has come there since, or that
// has changed its colour since and so does something else, would be pressed unseen, and it may cost coins.
bool Fingers::IsMeantForAnother(const Target& target) const {
  return _stage.Loop().Time() < _lastTap.Time + DoubleTapTime &&
         (_start - _lastTap.Position).Length() < DoubleTapDistance && target != _lastTap.Hit &&
         (target != _lastTap.Missed || _stage.Loop().Time() < _lastTap.MissTime + LongestHabit);
}

void Fingers::Hover(Node* node) {
  Node* target = FindAbove(node, [](const Node& above) {
    return HasHandler(above, &PointerHandlers::Enter) || HasHandler(above, &PointerHandlers::Exit);
  });
  if (target == _hovered) return;
  const QPointer<Node> entered = target;
  Tell(std::exchange(_hovered, entered), &PointerHandlers::Exit);
  Tell(entered, &PointerHandlers::Enter);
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
