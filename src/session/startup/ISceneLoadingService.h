#pragma once

#include "session/startup/LoadingProcessor.h"

namespace session {

// Brings the game from nothing to play, step by step.
class ISceneLoadingService {
 public:
  virtual ~ISceneLoadingService() = default;

  // Of the latest start; nullptr before the first.
  virtual const LoadingProcessor* CurrentProcessor() const = 0;
  // What the load screen says.
  virtual const std::string& LoadingTextKey() const = 0;

  virtual void LoadGameFromSplash() = 0;
  // Ends play and starts over: for another player, another language, or a connection that is gone for good.
  // The progress is saved first. Does nothing while a start is well under way.
  virtual void Restart() = 0;
};

}  // namespace session
