/*
 * Checks which windows open by themselves when a player comes back, and that the request for stars
 * is made once. ComeBack sets the profile, moves the clock, restarts the game and closes what
 * appears while writing it down. A test calls it several times on the same game, so the windows
 * seen, the days gone and the switches tapped add up, and the order of the calls matters.
 */
#include <gmock/gmock.h>

#include "engine/RecordingDevice.h"
#include "features/community/IReviewService.h"
#include "features/profile/PlayerProfileContext.h"
#include "settings/UrlSettings.h"
#include "tests/EveryPhone.h"
#include "ui/WindowSignals.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class CommunityPlayTest : public testing::Test {
 protected:
  // Comes back after some days with a cat of this level, and taps so often on "Don't show this again". What
  // opens by itself is the answer, in its order.
  std::vector<std::string> ComeBack(int days, int bestCat = 30, int taps = 0) {
    _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(bestCat).ReplacePlayerLevel(5);
    _game.Pause();
    _game.Resume();
    _game.Clock().Advance(days * 86400.0);
    _game.Restart();
    std::vector<std::string> windows;
    // Twenty looks, half a second apart, because the windows come one after another. Each is
    // closed in the round it is met, or the next round would list it again.
    for (int i = 0; i < 20; ++i) {
      _game.Wait(0.5);
      if (_game.Sees(Boss)) {
        windows.push_back(Boss);
        ui::BackWindow(_game.Get<engine::SignalBus>());
        continue;
      }
      for (const char* window : {"GameAppsAdView", "ChannelAdView", "ContentUnlockedView"}) {
        if (!_game.Sees(window)) continue;
        Look(window);
        // An unlocked window may come in between. It is looked at and closed, but left out of the
        // answer and of the taps.
        if (window != std::string("ContentUnlockedView")) {
          windows.push_back(window);
          for (int tap = 0; tap < taps; ++tap) _game.Tap("SliderSwitcherView.button");
        }
        // Of the three names just ContentUnlockedView has an o as its second letter, and its
        // button is called close instead of closeButton.
        _game.Tap(std::string(window) + (window[1] == 'o' ? ".close" : ".closeButton"));
      }
    }
    return windows;
  }
  void Look(const std::string& window) {
    InEveryLanguage(_game, [&](const std::string& language) { LookAt(_game, window, language); });
  }
  // He waits for whoever has so good a cat.
  static constexpr const char* Boss = "LevelLocationConfirmView";
  std::vector<std::string>& Links() { return _game.Get<engine::RecordingDevice>().OpenedLinks; }

  GameDriver _game;
};

TEST_F(CommunityPlayTest, OurOtherGamesAndChannelsAreMentionedNowAndThen) {
  EXPECT_THAT(ComeBack(0, 5), IsEmpty()) << "first comes the game";
  EXPECT_THAT(ComeBack(0), ElementsAre(Boss, "GameAppsAdView"));
  // The first day holds three mentions, one of the games and two of channels. Then there is quiet
  // until enough days have passed, and the games are first again.
  for (int channel = 0; channel < 2; ++channel) EXPECT_THAT(ComeBack(0), ElementsAre(Boss, "ChannelAdView"));
  EXPECT_THAT(ComeBack(1), ElementsAre(Boss));
  EXPECT_THAT(ComeBack(7), ElementsAre(Boss, "GameAppsAdView"));
}

TEST_F(CommunityPlayTest, WhoWantsNoMoreOfThemIsLeftInPeaceUntilHeChangesHisMind) {
  EXPECT_THAT(ComeBack(0, 30, 1), ElementsAre(Boss, "GameAppsAdView"));
  EXPECT_THAT(ComeBack(0, 30, 1), ElementsAre(Boss, "ChannelAdView"));
  // Two taps switch it on and off again, so this channel stays allowed. It is the one that returns
  // after 20 days, and once it is switched off too, nothing is left to show.
  EXPECT_THAT(ComeBack(0, 30, 2), ElementsAre(Boss, "ChannelAdView"));
  EXPECT_THAT(ComeBack(1), ElementsAre(Boss));
  EXPECT_THAT(ComeBack(20, 30, 1), ElementsAre(Boss, "ChannelAdView")) << "the last one";
  EXPECT_THAT(ComeBack(20), ElementsAre(Boss));
}

TEST_F(CommunityPlayTest, WhoWasAskedForStarsIsLeftInPeace) {
  auto& review = _game.Get<community::IReviewService>();
  review.StartReviewSuggestion();
  _game.Wait(1);
  // The question doesn't come at once: it is still away after one second and has five more to
  // appear.
  EXPECT_FALSE(_game.Sees("RateUsView"));
  ASSERT_TRUE(_game.WaitFor("RateUsView", 5));
  Look("RateUsView");
  _game.Tap("RateUsView.accept");
  EXPECT_THAT(Links(), ElementsAre(_game.Get<settings::UrlSettings>().ApplicationLink +
                                   settings::ApplicationIdentifier));
  _game.WaitForEnd("RateUsView");
  // The same request a second time must stay without a window.
  review.StartReviewSuggestion();
  _game.Wait(5);
  EXPECT_FALSE(_game.Sees("RateUsView"));
}

}  // namespace
