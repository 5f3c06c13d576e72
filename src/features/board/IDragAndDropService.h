#pragma once

#include "features/board/DragViews.h"

namespace board {

// Makes one drag at a time out of what the registered views tell of the finger.
class IDragAndDropService {
 public:
  virtual ~IDragAndDropService() = default;
  virtual void AddDragableView(IDragView& view) = 0;
  virtual void RemoveDragableView(IDragView& view) = 0;
};

// Marks what the dragged unit hangs over.
class IHoverService {
 public:
  virtual ~IHoverService() = default;
  virtual void AddHoverView(IHoverView& view) = 0;
  virtual void RemoveHoverView(IHoverView& view) = 0;
};

}  // namespace board
