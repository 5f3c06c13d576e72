/*
 * Checks what a player types for his address, password and nickname, and returns the first error
 * found or None. The order of the checks therefore decides which message he sees. Limits and
 * pattern come from the settings; the rules for an address are fixed here.
 */
#include "features/account/ValidationService.h"

#include <QRegularExpression>

namespace account {

namespace {

using enum EValidationErrorType;

constexpr int LongestEmail = 254;

// Counts UTF-16 units, as the settings do, not the bytes of the UTF-8 text: "é" is 1 and most
// emoji are 2.
int Size(const std::string& text) { return static_cast<int>(QString::fromStdString(text).size()); }
bool HasSpace(const std::string& text) { return text.find(' ') != std::string::npos; }

// One mail address. Keyboards like to add a space after a suggested one.
bool IsEmail(const std::string& text) {
  // Space around the address is accepted but not removed, and it counts towards the length.
  static const QRegularExpression address(
      R"(^\s*(?:[^\s\p{Cc}"(),:;<>@[\\\].]+(?:\.[^\s\p{Cc}"(),:;<>@[\\\].]+)*|"(?:[^\p{Cc}"\\]|\\\P{Cc})+"))"
      R"(@(?:[\p{L}\p{N}](?:[\p{L}\p{N}-]*[\p{L}\p{N}])?(?:\.[\p{L}\p{N}](?:[\p{L}\p{N}-]*[\p{L}\p{N}])?)*|\[[^][\\\s\p{Cc}]+\])\s*$)",
      QRegularExpression::UseUnicodePropertiesOption);
  return Size(text) <= LongestEmail && address.match(QString::fromStdString(text)).hasMatch();
}

}  // namespace

EValidationErrorType ValidationService::ValidateEmail(const std::string& email) const {
  if (email.empty()) return EmptyEmail;
  return IsEmail(email) ? None : IncorrectEmail;
}

// Size and pattern aren't looked at here; they hold for new passwords alone.
EValidationErrorType ValidationService::ValidatePassword(const std::string& password) const {
  if (password.empty()) return EmptyPassword;
  return HasSpace(password) ? ContainsWhitespace : None;
}

EValidationErrorType ValidationService::ValidateNewPassword(const std::string& password,
                                                            const std::string& confirmPassword) const {
  const AuthorizationSettingsVo& settings = _settings.AuthorizationSettings;
  if (const auto error = ValidatePassword(password); error != None) return error;
  if (!MatchesPattern(password)) return InputContainsInvalidCharacters;
  if (Size(password) < settings.MinimumPasswordSize) return PasswordTooShort;
  if (Size(password) > settings.MaximumPasswordSize) return PasswordTooLong;
  // Compared last: with a minimum of 6, "abc" is reported as too short even if the second entry
  // differs.
  return password == confirmPassword ? None : PasswordsDoNotMatch;
}

EValidationErrorType ValidationService::ValidateNickname(const std::string& nickname) const {
  const AuthorizationSettingsVo& settings = _settings.AuthorizationSettings;
  if (nickname.empty()) return NoNick;
  if (HasSpace(nickname)) return NickCantContainSpaces;
  // Cyrillic is refused even where the pattern would let it through.
  if (HasCyrillic(nickname) || !MatchesPattern(nickname)) return InvalidNick;
  if (Size(nickname) < settings.MinimumNickSize) return NickTooShort;
  if (Size(nickname) > settings.MaximumNickSize) return NickTooLong;
  return None;
}

bool ValidationService::HasCyrillic(const std::string& text) {
  static const QRegularExpression cyrillic("[\\x{0400}-\\x{04FF}]");
  return QString::fromStdString(text).contains(cyrillic);
}

bool ValidationService::MatchesPattern(const std::string& text) const {
  const QRegularExpression pattern(QString::fromStdString(_settings.AuthorizationSettings.StandardPattern));
  // An invalid expression matches nothing, so without this every password and nickname would be
  // blamed on the player.
  if (!pattern.isValid()) throw std::runtime_error("StandardPattern is no regular expression");
  return pattern.match(QString::fromStdString(text)).hasMatch();
}

}  // namespace account
