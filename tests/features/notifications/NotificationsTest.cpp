/*
 * Plays through the reminders a phone shows an absent player: what is planned when the game
 * pauses, when the window that proposes to switch them on appears, how the switches in the
 * settings depend on each other, and the key that opens the proposal in debug builds. The fixture
 * reads the plan from the engine between a pause and a resume, and changes the settings directly
 * through a reference.
 */
#include <gmock/gmock.h>

#include "core/ISettingsService.h"
#include "engine/Notifications.h"
#include "features/account/AccountSignals.h"
#include "features/economy/WorkingUnitContext.h"
#include "features/notifications/IEnablePushNotificationsService.h"
#include "features/notifications/NotificationSignals.h"
#include "features/profile/CareerSignals.h"
#include "settings/BuildSetting.h"
#include "tests/EveryPhone.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace {

class NotificationsPlayTest : public testing::Test {
 protected:
  const std::map<int, engine::Notification>& Due() { return _game.Get<engine::Notifications>().Due(); }
  // What would tell an absent player that his cats can carry no more.
  std::optional<engine::Notification> DueWhileAway() {
    constexpr int Id = 3;
    _game.Pause();
    std::optional<engine::Notification> due;
    // Copied before Resume(), which takes the entry out of the plan.
    if (Due().contains(Id)) due = Due().at(Id);
    _game.Resume();
    _game.Wait(0.2);
    EXPECT_FALSE(Due().contains(Id)) << "he is back";
    return due;
  }
  core::SettingsVo& Switches() { return _game.Get<core::ISettingsService>().GetSetting(); }

  GameDriver _game;
};

