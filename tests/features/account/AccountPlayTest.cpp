/*
 * Plays the account windows as a person would, by tapping, typing and waiting: registration,
 * log-in, a forgotten password and logging out. Small helpers do the common stretches, and each
 * ends with a wait or a check, except LogIn, whose outcome differs from test to test. Where two
 * devices take part, both drivers share one server and one clock, and the first is gone before the
 * second starts. What must survive a restart or a change of owner is compared as a short text made
 * by Board.
 */
#include <gmock/gmock.h>

#include <QTemporaryDir>
#include <fstream>
#include <regex>

#include "engine/RecordingDevice.h"
#include "features/account/AccountSignals.h"
#include "features/account/IGoogleSignIn.h"
#include "features/account/ILogOutService.h"
#include "features/board/ItemContext.h"
#include "features/economy/ICurrencyService.h"
#include "features/economy/ParameterContext.h"
#include "features/offers/IOfferService.h"
#include "features/profile/PlayerProfileContext.h"
#include "net/IWebSockets.h"
#include "settings/GameSettingsDatabase.h"
#include "tests/EveryPhone.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace {

using profile::PlayerProfileContext;

constexpr const char* Email = "anna@example.com";
constexpr const char* Password = "four-Sleepy-cats";

// A player with cats of his own, which the server knows.
void PlayFor(GameDriver& game, const core::BigInteger& coins) {
  // Levels and coins are set directly instead of being played for. The pause and resume, with time
  // on both sides, imitate a short visit to another program; the tests with two devices count on
  // the server having the state afterwards.
  game.Get<PlayerProfileContext>().ReplaceMaxUnitLevel(5).ReplacePlayerLevel(3);
  game.Get<economy::ICurrencyService>().SetCurrency(economy::ECurrencyType::Soft, coins);
  game.Wait(0.5);
  game.Pause();
  game.Resume();
  game.Wait(0.5);
}
// His coins and the levels of his cats.
std::string Board(GameDriver& game) {
  // Sorted and with duplicates kept, so the order in which the group yields its items does not
  // matter: cats of levels 3, 1 and 1 after 4321 coins read "4321: 1 1 3".
  std::multiset<int> levels;
  for (const board::ItemEntity& item :
       game.Get<board::ItemContext>().GetGroup(board::ItemMatcher::ItemLevel)) {
    levels.insert(item.ItemLevel().Value);
  }
  std::string board = game.Get<economy::ICurrencyService>()
                          .GetCurrency(economy::ECurrencyType::Soft)
                          .CurrencyAmount()
                          .Value.ToString() +
                      ":";
  for (const int level : levels) board += " " + std::to_string(level);
  return board;
}

void Open(GameDriver& game, std::string_view window) {
  ui::OpenWindow(game.Get<engine::SignalBus>(), window);
  game.Wait(0.4);
}
// The finger on the field, then the keys.
void Write(GameDriver& game, const std::string& field, const std::string& text) {
  game.Wait(0.5);  // nobody presses, moves on and types within a moment
  // Emptied first, because typing adds to what the field already holds.
  static_cast<ui::InputField*>(game.Find(field))->Set("");
  game.Tap(field);
  game.Type(text);
  // Also fails when the tap did not reach the field and the keys went elsewhere.
  EXPECT_EQ(static_cast<ui::InputField*>(game.Find(field))->Value(), text) << field;
}

