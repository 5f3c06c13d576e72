#pragma once

#include <QEvent>
#include <QPointingDevice>
#include <deque>

#include "engine/Color.h"
#include "engine/FrameLoop.h"
#include "engine/ui/Node.h"

class QQuickWindow;

namespace ui {

class Stage;

// Takes what the mouse or a finger does to the window, and once a frame tells the nodes: press, move and
// release come in different frames, however fast the tap. One finger plays at a time, the newest, unless
// another is dragging something or scrolling: a brush of the palm doesn't end that. Qt itself gets to see a
// press only when it lands in a scroll area or an input field, which it drives.
class Fingers : public QObject {
 public:
  Fingers(Stage& stage, engine::FrameLoop& loop);

  bool IsDown() const { return _isDown; }
  bool IsDragging() const { return _dragged; }
  engine::Vector2 Position() const { return _position; }
  // Ends the touch in the next frame, as if the finger had left the screen beside everything.
  void Cancel() { _inputs.push_front({EPhase::Cancel, _finger, _position}); }

 private:
  enum class EPhase { Down, Move, Up, Cancel };
  struct Input {
    EPhase Phase;
    int Finger;
    engine::Vector2 Position;
  };

  bool eventFilter(QObject* window, QEvent* event) override;
  void Queue(EPhase phase, int finger, engine::Vector2 position);
  void RunFrame();
  // The next input. False when it changes nothing, so that another can follow in this frame.
  bool Take();
  bool IsBusy() const;
  void Press();
  void Move();
  void Release(bool isCancelled);
  bool IsMeantForAnother(const Node* clicked) const;
  void Hover(Node* node);
  void ForwardToQt(EPhase phase);

  template <class TCallback>
  void Tell(const QPointer<Node>& node, TCallback callback);

  Stage& _stage;
  std::deque<Input> _inputs;
  bool _isForwarding = false;
  // What Qt is told comes from a device of its own. It works out how fast a finger moves, so that lists glide
  // on, and the same movement seen twice would stand still.
  QPointingDevice _forwarding;

  bool _isDown = false;
  int _finger = 0;
  double _pressTime = 0;
  double _scrollTime = -1;  // when it last moved a list
  engine::Vector2 _position;
  engine::Vector2 _movement;
  engine::Vector2 _start;
  QPointer<Node> _hit;      // what lies under the finger now
  QPointer<Node> _pressed;  // got Down, will get Up
  QPointer<Node> _clicked;  // gets Click if the finger leaves it there
  QPointer<Node> _dragged;  // got BeginDrag
  QPointer<Node> _draggable;
  QPointer<Node> _hovered;
  bool _isQtFollowing = false;
  bool _isMeantForAnother = false;  // the press is ignored

  // What the last tap hit, as it looked then.
  struct Tap {
    double Time = -1;
    engine::Vector2 Position;
    QPointer<Node> Clicked;
    std::optional<engine::Color> Color;
  };
  Tap _lastTap;

  engine::Subscriptions _subscriptions;
};

}  // namespace ui
