#pragma once

#include <functional>
#include <optional>
#include <string>

namespace account {

struct GoogleUser {
  std::string DisplayName;
  std::string Email;
  std::string IdToken;
};

// The platform's sign-in with a Google account. Bound where there is one; the buttons for it are hidden
// elsewhere. All answers may come from other threads.
class IGoogleSignIn {
 public:
  virtual ~IGoogleSignIn() = default;

  struct Availability {
    bool IsAvailable = false;
    std::string Status;  // what is missing
    std::string Error;   // when the question itself failed
  };
  virtual void CheckDependencies(std::function<void(const Availability&)> answer) = 0;

  struct Outcome {
    std::optional<GoogleUser> User;  // none when it failed or was cancelled
    bool IsCancelled = false;
    std::string Error;
  };
  // Lets the player choose an account. Asks for his address and an id token, and for nothing else.
  virtual void SignIn(const std::string& webClientId, std::function<void(const Outcome&)> answer) = 0;
  virtual void SignOut() = 0;

  // Hands the token to the federated authentication service. "" is a success. Throws when it can't even
  // begin.
  virtual void SignInFederated(const std::string& idToken,
                               std::function<void(const std::string& error)> answer) = 0;
};

}  // namespace account