void WriteEmail(GameDriver& game, const std::string& email) {
  Write(game, "EmailStepView.emailInputField", email);
  game.Tap("nextStepButton");
  game.WaitFor("RegistrationCodeStepView", 2);
}
// Goes through all the steps from e-mail to nickname and returns when the window has closed
// itself. The flow has to be at its first step when this is called.
void Register(GameDriver& game, const std::string& email, const std::string& name) {
  Open(game, ui::WindowNames::REGISTRATION);
  WriteEmail(game, email);
  // The scripted server keeps the letters it sends, so the newest one holds the code.
  Write(game, "codeInputField", game.Server().Letters.back().Secret);
  game.Tap("confirmCodeButton");
  game.WaitFor("PasswordStepView", 2);
  Write(game, "PasswordStepView.passwordInputField", Password);
  Write(game, "confirmPasswordInputField", Password);
  game.Tap("sighUpButton");
  game.WaitFor("ChangeNickNameStepView", 2);
  Write(game, "nickNameInputField", name);
  game.Tap("nextButton");
  game.WaitForEnd("RegistrationView", 2);
}
// Needs the log-in window to be open. It does not wait for an answer, since some callers expect a
// refusal and others a new start.
void LogIn(GameDriver& game, const std::string& email, const std::string& password) {
  Write(game, "LogInView.emailInputField", email);
  Write(game, "LogInView.passwordInputField", password);
  game.Tap("logInButton");
}

void WaitForNewStart(GameDriver& game) {
  // Waiting for the load screen first keeps the old home screen, still visible for a moment, from
  // passing for the new one.
  game.WaitFor("LoadScreenView", 2);
  game.WaitUntil("the home screen", [&] {
    // The policy does not have to be asked for at every start, so it is accepted from within the
    // condition, whenever it turns up.
    if (game.Sees("acceptPrivacyPolicy")) game.Tap("acceptPrivacyPolicy");
    return game.Sees("HomeView") && !game.Sees("LoadScreenView");
  });
  game.Wait(0.5);
}

TEST(AccountPlayTest, AGuestRegistersByHandAndKeepsEverything) {
  GameDriver game;
  PlayFor(game, 4321);
  // Taken before registering: the same user id and board afterwards show that the guest's own
  // account was completed, not exchanged for a new one.
  const std::string player = game.Get<net::IWebSockets>().UserId(), board = Board(game);
  auto& profile = game.Get<PlayerProfileContext>();

  game.Tap("loginOfferButton");
  game.WaitFor("AuthorizationOfferView");
  game.Tap("AuthorizationOfferView.register");
  game.WaitFor("RegistrationView");
  EXPECT_FALSE(game.Sees("googleSingUpButton")) << "there is no such service here";
  game.Tap("RegistrationView.backButton");
  game.WaitForEnd("RegistrationView");
  // Going back from the registration leads past the offer and not to it again.
  EXPECT_FALSE(game.Sees("AuthorizationOfferView"));

  Register(game, Email, "Captain");
  game.Wait(0.3);
  EXPECT_EQ(profile.Email().Value, Email);
  EXPECT_EQ(profile.Nick().Value, "Captain");
  EXPECT_TRUE(profile.IsAuthorized());
  EXPECT_FALSE(game.Sees("loginOfferButton"));
  EXPECT_EQ(game.Get<net::IWebSockets>().UserId(), player);
  EXPECT_EQ(Board(game), board);
  EXPECT_EQ(game.Server().Received(session::calls::PollHistory).size(), 1u)
      << "which only the registered get";

  game.Restart();
  EXPECT_EQ(Board(game), board);
  // The context is fetched again instead of using the reference from before the restart.
  EXPECT_EQ(game.Get<PlayerProfileContext>().Nick().Value, "Captain");
}

