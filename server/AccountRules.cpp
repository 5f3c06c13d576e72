/*
 * Turns guests into registered players and looks after their passwords, logins, nicknames and
 * referrals. AddAccountRules ties the session's calls to one shared Accounts object. Calls that
 * hash secrets run in three steps: the first checks the request with a Call, the second hashes or
 * compares without one, and the third gets a Call again, loads its records afresh and saves them.
 * Registration by mail goes from ConfirmEmail over ConfirmCode to SetPassword, each step opened by
 * the ticket of the one before. The names table says who owns an address, a nickname or a referral
 * code, and has to agree with the Account records.
 */
#include <QRegularExpression>

#include "features/account/ValidationService.h"
#include "server/Account.h"
#include "server/Holdings.h"
#include "server/Membership.h"
#include "server/Rules.h"
#include "server/Secrets.h"
#include "settings/Assets.h"
#include "settings/GameSettingsDatabase.h"
#include "settings/UrlSettings.h"

namespace server {

namespace {

using account::EValidationErrorType;
using net::ErrorCode;

// LogIn lets five wrong passwords through and refuses the sixth. A refused try isn't saved, so the
// ten minutes run from the fifth.
constexpr int MostWrongPasswords = 5;
constexpr std::int64_t TriesLastMs = 10 * 60 * 1000;
// A week from the last paid name; the free first choice doesn't start it.
constexpr std::int64_t NameLastsMs = 7 * 24 * 60 * 60 * 1000;
// Counted apart for the device and for the address, and either one can stop a letter.
constexpr size_t MostLetters = 10;  // in an hour
constexpr std::string_view Digits = "0123456789";
// Leaves out i, l, o, 0 and 1, which makes 31 characters. All are lower case, so a typed code can
// go through Lower before it is looked up.
constexpr std::string_view Clear = "abcdefghjkmnpqrstuvwxyz23456789";  // nobody mixes these up

// A guest has an empty one.
struct Account {
  static constexpr const char* Kind = "account";
  std::string Email;
  std::string Nickname;
  // Also decides the price: the first choice is free, later ones cost.
  bool HasChosenNickname = false;  // until then the server's own stands there
  std::int64_t NameBought = 0;     // when
  std::string ReferralCode;
  Secret Password;
  MailedSecrets OneTimePasswords;
  // Counts tries before they are compared, and goes back to zero after a login that fits.
  int WrongPasswords = 0;
  std::int64_t LastWrong = 0;
  // Still read by GetReferrals, while Register adds new ones to the Referrals record.
  std::vector<std::string> Referrals;  // the first ones, from the time when all stood here

  // Register sets the address, so a filled one marks the step from guest to account.
  bool IsRegistered() const { return !Email.empty(); }
  JSON_FIELDS(Email, Nickname, HasChosenNickname, NameBought, ReferralCode, Password, OneTimePasswords,
              WrongPasswords, LastWrong, Referrals)
};

// Of the last hour, to one address or for one device, which stands in the player's place.
struct SentLetters {
  static constexpr const char* Kind = "letters";
  // In milliseconds. Post drops those older than an hour before it counts.
  std::vector<std::int64_t> Times;
  JSON_FIELDS(Times)
};

// Whom this player has brought. Thousands may come by one link, and his account is read in each list in which
// he stands.
struct Referrals {
  static constexpr const char* Kind = "referrals";
  std::vector<std::string> Players;
  JSON_FIELDS(Players)
};

// Who brought this player.
struct Referrer {
  static constexpr const char* Kind = "referrer";
  // May be there before the player registers, from a link he followed. A typed code replaces it in
  // Register.
  std::string Player;
  JSON_FIELDS(Player)
};

// A guest on the way to his account. Each step gives the device a ticket for the next one, and may come
// again: its reply may have been lost.
struct Registration {
  static constexpr const char* Kind = "registration";
  // Tickets open a step on this device alone; a request from another one starts the registration
  // anew.
  std::string Device;
  std::string Email;
  std::string Referrer;  // by the code he typed
  MailedSecrets Codes;
  // Opens ConfirmCode, as PasswordTicket opens SetPassword. Just the hashes are kept; the device
  // has the texts.
  Secret EmailTicket;
  Secret PasswordTicket;
  // One limit for both tickets. ConfirmEmail and ResendCode move it on, ConfirmCode doesn't.
  std::int64_t Until = 0;

