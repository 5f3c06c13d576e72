/*
 * Tests when rewarded videos are offered and what they bring. A table of switches gives the ads
 * state, a scripted network stands in for the video provider, and a hand-driven clock lets the
 * motion check look at the phone at known moments. The services share their results through
 * AdvertisementContext, so most checks read the state there or set it directly. The last test
 * turns ad place names into analytics events.
 */
#include <gmock/gmock.h>

#include "engine/RecordingDevice.h"
#include "features/ads/AdPlace.h"
#include "features/ads/inside/AcceleratorService.h"
#include "features/ads/inside/AdsService.h"
#include "features/ads/inside/IronSourceService.h"
#include "features/quests/inside/GameEventManager.h"
#include "features/tutorial/TutorialSignals.h"
#include "tests/core/MemoryData.h"

using namespace ads;

namespace {

// Active and Ready must both be on and Block must not be on; a missing Block or Offer counts as
// off. The last row shows that Offer wins over the others: it gives OfferActive although Active is
// off and Block is on.
TEST(AdsServiceTest, AVideoNeedsAllSwitchesUnlessTheAdsAreBoughtAway) {
  // Absent means that the context never got the value, which is a different case from Off.
  enum Switch { Absent, Off, On };
  const struct {
    Switch Active, Ready, Block, Offer;
    EAdsState State;
  } cases[] = {
      {Absent, Absent, Absent, Absent, EAdsState::NotActive},
      {On, On, Absent, Absent, EAdsState::Active},
      {On, On, Off, Off, EAdsState::Active},
      {On, On, On, Off, EAdsState::NotActive},
      {Off, On, Off, Off, EAdsState::NotActive},
      {On, Off, Off, Off, EAdsState::NotActive},
      {Off, Absent, On, On, EAdsState::OfferActive},
  };
  for (const auto& [active, ready, block, offer, state] : cases) {
    engine::SignalBus bus;
    AdvertisementContext ads;
    if (active != Absent) ads.ReplaceAdsActive(active == On);
    if (ready != Absent) ads.ReplaceAdsReady(ready == On);
    if (block != Absent) ads.ReplaceAdsBlock(block == On);
    if (offer != Absent) ads.ReplaceAdsOffer(offer == On);
    AdsService(bus, ads).RefreshAdsState();
    EXPECT_EQ(ads.AdsState().Value, state) << active << ready << block << offer;
  }
}

// Showing a video only counts it. It ends when the test calls Rewarded, so a test may also leave a
// video without any reward.
struct ScriptedNetwork : IVideoNetwork {
  void Start(const std::string&) override { Started.Call(); }
  bool HasVideo() const override { return IsStocked; }
  void LoadVideo() override { ++Loads; }
  void ShowVideo() override { ++Shown; }
  bool IsPlaying() const override { return false; }

  bool IsStocked = true;
  int Loads = 0;
  int Shown = 0;
};

class IronSourceServiceTest : public testing::Test {
 protected:
  IronSourceServiceTest() {
    _bus.Declare<SignalGetAdsOffer>();
    _subscription = _bus.Subscribe<SignalGetAdsOffer>([this](const SignalGetAdsOffer&) { ++_offers; });
    _settings.advertisementsData.push_back({.Type = _settings.advertisementType});
    // Level 15 is the lowest that the offer test counts; at 14 its videos don't bring the offer
    // nearer.
    _player.ReplacePlayerLevel(15);
    _ads.ReplaceAdsActive(true);
    _ads.ReplaceAdsState(EAdsState::Active);
    // Comes after the settings, level and state are in place. It already loads the first video,
    // which is why the tests start with Loads at 1.
    _service.Initialize();
  }
  void Show(const std::string& name) {
    _service.ShowRewardedAd([this, name] { _news.push_back(name); },
                            [this, name] { _news.push_back(name + " failed"); });
  }

