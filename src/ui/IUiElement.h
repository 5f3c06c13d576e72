#pragma once

#include <string>

#include "engine/Vector2.h"

namespace ui {

// A part of a window that can be pointed at by name, as the tutorial does.
class IUiElement {
 public:
  virtual ~IUiElement() = default;
  virtual const std::string& Name() const = 0;  // unique within a window
  virtual int Id() const = 0;                   // of the node that takes the touches
  virtual engine::Vector2 Position() const = 0;
  virtual void Highlight() = 0;
  virtual void Reset() = 0;
};

}  // namespace ui