TEST(AccountPlayTest, TheCodeStepHoldsOutUntilTheCodeComes) {
  GameDriver game;
  game.Allow("Status code: 18291");
  // Set before the window opens. 90 seconds make the countdown start at "01:30", both here and
  // after the code is sent again.
  game.Get<settings::GameSettingsDatabase>().GameSetting.EmailResendConfirmationCodeS = 90;
  Open(game, ui::WindowNames::REGISTRATION);
  WriteEmail(game, Email);
  EXPECT_EQ(game.Text("timerText"), "01:30");
  EXPECT_EQ(game.Text("emailText"), Email);

  game.Wait(0.5);
  game.Tap("confirmCodeButton");
  // An empty code is turned down on the spot. The single request counted further down is the one
  // with the wrong code "1".
  EXPECT_EQ(game.Text("errorText"), "Type the code from the e-mail");
  Write(game, "codeInputField", "1");
  // Typing takes the old error away.
  EXPECT_FALSE(game.Sees("errorText"));
  game.Tap("confirmCodeButton");
  game.Wait(0.2);
  EXPECT_EQ(game.Text("notificationText").substr(0, 10), "Wrong code");
  EXPECT_EQ(game.Server().Received(session::calls::ConfirmEmailByCode).size(), 1u);

  // To the mail program, and back.
  game.Pause();
  // The connection breaks while the game is in the background and the server refuses new ones
  // until just before the resume. The player must neither see the reconnect window nor lose the
  // code step.
  game.Server().TakesClients = false;
  game.Server().HangUp();
  game.Wait(2);
  // One jump without frames, as when a phone has put the game to sleep. This minute has to count
  // for the countdown too.
  game.Clock().Advance(60);
  game.Server().TakesClients = true;
  game.Resume();
  game.Wait(8);
  EXPECT_FALSE(game.Sees("ReconnectView"));
  EXPECT_TRUE(game.Sees("RegistrationCodeStepView"));

  game.Wait(10);
  // Roughly 71 of the 90 seconds were gone after the resume and its wait, so about 81 are now and
  // the button is still locked. The next ten seconds take it past 90.
  EXPECT_FALSE(static_cast<ui::Button*>(game.Find("sendAgainButton"))->IsInteractable());
  game.Wait(10);
  EXPECT_EQ(game.Text("timerText"), "");
  game.Tap("sendAgainButton");
  game.Wait(0.2);
  EXPECT_EQ(game.Text("timerText"), "01:30");
  ASSERT_EQ(game.Server().Letters.size(), 2u);
  // The first letter's code on purpose, although a second letter has been sent: a slow e-mail must
  // still be good.
  Write(game, "codeInputField", game.Server().Letters.front().Secret);
  game.Tap("confirmCodeButton");
  game.WaitFor("PasswordStepView", 2);
}

TEST(AccountPlayTest, ALostReplyCostsATryAndNothingElse) {
  GameDriver game;
  Open(game, ui::WindowNames::REGISTRATION);
  game.Server().Lose(session::calls::CreateRequestToConfirmEmail);
  Write(game, "EmailStepView.emailInputField", Email);
  game.Tap("nextStepButton");
  // A second tap while the first request is still out must do no harm.
  game.Tap("nextStepButton");
  // Long enough for the lost request to be given up. The address has to be still there, and the
  // button has to work again.
  game.Wait(25);
  EXPECT_EQ(static_cast<ui::InputField*>(game.Find("EmailStepView.emailInputField"))->Value(), Email);
  // This time the reply is only held back, so that it can arrive after the window has been closed.
  game.Server().Delay(session::calls::CreateRequestToConfirmEmail);
  game.Tap("nextStepButton");
  game.Allow("Transition error");
  game.Tap("RegistrationView.backButton");
  game.Wait(0.5);
  game.Server().SendDelayed();
  game.Wait(0.5);
  Open(game, ui::WindowNames::REGISTRATION);
  // The late reply moved the flow on to the code step with no window open, so reopening starts
  // there and not at the e-mail.
  EXPECT_EQ(game.Text("emailText"), Email) << "the window shows the step that the flow has come to";
  game.Tap("changeEmailButton");
  game.Wait(0.3);
  EXPECT_TRUE(game.Sees("EmailStepView"));
  EXPECT_EQ(static_cast<ui::InputField*>(game.Find("EmailStepView.emailInputField"))->Value(), "");
}

