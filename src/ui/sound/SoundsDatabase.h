#pragma once

#include "engine/Json.h"

namespace ui {

struct AudioFile {
  std::string Name;
  std::string Clip;  // a file of content/sounds

  JSON_FIELDS(Name, Clip)
};

// The sounds by the names that the game plays them by.
struct SoundsDatabase {
  std::string AudioMixerMaster;
  std::string AudioMixerMusic;
  std::string AudioMixerSound;
  std::vector<AudioFile> SFX;
  std::vector<AudioFile> Soundtracks;

  JSON_FIELDS(AudioMixerMaster, AudioMixerMusic, AudioMixerSound, SFX, Soundtracks)
};

}  // namespace ui
