#pragma once

#include <functional>
#include <optional>
#include <string>

namespace server {

struct Letter {
  std::string Address;
  std::string Secret;  // a code to confirm the address, or a password that works once
  bool IsPassword = false;
};

// What the server can't do or know itself. Whoever runs it provides it.
struct Outside {
  // Brings a letter to its reader, and nowhere else: no log may see it.
  std::function<void(const Letter&)> Post = [](const Letter&) {};
  // The address of the Google account that a credential was made for. Without a checker none is believed.
  std::function<std::optional<std::string>(const std::string& credential)> CheckGoogle =
      [](const std::string&) { return std::nullopt; };
  // The work that each guess of a password costs. Tests can't wait for it.
  int PasswordRounds = 210'000;
};

}  // namespace server
