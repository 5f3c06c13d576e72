#pragma once

#include "engine/ContentFolder.h"
#include "engine/IAudio.h"

namespace engine {

// The sounds that play now and what they add up to. Whoever pulls the samples decides how its time passes.
class AudioMixer : public IAudio {
 public:
  static constexpr int Rate = 48000;  // samples per second, each for the left and the right

  explicit AudioMixer(std::filesystem::path folder = ContentFolder() / "sounds")
      : _folder(std::move(folder)) {}

  // Fills samples, left and right in turn, and moves on by as much time.
  void Mix(std::int16_t* samples, int count);
  // Moves on without a sound.
  void Skip(double seconds);
  // In seconds; 0 when there is no such file.
  double Length(const std::string& clip);

  int Play(const std::string& clip, const SoundSettings& settings = {}) override;
  void Stop(int sound) override;
  void SetLooped(int sound, bool isLooped) override;
  bool IsPlaying(int sound) const override;
  void SetGroupVolume(const std::string& group, double decibels) override;

 protected:
  struct Clip {
    std::vector<std::int16_t> Samples;
    int Channels = 1;
    int Rate = 0;

    size_t Count() const { return Samples.size() / static_cast<size_t>(Channels); }
  };
  struct Sound {
    std::string Name;
    std::shared_ptr<const Clip> Source;
    SoundSettings Settings;
    double Position = 0;  // in the clip's samples
  };

  double VolumeOf(const Sound& sound) const;

  // The main thread changes the sounds, the thread that pulls the samples moves them on.
  mutable std::mutex _mutex;
  std::map<int, Sound> _sounds;                 // in the order they were started
  std::map<std::string, double> _groupVolumes;  // as factors

 private:
  Clip Read(const std::string& name) const;
  std::shared_ptr<const Clip> Find(const std::string& name);
  template <class TAdvance>
  void AdvanceAll(TAdvance advance);
  static double Step(const Sound& sound);
  static bool Wrap(Sound& sound);
  static bool Add(Sound& sound, float volume, std::vector<float>& sum);

  const std::filesystem::path _folder;
  std::map<std::string, std::shared_ptr<const Clip>> _clips;  // nothing for a file that can't be read
  std::vector<float> _sum;
  int _last = 0;
};

}  // namespace engine
