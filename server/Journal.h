#pragma once

#include "server/Call.h"

namespace server {

// A player's last successes that cost or gave something. He hears of them again whenever he asks for his
// balances, since he may have missed one; net::Journal delivers only what it hasn't yet.
class Journal {
 public:
  explicit Journal(Call& call) : _call(call) {}

  void Keep(const std::string& reply);
  void Repeat();

 private:
  Call& _call;
};

}  // namespace server
