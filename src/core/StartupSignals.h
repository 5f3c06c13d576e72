#pragma once

#include <optional>
#include <string>
#include <vector>

namespace core {

enum class ErrorType { None, Notification, Error, Update };

// A link that helps the player further.
struct ErrorMessageUrlVo {
  std::string UrlLink;       // where it leads
  std::string UrlSignature;  // what is said of it
  std::string UrlText;       // what its button is called
};

// Something went wrong that the player has to answer. The load screen shows it: its button starts the game
// again, or for an Update opens the store.
struct SignalError {
  ErrorType Type = ErrorType::None;
  std::string MessageKey;
  std::vector<std::string> Arguments = {};    // for the text's {0}, {1}...
  std::optional<ErrorMessageUrlVo> Url = {};  // shown in play
  std::function<void()> Action = {};          // in play, when the player has read it
};

// Asks the player to accept the privacy policy, and tells that it happened.
struct SignalShowPrivacyPolicy {};
struct SignalPrivacyPolicyAgreement {};

}  // namespace core
