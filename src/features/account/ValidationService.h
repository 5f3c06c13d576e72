#pragma once

#include "features/account/AuthorizationSettingsDatabase.h"

namespace account {

// The first rule that an input breaks.
enum class EValidationErrorType {
  None,
  EmptyEmail,
  EmptyPassword,
  ContainsWhitespace,
  IncorrectEmail,
  InputContainsInvalidCharacters,
  PasswordTooShort,
  PasswordTooLong,
  PasswordsDoNotMatch,
  PasswordsSuccess,
  EmailSuccess,
  NoNick,
  NickCantContainSpaces,
  InvalidNick,
  NickTooShort,
  NickTooLong,
};

// What may be typed. The game asks before it sends something, the server before it believes it.
class ValidationService {
 public:
  explicit ValidationService(const AuthorizationSettingsDatabase& settings) : _settings(settings) {}

  EValidationErrorType ValidateEmail(const std::string& email) const;
  EValidationErrorType ValidateNewEmail(const std::string& email) const { return ValidateEmail(email); }
  // One that exists already may be older than the rules for new ones.
  EValidationErrorType ValidatePassword(const std::string& password) const;
  EValidationErrorType ValidateNewPassword(const std::string& password,
                                           const std::string& confirmPassword) const;
  EValidationErrorType ValidateNickname(const std::string& nickname) const;
  // Such names are refused, though the pattern, which passwords share, lets them through.
  static bool HasCyrillic(const std::string& text);

 private:
  bool MatchesPattern(const std::string& text) const;

  const AuthorizationSettingsDatabase& _settings;
};

}  // namespace account