TEST(AccountPlayTest, ASecondDeviceLogsInAndFindsTheBoardOfTheFirst) {
  engine::ManualClock clock;
  // Declared outside the block, so that it outlives the phone and still knows the account when the
  // tablet connects.
  ScriptedServer server(":memory:", clock);
  std::string board;
  {
    GameDriver phone(server, "phone");
    PlayFor(phone, 4321);
    Register(phone, Email, "Captain");
    board = Board(phone);
    // Last chance for the phone to hand in its state before the driver goes at the end of the
    // block.
    phone.Pause();
  }
  GameDriver tablet(server, "tablet");
  PlayFor(tablet, 777);
  // The tablet's guest has a board of his own, which must neither mix with the account's nor get
  // lost. It is looked for again after the log-out.
  const std::string own = Board(tablet);
  tablet.Allow("Status code: 18560");
  Open(tablet, ui::WindowNames::LOGIN);
  LogIn(tablet, Email, "sleepy");
  tablet.Wait(0.3);
  EXPECT_EQ(tablet.Text("notificationText").substr(0, 14), "Wrong password");
  EXPECT_EQ(static_cast<ui::InputField*>(tablet.Find("LogInView.emailInputField"))->Value(), Email);
  // Looks the field up at each call, since the window is closed and opened in between.
  const auto password = [&] {
    return static_cast<ui::InputField*>(tablet.Find("LogInView.passwordInputField"))->Value();
  };
  tablet.Tap("LogInView.hidePasswordButton");
  tablet.Tap("forgotPasswordLinkButton");
  tablet.Wait(0.5);
  tablet.Tap("ForgotPasswordView.backButton");
  tablet.Wait(0.5);
  // A detour to the forgotten password leaves what was typed alone; only closing the log-in
  // window, as below, clears it.
  EXPECT_EQ(password(), "sleepy");
  tablet.Tap("LogInView.backButton");
  tablet.Wait(0.5);
  Open(tablet, ui::WindowNames::LOGIN);
  EXPECT_EQ(static_cast<ui::InputField*>(tablet.Find("LogInView.emailInputField"))->Value(), Email);
  EXPECT_EQ(password(), "") << "somebody else may look now";
  // The password field is covered again too, whatever the toggle was left at.
  EXPECT_FALSE(static_cast<ui::Toggle*>(tablet.Find("LogInView.hidePasswordButton"))->IsOn());

  LogIn(tablet, Email, Password);
  WaitForNewStart(tablet);
  // Logging in replaces the tablet's board with the one of the account, after a new start.
  EXPECT_EQ(Board(tablet), board);
  EXPECT_EQ(tablet.Get<PlayerProfileContext>().Nick().Value, "Captain");

  tablet.Get<account::ILogOutService>().LogOut();
  WaitForNewStart(tablet);
  EXPECT_EQ(Board(tablet), own);
  EXPECT_FALSE(tablet.Get<PlayerProfileContext>().IsAuthorized());
}

TEST(AccountPlayTest, WhatWasBoughtForGoodCountsOnceOnEveryDevice) {
  engine::ManualClock clock;
  ScriptedServer server(":memory:", clock);
  // The multiplier is compared as text, so the form counts: "1" when nothing has been bought and
  // "2.0" with the doubled income.
  const auto income = [](GameDriver& game) {
    return game.Get<economy::ParameterContext>()
        .GetEntityWithType(economy::EParameterType::Income)
        ->Multiplier()
        .Value.ToString();
  };
  {
    GameDriver phone(server, "phone");
    PlayFor(phone, 4321);
    Register(phone, Email, "Captain");
    EXPECT_EQ(income(phone), "1");
    EXPECT_TRUE(phone.Get<offers::IOfferService>().BuyProduct("2x_income"));
    phone.Wait(1);
    EXPECT_EQ(income(phone), "2.0");
    phone.Restart();
    phone.Wait(1);
    // If the restart applied the purchase on top of a saved multiplier, this would be 4 and not 2.
    EXPECT_EQ(income(phone), "2.0");
  }
  GameDriver tablet(server, "tablet");
  // The purchase belongs to the account: the tablet gets it by logging in and loses it by logging
  // out.
  EXPECT_EQ(income(tablet), "1");
  Open(tablet, ui::WindowNames::LOGIN);
  LogIn(tablet, Email, Password);
  WaitForNewStart(tablet);
  tablet.Wait(1);
  EXPECT_EQ(income(tablet), "2.0");
  tablet.Get<account::ILogOutService>().LogOut();
  WaitForNewStart(tablet);
  tablet.Wait(1);
  EXPECT_EQ(income(tablet), "1");
}

