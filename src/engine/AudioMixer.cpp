/*
 * Adds up the playing sounds into 16-bit stereo and keeps track of how far each one has got. Play,
 * Stop and the setters change the sounds and the group volumes, while Mix or Skip moves each sound
 * on and drops those that are over. Both go through AdvanceAll, so sounds end whether they are
 * heard or not. Both sides share _sounds and _groupVolumes, guarded by _mutex. Clips are read from
 * disk at their first use and then kept in _clips.
 */
#include "engine/AudioMixer.h"

#include <cstring>
#include <fstream>

#include "engine/Log.h"

namespace engine {

// Runs `advance` on every sound; those for which it says false are over.
template <class TAdvance>
void AudioMixer::AdvanceAll(TAdvance advance) {
  // Erasing gives the next entry, so the loop stays valid while sounds drop out. The caller must
  // hold _mutex.
  for (auto entry = _sounds.begin(); entry != _sounds.end();) {
    entry = advance(entry->second) ? std::next(entry) : _sounds.erase(entry);
  }
}

void AudioMixer::Mix(std::int16_t* samples, int count) {
  std::lock_guard lock(_mutex);
  // The count is in pairs of left and right, so the buffer holds twice as many values. Floats
  // leave room for loud moments: two samples of 30000 make 60000 here, and only the end result is
  // cut to 32767.
  _sum.assign(static_cast<size_t>(count) * 2, 0);
  AdvanceAll([this](Sound& sound) { return Add(sound, static_cast<float>(VolumeOf(sound)), _sum); });
  std::transform(_sum.begin(), _sum.end(), samples, [](float value) {
    return static_cast<std::int16_t>(std::clamp(value, -32768.0f, 32767.0f));
  });
}

void AudioMixer::Skip(double seconds) {
  std::lock_guard lock(_mutex);
  AdvanceAll([seconds](Sound& sound) {
    // Position counts the clip's own samples: half a second of a 24000 Hz clip is 0.5 * 0.5 *
    // 48000 = 12000.
    sound.Position += Step(sound) * seconds * Rate;
    return Wrap(sound);
  });
}

double AudioMixer::VolumeOf(const Sound& sound) const {
  const auto group = _groupVolumes.find(sound.Settings.Group);
  // A group whose volume was never set plays at full volume.
  return group == _groupVolumes.end() ? 1 : group->second;
}

// How far into the clip one sample of the mix goes.
double AudioMixer::Step(const Sound& sound) { return static_cast<double>(sound.Source->Rate) / Rate; }

// False when the sound is over.
bool AudioMixer::Wrap(Sound& sound) {
  const auto length = static_cast<double>(sound.Source->Count());
  if (sound.Position < length) return true;
  if (!sound.Settings.IsLooped) return false;
  // A remainder instead of one subtraction, as Skip may pass several rounds at once: 250 in a clip
  // of 100 goes on at 50. The length is never 0, since Read rejects empty clips.
  sound.Position = std::fmod(sound.Position, length);
  return true;
}

bool AudioMixer::Add(Sound& sound, float volume, std::vector<float>& sum) {
  const Clip& clip = *sound.Source;
  const double step = Step(sound);
  // A mono clip gives its one channel to both sides.
  const size_t right = clip.Channels == 2 ? 1 : 0;
  for (size_t i = 0; i < sum.size(); i += 2) {
    const auto index = static_cast<size_t>(sound.Position);
    // The last sample blends into the first when the sound loops, else into itself, so nothing
    // past the end is read.
    const size_t next = index + 1 < clip.Count() ? index + 1 : sound.Settings.IsLooped ? 0 : index;
    // At position 10.25 the result is three quarters of sample 10 and one quarter of sample 11.
    const auto share = static_cast<float>(sound.Position - static_cast<double>(index));
    const std::int16_t* from = &clip.Samples[index * static_cast<size_t>(clip.Channels)];
    const std::int16_t* to = &clip.Samples[next * static_cast<size_t>(clip.Channels)];
    sum[i] += volume * (from[0] * (1 - share) + to[0] * share);
    sum[i + 1] += volume * (from[right] * (1 - share) + to[right] * share);
    sound.Position += step;
    // What was added so far stays in the mix; the rest of the buffer gets nothing from this sound.
    if (!Wrap(sound)) return false;
  }
  return true;
}

int AudioMixer::Play(const std::string& clip, const SoundSettings& settings) {
  constexpr double Together = 0.04;  // in seconds; closer ones would only be louder
  // This comes before the lock, as it may read a file and Mix would have to wait for it.
  const auto source = Find(clip);
  if (!source) return 0;
  std::lock_guard lock(_mutex);
  for (const auto& [number, sound] : _sounds) {
    const bool isLooped = sound.Settings.IsLooped || settings.IsLooped;
    // The caller gets the number of the sound that already plays, and its own settings are
    // dropped. For a 44100 Hz clip this holds during the first 1764 samples.
    if (sound.Source == source && !isLooped && sound.Position < Together * source->Rate) return number;
  }
  // Numbers begin at 1, which leaves 0 for a clip that can't be played.
  _sounds[++_last] = {clip, source, settings};
  return _last;
}

void AudioMixer::Stop(int sound) {
  std::lock_guard lock(_mutex);
  _sounds.erase(sound);
}

void AudioMixer::SetLooped(int sound, bool isLooped) {
  std::lock_guard lock(_mutex);
  const auto found = _sounds.find(sound);
  if (found != _sounds.end()) found->second.Settings.IsLooped = isLooped;
}

bool AudioMixer::IsPlaying(int sound) const {
  std::lock_guard lock(_mutex);
  return _sounds.contains(sound);
}

double AudioMixer::Length(const std::string& clip) {
  const auto source = Find(clip);
  return source ? static_cast<double>(source->Count()) / source->Rate : 0;
}

void AudioMixer::SetGroupVolume(const std::string& group, double decibels) {
  std::lock_guard lock(_mutex);
  // -20 decibels make a factor of 0.1; from -80 down the group is wholly silent.
  _groupVolumes[group] = decibels <= -80 ? 0 : std::pow(10, decibels / 20);
}

std::shared_ptr<const AudioMixer::Clip> AudioMixer::Find(const std::string& name) {
  const auto found = _clips.find(name);
  if (found != _clips.end()) return found->second;
  std::shared_ptr<const Clip> clip;
  try {
    clip = std::make_shared<Clip>(Read(name));
  } catch (const std::exception& error) {
    Log::Error("[Audio] No sound \"" + name + "\": " + error.what());
  }
  // A failure is stored too, so a bad file is tried and logged only once.
  return _clips[name] = clip;
}

// A WAV file is a list of chunks, each with a name of four letters and its size.
AudioMixer::Clip AudioMixer::Read(const std::string& name) const {
  const auto path = _folder / (name + ".wav");
  std::ifstream file(path, std::ios::binary);
  if (!file) throw std::runtime_error("can't open " + path.string());
  std::string bytes(std::filesystem::file_size(path), '\0');
  file.read(bytes.data(), static_cast<std::streamsize>(bytes.size()));
  // A field that reaches past the end of the file reads as 0. Copying the bytes also works where
  // the place isn't aligned for T.
  const auto number = [&bytes]<class T>(size_t place, T) {
    T value{};
    if (place + sizeof(T) <= bytes.size()) std::memcpy(&value, &bytes[place], sizeof(T));
    return value;
  };

  Clip clip;
  size_t size = 0;
  // The file's own header takes the first twelve bytes. A chunk of odd size is followed by one
  // byte of padding: 5 bytes of content move on by 14.
  for (size_t place = 12; place + 8 <= bytes.size(); place += 8 + size + size % 2) {
    size = number(place + 4, std::uint32_t());
    const std::string_view chunk = std::string_view(bytes).substr(place, 4);
    if (chunk == "fmt ") {
      clip.Channels = number(place + 10, std::uint16_t());
      clip.Rate = static_cast<int>(number(place + 12, std::uint32_t()));
      const bool isPlain =
          number(place + 8, std::uint16_t()) == 1 && number(place + 22, std::uint16_t()) == 16;
      if (!isPlain || clip.Channels < 1 || clip.Channels > 2 || clip.Rate < 1) break;
    } else if (chunk == "data" && clip.Rate > 0) {
      const size_t frame = sizeof(std::int16_t) * static_cast<size_t>(clip.Channels);
      // The stated size is cut to the bytes that are there, and an incomplete last frame is
      // dropped: 10 bytes of stereo give 4 samples.
      clip.Samples.resize(std::min(size, bytes.size() - place - 8) / frame *
                          static_cast<size_t>(clip.Channels));
      if (clip.Samples.empty()) break;
      std::memcpy(clip.Samples.data(), &bytes[place + 8], clip.Samples.size() * sizeof(std::int16_t));
      return clip;
    }
  }
  throw std::runtime_error(path.string() + " is no 16-bit WAV file with one or two channels");
}

}  // namespace engine
