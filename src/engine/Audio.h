#pragma once

#include "engine/AudioMixer.h"
#include "engine/Lifecycle.h"
#include "engine/Worker.h"

namespace engine {

// Plays the mix on this machine's speakers, from a thread of its own. Without any, nothing is heard and all
// else is the same. It rests while the game is paused.
class Audio : public AudioMixer {
 public:
  explicit Audio(Lifecycle& lifecycle);
  ~Audio() override;

 private:
  class Output;

  std::unique_ptr<Output> _output;  // lives on the worker
  Worker _worker;
  Subscription _pause;
};

}  // namespace engine
