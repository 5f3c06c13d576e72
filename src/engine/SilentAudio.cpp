/*
 * Notes each requested clip, then leaves the sound's state to AudioMixer, whose time Tick moves on
 * by the frame's length.
 */
#include "engine/SilentAudio.h"

#include "engine/FrameLoop.h"

namespace engine {

int SilentAudio::Play(const std::string& clip, const SoundSettings& settings) {
  Played.push_back(clip);
  return AudioMixer::Play(clip, settings);
}

void SilentAudio::Tick() { Skip(_loop.DeltaTime()); }

std::vector<std::string> SilentAudio::Heard() const {
  // Held for the whole walk over _sounds.
  std::lock_guard lock(_mutex);
  std::vector<std::string> names;
  for (const auto& [number, sound] : _sounds) {
    if (VolumeOf(sound) > 0) names.push_back(sound.Name);
  }
  return names;
}

}  // namespace engine
