#pragma once

#include <string>

namespace engine {

struct SoundSettings {
  std::string Group = {};  // of the mixer, by a name of one's own choice
  bool IsLooped = false;
};

// Plays the files of content/sounds, named without folder and ending. Each start gets a number, by which the
// sound can be changed while it plays; later, its number does nothing. Equal ones that begin at once are one.
class IAudio {
 public:
  virtual ~IAudio() = default;

  // 0 when there is no such file, which is logged.
  virtual int Play(const std::string& clip, const SoundSettings& settings = {}) = 0;
  virtual void Stop(int sound) = 0;
  // A sound that no longer loops plays to the end of its clip.
  virtual void SetLooped(int sound, bool isLooped) = 0;

  virtual bool IsPlaying(int sound) const = 0;

  // In decibels: 0 leaves the group's sounds as they are, -80 silences them.
  virtual void SetGroupVolume(const std::string& group, double decibels) = 0;
};

}  // namespace engine
