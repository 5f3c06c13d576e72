/*
 * Lets other code start a tutorial by name without knowing the class that runs it.
 */
#pragma once

#include <string>

namespace tutorial {

class ITutorialController {
 public:
  virtual ~ITutorialController() = default;
  virtual void StartTutorial(const std::string& tutorialName) = 0;
};

}  // namespace tutorial