  // The order matters: _service is built from the members above it, and _counters from _data.
  // _subscription comes last, so it is destroyed before what its handler uses.
  engine::SignalBus _bus;
  ScriptedNetwork _network;
  AdvertisementContext _ads;
  profile::PlayerProfileContext _player;
  progress::CommandContext _commands;
  MemoryData _data;
  quests::GameEventManager _counters{_data};
  AdvertisementSettingsDatabase _settings;
  IronSourceService _service{_bus, _network, _ads, _player, _commands, _counters, _settings};
  int _offers = 0;
  std::vector<std::string> _news;
  engine::Subscription _subscription;
};

TEST_F(IronSourceServiceTest, EachVideoRewardsOnceAndTheNextIsFetched) {
  EXPECT_EQ(_network.Loads, 1);
  Show("closed early");
  Show("watched");
  EXPECT_THAT(_news, testing::IsEmpty());
  _network.Rewarded.Call();
  // The second reward has no show left to pay for. The video closed early stays without news,
  // neither rewarded nor failed.
  _network.Rewarded.Call();
  EXPECT_THAT(_news, testing::ElementsAre("watched"));
  EXPECT_EQ(_network.Loads, 3);

  _network.IsStocked = false;
  Show("none");
  EXPECT_EQ(_news.back(), "none failed");
  // A show without stock fails at once, isn't counted as shown, and asks for another video.
  EXPECT_EQ(_network.Loads, 4);
  EXPECT_EQ(_network.Shown, 2);
}

TEST_F(IronSourceServiceTest, EveryThirdVideoBringsTheOfferToWhoeverPlaysForLong) {
  const auto watch = [this](int times) {
    while (times-- > 0) _network.Rewarded.Call();
  };
  // These two count. The five at level 14 and the five during OfferActive don't, so the single one
  // later is the third, and three more bring the second offer.
  watch(2);
  _player.ReplacePlayerLevel(14);
  watch(5);
  _player.ReplacePlayerLevel(15);
  _ads.ReplaceAdsState(EAdsState::OfferActive);
  watch(5);
  _ads.ReplaceAdsState(EAdsState::Active);
  EXPECT_EQ(_offers, 0);
  watch(1);
  EXPECT_EQ(_offers, 1);
  watch(3);
  EXPECT_EQ(_offers, 2);
}

// A phone that is moved by this much between the two looks.
TEST(AcceleratorServiceTest, APhoneThatLiesStillGetsNoVideos) {
  // Acceleration and Turn are added to the motion between two looks. Both must reach their
  // threshold: 0.5 with 10 is enough, 0.5 with 9 or 0.4 with 10 is not. Without thresholds nothing
  // is blocked.
  struct Case {
    double Acceleration, Turn;
    AcceleratorSettingVo Least;
    bool IsBlocked;
  };
  const Case cases[] = {
      {0, 0, {}, false},
      {0, 0, {.AcceleratorTreshold = 0.5F, .GyroTreshold = 10}, true},
      {0.5, 10, {.AcceleratorTreshold = 0.5F, .GyroTreshold = 10}, false},
      {0.5, 9, {.AcceleratorTreshold = 0.5F, .GyroTreshold = 10}, true},
      {0.4, 10, {.AcceleratorTreshold = 0.5F, .GyroTreshold = 10}, true},
  };
  for (const Case& phone : cases) {
    SCOPED_TRACE(testing::Message() << phone.Acceleration << " " << phone.Turn);
    engine::ManualClock clock;
    engine::FrameLoop loop(clock);
    engine::Timers timers(loop);
    engine::SignalBus bus;
    bus.Declare<tutorial::SignalPlayerTouch>();
    engine::RecordingDevice device;
    AdvertisementContext ads;
    AcceleratorSettingsDatabase settings{phone.Least};
    settings.AcceleratorSetting.TimerDuration = 1;
    AcceleratorService service(bus, device, timers, settings, ads);
    const auto wait = [&](double seconds) {
      // Steps of 0.25 are exact in binary, so a wait of 1 is four frames and ends right at the
      // timer's duration.
      for (double left = seconds; left > 0; left -= 0.25) {
        clock.Advance(0.25);
        loop.RunFrame();
        timers.RunTimers();
      }
    };
    const auto move = [&] {
      device.GivenMotion.Acceleration[0] += phone.Acceleration;
      device.GivenMotion.Attitude[1] += phone.Turn;
    };

    service.Initialize();
    move();
    // Videos are blocked from Initialize until the first look, whatever the thresholds are.
    EXPECT_TRUE(ads.AdsBlock().Value) << "nobody has looked yet";
    wait(1);
    EXPECT_EQ(ads.AdsBlock().Value, phone.IsBlocked);

    // The first touch is the last time that anyone looks.
    bus.Fire<tutorial::SignalPlayerTouch>();
    wait(0.5);
    // The second touch must not put off the look, which is due one second after the first. The
    // phone hasn't moved since the last look, so even the one that passed gets blocked.
    bus.Fire<tutorial::SignalPlayerTouch>();
    wait(0.5);
    EXPECT_EQ(ads.AdsBlock().Value, phone.Least.GyroTreshold > 0);
    // Enough movement to unblock the third phone if anyone still looked.
    move();
    wait(2);
    EXPECT_EQ(ads.AdsBlock().Value, phone.Least.GyroTreshold > 0);
  }
}

// Two words become a name and a value, one word stays a plain string, and three are refused with
// an exception.
TEST(AdPlaceTest, AnalyticsTakeTwoWordsAsAPair) {
  EXPECT_EQ(std::get<net::EventParameters>(AdPlace::MewBonus.GetEvent()),
            (net::EventParameters{{"game", "ufo"}}));
  EXPECT_EQ(std::get<std::string>(AdPlace("shop").GetEvent()), "shop");
  EXPECT_THROW(AdPlace("a.b.c").GetEvent(), std::invalid_argument);
}

}  // namespace