  JSON_FIELDS(Device, Email, Referrer, Codes, EmailTicket, PasswordTicket, Until)
};

// Takes out inner spaces too: "123 456" becomes "123456".
std::string Trimmed(const std::string& text) {
  return QString::fromStdString(text).remove(' ').trimmed().toStdString();
}
// The form in which the names table holds its entries. Spaces inside the text stay, unlike in
// Trimmed.
std::string Lower(const std::string& text) {
  return QString::fromStdString(text).trimmed().toLower().toStdString();
}

// A time that lies in the future was kept while the clock was ahead, and has passed long ago.
bool IsWithin(std::int64_t milliseconds, std::int64_t since, std::int64_t now) {
  // The limit itself is outside: with 600000 ms and a start at 1000, 600999 is within and 601000
  // is not.
  return since <= now && now - since < milliseconds;
}

// As "k7mp-x2wd-9qhr".
std::string NewOneTimePassword() {
  // Twelve characters out of 31 give almost 8e17 passwords, which is why LogIn can accept one
  // after the ordinary tries are used up.
  return RandomText(4, Clear) + "-" + RandomText(4, Clear) + "-" + RandomText(4, Clear);
}
// Looks at the form alone and also lets through i, l and o, which Clear lacks. The \z refuses a
// line break at the end, which $ would allow.
bool CanBeOneTimePassword(const std::string& text) {
  static const QRegularExpression form("^[a-z2-9]{4}(-[a-z2-9]{4}){2}\\z");
  return form.match(QString::fromStdString(text)).hasMatch();
}

// Overwrites the kept hash, so a step that is repeated makes its earlier ticket worthless.
std::string MakeTicket(Secret& kept) {
  const std::string ticket = RandomText(32, Clear);
  kept = Secret::Of(ticket, 1);  // long enough that nobody can try them all
  return ticket;
}

class Accounts {
 public:
  explicit Accounts(Rules& rules) : _world(rules.World), _outside(rules.Outside) {
    // What only one player can be called by: "email anna@example.com", "name anna", "code k7mpx2".
    _world.MakeTable("names", "name BLOB PRIMARY KEY, player BLOB");
  }

  // Refuses a taken address or an unknown referral code at once, before any hashing. The address
  // isn't reserved here: Register claims it at the end.
  SlowWork<account::CreateRequestToConfirmEmailValue> ConfirmEmail(
      Call& call, const net::CreateRequestToConfirmEmailParams& params) {
    const std::string email = NewEmail(params.email);
    if (call.Load<Account>().IsRegistered()) throw Refusal(ErrorCode::NotAllowed, "has an account already");
    const std::string referrer = ReferrerByCode(call, params.referralCode);
    return [=, this] {
      const SealedLetter letter = Seal({email, RandomText(6, Digits)});
      return [=, this](Call& call) {
        auto registration = call.Load<Registration>();
        // The same address on the same device keeps its Codes, from which Post sees that a letter
        // has just left. Anything else starts empty, so codes for one address can't confirm
        // another.
        if (registration.Email != email || registration.Device != call.Device) registration = {};
        registration.Device = call.Device;
        registration.Email = email;
        // Set on each request: one without a code clears the referrer typed earlier.
        registration.Referrer = referrer;
        registration.Until = NextStepUntil(call);
        account::CreateRequestToConfirmEmailValue reply;
        reply.emailHash = MakeTicket(registration.EmailTicket);
        // Has to come before the save, since it adds the new code to the registration. When it
        // throws, the registration isn't saved.
        Post(call, letter, registration.Codes);
        call.Save(registration);
        return reply;
      };
    };
  }

