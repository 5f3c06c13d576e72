/*
 * Plays the account rules through a whole server::GameServer with its database file in a temporary
 * folder: calls go in as devices would send them, and the replies, the letters and the stored
 * files are checked. Each device name acts as a device of its own. Registering takes three calls
 * that build on each other: the mail step gives a code and a ticket, the code step a second
 * ticket, and that one lets the password be set. Time passes when a test moves the clock, so
 * limits of minutes or days take no real waiting.
 */
#include <gmock/gmock.h>

#include <QTemporaryDir>
#include <fstream>
#include <regex>

#include "engine/Log.h"
#include "engine/Subscription.h"
#include "server/Holdings.h"
#include "tests/server/AskServer.h"

using net::ErrorCode;
using testing::HasSubstr;

namespace {

using namespace session;

// The server is declared last and so destroyed first, before the clock, the letters and the folder
// that it uses. Being an optional, it can also be ended early by a test that wants to read what it
// left on disk.
class AccountRulesTest : public testing::Test {
 protected:
  template <class TParams, class TValue>
  TValue Ask(const std::string& device, const Method<TParams, TValue>& method, const TParams& params = {}) {
    return AskServer(*_server, device, method, params);
  }

  std::string Player(const std::string& device) { return Ask(device, calls::GetUserIdByDeviceId).userId; }
  auto SendEmail(const std::string& device, const std::string& email, const std::string& friendsCode = "") {
    return Ask(device, calls::CreateRequestToConfirmEmail, {{}, email, friendsCode});
  }
  auto SendCode(const std::string& device, const std::string& code, const std::string& ticket) {
    return Ask(device, calls::ConfirmEmailByCode, {{}, code, ticket});
  }
  auto SendPassword(const std::string& device, const std::string& password, const std::string& ticket) {
    return Ask(device, calls::SetPassword, {{}, password, ticket});
  }
  // Goes through all three steps with the code from the latest letter. ASSERT_EQ needs a function
  // that returns void, and a failed one leaves only this helper: the test that called it goes on.
  void Register(const std::string& device, const std::string& email, const std::string& password = Password,
                const std::string& friendsCode = "") {
    const auto mailed = SendEmail(device, email, friendsCode);
    ASSERT_EQ(mailed.status, ErrorCode::Success) << mailed.msg;
    const auto confirmed = SendCode(device, _letters.back().Secret, mailed.emailHash);
    ASSERT_EQ(confirmed.status, ErrorCode::Success) << confirmed.msg;
    ASSERT_EQ(SendPassword(device, password, confirmed.passHash).status, ErrorCode::Success);
  }
  ErrorCode LogIn(const std::string& device, const std::string& email,
                  const std::string& password = Password) {
    // The device named in the parameters isn't the one that asks. A server that went by it would
    // lend the account to the wrong device.
    return Ask(device, calls::Login, {{}, email, password, "some other device"}).status;
  }
  ErrorCode Forget(const std::string& device) {
    return Ask(device, calls::SendRequestToResetPassword, {{}, "anna@example.com"}).status;
  }
  ErrorCode Name(const std::string& device, const std::string& name) {
    return Ask(device, calls::ChangeRegistrationNickname, {{}, name}).status;
  }

