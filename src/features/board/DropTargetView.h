#pragma once

#include "engine/ui/Elements.h"
#include "features/board/DragViews.h"

namespace board {

// A part of the screen that takes dropped units: the track's runway, the trash bin.
class DropTargetView : public ui::Object, public IDragTargetView {
 public:
  DropTargetView(ui::Node* parent, const char* name, EDragTargetType type)
      : Element(parent, name), _type(type) {
    SetHitTarget(true);
  }
  EDragTargetType Type() const override { return _type; }

 private:
  const EDragTargetType _type;
};

}  // namespace board