TEST(AccountPlayTest, NoSecretIsInAnyLogOrFileOfTheGame) {
  const QTemporaryDir data;
  // The driver keeps its files in this folder, which QTemporaryDir deletes at the end of the test.
  const std::filesystem::path folder = data.path().toStdString();
  std::string found;
  std::vector<std::string> secrets{Password, "my-Other-password"};
  {
    GameDriver game(folder);
    game.Allow("Status code: 18560");
    PlayFor(game, 4321);
    Register(game, Email, "Captain");
    Open(game, ui::WindowNames::LOGIN);
    // Fails on purpose, since a refused password might be logged as well.
    LogIn(game, Email, "my-Other-password");
    game.Wait(0.5);
    game.Tap("forgotPasswordLinkButton");
    game.WaitFor("ForgotPasswordView");
    Write(game, "ForgotPasswordView.emailInputField", Email);
    game.Tap("sendLetterButton");
    game.WaitForEnd("ForgotPasswordView", 2);
    game.Wait(0.3);
    EXPECT_TRUE(game.Sees("LogInView")) << "and its fields";
    // The secret from the letter serves as the password here.
    LogIn(game, Email, game.Server().Letters.back().Secret);
    game.WaitFor("LoadScreenView", 2);
    // Time for the new start to write its files, which are searched below.
    game.Wait(3);
    // Collected while the driver lives, for the letters belong to its server. The files are read
    // only after it is gone, when nothing is being written any more.
    for (const server::Letter& letter : game.Server().Letters) secrets.push_back(letter.Secret);
    for (const std::string& line : game.Log()) found += line + "\n";
  }
  for (const auto& file : std::filesystem::recursive_directory_iterator(folder)) {
    if (!file.is_regular_file()) continue;
    std::ifstream stream(file.path(), std::ios::binary);
    // Read as bytes, so that a secret inside a binary file, such as a database, is found too.
    found += std::string(std::istreambuf_iterator<char>(stream), {});
  }
  // Guards against a test that passes because it searched an empty folder: this key has to be in
  // the saved data.
  EXPECT_THAT(found, testing::HasSubstr("player.userid")) << "looked in the wrong place";
  for (const std::string& secret : secrets) {
    // Whole words only, so that a short code does not match inside a longer number. The secret
    // goes into the pattern as it is and must not hold characters with a meaning in a regex.
    EXPECT_FALSE(std::regex_search(found, std::regex("\\b" + secret + "\\b"))) << secret;
  }
}

// Says at once that the service is available but never answers a sign-in. It is there so that the
// windows are laid out with Google on offer.
struct Google : account::IGoogleSignIn {
  void CheckDependencies(std::function<void(const Availability&)> answer) override { answer({true}); }
  void SignIn(const std::string&, std::function<void(const Outcome&)>) override {}
  void SignOut() override {}
  void SignInFederated(const std::string&, std::function<void(const std::string&)>) override {}
};

