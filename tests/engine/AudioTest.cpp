#include "engine/Audio.h"

#include <gtest/gtest.h>

#include <QTemporaryDir>
#include <fstream>

#include "engine/FrameLoop.h"
#include "engine/SilentAudio.h"

namespace {

using engine::AudioMixer;
using Samples = std::vector<std::int16_t>;

// Takes the lowest bytes first, as WAV wants them; this relies on a little-endian machine and on a
// count of at most 4.
std::string Bytes(std::uint32_t value, size_t count) {
  return std::string(reinterpret_cast<const char*>(&value), count);
}

class AudioMixerTest : public testing::Test {
 protected:
  void Write(const std::string& name, const Samples& samples, std::uint32_t channels = 1,
             std::uint32_t rate = AudioMixer::Rate) {
    // Each sample has two bytes. With two channels, left and right take turns in the list, so it
    // holds both sides.
    const auto size = static_cast<std::uint32_t>(samples.size() * 2);
    std::ofstream(_folder / (name + ".wav"), std::ios::binary)
        << "RIFF" << Bytes(36 + size, 4) << "WAVEfmt " << Bytes(16, 4) << Bytes(1, 2) << Bytes(channels, 2)
        << Bytes(rate, 4) << Bytes(rate * channels * 2, 4) << Bytes(channels * 2, 2) << Bytes(16, 2) << "data"
        << Bytes(size, 4) << std::string(reinterpret_cast<const char*>(samples.data()), size);
  }
  // The next samples of the mix, those on the left.
  Samples Left(int count) { return Mix(count, 0); }
  // Takes samples just as Left does: calling one after the other gives later samples, not the
  // other side of the same ones.
  Samples Right(int count) { return Mix(count, 1); }

  const QTemporaryDir _temporary;
  const std::filesystem::path _folder = _temporary.path().toStdString();
  // Built last, because it needs the folder, which in turn needs the temporary directory above it.
  AudioMixer _mixer{_folder};

