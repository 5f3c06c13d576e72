/*
 * Tests the rules for e-mails, passwords and nicknames, the registration's chain of states and the
 * Google sign-in, all without windows or a real server. Requests are only recorded, and a test
 * answers them itself by firing the reply signal, or declares the last one lost. The fixture
 * writes each event of the registration down as a word and a state, so a test can compare order as
 * well as outcome. The flow refuses a step out of turn, so each test walks through the earlier
 * ones first.
 */
#include <gmock/gmock.h>

#include "features/account/inside/AuthorizationConfigurator.h"
#include "features/account/inside/FirebaseGoogleAuthService.h"
#include "features/account/inside/RegistrationFlow.h"
#include "session/server/ResponseResolver.h"
#include "settings/Assets.h"
#include "tests/net/RecordingWebSockets.h"
#include "ui/NotificationSignals.h"
#include "ui/PopupSignals.h"
#include "ui/localization/LocalizationData.h"

namespace {

using namespace account;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using enum ERegistrationStateType;

TEST(ValidationServiceTest, FindsTheFirstRuleThatIsBroken) {
  using Error = EValidationErrorType;
  const auto settings = settings::Load<AuthorizationSettingsDatabase>();
  const ValidationService service(settings);
  // A blank is fine inside a quoted name or at the end of the address, but a line break or another
  // control character is refused even within quotes. Two addresses in one field do not count as an
  // address.
  const struct {
    std::string Email;
    bool IsValid;
  } emails[] = {{"anna@example.com", true},
                {"a.b+c@mail.example.com ", true},
                {"анна@пример.рф", true},
                {"\"two words\"@x.y", true},
                {"\"anna\r\nSubject: gems\"@example.com", false},
                {"anna\x1b@example.com", false},
                {"anna", false},
                {"anna@", false},
                {"@example.com", false},
                {"anna@@example.com", false},
                {"an na@example.com", false},
                {"anna@example..com", false},
                {"anna@-example.com", false},
                {"a@b.c, d@e.f", false}};
  for (const auto& [email, isValid] : emails) {
    EXPECT_EQ(service.ValidateEmail(email), isValid ? Error::None : Error::IncorrectEmail) << email;
  }
  EXPECT_EQ(service.ValidateEmail(""), Error::EmptyEmail);

  // The bounds are tried from both sides: 7 characters are too few and 8 enough, 64 are allowed
  // and 65 too many. The tab case leaves the repetition empty and still reports the character, so
  // the password's own faults come before the comparison.
  const struct {
    std::string Password, Again;
    Error Expected;
  } passwords[] = {{"", "", Error::EmptyPassword},
                   {"two words", "two words", Error::ContainsWhitespace},
                   {"tab\tulator", "", Error::InputContainsInvalidCharacters},
                   {"7-chars", "7-chars", Error::PasswordTooShort},
                   {"8-chars!", "8-chars!", Error::None},
                   {std::string(64, 'x'), std::string(64, 'x'), Error::None},
                   {std::string(65, 'x'), std::string(65, 'x'), Error::PasswordTooLong},
                   {"пароль-кота", "пароль-кота", Error::None},
                   {"Sleepy-cat", "sleepy-cat", Error::PasswordsDoNotMatch}};
  for (const auto& [password, again, expected] : passwords) {
    EXPECT_EQ(service.ValidateNewPassword(password, again), expected) << password;
  }
  EXPECT_EQ(service.ValidatePassword("old"), Error::None) << "an old one may be shorter";
  // The length goes from 3 to 12: "Jo" is too short, "Whiskers-123" has exactly 12 and
  // "Thirteen-long" 13.
  const std::pair<std::string, Error> names[] = {
      {"", Error::NoNick},           {"A B", Error::NickCantContainSpaces},
      {"Cat\n", Error::InvalidNick}, {"Jo", Error::NickTooShort},
      {"Whiskers-123", Error::None}, {"Thirteen-long", Error::NickTooLong},
      {"Кот", Error::InvalidNick},   {"Kоt", Error::InvalidNick}};  // the second one has a Cyrillic o
  for (const auto& [name, expected] : names) EXPECT_EQ(service.ValidateNickname(name), expected) << name;
}

TEST(ValidationServiceTest, APasswordMayHaveTheLettersOfEveryLanguage) {
  const auto settings = settings::Load<AuthorizationSettingsDatabase>();
  const ValidationService service(settings);
  const ui::LocalizationData texts = ui::LoadLocalization();
  // A set, because the same letters come up in thousands of texts or more than one language, and
  // once is enough for each.
  std::set<QChar> letters;
  for (const auto& [name, key] : texts.Keys) {
    for (const auto& [language, text] : key.Values) {
      for (const QChar letter : QString::fromStdString(text)) {
        // Works on UTF-16 units; half of a surrogate pair is not a letter, so characters beyond
        // the first plane are left out.
        if (letter.isLetter()) letters.insert(letter);
      }
    }
  }
  for (const QChar letter : letters) {
    // Eight times the same letter, the shortest password allowed. In UTF-8 that is 16 or 24 bytes
    // for many scripts, which must not upset the length rule.
    const std::string password = QString(8, letter).toStdString();
    EXPECT_EQ(service.ValidateNewPassword(password, password), EValidationErrorType::None) << password;
  }
}

class RegistrationTest : public testing::Test {
 protected:
  RegistrationTest() {
    session::DeclareReplySignals(_project.Signals());
    _project.Signals()
        .Declare<net::SignalConnectionOpened, net::SignalRequestEnded, SignalOnSignUp,
                 ui::SignalOpenWaiting>();
    _project.BindInstance<net::IWebSockets>(Server);
    // Counts restarts instead of carrying them out.
    _project.BindInstance<core::IGameRestart>(Game);
    settings::BindAssets<AuthorizationSettingsDatabase>(_project);
    _project.Bind<OwnerChangeService>().AsSelf();
    _project.Bind<ValidationService>().AsSelf();
    _project.Bind<AuthorizationConfigurator>().As<IAuthorizationConfigurator>();
    _project.Bind<RegistrationEventService>().AsSelf();
    BindRegistrationStates(_project);
    _project.Bind<RegistrationService>().AsSelf();
    _project.Start();
    auto& events = _project.Get<RegistrationEventService>();
    // Takes each kind of event that has a Type and notes, for example, "start EmailWaiting". The
    // prefix is kept as a pointer, which is fine for the string literals passed here.
    const auto note = [this](const char* what) {
      return [this, what](const auto& event) { Heard.push_back(what + engine::EnumName(event.Type)); };
    };
    _subscriptions += events.OnStateStart.Add(note("start "));
    _subscriptions += events.OnStateEnd.Add(note("end "));
    _subscriptions += events.OnStateValidationError.Add(note("invalid "));
    _subscriptions += events.OnStateError.Add(note("error "));
    _subscriptions += events.OnTransitionError.Add(note("refused "));
  }

