#pragma once

#include <string>
#include <vector>

namespace ui {

// Plays sounds by their names in SoundsDatabase; one that isn't there throws std::runtime_error.
class ISoundsPoolManager {
 public:
  virtual ~ISoundsPoolManager() = default;

  // One of them, whichever chance picks.
  virtual void PlayRandomSound(const std::vector<std::string>& clips) = 0;
  virtual void PlaySound(const std::string& clipName, bool loop = false) = 0;
  virtual void PlayMusic(const std::string& musicName, bool loop = true) = 0;
  // Each ends the one that was started first, if any plays.
  virtual void StopSound(const std::string& clipName) = 0;
  virtual void StopMusic(const std::string& musicName) = 0;
  // The sound plays to its end.
  virtual void StopLoop(const std::string& clipName) = 0;
  virtual void StopAll() = 0;
};

}  // namespace ui