  // Gives no new ticket: the one from ConfirmEmail stays good, and its time is extended.
  SlowWork<net::BaseValue> ResendCode(const net::EmailParams& params) {
    return [=, this] {
      const SealedLetter letter = Seal({Lower(params.email), RandomText(6, Digits)});
      return [=, this](Call& call) {
        auto registration = call.Load<Registration>();
        // Without the test for empty, a player with no registration could send an empty address
        // and match.
        if (registration.Email.empty() || registration.Email != letter.Letter.Address) {
          throw Refusal(ErrorCode::AuthInvalidConfirmationCode, "no such address waits for a code");
        }
        registration.Until = NextStepUntil(call);
        Post(call, letter, registration.Codes);
        call.Save(registration);
        return net::BaseValue();
      };
    };
  }

  // Trades the email ticket and the mailed code for a password ticket.
  SlowWork<account::ConfirmEmailByCodeValue> ConfirmCode(Call& call,
                                                         const net::ConfirmEmailByCodeParams& params) {
    auto registration = OpenRegistration(call, &Registration::EmailTicket, params.emailHash);
    const std::vector<Secret> codes = registration.Codes.Good(call.Now);
    if (codes.empty()) {
      throw Refusal(ErrorCode::AuthInvalidConfirmationCode, "the code is worthless by now");
    }
    // Counted and saved before the comparison, so that requests sent side by side each cost a try.
    registration.Codes.CountTry();
    call.Save(registration);
    return [=] {
      const bool fits = AnyFits(codes, Trimmed(params.code));
      return [=](Call& call) {
        if (!fits) throw Refusal(ErrorCode::NotCorectCode, "wrong code");
        // Opened again, because the ticket may have run out or been replaced during the
        // comparison, and the copy from the first step may be out of date.
        auto registration = OpenRegistration(call, &Registration::EmailTicket, params.emailHash);
        registration.Codes.ForgetTries();  // he may have to send it again
        account::ConfirmEmailByCodeValue reply;
        // The email ticket stays as it is, so the device can repeat this step if the reply was
        // lost.
        reply.passHash = MakeTicket(registration.PasswordTicket);
        call.Save(registration);
        return reply;
      };
    };
  }

  SlowWork<account::SetPasswordValue> SetPassword(Call& call, const net::SetPasswordParams& params) {
    // The registration isn't cleared afterwards: a repeat with the same password can open it until
    // its time is up.
    const auto registration = OpenRegistration(call, &Registration::PasswordTicket, params.passwordHash);
    // The request brings the password once, so it stands in for its own repetition.
    if (_validation.ValidateNewPassword(params.password, params.password) != EValidationErrorType::None) {
      throw Refusal(ErrorCode::ValidationInvalid, "not a password that is allowed");
    }
    return [=, this, former = call.Load<Account>().Password] {
      // The same one means that he missed the answer. Another one takes the letter for a forgotten password.
      const bool isSame = former.Fits(params.password);
      // A fitting password keeps its present hash and saves the costly rounds.
      const Secret password = isSame ? former : Secret::Of(params.password, _outside.PasswordRounds);
      return [=, this](Call& call) {
        // Loaded here and not in the first step, since the player may have registered in between.
        auto account = call.Load<Account>();
        if (!account.IsRegistered()) {
          // Fills the account but leaves saving it to the caller, which adds the password first.
          Register(call, account, registration.Email, registration.Referrer);
          account.Password = password;
          call.Save(account);
        } else if (!isSame) {
          throw Refusal(ErrorCode::NotAllowed, "has an account already");
        }
        account::SetPasswordValue reply;
        reply.userId = call.Player;
        return reply;
      };
    };
  }