 private:
  Samples Mix(int count, size_t side) {
    Samples both(static_cast<size_t>(count) * 2), one;
    _mixer.Mix(both.data(), count);
    for (size_t i = side; i < both.size(); i += 2) one.push_back(both[i]);
    return one;
  }
};

TEST_F(AudioMixerTest, AddsUpSoundsAndRepeatsThoseThatLoop) {
  Write("steps", {100, 200, 300});
  Write("loud", {30000, 30000});
  Write("louder", {30000, 30000});
  Write("sides", {1, -1, 2, -2}, 2);
  const int loop = _mixer.Play("steps", {.IsLooped = true});
  EXPECT_EQ(Left(2), (Samples{100, 200}));
  const int once = _mixer.Play("steps");
  // The loop stands at its third sample when the second sound starts, so the sums are 300+100,
  // 100+200 and 200+300; after that the loop is alone.
  EXPECT_EQ(Left(5), (Samples{400, 300, 500, 300, 100}));
  EXPECT_FALSE(_mixer.IsPlaying(once));
  _mixer.SetLooped(loop, false);
  // The loop finishes its current round before it ends.
  EXPECT_EQ(Left(4), (Samples{200, 300, 0, 0}));
  EXPECT_FALSE(_mixer.IsPlaying(loop));

  _mixer.Play("loud");
  _mixer.Play("louder");
  // The sum of 60,000 is held at the largest sample value instead of wrapping round. Two names are
  // needed, as the same sound started twice would count once.
  EXPECT_EQ(Left(2), (Samples{32767, 32767}));
  _mixer.Play("sides");
  EXPECT_EQ(Right(2), (Samples{-1, -2}));
}

TEST_F(AudioMixerTest, EqualSoundsThatBeginTogetherAreHeardAsOne) {
  // A 25th of a second, the span within which equal sounds are merged. The file is twice as long,
  // so the first sound is still going when the next one starts outside that span.
  constexpr int Together = AudioMixer::Rate / 25;
  Write("box", Samples(2 * Together, 100));
  for (int i = 0; i < 12; ++i) _mixer.Play("box");
  EXPECT_EQ(Left(1), Samples{100});
  Left(Together);
  _mixer.Play("box");
  EXPECT_EQ(Left(1), Samples{200}) << "one after the other";
  _mixer.Play("box", {.IsLooped = true});
  // The looped sound starts just one sample after the last one but is not merged with it, since it
  // has to outlive it.
  EXPECT_EQ(Left(1), Samples{300}) << "it goes on when the other one ends";
}

TEST_F(AudioMixerTest, FollowsTheFilesRateAndTheGroupsVolume) {
  Write("slow", {0, 100, 200, 300}, 1, AudioMixer::Rate / 2);
  const int sound = _mixer.Play("slow", {.Group = "Sounds"});
  // At half the rate each sample covers two steps, and the one between is the average of its
  // neighbours.
  EXPECT_EQ(Left(3), (Samples{0, 50, 100}));
  _mixer.SetGroupVolume("Sounds", -80);
  EXPECT_EQ(Left(1), Samples{0});
  _mixer.SetGroupVolume("Sounds", 0);
  // The muted step stood at 150. A sound that paused while muted would give that now and not 200.
  EXPECT_EQ(Left(1), Samples{200}) << "it went on unheard";
  _mixer.Stop(sound);
  EXPECT_FALSE(_mixer.IsPlaying(sound));
}

TEST_F(AudioMixerTest, GoesOnWithoutFilesItCantUse) {
  Write("empty", {});
  Write("three", {1, 2, 3}, 3);
  // The format block claims a length far beyond the end of the file, which must not be followed.
  std::ofstream(_folder / "torn.wav") << "RIFF????WAVEfmt \xff\xff\xff\xff";
  for (const char* name : {"missing", "empty", "three", "torn"}) {
    // 0 means that nothing plays, and Stop accepts it.
    EXPECT_EQ(_mixer.Play(name), 0) << name;
    EXPECT_EQ(_mixer.Length(name), 0) << name;
  }
  _mixer.Stop(0);
  EXPECT_EQ(Left(1), Samples{0});
}

TEST(SilentAudioTest, KeepsTimeByTheGamesClock) {
  engine::ManualClock clock;
  engine::FrameLoop loop(clock);
  engine::SilentAudio audio(loop);
  const int music = audio.Play("MainSoundtrack", {.Group = "Music", .IsLooped = true});
  const int effect = audio.Play("Merge1");
  EXPECT_EQ(audio.Heard(), (std::vector<std::string>{"MainSoundtrack", "Merge1"}));
  const double length = audio.Length("Merge1");
  ASSERT_GT(length, 0);
  // Goes just past the end of the sound. The clock moves first and the frame takes over the new
  // time, so that Tick can see it.
  for (double time = 0; time <= length; time += 0.1) {
    EXPECT_TRUE(audio.IsPlaying(effect));
    clock.Advance(0.1);
    loop.RunFrame();
    audio.Tick();
  }
  EXPECT_FALSE(audio.IsPlaying(effect));
  EXPECT_TRUE(audio.IsPlaying(music));
  audio.SetGroupVolume("Music", -80);
  // The effect has ended and the music is muted. Played still lists both, as it keeps what was
  // started.
  EXPECT_TRUE(audio.Heard().empty());
  EXPECT_EQ(audio.Played, (std::vector<std::string>{"MainSoundtrack", "Merge1"}));
}

TEST(AudioTest, PlaysToTheEndWithOrWithoutSpeakers) {
  engine::Lifecycle lifecycle;
  engine::Audio audio(lifecycle);
  lifecycle.SetPaused(true);
  const int sound = audio.Play("Button");
  ASSERT_NE(sound, 0);
  std::this_thread::sleep_for(std::chrono::milliseconds(300));
  EXPECT_TRUE(audio.IsPlaying(sound)) << "nobody hears it in a pocket";
  lifecycle.SetPaused(false);
  // The limit keeps the test from hanging if the sound doesn't end.
  const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(30);
  while (audio.IsPlaying(sound) && std::chrono::steady_clock::now() < end) {
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
  }
  EXPECT_FALSE(audio.IsPlaying(sound));
}

}  // namespace
