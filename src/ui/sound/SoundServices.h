/*
 * Plays sounds by name, applies the player's sound and music switches, and gives buttons their
 * click. ButtonSounds knows only the ISoundsPoolManager interface, while the pool manager and
 * SoundsManager meet only in the audio engine: one starts sounds in the mixer groups whose volume
 * the other sets. All of them keep references to what they are given, so the database, the engine
 * and the settings must outlive them.
 */
#pragma once

#include "core/ISettingsService.h"
#include "core/Random.h"
#include "engine/Hooks.h"
#include "engine/IAudio.h"
#include "engine/ui/Stage.h"
#include "ui/sound/ISoundsPoolManager.h"
#include "ui/sound/SoundsDatabase.h"

namespace ui {

// Remembers what it has started, since the engine knows a sound only by its number while callers
// stop it by name.
class SoundsPoolsPoolManager : public ISoundsPoolManager, public engine::IDisposable {
 public:
  SoundsPoolsPoolManager(const SoundsDatabase& sounds, engine::IAudio& audio, core::Random& random)
      : _sounds(sounds), _audio(audio), _random(random) {}

  void PlayRandomSound(const std::vector<std::string>& clips) override;
  void PlaySound(const std::string& clipName, bool loop) override;
  void PlayMusic(const std::string& musicName, bool loop) override;
  void StopSound(const std::string& clipName) override;
  void StopMusic(const std::string& musicName) override;
  void StopLoop(const std::string& clipName) override;
  void StopAll() override;
  // The scene's sounds end with it.
  void Dispose() override { StopAll(); }

 private:
  // One started sound: the clip file it came from, and the number by which the engine stops it,
  // loops it or tells whether it still plays.
  struct Playing {
    std::string Clip;
    int Sound;
  };
  void Play(const std::string& clip, const std::string& group, bool loop);
  // Null when no sound of this clip is playing, which callers take as nothing to do.
  Playing* FindFirst(const std::string& clip);
  void Stop(const std::string& clip);

  const SoundsDatabase& _sounds;
  engine::IAudio& _audio;
  core::Random& _random;
  std::vector<Playing> _playing;  // in the order they were started
};

// Both are off until SoundsManager::Initialize has read the saved settings.
struct SoundsSettings {
  bool Sounds = false;
  bool Music = false;
};

// The player's two switches.
class SoundsManager : public engine::IInitializable {
 public:
  SoundsManager(const SoundsDatabase& sounds, engine::IAudio& audio, core::ISettingsService& settings)
      : _sounds(sounds), _audio(audio), _settings(settings) {}

  void Initialize() override;
  const SoundsSettings& GetSettings() const { return _soundsSettings; }
  void SetSound(bool isOn);
  void SetMusic(bool isOn);

 private:
  // Sends both switches to the mixer and saves them, whichever one has changed.
  void Apply();

  const SoundsDatabase& _sounds;
  engine::IAudio& _audio;
  core::ISettingsService& _settings;
  // The working copy: the setters change it first, and Apply copies it into the settings.
  SoundsSettings _soundsSettings;
};

// Makes every button heard when a finger comes down on it (SoundButton.h).
class ButtonSounds : public engine::ITickable {
 public:
  ButtonSounds(Stage& stage, ISoundsPoolManager& sounds) : _stage(stage), _sounds(sounds) {}
  void Tick() override;

 private:
  Stage& _stage;
  ISoundsPoolManager& _sounds;
};

}  // namespace ui