  // Accepts the account's password or a mailed one, then hands the device to the address's owner.
  // Until that succeeds call.Player is still whoever had the device, so the account is read and
  // saved by the owner's id.
  SlowWork<account::LoginValue> LogIn(Call& call, const net::LoginParams& params) {
    if (_validation.ValidateEmail(params.username) != EValidationErrorType::None || params.password.empty()) {
      throw Refusal(ErrorCode::ValidationInvalid, "no address or no password");
    }
    const std::string player = Owner("email", Lower(params.username));
    if (player.empty()) throw Refusal(ErrorCode::UserNotFound, "nobody has this address");
    auto account = call.LoadOf<Account>(player);
    // Ten minutes after the last counted try the player has all five again.
    if (!IsWithin(TriesLastMs, account.LastWrong, call.Now)) account.WrongPasswords = 0;
    const Refusal exhausted(ErrorCode::UserAttemptsExhausted, "too many wrong passwords");
    const bool mayTry = account.WrongPasswords < MostWrongPasswords;
    // Too long for guessing, so whoever has the letter gets in though strangers have used up his tries.
    std::vector<Secret> mailed;
    // Other texts can't match a mailed password, so they cost no comparison with one.
    if (CanBeOneTimePassword(params.password)) mailed = account.OneTimePasswords.Good(call.Now);
    if (!mayTry && mailed.empty()) throw exhausted;
    if (mayTry) {
      // Before anybody knows whether it is wrong: whoever tries many at once would get them all for free.
      ++account.WrongPasswords;
      account.LastWrong = call.Now;
      call.SaveOf(player, account);
    }
    return [=, this, password = account.Password] {
      const bool isMailed = AnyFits(mailed, params.password);
      const bool fits = isMailed || (mayTry && password.Fits(params.password));
      // A mailed password becomes the account's own. It is hashed again with the full rounds, as
      // Seal used a tenth of them.
      const Secret kept = isMailed ? Secret::Of(params.password, _outside.PasswordRounds) : password;
      return [=](Call& call) {
        if (!fits) throw mayTry ? Refusal(ErrorCode::InvalidPassword, "wrong password") : exhausted;
        // A fresh copy, because other tries may have been counted or letters sent since the first
        // step.
        auto account = call.LoadOf<Account>(player);
        if (isMailed) {
          account.Password = kept;
          // Drops the other mailed ones too, so a letter still lying around opens nothing after
          // this.
          account.OneTimePasswords = {};
        }
        account.WrongPasswords = 0;
        call.SaveOf(player, account);
        return GiveDevice(call, player);
      };
    };
  }

  // An address with an owner logs in as him; an unknown one turns the present guest into an
  // account. That account has no password until the player logs in with a mailed one.
  account::LoginValue LogInWithGoogle(Call& call, const net::GoogleAuthorizeParams& params) {
    const std::optional<std::string> email = _outside.CheckGoogle(params.credential);
    if (!email) throw Refusal(ErrorCode::NotAllowed, "a credential that nobody vouches for");
    std::string player = Owner("email", Lower(*email));
    if (player.empty()) {
      auto account = call.Load<Account>();
      if (account.IsRegistered()) throw Refusal(ErrorCode::NotAllowed, "has an account already");
      // No typed code here, but a referrer saved from a link still counts.
      Register(call, account, Lower(*email), "");
      call.Save(account);
      player = call.Player;
    }
    return GiveDevice(call, player);
  }

  // The device goes back to the guest who had it before. One who has an account by now is no guest.
  void LogOut(Call& call, account::LogOutValue& reply) {
    if (call.Load<Account>().IsRegistered()) {
      // Guests are tried from 0 upwards. If Guest(0) has registered and Guest(1) hasn't, the
      // device goes to Guest(1). A guest who logs out just keeps his device.
      int number = 0;
      while (call.LoadOf<Account>(call.Guest(number)).IsRegistered()) ++number;
      call.GiveDeviceTo(call.Guest(number));
    }
    reply.isSuccess = true;
  }

