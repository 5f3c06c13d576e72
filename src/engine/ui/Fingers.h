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

// Takes what the mouse and the fingers do to the window, and once a frame tells the nodes: a press and its
// release come in different frames, however fast the tap. Qt itself gets to see a press only when it lands in
// a scroll area or an input field, which it drives.
//
// One finger plays at a time, in the order in which they came down; the others wait until it lifts. It gives
// way to the next one sooner when it
// - rests, unless it has dragged something away,
// - could neither tap nor move anything, or
// - was about to tap, and the two part or come together, as in a pinch.
// Then it has tapped nothing, and is out until it lifts. One that waited while another dragged, scrolled or
// swiped may be a palm: it can move things afterwards, but tap nothing, and gives way to the next.
//
// A tap is for what lay under the finger when it came down. It presses nothing when
// - something else has come there since, or the button has another colour and so does something else,
// - it is the second half of a double tap, whose first half has changed what lies there, or one of the taps
//   that follow so fast, until the player must have seen what it is,
// - a window has come there just before, sooner than anybody sees what it offers,
// - it stops a list that glides,
// - the finger moves so far that it drags, scrolls or swipes, or lifts beside the button.
class Fingers : public QObject {
 public:
  Fingers(Stage& stage, engine::FrameLoop& loop);

  bool IsDown() const { return _isDown; }
  // In this frame, perhaps as soon as the one before had ended.
  bool HasPressed() const { return _hasPressed; }
  engine::Vector2 Position() const { return _position; }
  // Ends the touch in the next frame, as if the finger had left the screen beside everything.
  void Cancel();
  // This view has just come over all others.
  void Cover(Node& view);
  // Whether the player has had the time to see what lies there.
  bool IsSeen(engine::Vector2 point) const;

 private:
  using Handler = engine::CallList<const PointerEvent&> PointerHandlers::*;
  enum class EPhase { Down, Move, Up, Cancel };
  // What a tap would press, as it looks.
  struct Target {
    QPointer<Node> Clicked;
    std::optional<engine::Color> Color;
    bool operator==(const Target&) const = default;
  };
  // What a finger does from Down to Up.
  struct Touch {
    int Finger;
    engine::Vector2 Start;  // where it came down, or was when the next one did
    engine::Vector2 Position;
    Target Seen;                  // when it came down
    bool IsSecond;                // another finger was on the screen then
    bool CanTap = true;           // he has seen it, and no other finger moves anything meanwhile
    bool HasMoved = false;        // since the last frame
    EPhase Phase = EPhase::Down;  // Up or Cancel once it has ended
  };

  bool eventFilter(QObject* window, QEvent* event) override;
  void Take(EPhase phase, int finger, engine::Vector2 position);
  void CancelAll();
  void RunFrame();
  void Play();
  void Press();
  void Move();
  void Release(bool isCancelled);

  static Target TargetOf(Node* hit);
  bool IsHit(const Node* node, engine::Vector2 point) const;
  bool IsMeantForAnother(const Target& target) const;
  engine::Vector2 PlaceOfTap() const;
  bool IsTooFarForATap(engine::Vector2 way) const;
  bool IsPinch() const;
  bool IsResting() const;
  bool IsMoving() const;
  bool CanPlay() const;
  bool GivesWay() const;
  void Hover(Node* node);
  Node* FindHit() const;
  void Tell(const QPointer<Node>& node, Handler handler);
  void ForwardToQt(EPhase phase);

  Stage& _stage;
  // In the order in which they came down. The first one plays.
  std::deque<Touch> _touches;
  bool _isForwarding = false;
  // What Qt is told comes from a device of its own. It works out how fast a finger moves, so that lists glide
  // on, and the same movement seen twice would stand still.
  QPointingDevice _forwarding;

  // About the finger that plays.
  bool _isDown = false;
  bool _hasPressed = false;
  engine::Vector2 _position;
  engine::Vector2 _movement;
  engine::Vector2 _start;
  engine::Vector2 _restPlace;
  double _restTime = 0;     // since when it has been there, trembling aside
  QPointer<Node> _hit;      // what lies under the finger now
  QPointer<Node> _pressed;  // got Down, will get Up
  QPointer<Node> _clicked;  // gets Click if the finger leaves it there
  QPointF _tapped;          // where on it the finger came down
  QPointer<Node> _dragged;  // got BeginDrag
  QPointer<Node> _draggable;
  QPointer<Node> _hovered;
  bool _isQtFollowing = false;
  engine::Vector2 _scrollRange;  // of all lists around it
  bool _hasMoved = false;        // too far for a tap

  struct Tap {
    double Time = -1;
    engine::Vector2 Position;
    Target Hit;
    // What has come there, and since when the player taps it in vain. An empty place stays one.
    Target Missed = {};
    double MissTime = std::numeric_limits<double>::infinity();
  };
  Tap _lastTap;

  QPointer<Node> _cover;
  double _coverTime = -1;

  engine::Subscriptions _subscriptions;
};

}  // namespace ui
