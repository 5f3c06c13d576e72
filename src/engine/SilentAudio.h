#pragma once

#include "engine/AudioMixer.h"
#include "engine/Hooks.h"

namespace engine {

class FrameLoop;

// For runs without a screen, and for tests: keeps the state of its sounds and their time by the game's clock,
// and remembers what it was asked to play.
class SilentAudio : public AudioMixer, public ITickable {
 public:
  explicit SilentAudio(FrameLoop& loop) : _loop(loop) {}

  int Play(const std::string& clip, const SoundSettings& settings = {}) override;
  void Tick() override;

  // Every clip that was ever started, in order.
  std::vector<std::string> Played;

  // The clips that are heard now, the oldest first: their groups aren't silenced.
  std::vector<std::string> Heard() const;

 private:
  FrameLoop& _loop;
};

}  // namespace engine