  // The old password goes on working: it is replaced when the player logs in with the mailed one.
  SlowWork<net::BaseValue> MailOneTimePassword(const net::EmailParams& params) {
    const std::string player = Owner("email", Lower(params.email));
    if (player.empty()) throw Refusal(ErrorCode::UserNotFound, "nobody has this address");
    return [=, this] {
      const SealedLetter letter = Seal({Lower(params.email), NewOneTimePassword(), true});
      return [=, this](Call& call) {
        auto account = call.LoadOf<Account>(player);
        Post(call, letter, account.OneTimePasswords);
        call.SaveOf(player, account);
        return net::BaseValue();
      };
    };
  }

  void GetUserInfo(Call& call, account::UserInfoValue& reply) {
    const auto account = call.Load<Account>();
    reply.isAuthorized = account.IsRegistered();
    reply.email = account.Email;
    reply.nickname = account.Nickname;
    reply.refCode = account.ReferralCode;
    // Guests have no code and so get no link.
    if (!account.ReferralCode.empty()) reply.refLink = _invitation + account.ReferralCode;
    // Also true for a guest who has followed a link and not registered yet.
    reply.hasReferrer = !call.Load<Referrer>().Player.empty();
    reply.membershipId = call.Load<Membership>().At(call.Now);
    reply.science = Holdings(call).Get().Science;
  }

  void GetNickname(Call& call, account::NicknameValue& reply) {
    reply.nickname = call.Load<Account>().Nickname;
  }

  // Once: further names are sold.
  void ChooseNickname(Call& call, const net::ChangeNicknameParams& params,
                      account::ChangeNicknameValue& reply) {
    auto account = call.Load<Account>();
    if (!account.IsRegistered()) throw Refusal(ErrorCode::NotAllowed, "guests have no names");
    // Asking again for the chosen name succeeds without a change, as the answer may have been
    // lost. A player may also choose the very name the server gave him, which then counts as his
    // choice.
    if (!account.HasChosenNickname || account.Nickname != params.newNickname) {
      CheckNickname(params.newNickname);
      if (account.HasChosenNickname) {
        throw Refusal(ErrorCode::NickNameChangeCooldownIsNotExpired, "has chosen a name already");
      }
      Rename(call, account, params.newNickname);
    }
    reply.isNicknameChanged = true;
  }

  // Used both for the price shown and for the one charged, so the two agree.
  static engine::Decimal NicknamePrice(const Call& call) {
    return call.Load<Account>().HasChosenNickname ? engine::Decimal(255, 1) : 0;
  }

  void ChangeNickname(Call& call, const net::ChangeNicknameParams& params,
                      account::ChangeNicknameValue& reply) {
    auto account = call.Load<Account>();
    if (!account.IsRegistered()) throw Refusal(ErrorCode::NotAllowed, "guests have no names");
    // Whoever asks for the name that he has may have missed the answer: he doesn't pay again.
    if (account.Nickname != params.newNickname) {
      // A bad name and the week's wait are refused before anything is paid.
      CheckNickname(params.newNickname);
      if (IsWithin(NameLastsMs, account.NameBought, call.Now)) {
        throw Refusal(ErrorCode::NickNameChangeCooldownIsNotExpired, "has bought a name this week");
      }
      // Read before Rename, which saves HasChosenNickname as true and would make even the first
      // choice cost.
      const engine::Decimal price = NicknamePrice(call);
      Holdings(call).PayHard(price, ErrorCode::InvalidBalance);
      // Has to precede Rename, which saves the account.
      if (price > 0) account.NameBought = call.Now;
      Rename(call, account, params.newNickname);
    }
    reply.isNicknameChanged = true;
  }

