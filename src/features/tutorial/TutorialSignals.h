#pragma once

#include <string>

namespace tutorial {

// A tutorial has ended, completed or skipped.
struct SignalTutorialComplete {
  std::string Name;
};

enum class ElementState { Highlight, Reset };

// Point at an element, or no longer.
struct SignalTutorialSelect {
  std::string Name;
  ElementState State = ElementState::Highlight;
  bool Flippable = false;
};

// Show the way from one element to another, or no longer.
struct SignalTutorialDrag {
  ElementState State = ElementState::Highlight;
  std::string Start;
  std::string End;
};

}  // namespace tutorial
