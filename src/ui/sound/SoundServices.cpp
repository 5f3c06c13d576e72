/*
 * Turns the names of SoundsDatabase into clip files, starts and stops those on the audio engine,
 * and carries the player's two switches to the mixer. Each sound that starts goes into one shared
 * list, effects and music alike, and stopping by name searches that list from its oldest entry.
 * The switches change only the volume of the two groups, so they never touch the list. Button
 * presses come in once a tick and end in the same PlaySound as all other effects.
 */
#include "ui/sound/SoundServices.h"

#include "ui/sound/SoundButton.h"

namespace ui {

namespace {

// The first entry of that name wins when there are several. The reference points into the
// database's own list, so it holds only as long as that list stays unchanged.
const std::string& ClipOf(const std::vector<AudioFile>& files, const char* kind, const std::string& name) {
  for (const AudioFile& file : files) {
    if (file.Name == name) return file.Clip;
  }
  throw std::runtime_error(std::string("[SoundsDatabase]") + kind + " with name: " + name + " not found");
}

const std::string& Effect(const SoundsDatabase& sounds, const std::string& name) {
  return ClipOf(sounds.SFX, "Clip", name);
}
const std::string& Soundtrack(const SoundsDatabase& sounds, const std::string& name) {
  return ClipOf(sounds.Soundtracks, "Soundtrack", name);
}

}  // namespace

// at() checks the index against the list, so an empty one can't yield a clip.
void SoundsPoolsPoolManager::PlayRandomSound(const std::vector<std::string>& clips) {
  PlaySound(clips.at(static_cast<size_t>(_random.Range(0, static_cast<int>(clips.size())))), false);
}

void SoundsPoolsPoolManager::PlaySound(const std::string& clipName, bool loop) {
  Play(Effect(_sounds, clipName), _sounds.AudioMixerSound, loop);
}

void SoundsPoolsPoolManager::PlayMusic(const std::string& musicName, bool loop) {
  Play(Soundtrack(_sounds, musicName), _sounds.AudioMixerMusic, loop);
}

void SoundsPoolsPoolManager::StopSound(const std::string& clipName) { Stop(Effect(_sounds, clipName)); }

void SoundsPoolsPoolManager::StopMusic(const std::string& musicName) { Stop(Soundtrack(_sounds, musicName)); }

// The entry stays in the list, so StopSound can still cut the sound short during its last round.
void SoundsPoolsPoolManager::StopLoop(const std::string& clipName) {
  if (const Playing* first = FindFirst(Effect(_sounds, clipName))) _audio.SetLooped(first->Sound, false);
}

void SoundsPoolsPoolManager::StopAll() {
  for (const Playing& playing : _playing) _audio.Stop(playing.Sound);
  _playing.clear();
}

// Sounds that have ended are dropped here, just before a new one is added, which keeps the list
// from growing with each click. Adding at the back keeps the order of starting, on which FindFirst
// relies.
void SoundsPoolsPoolManager::Play(const std::string& clip, const std::string& group, bool loop) {
  std::erase_if(_playing, [this](const Playing& playing) { return !_audio.IsPlaying(playing.Sound); });
  _playing.push_back({clip, _audio.Play(clip, {.Group = group, .IsLooped = loop})});
}

// Entries are compared by clip file, so two names for one file count as the same sound. Ended
// sounds may still be listed until the next Play, hence the question to the engine: if a clip was
// started as 4 and again as 7, and 4 is over, this gives 7. The pointer holds until the list next
// changes.
SoundsPoolsPoolManager::Playing* SoundsPoolsPoolManager::FindFirst(const std::string& clip) {
  const auto found = std::find_if(_playing.begin(), _playing.end(), [&](const Playing& playing) {
    return playing.Clip == clip && _audio.IsPlaying(playing.Sound);
  });
  return found == _playing.end() ? nullptr : &*found;
}

void SoundsPoolsPoolManager::Stop(const std::string& clip) {
  if (const Playing* first = FindFirst(clip)) _audio.Stop(first->Sound);
}

// Both switches have to be read before the first Apply, which writes both back: otherwise the
// defaults would be saved over the player's choice.
void SoundsManager::Initialize() {
  const core::SettingsVo& settings = _settings.GetSetting();
  _soundsSettings = {settings.Sounds, settings.Music};
  Apply();
}

void SoundsManager::SetSound(bool isOn) {
  _soundsSettings.Sounds = isOn;
  Apply();
}

void SoundsManager::SetMusic(bool isOn) {
  _soundsSettings.Music = isOn;
  Apply();
}

// A group that is off plays on at -80 decibels, an amplitude of 10^(-80/20) = 0.0001, so a loop
// needn't be started again when the switch goes back on.
void SoundsManager::Apply() {
  const auto decibels = [](bool isOn) { return isOn ? 0.0 : -80.0; };
  _audio.SetGroupVolume(_sounds.AudioMixerSound, decibels(_soundsSettings.Sounds));
  _audio.SetGroupVolume(_sounds.AudioMixerMusic, decibels(_soundsSettings.Music));
  _settings.GetSetting().Sounds = _soundsSettings.Sounds;
  _settings.GetSetting().Music = _soundsSettings.Music;
  _settings.Save();
}

// Only the picked node itself is tried as a button, not its parents. The first SoundButton among
// its children decides: a muted one leaves the press silent, without falling back to the common
// click.
void ButtonSounds::Tick() {
  if (!_stage.Pointers().HasPressed()) return;
  const auto* button = dynamic_cast<const Button*>(_stage.Pick(_stage.Pointers().Position()));
  if (!button || !button->IsInteractable()) return;
  for (const Node* child : button->Children()) {
    const auto* own = dynamic_cast<const SoundButton*>(child);
    if (!own) continue;
    if (!own->IsMuted()) _sounds.PlaySound(own->Track(), false);
    return;
  }
  _sounds.PlaySound("Button", false);
}

}  // namespace ui