  // Counts when he registers. What the link says is no typed code, so nobody is told when it leads nowhere.
  void SetPotentialReferrer(Call& call, const std::string& referrer) {
    const std::string player = Owner("code", Lower(referrer));
    if (player.empty() || player == call.Player || call.Load<Account>().IsRegistered()) return;
    // A later link replaces an earlier one as long as the player is a guest.
    call.Save(Referrer{player});
  }

  void GetReferrals(Call& call, int appId, account::ReferralsValue& reply) {
    // Older entries first, then those in the record of their own. The nicknames are read now, so a
    // renamed player shows his present name.
    for (const auto& players : {call.Load<Account>().Referrals, call.Load<Referrals>().Players}) {
      for (const std::string& player : players) {
        reply.referrals.push_back({call.LoadOf<Account>(player).Nickname, appId});
      }
    }
  }

 private:
  // With what the world keeps of its secret.
  struct SealedLetter {
    // The letter carries the secret in plain text to the mail; the hash beside it is what gets
    // saved.
    server::Letter Letter;
    Secret Kept;
  };
  // What is worth nothing soon needn't withstand years of guessing.
  SealedLetter Seal(const Letter& letter) const {
    return {letter, Secret::Of(letter.Secret, _outside.PasswordRounds / 10)};
  }

  // Unless the last letter has just left: that one will do.
  void Post(Call& call, const SealedLetter& letter, MailedSecrets& secrets) {
    constexpr std::int64_t OnTheWayMs = 5000;  // the game offers another one so long after the answer
    // With a setting of 60 seconds this is 55000 ms, so a player who asks as soon as the game lets
    // him does get a new letter.
    const std::int64_t againMs = _settings.EmailResendConfirmationCodeS * 1000 - OnTheWayMs;
    const std::int64_t lastsMs = _settings.EmailExpirationTimeS * 1000;
    const bool isLastGood = !secrets.Good(call.Now).empty();
    // Until less the lifetime is when the last letter left. With a lifetime of 600000 and Until at
    // 700000 it left at 100000, so a request at 140000 sends nothing, and the caller still answers
    // with success. isLastGood comes first because back() needs an item.
    if (isLastGood && IsWithin(againMs, secrets.Items.back().Until - lastsMs, call.Now)) return;
    for (const std::string& end : {call.Device, letter.Letter.Address}) {
      auto sent = call.LoadOf<SentLetters>(end);
      std::erase_if(sent.Times, [&](std::int64_t time) { return !IsWithin(Call::HourMs, time, call.Now); });
      // With ten letters in the past hour the eleventh is refused, until the oldest drops out.
      if (sent.Times.size() >= MostLetters) {
        throw Refusal(ErrorCode::UserAttemptsExhausted, "enough letters for an hour");
      }
      sent.Times.push_back(call.Now);
      call.SaveOf(end, sent);
    }
    secrets.Add(letter.Kept, call.Now, call.Now + lastsMs);
    call.Letters.push_back(letter.Letter);
  }

  // Empty when nobody has the name. Callers pass it in the lower-case form in which it was stored.
  std::string Owner(const std::string& kind, const std::string& name) const {
    const auto found = _world.Run("SELECT player FROM names WHERE name = ?", kind + " " + name);
    return found.empty() ? "" : Database::Text(found[0], 0);
  }
  // Also true when the player has the name already, so a repeat does no harm. False means that
  // somebody else owns it and nothing was written.
  bool Take(const Call& call, const std::string& kind, const std::string& name) {
    const std::string owner = Owner(kind, name);
    if (owner.empty()) _world.Run("INSERT INTO names VALUES (?, ?)", kind + " " + name, call.Player);
    return owner.empty() || owner == call.Player;
  }
  // Doesn't ask who owns the name, so callers must pass one that the player holds.
  void Free(const std::string& kind, const std::string& name) {
    _world.Run("DELETE FROM names WHERE name = ?", kind + " " + name);
  }

