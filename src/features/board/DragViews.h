// What the drag services know of the views on the board.
#pragma once

#include "core/Uid.h"
#include "engine/Subscription.h"
#include "engine/Vector2.h"
#include "features/board/BoardTypes.h"

namespace board {

// Shows an item that the finger can drag, and tells of it. Positions are points on the screen.
class IDragView {
 public:
  virtual ~IDragView() = default;
  engine::CallList<core::Uid, engine::Vector2> BeginDragHandler;
  engine::CallList<core::Uid, engine::Vector2> DragHandler;
  // With what lies under the finger, or nullptr.
  engine::CallList<core::Uid, IDragTargetView*> EndDragHandler;
};

enum class EHoverTargetType { Hangar, Item };

// Tells when a dragging finger comes over it and when it leaves.
class IHoverView {
 public:
  virtual ~IHoverView() = default;
  engine::CallList<core::Uid, EHoverTargetType> PointerEnterHandler;
  engine::CallList<core::Uid, EHoverTargetType> PointerExitHandler;
};

// Something that a dragged unit can be dropped on.
class IDragTargetView {
 public:
  virtual ~IDragTargetView() = default;
  virtual EDragTargetType Type() const = 0;
  // Of the hangar or the item that it shows.
  virtual core::Uid TargetUid() const { return core::Uid::Empty; }
};

}  // namespace board
