#pragma once

#include "engine/Json.h"

namespace ui {

struct AudioFile {
  std::string Name;
  std::string Clip;  // a file of content/sounds

  void Describe(engine::json::Fields& f) {
    f("Name", Name);
    f("Clip", Clip);
  }
};

// The sounds by the names that the game plays them by.
struct SoundsDatabase {
  std::string AudioMixerMaster;
  std::string AudioMixerMusic;
  std::string AudioMixerSound;
  std::vector<AudioFile> SFX;
  std::vector<AudioFile> Soundtracks;

  void Describe(engine::json::Fields& f) {
    f("AudioMixerMaster", AudioMixerMaster);
    f("AudioMixerMusic", AudioMixerMusic);
    f("AudioMixerSound", AudioMixerSound);
    f("SFX", SFX);
    f("Soundtracks", Soundtracks);
  }
};

}  // namespace ui
