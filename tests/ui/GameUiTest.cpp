/*
 * Plays the game scene through its windows, with no startup before it, and checks what the player
 * sees, hears and can touch. The fixture loads the scene and keeps the scope of its context; tests
 * fire signals on that scope's bus, let time pass through the driver, tap views by name and then
 * ask for the current window, texts, opacity or sounds. Much of it concerns order: which popup
 * covers which, what is queued and what is dropped. The last test drives a game of its own, whose
 * server is silent, and opens each window in turn.
 */
#include <gmock/gmock.h>

#include <QQuickItem>

#include "core/StartupSignals.h"
#include "core/StringExtensions.h"
#include "engine/RecordingDevice.h"
#include "engine/SilentAudio.h"
#include "features/tutorial/TutorialContext.h"
#include "features/tutorial/TutorialSignals.h"
#include "net/NetSignals.h"
#include "session/view/WaitingController.h"
#include "settings/GameSettingsDatabase.h"
#include "tests/GameDriver.h"
#include "tests/ui/Readable.h"
#include "ui/GamePlaySettings.h"
#include "ui/IPopUpQueueService.h"
#include "ui/IUiFilterService.h"
#include "ui/NotificationSignals.h"
#include "ui/PopupSignals.h"
#include "ui/Popups.h"
#include "ui/WindowSignals.h"
#include "ui/localization/ILocalization.h"
#include "ui/sound/SoundButton.h"
#include "ui/theme/Theme.h"

namespace {

using testing::ElementsAre, testing::IsEmpty;

// The game scene without its start.
class GameUiTest : public testing::Test {
 protected:
  GameUiTest() {
    // The scope becomes known only when the scene's callback runs. The wait gives it the frames to
    // do so, since Bus and Current use the pointer without a check.
    _game.Game().Scenes().Load("GameScene", engine::ESceneMode::Single, [this] {
      _game.Game().Scenes().RunContext("GameContext");
      _scope = _game.Game().Scenes().FindContext("GameContext");
    });
    _game.Wait(0.1);
  }

  engine::SignalBus& Bus() { return _scope->Signals(); }
  // The view doesn't own its characters, so turn it into a string to keep the name beyond the next
  // change of window.
  std::string_view Current() { return _scope->Get<ui::IWindowState>().CurrentWindowName(); }

