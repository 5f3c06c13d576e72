/*
 * Checks which clips are heard after sounds are started, stopped, muted or switched off by the
 * player. Time passes only when a test calls Wait, which moves the manual clock that the frame
 * loop runs on. The pool and the manager under test work on the same audio object, so the effect
 * of one is seen on sounds started through the other. Settings go to a temporary folder, from
 * which a test can load them back.
 */
#include <gtest/gtest.h>

#include <QTemporaryDir>

#include "core/DataService.h"
#include "core/SettingsService.h"
#include "engine/FrameLoop.h"
#include "engine/RecordingDevice.h"
#include "engine/SilentAudio.h"
#include "settings/Assets.h"
#include "ui/VibrationService.h"
#include "ui/sound/SoundCall.h"
#include "ui/sound/SoundServices.h"

namespace {

using Clips = std::vector<std::string>;

class SoundTest : public testing::Test {
 protected:
  // The clock moves first, so the frame and the audio tick both see the new time. The whole span
  // is one frame; a test that needs finer steps calls this repeatedly.
  void Wait(double seconds) {
    _clock.Advance(seconds);
    _loop.RunFrame();
    _audio.Tick();
  }

  // The order of the members matters: later ones are constructed from earlier ones and destroyed
  // before them.
  engine::ManualClock _clock;
  engine::FrameLoop _loop{_clock};
  engine::SilentAudio _audio{_loop};
  const ui::SoundsDatabase _database = settings::Load<ui::SoundsDatabase>();
  core::Random _random{7};
  ui::SoundsPoolsPoolManager _sounds{_database, _audio, _random};

  QTemporaryDir _folder;
  engine::Preferences _store{_folder.path().toStdString()};
  core::DataService _preferences{_store};
  core::SettingsVo _switches;
  core::SettingsService _settings{_switches, _preferences};
};

TEST_F(SoundTest, EveryNamedSoundHasItsClip) {
  for (const auto* files : {&_database.SFX, &_database.Soundtracks}) {
    for (const ui::AudioFile& file : *files) EXPECT_GT(_audio.Length(file.Clip), 0) << file.Name;
  }
}

TEST_F(SoundTest, StopsTheSoundThatWasStartedFirst) {
  _sounds.PlayMusic("MainSoundtrack", true);
  _sounds.PlaySound("Earning", true);
  _sounds.PlaySound("Reward", true);
  _sounds.PlaySound("Earning", true);
  _sounds.StopSound("Earning");
  // Earning was started before and after Reward. The earlier one is stopped, so the one that is
  // left comes behind Reward.
  EXPECT_EQ(_audio.Heard(), (Clips{"MainSoundtrack", "Reward", "Earning"}));
  _sounds.StopMusic("MainSoundtrack");
  _sounds.StopSound("Dice1");
  EXPECT_EQ(_audio.Heard(), (Clips{"Reward", "Earning"}));
  _sounds.StopAll();
  EXPECT_EQ(_audio.Heard(), Clips{});
}

TEST_F(SoundTest, AMutedCallStartsNothingButStillStops) {
  ui::SoundCall call{_sounds};
  call.Tempestloop("Thunder");
  call.Tempest("Earning");
  // Two seconds in ten frames: the single Earning has run out by then, while the looped Thunder is
  // still heard.
  for (int i = 0; i < 10; ++i) Wait(0.2);
  EXPECT_EQ(_audio.Heard(), Clips{"Thunder"});
  call.SetMute(true);
  call.Tempest("Earning");
  call.Tempestloop("Earning");
  EXPECT_EQ(_audio.Heard(), Clips{"Thunder"});
  call.StopSound("Thunder");
  EXPECT_EQ(_audio.Heard(), Clips{});
}

TEST_F(SoundTest, ALoopThatEndsPlaysItsClipOut) {
  const double length = _audio.Length("Earning");
  _sounds.PlaySound("Earning", true);
  // This lands halfway through the second pass. Once the loop is stopped, half a length is left to
  // play, which the later wait of a full length covers.
  Wait(length * 1.5);
  _sounds.StopLoop("Earning");
  EXPECT_EQ(_audio.Heard(), Clips{"Earning"});
  Wait(length);
  EXPECT_EQ(_audio.Heard(), Clips{});
}

TEST_F(SoundTest, RefusesNamesThatDoNotExist) {
  EXPECT_THROW(_sounds.PlaySound("MainSoundtrack", false), std::runtime_error) << "that is music";
  EXPECT_THROW(_sounds.StopMusic("Earning"), std::runtime_error);
  EXPECT_EQ(_audio.Played, Clips{});
}

TEST_F(SoundTest, ChancePicksEverySound) {
  for (int i = 0; i < 50; ++i) _sounds.PlayRandomSound({"Merge1", "Merge2"});
  const std::set<std::string> played(_audio.Played.begin(), _audio.Played.end());
  EXPECT_EQ(played, (std::set<std::string>{"Merge1", "Merge2"}));
}

TEST_F(SoundTest, ThePlayersSwitchesSilenceEachGroupAndAreSaved) {
  _switches.SetDefault();
  _switches.Music = false;
  ui::SoundsManager manager(_database, _audio, _settings);
  manager.Initialize();
  _sounds.PlayMusic("MainSoundtrack", true);
  _sounds.PlaySound("Earning", true);
  EXPECT_EQ(_audio.Heard(), Clips{"Earning"});
  // The soundtrack was started while music was off, and is heard now without being started again.
  manager.SetMusic(true);
  manager.SetSound(false);
  EXPECT_EQ(_audio.Heard(), Clips{"MainSoundtrack"});

  // Wiping the values first proves that what is read below comes from the store.
  _switches = {};
  _settings.Load();
  EXPECT_TRUE(_switches.Music);
  EXPECT_FALSE(_switches.Sounds);
}

TEST_F(SoundTest, VibratesOnlyWhileThePlayerWantsIt) {
  engine::RecordingDevice device;
  const ui::VibrationSettingsDatabase durations{{30, 200}};
  ui::VibrationService vibration(durations, _settings, device);
  vibration.Initialize();
  vibration.StartVibration(ui::EVibrationType::Long);
  EXPECT_EQ(device.Vibrations, std::vector<int>{});
  vibration.ActivateVibration(true);
  vibration.StartVibration(ui::EVibrationType::Long);
  vibration.StartVibration(ui::EVibrationType::Short);
  EXPECT_EQ(device.Vibrations, (std::vector<int>{200, 30}));
}

}  // namespace
