#pragma once

#include "ui/sound/ISoundsPoolManager.h"

namespace ui {

// The sounds of one animation, called at its moments.
class SoundCall {
 public:
  explicit SoundCall(ISoundsPoolManager& sounds) : _sounds(sounds) {}

  // A muted animation starts no sounds. What plays already can still be stopped.
  void SetMute(bool isMuted) { _mute = isMuted; }
  void Tempest(const std::string& sound) { Play(sound, false); }
  void Tempestloop(const std::string& sound) { Play(sound, true); }
  void StopSound(const std::string& sound) { _sounds.StopSound(sound); }

 private:
  void Play(const std::string& sound, bool loop) {
    if (!_mute) _sounds.PlaySound(sound, loop);
  }

  ISoundsPoolManager& _sounds;
  bool _mute = false;
};

}  // namespace ui
