#pragma once

#include "core/IGameRestart.h"
#include "session/startup/LoadingProcessor.h"

namespace session {

// Brings the game from nothing to play, step by step.
class ISceneLoadingService : public core::IGameRestart {
 public:
  // Of the latest start; nullptr before the first.
  virtual const LoadingProcessor* CurrentProcessor() const = 0;
  // What the load screen says.
  virtual const std::string& LoadingTextKey() const = 0;

  virtual void LoadGameFromSplash() = 0;
};

}  // namespace session