  struct Restarts : core::IGameRestart {
    void Restart() override { ++Count; }
    int Count = 0;
  };
  // Answers in the server's place. Without a status the default code goes out, which the flow
  // takes as success.
  template <class TSignal, class TValue>
  void Reply(TValue value, net::ErrorCode status = {}) {
    value.status = status;
    _project.Signals().Fire(TSignal{value});
  }

  void Lose() {
    // The id is the number of requests sent so far, so it is the latest one that gets lost: after
    // two requests, "2".
    _project.Signals().Fire(
        net::SignalRequestEnded{.Id = std::to_string(Server.Sent.size()), .IsLost = true});
  }

  RecordingWebSockets Server;
  Restarts Game;
  std::vector<std::string> Heard;

 private:
  engine::ManualClock _clock;
  engine::FrameLoop _loop{_clock};

 protected:
  engine::Scope _project{"Project", _loop};
  RegistrationService& Registration() { return _project.Get<RegistrationService>(); }

 private:
  // After the scope in the declaration, so that the listeners are removed before the events they
  // hang on.
  engine::Subscriptions _subscriptions;
};

TEST_F(RegistrationTest, TellsOfAStateThatIsLeftAtOnceWhenItIsOver) {
  Registration().EnterEmailWaiting();
  Heard.clear();
  Registration().ValidateEmail("anna@example.com");
  // Validation passes on to the next state from within its own start. Its end and the start of
  // EmailSendWaiting are therefore told before its own start, and the last event heard is not the
  // current state; ask CurrentState for that.
  EXPECT_THAT(Heard, ElementsAre("end EmailWaiting", "end EmailValidation", "start EmailSendWaiting",
                                 "start EmailValidation"));
  EXPECT_EQ(Registration().CurrentState(), EmailSendWaiting);
  Heard.clear();
  // Checking again is allowed from EmailSendWaiting, and a bad address leads back to EmailWaiting.
  Registration().ValidateEmail("anna");
  EXPECT_THAT(Heard, ElementsAre("end EmailSendWaiting", "end EmailValidation", "start EmailWaiting",
                                 "invalid EmailValidation", "start EmailValidation"));
}

TEST_F(RegistrationTest, CarriesTheTicketsFromStepToStep) {
  Registration().Reset();
  // Nothing has begun yet, so there is nothing to reset and the flow refuses.
  EXPECT_THAT(Heard, ElementsAre("refused Default"));
  Registration().EnterEmailWaiting();
  Registration().ValidateEmail("anna@example.com");
  Registration().SendEmail("anna@example.com", "");
  Heard.clear();
  Registration().SendEmail("anna@example.com", "");
  EXPECT_THAT(Heard, ElementsAre("refused EmailSend")) << "one request is enough";
  EXPECT_EQ(Server.Sent.size(), 1u);
  Reply<SignalOnCreateResponseToConfirmEmail>(CreateRequestToConfirmEmailValue{{}, "first"});
  Registration().SendRegistrationCode("");
  // An empty code is stopped before it becomes a request.
  EXPECT_EQ(Server.Sent.size(), 1u);
  Registration().SendRegistrationCode("123456");
  EXPECT_THAT(Server.Sent.back(), HasSubstr(R"("emailHash":"first")"));
  // A refused code leads back to waiting for one. The ticket "no" in this reply must not be used
  // later on.
  Reply<SignalOnConfirmVerificationCode>(ConfirmEmailByCodeValue{{}, "no"}, net::ErrorCode::NotCorectCode);
  EXPECT_EQ(Registration().CurrentState(), RegistrationCodeWaiting);
  Registration().SendRegistrationCode("654321");
  Reply<SignalOnConfirmVerificationCode>(ConfirmEmailByCodeValue{{}, "second"});
  Registration().ValidatePassword("Sleepy-cat", "Sleepy-cat");
  Registration().SendPassword("Sleepy-cat");
  // Each step hands in the ticket of the step before: "first" went out with the code, and "second"
  // from the accepted code goes out with the password.
  EXPECT_THAT(Server.Sent.back(), HasSubstr(R"("passwordHash":"second")"));
  Reply<SignalOnSetPassword>(SetPasswordValue{});
  // The accepted password makes the flow ask for the user's data without being told to.
  EXPECT_THAT(Server.Sent.back(), HasSubstr("getUserInfo"));
  Registration().ValidateNickName("Captain");
  Registration().SendNickname("Captain");
  Reply<SignalChangeRegistrationNickname>(ChangeNicknameValue{});
  EXPECT_EQ(Registration().CurrentState(), Finished);
  EXPECT_THAT(Server.Sent.back(), HasSubstr("getNickname"));
  Registration().Reset();
  // Unlike at the beginning, a finished flow may be reset.
  EXPECT_EQ(Registration().CurrentState(), Default);
}

TEST_F(RegistrationTest, ALostRequestFailsAndALostLogInStartsTheGameOver) {
  Registration().EnterEmailWaiting();
  Registration().ValidateEmail("anna@example.com");
  Registration().SendEmail("anna@example.com", "");
  Lose();
  EXPECT_THAT(Heard, testing::Contains("error EmailSend"));
  // Back where the request was made, so the player can simply send it again.
  EXPECT_EQ(Registration().CurrentState(), EmailSendWaiting);
  EXPECT_EQ(Game.Count, 0);

  auto& server = _project.Get<IAuthorizationConfigurator>();
  std::vector<int> codes;
  // The returned handle keeps the listener connected and has to live until the reply has come.
  const auto replies = server.OnSendLogIn.Add(
      [&](const AuthorizationReply& reply) { codes.push_back(reply.IsSuccess ? 0 : reply.ErrorCode); });
  server.SendLogIn("anna@example.com", "Sleepy-cat");
  Server.IsConnected = false;
  Lose();
  // A lost log-in is reported as a failure with code -1. The game cannot tell whether the server
  // carried it out, so a new start has to settle who the player is.
  EXPECT_THAT(codes, ElementsAre(-1));
  EXPECT_EQ(Game.Count, 0) << "not before there is somebody to ask";
  _project.Signals().Fire(net::SignalConnectionOpened{true});
  // The second connection shows that the restart is asked for once and then forgotten.
  _project.Signals().Fire(net::SignalConnectionOpened{true});
  EXPECT_EQ(Game.Count, 1);
}

// Stores the callbacks instead of answering, so that the test picks the moment and the answer and
// can give several.
struct GoogleScript : IGoogleSignIn {
  void CheckDependencies(std::function<void(const Availability&)> answer) override { Check = answer; }
  void SignIn(const std::string&, std::function<void(const Outcome&)> answer) override { Choose = answer; }
  void SignOut() override { ++SignOuts; }
  void SignInFederated(const std::string& token, std::function<void(const std::string&)>) override {
    Federated = token;
  }
  std::function<void(const Availability&)> Check;
  std::function<void(const Outcome&)> Choose;
  std::string Federated;
  int SignOuts = 0;
};

TEST_F(RegistrationTest, GoogleSignInHandsTheTokenToTheServer) {
  GoogleScript google;
  _project.Signals().Declare<ui::SignalGameplayNotification>();
  int waitings = 0;
  const auto waiting = _project.Signals().Subscribe<ui::SignalOpenWaiting>([&] { ++waitings; });
  engine::ManualClock clock;
  engine::FrameLoop loop(clock);
  const GoogleClientId id;
  FirebaseGoogleAuthService service(_project.Signals(), loop, Server, _project.Get<OwnerChangeService>(), id,
                                    &google);
  service.Initialize();
  // Comes before the check of the dependencies, so it must not reach Google: the count at the end
  // is 1 and not 2.
  service.SignOut();
  google.Check({.Status = "UnavailableUpdating"});
  service.SignIn();
  // After an unfavourable check the sign-in is not even begun, so no callback has been stored.
  EXPECT_FALSE(google.Choose) << "not ready";
  google.Check({true});
  service.SignIn();
  // Neither a cancelled choice nor an error may send anything to the server.
  google.Choose({.IsCancelled = true});
  google.Choose({.Error = "NetworkError"});
  EXPECT_THAT(Server.Sent, IsEmpty());
  google.Choose({.User = GoogleUser{"Anna", "anna@example.com", "token"}});
  ASSERT_EQ(Server.Sent.size(), 1u);
  EXPECT_THAT(Server.Sent[0], HasSubstr(R"("credential":"token","provider":"googleFirebase")"));
  // The same token goes to the server and to the federated sign-in.
  EXPECT_EQ(google.Federated, "token");
  // The waiting window opens only for the attempt that sent a request, not for the cancelled or
  // failed ones.
  EXPECT_EQ(waitings, 1);
  service.SignOut();
  EXPECT_EQ(google.SignOuts, 1);
}

}  // namespace