  void Rename(Call& call, Account& account, const std::string& nickname) {
    // Claimed before the old one is freed, so a refusal leaves the player with the name he had.
    if (!Take(call, "name", Lower(nickname))) {
      throw Refusal(ErrorCode::NickAlreadyExists, "somebody has this name");
    }
    // From "Anna" to "anna" the key stays the same, and freeing it would delete the row that Take
    // has just found.
    if (Lower(account.Nickname) != Lower(nickname)) Free("name", Lower(account.Nickname));
    account.Nickname = nickname;
    account.HasChosenNickname = true;
    call.Save(account);
  }

  std::string NewEmail(const std::string& text) const {
    if (_validation.ValidateNewEmail(text) != EValidationErrorType::None) {
      throw Refusal(ErrorCode::ValidationInvalid, "no mail address");
    }
    const std::string email = Lower(text);
    // An early answer for the player. Somebody may still take the address before Register claims
    // it.
    if (!Owner("email", email).empty()) throw Refusal(ErrorCode::EmailIsAlreadyExist, "has an account");
    return email;
  }

  // Gives the id of the code's owner. No code at all is fine and gives an empty id, but a wrong
  // one or the player's own is refused.
  std::string ReferrerByCode(const Call& call, const std::string& code) const {
    if (Trimmed(code).empty()) return "";
    const std::string player = Owner("code", Lower(Trimmed(code)));
    if (player.empty() || player == call.Player)
      throw Refusal(ErrorCode::IncorrectReferralCode, "nobody's code");
    return player;
  }

  std::int64_t NextStepUntil(const Call& call) const {
    return call.Now + _settings.RegistrationStepHashExparationTimeS * 1000;
  }
  // The member pointer picks the ticket to test. A wrong device, a late step and a wrong ticket
  // get the same refusal.
  static Registration OpenRegistration(const Call& call, Secret Registration::*ticket,
                                       const std::string& text) {
    auto registration = call.Load<Registration>();
    if (registration.Device != call.Device || registration.Until <= call.Now ||
        !(registration.*ticket).Fits(text)) {
      throw Refusal(ErrorCode::AuthInvalidConfirmationCode, "no ticket for this step");
    }
    return registration;
  }

  // The guest becomes the account: his user id, and all that hangs on it, stays.
  void Register(Call& call, Account& account, const std::string& email, const std::string& referrer) {
    // Comes first, so that a taken address stops everything before a name or a code is claimed.
    if (!Take(call, "email", email)) throw Refusal(ErrorCode::EmailIsAlreadyExist, "has an account by now");
    account.Email = email;
    int digits = 5;  // one more when a number is taken: five may be all gone some day
    do {
      // Five digits on the first try, six on the second, and so on until one is free.
      account.Nickname = "Pilot" + RandomText(digits++, Digits);
    } while (!Take(call, "name", Lower(account.Nickname)));
    do {
      // Six characters out of 31 give 887503681 codes. They are in lower case already, as Owner's
      // callers look them up.
      account.ReferralCode = RandomText(6, Clear);
    } while (!Take(call, "code", account.ReferralCode));

    if (!referrer.empty()) call.Save(Referrer{referrer});
    // Read back after the save, so this is the typed code's owner, or else the one from the link.
    const std::string& player = call.Load<Referrer>().Player;
    if (player.empty()) return;
    if (!call.LoadOf<Account>(player).IsRegistered()) return;
    auto referrals = call.LoadOf<Referrals>(player);
    // Reached once per player, as the callers refuse to register an account twice.
    referrals.Players.push_back(call.Player);
    call.SaveOf(player, referrals);
  }

  static account::LoginValue GiveDevice(Call& call, const std::string& player) {
    call.GiveDeviceTo(player);
    account::LoginValue reply;
    reply.userId = player;
    return reply;
  }

