#pragma once

#include "server/Call.h"

namespace server {

// The last successes of each of a player's devices that cost or gave something. It hears of them again
// whenever it asks for his balances, since it may have missed one; net::Journal delivers only what it hasn't
// yet.
class Journal {
 public:
  explicit Journal(Call& call) : _call(call) {}

  void Keep(const std::string& reply);
  void Repeat();

 private:
  Call& _call;
};

}  // namespace server
