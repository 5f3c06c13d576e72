#pragma once

#include "engine/AudioMixer.h"
#include "engine/Worker.h"

namespace engine {

// Plays the mix on this machine's speakers, from a thread of its own. Without any, nothing is heard and all
// else is the same.
class Audio : public AudioMixer {
 public:
  Audio();
  ~Audio() override;

 private:
  class Output;

  std::unique_ptr<Output> _output;  // lives on the worker
  Worker _worker;
};

}  // namespace engine