  void CheckNickname(const std::string& nickname) const {
    switch (_validation.ValidateNickname(nickname)) {
      case EValidationErrorType::None:
        return;
      case EValidationErrorType::NoNick:
        throw Refusal(ErrorCode::NoNick, "no name");
      case EValidationErrorType::NickTooShort:
        throw Refusal(ErrorCode::NickTooShort, "too short");
      case EValidationErrorType::NickTooLong:
        throw Refusal(ErrorCode::NickTooLong, "too long");
      // Any other reason of the validator reaches the player as a plain invalid name.
      default:
        throw Refusal(ErrorCode::InvalidNick, "not a name that is allowed");
    }
  }

  Database& _world;
  const server::Outside _outside;
  const settings::GameSettingVo _settings = settings::Load<settings::GameSettingsDatabase>().GameSetting;
  // Must stay above _validation, which is built from it: members are initialised in the order of
  // their declaration.
  const account::AuthorizationSettingsDatabase _limits =
      settings::Load<account::AuthorizationSettingsDatabase>();
  const account::ValidationService _validation{_limits};
  // Ends with the parameter's name, so GetUserInfo just appends the referral code.
  const std::string _invitation = settings::Load<settings::UrlSettings>("UrlGoogleSettings").ApplicationLink +
                                  settings::ApplicationIdentifier + "&referrer=";
};

}  // namespace

// Gives other code the answer without showing it the Account record.
bool IsRegistered(const Call& call) { return call.Load<Account>().IsRegistered(); }

void AddAccountRules(Rules& rules) {
  using namespace session::calls;
  // Each rule that uses it holds a copy of the pointer, which keeps the object alive after this
  // function returns.
  const auto accounts = std::make_shared<Accounts>(rules);
  rules.Add(GetUserIdByDeviceId, [](Call& call, auto&, auto& reply) { reply.userId = call.Player; });
  rules.Add(GetUserInfo, [=](Call& call, auto&, auto& reply) { accounts->GetUserInfo(call, reply); });
  rules.Add(GetUserNickname, [=](Call& call, auto&, auto& reply) { accounts->GetNickname(call, reply); });
  rules.AddSlow(CreateRequestToConfirmEmail,
                [=](Call& call, auto& params) { return accounts->ConfirmEmail(call, params); });
  rules.AddSlow(ResendConfirmationMail, [=](Call&, auto& params) { return accounts->ResendCode(params); });
  rules.AddSlow(ConfirmEmailByCode,
                [=](Call& call, auto& params) { return accounts->ConfirmCode(call, params); });
  rules.AddSlow(SetPassword, [=](Call& call, auto& params) { return accounts->SetPassword(call, params); });
  rules.Add(ChangeRegistrationNickname,
            [=](Call& call, auto& params, auto& reply) { accounts->ChooseNickname(call, params, reply); });
  rules.Add(GetNicknameChangePrice, [](Call& call, auto&, auto& reply) {
    reply.nicknameChangePrice = Accounts::NicknamePrice(call).ToString();
  });
  // The one call here that takes payment, and the one added through AddJournaled.
  rules.AddJournaled(ChangeNickname, [=](Call& call, auto& params, auto& reply) {
    accounts->ChangeNickname(call, params, reply);
  });
  rules.AddSlow(Login, [=](Call& call, auto& params) { return accounts->LogIn(call, params); });
  rules.Add(GoogleAuthorize,
            [=](Call& call, auto& params, auto& reply) { reply = accounts->LogInWithGoogle(call, params); });
  rules.Add(LogOut, [=](Call& call, auto&, auto& reply) { accounts->LogOut(call, reply); });
  rules.AddSlow(SendRequestToResetPassword,
                [=](Call&, auto& params) { return accounts->MailOneTimePassword(params); });
  rules.Add(SetPotentialReferrer, [=](Call& call, auto& params, auto&) {
    accounts->SetPotentialReferrer(call, params.referrerId);
  });
  rules.Add(GetReferrals, [=](Call& call, auto& params, auto& reply) {
    accounts->GetReferrals(call, params.appId, reply);
  });
}

}  // namespace server