  GameDriver _game{GameDriver::Waiting};
  engine::Scope* _scope = nullptr;
};

TEST_F(GameUiTest, CongratulatesOnAReward) {
  EXPECT_EQ(Current(), "Home");
  ui::OpenWindow<ui::CongratulationWindow>(Bus());
  Bus().Fire(ui::SignalRewardClaim{"Coin", "+1,240"});
  _game.Wait(0.5);
  EXPECT_EQ(_game.Text("CongratulationView.rewardText"), "+1,240");
  _game.Picture("reward");
  _game.Tap("CongratulationView.close");
  EXPECT_EQ(Current(), "Home");
  EXPECT_FALSE(_game.Sees("CongratulationView"));
}

TEST_F(GameUiTest, AsksAndCallsBack) {
  for (const bool isAgreed : {true, false}) {
    // Empty until the callback runs, so a question that was never answered differs from one
    // answered with no.
    std::optional<bool> answer;
    Bus().Fire(ui::SignalConfirmation{[&](bool value) { answer = value; }, "Ui.ConfirmPurchase.Header.Unit"});
    _game.Wait(0.3);
    _game.Picture("question");
    _game.Tap(isAgreed ? "yesButton" : "noButton");
    EXPECT_EQ(answer, isAgreed);
    EXPECT_EQ(Current(), "Home");
  }
}

TEST_F(GameUiTest, EveryButtonIsHeardInItsOwnWay) {
  // Forgets earlier sounds, taps, and returns a copy of what was played, so each expectation sees
  // the sounds of one tap.
  const auto heard = [&](const std::string& button) {
    auto& played = _game.Get<engine::SilentAudio>().Played;
    played.clear();
    _game.Tap(button);
    return played;
  };
  Bus().Fire(ui::SignalConfirmation{[](bool) {}, "Ui.ConfirmPurchase.Header.Unit"});
  _game.Wait(0.3);
  auto* no = dynamic_cast<ui::Button*>(_game.Find("noButton"));
  ASSERT_TRUE(no);
  // The disabled button is tried first: its tap does nothing, so the question stays open for the
  // yes button after it.
  no->SetInteractable(false);
  EXPECT_THAT(heard("noButton"), IsEmpty());
  EXPECT_THAT(heard("yesButton"), ElementsAre("Button"));
  EXPECT_THAT(heard("HudTabView.openButton"), ElementsAre("Tab"));

  ui::SoundButton* own = nullptr;
  // The sound belongs to a child of the button, so the first child of that type is looked for.
  for (ui::Node* child : _game.Find("HudTabView.openButton")->Children()) {
    if (!own) own = dynamic_cast<ui::SoundButton*>(child);
  }
  ASSERT_TRUE(own);
  own->SetMute(true);
  EXPECT_THAT(heard("HudTabView.openButton"), IsEmpty());
}

TEST_F(GameUiTest, TellsOfErrors) {
  Bus().Fire(core::SignalError{core::ErrorType::Error, "Error.UnknownError"});
  // Fired while the first error is still on top, so its text takes the place of the first one. A
  // single tap on ok then leads home. Compare the test below, where a covered error keeps its
  // text.
  Bus().Fire(core::SignalError{core::ErrorType::Error, "Error.NickTooShort", {"3"}});
  _game.Wait(0.3);
  EXPECT_EQ(_game.Text("ErrorMessageView.message"), "Name too short: use at least 3 characters");
  EXPECT_FALSE(_game.Sees("urlButton"));
  _game.Tap("ErrorMessageView.ok");
  EXPECT_EQ(Current(), "Home");

  Bus().Fire(
      core::SignalError{.MessageKey = "Error.UnknownError",
                        .Url = core::ErrorMessageUrlVo{"https://help", "We can help you:", "Write to us"}});
  _game.Wait(0.3);
  EXPECT_EQ(_game.Text("urlSignature"), "We can help you:");
  _game.Picture("link");
  // The link's button is found by the caption that came with the signal.
  _game.Tap("Write to us");
  EXPECT_EQ(_game.Get<engine::RecordingDevice>().OpenedLinks, std::vector<std::string>{"https://help"});
}

TEST_F(GameUiTest, AnErrorThatComesWhileTheLastOneIsCoveredIsReadAfterIt) {
  const auto tell = [this](const std::string& size) {
    Bus().Fire(core::SignalError{core::ErrorType::Error, "Error.NickTooShort", {size}});
  };
  tell("3");
  ui::OpenWindow<ui::CongratulationWindow>(Bus());
  // The error about 3 now lies below the congratulation, so this one may neither replace its text
  // nor come up over the window.
  tell("4");
  EXPECT_EQ(Current(), "Congratulation");
  // Uncovers the error about 3. Its ok leads to the one about 4, and the second ok leads home.
  ui::BackWindow(Bus());
  for (const char* size : {"3", "4"}) {
    _game.Wait(0.3);
    EXPECT_EQ(_game.Text("ErrorMessageView.message"),
              core::Format("Name too short: use at least {0} characters", {size}));
    _game.Tap("ErrorMessageView.ok");
  }
  EXPECT_EQ(Current(), "Home");
}

TEST_F(GameUiTest, TakesTouchesForWhatLiesBelowAPopupUntilItGoes) {
  std::optional<bool> answer;
  Bus().Fire(ui::SignalConfirmation{[&](bool value) { answer = value; }, "Ui.ConfirmPurchase.Header.Unit"});
  ui::OpenWindow<ui::CongratulationWindow>(Bus());
  _game.Wait(0.3);
  // A point near the corner, away from the buttons, still belongs to the popup, so touches don't
  // fall through to the question below.
  EXPECT_EQ(_game.Game().Stage().Pick({5, 5}), _game.Find("CongratulationView"));
  ui::BackWindow(Bus());
  // Much shorter than the fade: the upper popup can still be seen, but it must no longer catch the
  // tap meant for the yes button.
  _game.Wait(0.02);
  _game.Tap("yesButton");
  EXPECT_EQ(answer, true) << "the popup above is still fading";
}

TEST_F(GameUiTest, AQuickReplyLeavesThePopupInSight) {
  Bus().Fire(ui::SignalConfirmation{{}, "Ui.ConfirmPurchase.Header.Unit"});
  _game.Wait(0.5);
  // The item is kept to read its opacity later, when the popup is covered and faded out.
  const QQuickItem* popup = _game.Find("ConfirmView")->Item();
  Bus().Fire(ui::SignalOpenWaiting{});
  _game.Wait(0.25);
  EXPECT_EQ(popup->opacity(), 1);
  // Touches are blocked from the start, though the waiting view isn't to be seen before some time
  // has passed. A reply within 0.25 s thus causes no flicker.
  EXPECT_EQ(_game.Game().Stage().Pick({5, 5}), &_scope->Get<session::WaitingView>());
  EXPECT_FALSE(_game.Sees("WaitingView"));
  // Half a second after the request the two have changed places: the popup is transparent and the
  // waiting view is shown.
  _game.Wait(0.25);
  EXPECT_EQ(popup->opacity(), 0);
  EXPECT_TRUE(_game.Sees("WaitingView"));
  Bus().Fire(ui::SignalCloseWaiting{});
  _game.Wait(0.15);
  EXPECT_EQ(popup->opacity(), 1);
}

TEST_F(GameUiTest, HomeHardlyShinesThroughTwoPagesThatTakeTurns) {
  ui::OpenWindow(Bus(), ui::WindowNames::IN_APP);
  _game.Wait(0.5);
  const QQuickItem* last = _game.Find("InappView")->Item();
  ui::OpenWindow(Bus(), ui::WindowNames::EVENTS);
  _game.WaitFor("EventsView");
  const QQuickItem* next = _game.Find("EventsView")->Item();
  for (; last->isVisible(); _game.Wait(0.01)) {
    // What shines through two layers is the product of what each lets through. Opacities of 0.9
    // and 0.6 give 0.1 * 0.4 = 0.04, which passes; 0.7 and 0.7 give 0.3 * 0.3 = 0.09, which would
    // show too much of Home.
    EXPECT_LT((1 - last->opacity()) * (1 - next->opacity()), 0.05);
  }
}

TEST_F(GameUiTest, WaitsForAReplyAlsoBelowAnotherPopup) {
  int closed = 0;
  const auto counting = Bus().Subscribe<ui::SignalWaitingWindowClosed>([&] {
    EXPECT_EQ(Current(), "Home") << "who hears of it may open a window at once";
    ++closed;
  });
  // Nothing is waiting yet, so this must neither close a window nor count as closed; the count of
  // 1 further down includes this call.
  Bus().Fire(ui::SignalCloseWaiting{});
  EXPECT_EQ(Current(), "Home");

  Bus().Fire(ui::SignalOpenWaiting{});
  EXPECT_EQ(Current(), "Waiting");
  // A connection error ends the waiting just as a reply does.
  Bus().Fire(net::SignalWebsocketsError{});
  EXPECT_EQ(Current(), "Home");
  EXPECT_EQ(closed, 1);

  Bus().Fire(ui::SignalOpenWaiting{});
  ui::OpenWindow<ui::CongratulationWindow>(Bus());
  // The waiting window is covered, so closing it leaves the congratulation in place. The listener
  // above expects Home, so the closing may be announced only once the upper popup has gone too.
  Bus().Fire(ui::SignalCloseWaiting{});
  EXPECT_EQ(Current(), "Congratulation");
  ui::BackWindow(Bus());
  // Home and not Waiting: the covered window must not come up again after its reply.
  EXPECT_EQ(Current(), "Home");
  EXPECT_EQ(closed, 2);
}

TEST_F(GameUiTest, NobodyWaitsForAReplyOverAnotherConnection) {
  // The lost connection comes first, so the second round starts from the Reconnect window and
  // shows that an opened connection leads home from there too.
  for (const bool isOpen : {false, true}) {
    Bus().Fire(ui::SignalOpenWaiting{});
    // Asked for twice, yet one connection signal must end the waiting altogether.
    Bus().Fire(ui::SignalOpenWaiting{});
    Bus().Fire(net::SignalConnectionOpened{isOpen});
    EXPECT_EQ(Current(), isOpen ? "Home" : "Reconnect");
  }
}

TEST_F(GameUiTest, ShowsOneNoticeAtATime) {
  const double lifeTime = _scope->Get<ui::GamePlaySettings>().LifeTimeGameplayNotification;
  Bus().Fire(ui::SignalGameplayNotification{"Error.NickTooShort", {"3"}});
  // Comes while the first notice is shown and is dropped, not queued: once the first has lived its
  // time, no notice is seen.
  Bus().Fire(ui::SignalGameplayNotification{"Error.NotEnoughNuvel"});
  _game.Wait(lifeTime - 0.1);
  EXPECT_EQ(_game.Text("notificationText"), "Name too short: use at least 3 characters");
  _game.Picture("notice");
  _game.Wait(0.2);
  EXPECT_FALSE(_game.Sees("GameplayNotificationsView"));
  // The same notice fired again with nothing in its way has its text in place at once, without a
  // frame between.
  Bus().Fire(ui::SignalGameplayNotification{"Error.NotEnoughNuvel"});
  EXPECT_EQ(_game.Text("notificationText"), "Not enough gems");
}

TEST_F(GameUiTest, PopupsCanBeReadOnEveryPhone) {
  const core::ErrorMessageUrlVo link{
      "https://help", "Our cats answer every letter, sometimes even at night:", "Write to the crew"};
  const std::pair<std::string, std::function<void()>> popups[] = {
      {"reward",
       [this] {
         ui::OpenWindow<ui::CongratulationWindow>(Bus());
         Bus().Fire(ui::SignalRewardClaim{"Coin", "+123.45M"});
       }},
      {"question",
       [this] {
         Bus().Fire(ui::SignalConfirmation{{}, "Ui.Bingo.ConfirmCraft.Description"});
       }},
      {"error",
       [this] {
         Bus().Fire(core::SignalError{core::ErrorType::Error, "Error.NoInternet"});
       }},
      {"error with a link",
       [&] {
         Bus().Fire(core::SignalError{core::ErrorType::Error, "Error.UnknownError", {}, link});
       }},
      {"waiting", [this] { Bus().Fire<ui::SignalOpenWaiting>(); }},
      {"notice",
       [this] { Bus().Fire(ui::SignalGameplayNotification{"Ui.GameplayNotifications.NoFreeHangar"}); }},
  };
  QQuickWindow& window = _game.Game().Stage().Window();
  for (const bool isLong : {false, true}) {
    window.resize(360, isLong ? 840 : 640);
    for (const auto language : _game.Get<ui::ILocalizationLanguage>().AvailableLanguages()) {
      _game.Get<ui::ILocalizationLanguage>().SetLanguage(language);
      // On the short screen English is light and the others dark; on the long one it is the other
      // way round. Each language is thus seen in both themes without doubling the pictures.
      const bool isDark = isLong == (language == ui::Language::English);
      _game.Get<ui::IThemeService>().SwitchTheme(isDark);
      for (const auto& [name, open] : popups) {
        SCOPED_TRACE(name);
        open();
        _game.Wait(0.4);
        _game.Picture(name + " " + engine::EnumName(language) + (isLong ? " long" : " short"));
        // Looks at all that is in the window, so texts of the page behind the popup are covered as
        // well.
        ExpectReadable(*window.contentItem());
        // The notice isn't a window: Current stays Home while it is shown, and going back would
        // have nothing to close.
        if (Current() != "Home") ui::BackWindow(Bus());
        _game.Wait(0.2);
      }
      // The notice is the last of the popups and nothing here closes it, so time passes before the
      // language changes.
      _game.Wait(3);
    }
  }
}

TEST_F(GameUiTest, LetsPopupsWaitForTheirTurnOnTheHomeWindow) {
  const double delay = _scope->Get<const settings::GameSettingsDatabase>().GameSetting.PopupAppearanceDelay;
  auto& queue = _scope->Get<ui::IPopUpQueueService>();
  std::string claimed;
  // Notes the window that is current at the moment of the claim, which shows whether the signal
  // comes before or after the window opens.
  const auto claims = Bus().Subscribe<ui::SignalRewardClaim>(
      [&](const ui::SignalRewardClaim& signal) { claimed = signal.Text + " on " + std::string(Current()); });

  queue.AddPopUp<ui::CongratulationWindow>(ui::SignalRewardClaim{"Coin", "7"});
  queue.AddPopUp<ui::ConfirmWindow>();
  EXPECT_EQ(Current(), "Home");
  // Stops 0.05 s before the delay is over; the next wait ends 0.05 s after it.
  _game.Wait(delay - 0.05);
  EXPECT_EQ(Current(), "Home");
  _game.Wait(0.1);
  EXPECT_EQ(Current(), "Congratulation");
  EXPECT_EQ(claimed, "7 on Home") << "the data comes first";
  // Time alone doesn't bring the next popup: while the first is open, the second stays in the
  // queue.
  _game.Wait(2 * delay);
  EXPECT_EQ(queue.Count(), 1);

  // Back home, but the player opens something else at once.
  ui::BackWindow(Bus());
  // Opened before the delay has passed, so Home is no longer on top when the queued popup would be
  // due.
  ui::OpenWindow<session::WaitingWindow>(Bus());
  _game.Wait(2 * delay);
  EXPECT_EQ(Current(), "Waiting");
  auto& tutorial = _game.Get<tutorial::TutorialContext>();
  // Set before going back, so that Home never appears without a running tutorial and the queue has
  // no chance to go on.
  tutorial.IsTutorialActive(true);
  ui::BackWindow(Bus());
  _game.Wait(2 * delay);
  EXPECT_EQ(Current(), "Home") << "a tutorial is running";

  // The signal comes while the flag is still set; the queued popup appears a delay later, when
  // both say the tutorial is over.
  Bus().Fire(tutorial::SignalTutorialComplete{});
  tutorial.IsTutorialActive(false);
  _game.Wait(delay + 0.1);
  EXPECT_EQ(Current(), "ConfirmationWindow");
  EXPECT_EQ(queue.Count(), 0);

  ui::BackWindow(Bus());
  _game.Wait(delay + 0.1);
  // The queue is empty now, so the end of the tutorial brings no popup, only a pause in which taps
  // are ignored. It still holds after half the delay and is over after one and a half.
  Bus().Fire(tutorial::SignalTutorialComplete{});
  _game.Wait(delay / 2);
  // A reference to the live list: it stays empty after the ignored tap, so the single Tab at the
  // end comes from the second one.
  auto& played = _game.Get<engine::SilentAudio>().Played;
  played.clear();
  _game.Tap("HudTabView.openButton");
  EXPECT_THAT(played, IsEmpty()) << "the player sees first where the tutorial has left him";
  _game.Wait(delay);
  _game.Tap("HudTabView.openButton");
  EXPECT_THAT(played, ElementsAre("Tab"));
}

TEST_F(GameUiTest, TakesTouchesOnlyWhereItIsAllowed) {
  auto& touches = _scope->Get<ui::IUiFilterService>();
  // Asks a question, taps yes and tells whether the tap arrived. If it didn't, the question is
  // still open and is closed here, so that the next call starts from Home.
  const auto tapsThrough = [&] {
    std::optional<bool> answer;
    Bus().Fire(ui::SignalConfirmation{[&](bool value) { answer = value; }, "Ui.ConfirmPurchase.Header.Unit"});
    _game.Wait(0.3);
    _game.Tap("yesButton");
    const bool isTaken = answer.has_value();
    if (!isTaken) ui::BackWindow(Bus());
    return isTaken;
  };
  EXPECT_TRUE(tapsThrough());
  // With this filter the yes button isn't among what may be touched, and dropping the filter lets
  // it through again.
  touches.SetFilter({-1});
  EXPECT_FALSE(tapsThrough());
  touches.DropFilter();
  EXPECT_TRUE(tapsThrough());
  touches.BlockAll(true);
  EXPECT_FALSE(tapsThrough());
  touches.BlockAll(false);
  EXPECT_TRUE(tapsThrough());
}

// Whatever opens a window may come before what it shows, or stay when that has gone.
TEST(EveryWindowTest, OpensInAGameWhoseServerHasSaidNothingYet) {
  GameDriver game(GameDriver::Begun);
  // Set before the scene loads, so its windows are built with no answer from the server.
  game.Server().IsSilent = true;
  engine::Scope* scope = nullptr;
  game.Game().Scenes().Load("GameScene", engine::ESceneMode::Single, [&] {
    game.Game().Scenes().RunContext("GameContext");
    scope = game.Game().Scenes().FindContext("GameContext");
  });
  // The scene's callback sets the pointer, and nothing below can run before it has.
  game.WaitUntil("the game scene", [&] { return scope; });
  std::string opened;
  const auto listening = scope->Signals().Subscribe<ui::SignalShowWindow>(
      ui::EWindowLayer::Local, [&](const ui::SignalShowWindow& signal) { opened = signal.Window->Name(); });
  for (const ui::IWindow* window : scope->All<ui::IWindow>()) {
    SCOPED_TRACE(window->Name());
    // typeid of the dereferenced pointer gives the window's actual class, not the interface, and
    // the window is opened by that.
    ui::OpenWindow(scope->Signals(), typeid(*window));
    game.Wait(0.1);
    EXPECT_EQ(opened, window->Name());
    ui::BackWindow(scope->Signals());
    game.Wait(0.05);
  }
}

}  // namespace