TEST_F(NotificationsPlayTest, WhoeverLeavesIsToldWhenHisCatsCanCarryNoMore) {
  EXPECT_FALSE(DueWhileAway()) << "nobody earns anything";
  _game.Get<economy::WorkingUnitContext>().ReplaceWorkingUnitsAmount(1);
  const auto first = DueWhileAway();
  ASSERT_TRUE(first);
  EXPECT_EQ(first->Title, "The piggy bank is full");
  // Full after 8 hours, 28,800 s. The clock has run on a little since the pause, hence the 2 s of
  // tolerance.
  EXPECT_NEAR(static_cast<double>(first->Time - _game.Clock().UnixMilliseconds()) / 1000, 8 * 3600, 2);
  _game.Wait(100);
  // Time is in milliseconds: 100 s later the reminder must have moved by more than 90 s.
  EXPECT_GT(DueWhileAway()->Time, first->Time + 90'000) << "counted from the last time";

  _game.Game()
      .Scenes()
      .FindContext("GameContext")
      ->Signals()
      .Fire<notifications::SignalTournamentStartNotification>();
  // at() throws if nothing is planned under 9, so a missing reminder fails the test too.
  EXPECT_EQ(Due().at(9).Text, "Guest pilot, your cats are warming up without you!");

  _game.Game().Project().Signals().Fire<account::SignalOnLogOut>();
  EXPECT_TRUE(Due().empty()) << "the next player has other cats";
  // Either switch alone is enough to keep the reminder away; each is put back before the next is
  // tried.
  for (bool core::StoredSettings::*off :
       {&core::StoredSettings::AllNotification, &core::StoredSettings::OfflineEarning}) {
    Switches().*off = false;
    EXPECT_FALSE(DueWhileAway());
    Switches().*off = true;
  }
}

TEST_F(NotificationsPlayTest, OnlyWhoWantsNoneIsAskedAndNotForever) {
  auto& proposals = _game.Get<notifications::IEnablePushNotificationsService>();
  const auto propose = [&] {
    proposals.ShowPushNotificationsProposal();
    _game.Wait(3);
    return _game.Sees("EnablePushNotificationsView");
  };
  EXPECT_FALSE(propose());
  Switches().AllNotification = false;
  // Good for the first three refusals only, as it expects no choice about showing the window
  // again.
  const auto refuse = [&] {
    EXPECT_FALSE(_game.Sees("showAgain"));
    _game.Tap("EnablePushNotificationsView.cancelButton");
    _game.Wait(0.3);
  };
  _game.Tap("Events");
  // Two proposals made away from home must lead to one window there.
  for (int spin = 0; spin < 2; ++spin) EXPECT_FALSE(propose()) << "it waits for the home screen";
  _game.Tap("Home");
  _game.WaitFor("EnablePushNotificationsView");
  refuse();
  _game.Wait(3);
  EXPECT_FALSE(_game.Sees("EnablePushNotificationsView")) << "asked twice";
  // Starts at 1 because the window was refused once above: after two more, the fourth proposal is
  // the one that offers showAgainToggle.
  for (int refusals = 1; refusals < 3; ++refusals) {
    ASSERT_TRUE(propose());
    refuse();
  }
  ASSERT_TRUE(propose());
  OnEveryPhone(_game,
               [this](const std::string& phone) { LookAt(_game, "EnablePushNotificationsView", phone); });
  _game.Tap("showAgainToggle");
  _game.Tap("EnablePushNotificationsView.agreeButton");
  _game.Wait(0.5);
  EXPECT_TRUE(_game.Sees("NotificationSettingsView"));
  _game.Tap("NotificationSettingsView.close");
  _game.Wait(0.3);
  EXPECT_TRUE(_game.Sees("CareerSettingsTabView"));
  _game.Tap("CareerView.close");
  EXPECT_FALSE(propose());
}

TEST_F(NotificationsPlayTest, TheFirstSwitchStandsForAll) {
  _game.Game().Stage().Window().resize(430, 932);
  _game.Game().Scenes().FindContext("GameContext")->Signals().Fire<profile::SignalOpenCareerSettingsTab>();
  _game.Wait(0.5);
  _game.Tap("Ui.Career.AllNotification");
  _game.Wait(0.5);
  // They are drawn above the career window's own.
  const auto press = [this](int row) {
    // The window on top owns the last eight buttons: of 10 in all, row 1 is #3. With fewer than
    // eight the unsigned subtraction would wrap.
    const size_t all = _game.FindAll("SliderSwitcherView.button").size();
    _game.Tap("SliderSwitcherView.button#" + std::to_string(all - 8 + static_cast<size_t>(row)));
    _game.Wait(0.4);
  };
  press(0);
  _game.Picture("question");
  _game.Tap("noButton");
  _game.Wait(0.3);
  EXPECT_TRUE(Switches().AllNotification);
  press(0);
  _game.Tap("yesButton");
  _game.Wait(0.3);
  EXPECT_FALSE(Due().empty()) << "what is planned, as tomorrow's quests, still comes";
  EXPECT_FALSE(Switches().AllNotification || Switches().OfflineEarning || Switches().GroupTournaments);
  // One switch turned on raises the first with it, but leaves the others as they are.
  press(1);
  EXPECT_TRUE(Switches().AllNotification && Switches().OfflineEarning);
  EXPECT_FALSE(Switches().GroupTournaments);
  press(1);
  EXPECT_FALSE(Switches().AllNotification) << "with the last one";
  press(0);
  EXPECT_TRUE(Switches().AllNotification && Switches().OfflineEarning && Switches().GroupTournaments);
  OnEveryPhone(_game, [this](const std::string& phone) { LookAt(_game, "NotificationSettingsView", phone); });
}

TEST(PushPromptKeyTest, AKeyOpensThePromptForDevelopersWhoAreNotWriting) {
  for (const auto build : {settings::EBuildType::Release, settings::EBuildType::Debug}) {
    const bool isDebug = build == settings::EBuildType::Debug;
    // The driver stops at the privacy policy, which leaves time to set the build type before the
    // home screen is there.
    GameDriver game(GameDriver::Waiting);
    game.Get<settings::BuildSetting>().BuildType = build;
    game.Tap("acceptPrivacyPolicy");
    game.WaitFor("HomeView");
    game.Type("p");
    game.Wait(0.5);
    EXPECT_EQ(game.Sees("EnablePushNotificationsView"), isDebug);
    if (!isDebug) continue;
    game.Tap("EnablePushNotificationsView.close");
    game.Wait(0.5);
    ui::OpenWindow(game.Game().Scenes().FindContext("GameContext")->Signals(), ui::WindowNames::LOGIN);
    game.WaitFor("LogInView");
    game.Wait(0.3);
    // With the field in focus the same key is text and must not open the prompt.
    game.Tap("LogInView.emailInputField");
    game.Type("p");
    game.Wait(0.5);
    EXPECT_FALSE(game.Sees("EnablePushNotificationsView"));
  }
}

}  // namespace
