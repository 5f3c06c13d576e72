#pragma once

#include <string>

namespace tutorial {

// Somebody has asked for a tutorial.
struct SignalTutorialStart {
  std::string Name;
};
// It has ended, completed or skipped. Without a name it has failed, and may come again.
struct SignalTutorialComplete {
  std::string Name;
};
// The tutorial is about the bonus now.
struct SignalActivateMewBonusTutorial {};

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

// The same for the hints that come when the player does nothing for a while.
struct SignalHelpTutorialSelect {
  std::string Name;
  ElementState State = ElementState::Highlight;
  bool Flippable = false;
};
struct SignalHelpFingerDrag {
  ElementState State = ElementState::Highlight;
  std::string From;
  std::string To;
};

// In every frame in which a finger is on the screen, unless the player has switched the hints off.
struct SignalPlayerTouch {};

}  // namespace tutorial