// Each page at its fullest, on the smallest phones and on a large one, with a keyboard and without.
TEST(AccountPlayTest, EveryWindowReadsWellOnEveryPhone) {
  Google google;
  // Holds the game at the load screen, so that Google can be bound before the policy is accepted
  // and the rest starts.
  GameDriver game(GameDriver::Waiting);
  game.Game().Project().BindInstance<account::IGoogleSignIn>(google);
  game.Tap("acceptPrivacyPolicy");
  game.WaitForEnd("LoadScreenView");
  game.Wait(1);
  auto& stage = game.Game().Stage();
  const auto look = [&](const std::string& name, const std::string& view, const std::string& field) {
    OnEveryPhone(game, [&](const std::string& phone) {
      LookAt(game, view, phone + "-" + name);
      if (field.empty()) return;
      // On a window 800 high the keyboard takes 253, so the field's Y plus 24 has to stay below
      // 547. From a height of 900 on the keyboard takes 330.
      const int height = stage.Window().height(), keyboard = height < 900 ? 253 : 330;
      stage.Theme().setProperty("keyboard", keyboard);
      game.Tap(field);
      LookAt(game, view, phone + "-" + name + "-keyboard");
      const double bottom = game.Place(field).Y + 24;
      EXPECT_LT(bottom, height - keyboard) << name << ": the keyboard covers the field";
      // Moving the page up for the keyboard must not push the field off the top.
      EXPECT_GT(game.Place(field).Y, 24) << name;
      // Put back for the next phone, whose first picture is taken without a keyboard.
      stage.Theme().setProperty("keyboard", 0);
    });
  };

  Open(game, ui::WindowNames::AUTHORIZATION_OFFER);
  look("offer", "AuthorizationOfferView", "");
  game.Tap("AuthorizationOfferView.register");
  game.Wait(0.4);
  game.Tap("referralCodeButton");
  // An unfinished address. Most of the inputs below are wrong on purpose, because a page with an
  // error text needs the most room.
  Write(game, "EmailStepView.emailInputField", "anna@");
  look("email", "RegistrationView", "EmailStepView.emailInputField");
  WriteEmail(game, "anna.with.a.long.name@mail.example.com");
  // With no code typed this only brings up the error text.
  game.Tap("confirmCodeButton");
  look("code", "RegistrationView", "codeInputField");
  Write(game, "codeInputField", game.Server().Letters.back().Secret);
  game.Tap("confirmCodeButton");
  game.WaitFor("PasswordStepView", 2);
  game.Tap("adviceButton");
  // Too short for a new password, and the advice is open at the same time.
  Write(game, "PasswordStepView.passwordInputField", "cats");
  look("password", "RegistrationView", "confirmPasswordInputField");
  for (const char* field : {"PasswordStepView.passwordInputField", "confirmPasswordInputField"}) {
    EXPECT_TRUE(game.Find(field)->Item()->property("inputMethodHints").toInt() & Qt::ImhSensitiveData)
        << "the keyboard learns what is typed into " << field;
  }
  // Uncovers the password for the next pictures, while "four" does not match it.
  game.Tap("PasswordStepView.hidePasswordButton");
  Write(game, "PasswordStepView.passwordInputField", Password);
  Write(game, "confirmPasswordInputField", "four");
  look("passwords", "RegistrationView", "confirmPasswordInputField");
  Write(game, "confirmPasswordInputField", Password);
  game.Tap("sighUpButton");
  game.WaitFor("ChangeNickNameStepView", 2);
  // The nickname rules refuse Cyrillic letters, so this page has its error as well.
  Write(game, "nickNameInputField", "Котокапитан");
  look("name", "RegistrationView", "nickNameInputField");
  game.Tap("RegistrationView.backButton");
  game.Wait(0.4);

  Open(game, ui::WindowNames::LOGIN);
  Write(game, "LogInView.emailInputField", Email);
  Write(game, "LogInView.passwordInputField", "two words");
  look("log-in", "LogInView", "LogInView.passwordInputField");
  game.Tap("forgotPasswordLinkButton");
  game.Wait(0.4);
  Write(game, "ForgotPasswordView.emailInputField", "anna");
  look("forgot", "ForgotPasswordView", "ForgotPasswordView.emailInputField");

  // Fired by hand in place of a real request, which makes the secret known to the check below.
  game.Get<engine::SignalBus>().Fire(account::SignalLetter{Email, "k7mp-x2wd-9qhr", true});
  game.WaitFor("LetterView", 5);
  look("letter", "LetterView", "");
  game.Tap("LetterView.copy");
  EXPECT_EQ(game.Get<engine::RecordingDevice>().CopiedTexts.back(), "k7mp-x2wd-9qhr");
  game.Wait(0.3);
  // Copying also closes the letter and leaves the window beneath it in view.
  EXPECT_TRUE(game.Sees("ForgotPasswordView"));
}

}  // namespace