  static constexpr const char* Password = "four-Sleepy-cats";
  const QTemporaryDir _folder;
  engine::ManualClock _clock;
  std::vector<server::Letter> _letters;
  std::optional<server::GameServer> _server{
      std::in_place, _folder.filePath("world.db").toStdString(), _clock,
      server::Outside{.Post =
                          [this](const server::Letter& letter) {
                            _letters.push_back(letter);
                            EXPECT_FALSE(server::Caller.empty()) << "the console names who asked for it";
                          },
                      .CheckGoogle = [](const std::string& credential) -> std::optional<std::string> {
                        // Comes with a capital letter, so the tests also show that such an address
                        // ends up in the same form as a typed one.
                        if (credential == "genuine") return "Anna@example.com";
                        return std::nullopt;
                      },
                      .PasswordRounds = 100}};
};

TEST_F(AccountRulesTest, AGuestBecomesTheAccount) {
  const std::string player = Player("phone");
  Register("phone", " Anna@Example.com ");
  const auto before = Ask("phone", calls::GetUserInfo);
  EXPECT_TRUE(before.isAuthorized);
  EXPECT_FALSE(before.nickname.empty()) << "nobody is nameless who closes the window now";
  EXPECT_EQ(Name("phone", "Captain"), ErrorCode::Success);
  const auto info = Ask("phone", calls::GetUserInfo);
  // Registering turns the guest into the account under the same id, so what is kept under that id
  // stays his.
  EXPECT_EQ(Player("phone"), player);
  EXPECT_EQ(info.email, "anna@example.com");
  EXPECT_EQ(info.nickname, "Captain");
  EXPECT_THAT(info.refLink, HasSubstr(info.refCode));
}

TEST_F(AccountRulesTest, EachStepCanComeAgainAndBelongsToItsDevice) {
  const std::string first = SendEmail("phone", "anna@example.com").emailHash;
  const std::string code = _letters.back().Secret;
  // This ticket is from the second request, while the code is from the first letter. They fit
  // together on the phone, but not on the tablet.
  const std::string ticket = SendEmail("phone", "anna@example.com").emailHash;
  EXPECT_EQ(SendCode("tablet", code, ticket).status, ErrorCode::AuthInvalidConfirmationCode);
  EXPECT_EQ(SendCode("phone", code, "made up").status, ErrorCode::AuthInvalidConfirmationCode);
  EXPECT_EQ(SendCode("phone", code, ticket).status, ErrorCode::Success)
      << "the first letter's code is good too";
  // A code may be sent again, say after a lost reply, and still yields a password ticket that
  // works.
  const std::string passwordTicket = SendCode("phone", code, ticket).passHash;
  EXPECT_FALSE(SendPassword("tablet", Password, passwordTicket).status.IsSuccess());
  EXPECT_FALSE(SendPassword("phone", Password, ticket).status.IsSuccess());
  EXPECT_EQ(SendPassword("phone", "short", passwordTicket).status, ErrorCode::ValidationInvalid);
  _clock.Advance(2 * 3600);  // another app was more interesting
  // The second round repeats both calls word for word and must succeed. After that another name
  // runs into the wait, and another password finds the ticket used.
  for (int i = 0; i < 2; ++i) {
    EXPECT_EQ(SendPassword("phone", Password, passwordTicket).status, ErrorCode::Success);
    EXPECT_EQ(Name("phone", "Captain"), ErrorCode::Success);
  }
  EXPECT_EQ(Name("phone", "Admiral"), ErrorCode::NickNameChangeCooldownIsNotExpired);
  EXPECT_FALSE(SendPassword("phone", "another-Password", passwordTicket).status.IsSuccess());
  EXPECT_EQ(LogIn("tablet", "anna@example.com"), ErrorCode::Success) << "the password is the first one";
}

TEST_F(AccountRulesTest, ACodeIsGoodForAFewTriesAndMinutes) {
  const std::string ticket = SendEmail("phone", "anna@example.com").emailHash;
  // Five wrong tries use up the code: after them even the right one is refused, and with a
  // different error.
  for (int i = 0; i < 5; ++i) {
    EXPECT_EQ(SendCode("phone", "wrong", ticket).status, ErrorCode::NotCorectCode);
  }
  EXPECT_EQ(SendCode("phone", _letters.back().Secret, ticket).status, ErrorCode::AuthInvalidConfirmationCode);
  // Resending makes the old ticket good again, together with the code from the latest letter.
  // Further down it does so more than two hours later, so a ticket outlives its code, which is
  // refused after 20 minutes.
  Ask("phone", calls::ResendConfirmationMail, {{}, "anna@example.com"});
  EXPECT_EQ(SendCode("phone", _letters.back().Secret, ticket).status, ErrorCode::Success);
  _clock.Advance(20 * 60);
  EXPECT_EQ(SendCode("phone", _letters.back().Secret, ticket).status, ErrorCode::AuthInvalidConfirmationCode);
  _clock.Advance(2 * 60 * 60);
  Ask("phone", calls::ResendConfirmationMail, {{}, "anna@example.com"});
  EXPECT_EQ(SendCode("phone", _letters.back().Secret, ticket).status, ErrorCode::Success);
}

TEST_F(AccountRulesTest, TellsWhatIsWrongWithAnAddressACodeOrAName) {
  Register("phone", "anna@example.com");
  Name("phone", "Captain");
  const std::string code = Ask("phone", calls::GetUserInfo).refCode;
  EXPECT_EQ(SendEmail("tablet", "anna at home").status, ErrorCode::ValidationInvalid);
  EXPECT_FALSE(Ask("tablet", calls::ResendConfirmationMail, {{}, ""}).status.IsSuccess());
  // Capitals make no new address, and no new name either: "captain" collides with "Captain" below.
  EXPECT_EQ(SendEmail("tablet", "ANNA@example.com").status, ErrorCode::EmailIsAlreadyExist);
  EXPECT_EQ(SendEmail("tablet", "ben@example.com", "nobody's").status, ErrorCode::IncorrectReferralCode);
  EXPECT_FALSE(SendEmail("phone", "ben@example.com", code).status.IsSuccess()) << "has an account";
  EXPECT_FALSE(Name("tablet", "Guest").IsSuccess());

  Register("tablet", "ben@example.com", Password, code);
  EXPECT_EQ(Name("tablet", "captain"), ErrorCode::NickAlreadyExists);
  EXPECT_EQ(Name("tablet", "x"), ErrorCode::NickTooShort);
  EXPECT_EQ(Name("tablet", "Ben\n"), ErrorCode::InvalidNick);
  EXPECT_EQ(Name("tablet", "Ben"), ErrorCode::Success);
  EXPECT_TRUE(Ask("tablet", calls::GetUserInfo).hasReferrer);
  const auto referrals = Ask("phone", calls::GetReferrals).referrals;
  ASSERT_EQ(referrals.size(), 1u);
  EXPECT_EQ(referrals[0].nickname, "Ben");
}

TEST_F(AccountRulesTest, TheSecondNameCostsGemsAndLastsAWeek) {
  const auto price = [this] { return Ask("phone", calls::GetNicknameChangePrice).nicknameChangePrice; };
  const auto change = [this](const char* name) {
    return Ask("phone", calls::ChangeNickname, {{}, name}).status;
  };
  EXPECT_FALSE(change("Guest").IsSuccess());
  Register("phone", "anna@example.com");
  EXPECT_EQ(price(), "0") << "nobody has chosen the name that he has now";
  // The first name chosen is free and starts no wait: "Admiral" fails below for want of gems and,
  // once there are some, goes through without the clock moving.
  EXPECT_EQ(change("Captain"), ErrorCode::Success);
  EXPECT_EQ(price(), "25.5");
  EXPECT_EQ(change("Admiral"), ErrorCode::InvalidBalance);
  server::HoldingsRecord rich;
  rich.Hard = 100;
  _server->World().Save(Player("phone"), rich);
  EXPECT_EQ(change("A"), ErrorCode::NickTooShort);
  // 100 minus 25.5 leaves 74.5, so neither the name that was too short nor the repeated request
  // has cost anything.
  for (int i = 0; i < 2; ++i) EXPECT_EQ(change("Admiral"), ErrorCode::Success) << "paid once";
  EXPECT_EQ(_server->World().Load<server::HoldingsRecord>(Player("phone")).Hard.ToString(), "74.5");
  EXPECT_EQ(change("Captain"), ErrorCode::NickNameChangeCooldownIsNotExpired);
  // Eight days are more than the week, and the change to "Admiral" has given up the old name, so
  // it can be taken again.
  _clock.Advance(8 * 24 * 60 * 60);
  EXPECT_EQ(change("Captain"), ErrorCode::Success) << "it was free again";
}

TEST_F(AccountRulesTest, WhoComesByALinkIsAReferralOnceHeRegisters) {
  Register("phone", "anna@example.com");
  const std::string code = Ask("phone", calls::GetUserInfo).refCode;
  for (const char* device : {"phone", "tablet"}) {
    EXPECT_EQ(Ask(device, calls::SetPotentialReferrer, {{}, code}).status, ErrorCode::Success);
  }
  EXPECT_TRUE(Ask("phone", calls::GetReferrals).referrals.empty());
  // No code is given here: the server remembers the one that the tablet sent as a guest and counts
  // the referral now.
  Register("tablet", "ben@example.com");
  EXPECT_EQ(Ask("phone", calls::GetReferrals).referrals.size(), 1u) << "and nobody refers himself";
}

TEST_F(AccountRulesTest, ALogInLendsTheDeviceToTheAccount) {
  const std::string anna = Player("phone"), guest = Player("tablet");
  Register("phone", "anna@example.com");
  EXPECT_EQ(LogIn("tablet", "nobody@example.com"), ErrorCode::UserNotFound);
  EXPECT_EQ(LogIn("tablet", "anna"), ErrorCode::ValidationInvalid);
  EXPECT_EQ(LogIn("tablet", "anna@example.com", "wrong"), ErrorCode::InvalidPassword);
  EXPECT_EQ(Player("tablet"), guest);
  EXPECT_EQ(LogIn("tablet", "Anna@example.com"), ErrorCode::Success);
  EXPECT_EQ(Player("tablet"), anna);
  EXPECT_NE(Player("some other device"), anna) << "only the device that asks";

  // Logging out gives the tablet its own guest back. The phone's guest has become the account, so
  // the phone gets a new one, and finds the same one again after the next log-out.
  Ask("tablet", calls::LogOut);
  EXPECT_EQ(Player("tablet"), guest);
  Ask("phone", calls::LogOut);
  const std::string next = Player("phone");
  EXPECT_NE(next, anna) << "that guest has an account now";
  LogIn("phone", "anna@example.com");
  EXPECT_EQ(Player("phone"), anna);
  Ask("phone", calls::LogOut);
  EXPECT_EQ(Player("phone"), next);
}

TEST_F(AccountRulesTest, AfterAFewWrongPasswordsEvenTheRightOneWaits) {
  Register("phone", "anna@example.com");
  for (int i = 0; i < 5; ++i) EXPECT_EQ(LogIn("tablet", "anna@example.com", "x"), ErrorCode::InvalidPassword);
  EXPECT_EQ(LogIn("tablet", "anna@example.com"), ErrorCode::UserAttemptsExhausted);
  _clock.Advance(11 * 60);
  EXPECT_EQ(LogIn("tablet", "anna@example.com"), ErrorCode::Success);
}

TEST_F(AccountRulesTest, WhoGuessesDoesntKeepOutWhoHasALetter) {
  Register("phone", "anna@example.com");
  // The letter is asked for before the guessing starts. The stranger then runs into the limit with
  // both guesses, and still the mailed password lets the tablet in.
  Forget("tablet");
  for (const char* guess : {"wrong", "k7mp-x2wd-9qhr"}) {
    for (int i = 0; i < 6; ++i) LogIn("stranger", "anna@example.com", guess);
    EXPECT_EQ(LogIn("stranger", "anna@example.com", guess), ErrorCode::UserAttemptsExhausted);
  }
  EXPECT_EQ(LogIn("tablet", "anna@example.com", _letters.back().Secret), ErrorCode::Success);
}

TEST_F(AccountRulesTest, AClockThatWasAheadLocksNobodyOut) {
  Register("phone", "anna@example.com");
  Name("phone", "Captain");
  server::HoldingsRecord rich;
  rich.Hard = 100;
  _server->World().Save(Player("phone"), rich);
  const double year = 365 * 24 * 60 * 60;
  // The wrong log-ins and the paid name change happen a year ahead. Once the clock is set back
  // they lie in the future, and a wait counted from them would last a year; so both must be
  // possible again at once.
  _clock.Advance(year);
  for (int i = 0; i < 5; ++i) LogIn("tablet", "anna@example.com", "x");
  EXPECT_EQ(Ask("phone", calls::ChangeNickname, {{}, "Admiral"}).status, ErrorCode::Success);
  _clock.Advance(-year);
  EXPECT_EQ(LogIn("tablet", "anna@example.com"), ErrorCode::Success);
  EXPECT_EQ(Ask("phone", calls::ChangeNickname, {{}, "Captain"}).status, ErrorCode::Success);
}

TEST_F(AccountRulesTest, TheLastLetterServesForAMinute) {
  Register("phone", "anna@example.com");
  _letters.clear();
  for (const char* device : {"phone", "tablet"}) EXPECT_EQ(Forget(device), ErrorCode::Success);
  EXPECT_EQ(_letters.size(), 1u);

  // One letter went out above, and two different addresses bring two more without a wait: the
  // minute is counted by address and not by device.
  SendEmail("tablet", "bne@example.com");
  const std::string ticket = SendEmail("tablet", "ben@example.com").emailHash;
  ASSERT_EQ(_letters.size(), 3u) << "who has mistyped his address doesn't wait";
  const auto sendAgain = [this] {
    return Ask("tablet", calls::ResendConfirmationMail, {{}, "ben@example.com"}).status;
  };
  // Within the minute a resend reports success without a new letter, and the code already sent
  // stays good.
  EXPECT_EQ(sendAgain(), ErrorCode::Success);
  EXPECT_EQ(_letters.size(), 3u);
  EXPECT_EQ(SendCode("tablet", _letters.back().Secret, ticket).status, ErrorCode::Success);

  _clock.Advance(58);  // the game counts to 60, but the answer was on its way
  EXPECT_EQ(Forget("phone"), ErrorCode::Success);
  EXPECT_EQ(sendAgain(), ErrorCode::Success);
  EXPECT_EQ(_letters.size(), 5u);
}

TEST_F(AccountRulesTest, TenLettersAnHourAreEnough) {
  Register("phone", "anna@example.com");
  // Two limits run side by side. The tablet writes to a new address each time and reaches ten
  // letters as a device. Anna's address is asked for by a new device each time: with the letter
  // from registering, the ninth request makes ten and the tenth is refused.
  for (int i = 0; i < 10; ++i) {
    const std::string number = std::to_string(i);
    EXPECT_EQ(SendEmail("tablet", number + "@example.com").status, ErrorCode::Success);
    EXPECT_EQ(Forget("device" + number), i < 9 ? ErrorCode::Success : ErrorCode::UserAttemptsExhausted)
        << "it had one to register";
    // Without this minute the last letter would serve again, and no new one would be sent and
    // counted.
    _clock.Advance(60);
  }
  EXPECT_EQ(SendEmail("tablet", "ben@example.com").status, ErrorCode::UserAttemptsExhausted);
  // Ten rounds of a minute and these 50 make an hour since the first letters, so both limits have
  // room again.
  _clock.Advance(50 * 60);
  EXPECT_EQ(SendEmail("tablet", "ben@example.com").status, ErrorCode::Success);
  EXPECT_EQ(Forget("phone"), ErrorCode::Success);
}

TEST_F(AccountRulesTest, ATryCountsBeforeItsHashAndTheNextCallsWait) {
  Register("phone", "anna@example.com");
  std::vector<server::Message> calls;
  // Six connections each send a wrong log-in and a plain question, 12 messages in all. Five
  // log-ins become slow work and keep their questions waiting, 2 messages each; the sixth is over
  // the limit and gets both its answers right away.
  for (int connection = 1; connection <= 6; ++connection) {
    const std::string device = "stranger" + std::to_string(connection);
    calls.push_back({connection, WriteCall(device, calls::Login, {{}, "anna@example.com", "x", ""})});
    calls.push_back({connection, WriteCall(device, calls::GetServerTime)});
  }
  // The tries must be counted here, before a password is hashed. Counted afterwards, a batch sent
  // at once would pass the limit as a whole.
  const server::Turn turn = _server->Begin(calls);
  EXPECT_EQ(turn.Slow.size(), 5u);
  for (const auto& [device, call] : turn.Slow) EXPECT_EQ(call.Messages.size(), 2u);
  EXPECT_EQ(turn.Answers.size(), 2u) << "the sixth isn't even hashed";
  // Comes over another connection, but from a device whose log-in is still open. The answer
  // depends on how that ends, so it has to wait.
  const server::Message question{7, WriteCall("stranger1", calls::GetUserIdByDeviceId)};
  EXPECT_TRUE(_server->Begin({question}, turn.Slow).Answers.empty()) << "nobody knows yet who plays there";
}

TEST_F(AccountRulesTest, WhoTriesAgainAfterABrokenConnectionFindsWhatTheFirstTryHasDone) {
  // Sends the same call over two connections in one batch, as a client might that lost the first
  // reply, and wants success from both.
  const auto sendTwice = [this](const std::string& device, const auto& method, const auto& params) {
    const std::string call = WriteCall(device, method, params);
    const auto answers = _server->Answer({{1, call}, {2, call}});
    ASSERT_EQ(answers.size(), 2u);
    for (const server::Message& answer : answers) {
      EXPECT_EQ(ReadReply<net::BaseValue>(answer.Text).status, ErrorCode::Success) << answer.Text;
    }
  };
  const std::string ticket = SendEmail("phone", "anna@example.com").emailHash;
  // Four wrong tries leave one of five. The first copy takes it, and the second must not fail for
  // want of another. The log-in below is set up the same way.
  for (int i = 0; i < 4; ++i) SendCode("phone", "wrong", ticket);
  const net::ConfirmEmailByCodeParams code{{}, _letters.back().Secret, ticket};
  sendTwice("phone", calls::ConfirmEmailByCode, code);
  const std::string next = SendCode("phone", code.code, ticket).passHash;
  sendTwice("phone", calls::SetPassword, net::SetPasswordParams{{}, Password, next});
  for (int i = 0; i < 4; ++i) LogIn("tablet", "anna@example.com", "wrong");
  sendTwice("tablet", calls::Login, net::LoginParams{{}, "anna@example.com", Password, ""});
}

TEST_F(AccountRulesTest, NoLetterLeavesWithACodeThatTheServerDoesNotKnow) {
  // A second connection to the server's own file adds a trigger that makes inserts into records
  // fail, as a full disk would. The code can't be stored then, so the call must fail before a
  // letter goes out.
  server::Database world(_folder.filePath("world.db").toStdString());
  world.Run(
      "CREATE TRIGGER full BEFORE INSERT ON records"
      " BEGIN SELECT RAISE(ROLLBACK, 'the disk is full'); END");
  EXPECT_FALSE(SendEmail("phone", "anna@example.com").status.IsSuccess());
  EXPECT_TRUE(_letters.empty());
}

TEST_F(AccountRulesTest, AMailedPasswordReplacesTheForgottenOneWhenItIsUsed) {
  Register("phone", "anna@example.com");
  EXPECT_EQ(Ask("tablet", calls::SendRequestToResetPassword, {{}, "ben@example.com"}).status,
            ErrorCode::UserNotFound);
  // At first the mailed password is good beside the old one. Logging in with it makes it the only
  // one: a day later it still works, and the old one is refused.
  Forget("tablet");
  const std::string mailed = _letters.back().Secret;
  EXPECT_EQ(LogIn("tablet", "anna@example.com"), ErrorCode::Success)
      << "nobody locks others out with a letter";
  EXPECT_EQ(LogIn("tablet", "anna@example.com", mailed), ErrorCode::Success);
  _clock.Advance(24 * 60 * 60);
  EXPECT_EQ(LogIn("tablet", "anna@example.com", mailed), ErrorCode::Success);
  EXPECT_EQ(LogIn("tablet", "anna@example.com"), ErrorCode::InvalidPassword);
}

TEST_F(AccountRulesTest, BelievesOnlyCredentialsThatAreChecked) {
  const std::string player = Player("phone");
  const auto logIn = [&](const std::string& device, const std::string& credential) {
    return Ask(device, calls::GoogleAuthorize, {{}, credential, "googleFirebase", device}).status;
  };
  EXPECT_FALSE(logIn("phone", "forged").IsSuccess());
  EXPECT_EQ(logIn("phone", "genuine"), ErrorCode::Success);
  EXPECT_EQ(Player("phone"), player) << "registered in place";
  // The tablet joins the account made from the phone's guest instead of getting a second one for
  // the same address.
  EXPECT_EQ(logIn("tablet", "genuine"), ErrorCode::Success);
  EXPECT_EQ(Player("tablet"), player);
  // InvalidPassword and not UserNotFound: the account is found under the address in small letters,
  // but has no password that could fit.
  EXPECT_EQ(LogIn("stranger", "anna@example.com", "x"), ErrorCode::InvalidPassword) << "there is none";
}

TEST_F(AccountRulesTest, NoSecretIsWrittenDown) {
  std::string log;
  const auto logging = engine::Log::Listen([&](const engine::LogEntry& entry) { log += entry.Text + "\n"; });
  const std::string ticket = SendEmail("phone", "anna@example.com").emailHash;
  const std::string passwordTicket = SendCode("phone", _letters.back().Secret, ticket).passHash;
  SendPassword("phone", Password, passwordTicket);
  LogIn("phone", "anna@example.com", "my-Other-password");
  Forget("phone");
  LogIn("phone", "anna@example.com", _letters.back().Secret);
  // The server is ended first, so that the files are read after its last write. The whole folder
  // is searched, as a database may keep other files beside the main one.
  _server.reset();
  for (const auto& file : std::filesystem::directory_iterator(_folder.path().toStdString())) {
    std::ifstream stream(file.path(), std::ios::binary);
    log += std::string(std::istreambuf_iterator<char>(stream), {});
  }
  EXPECT_THAT(log, HasSubstr("anna@example.com")) << "looked in the wrong place";
  for (const std::string& secret : {std::string(Password), std::string("my-Other-password"), ticket,
                                    passwordTicket, _letters[0].Secret, _letters[1].Secret}) {
    // Looks for whole words, since a short code could turn up by chance inside longer text.
    EXPECT_FALSE(std::regex_search(log, std::regex("\\b" + secret + "\\b"))) << secret;
  }
}

}  // namespace
