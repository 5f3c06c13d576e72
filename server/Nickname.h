#pragma once

#include "engine/Json.h"

namespace server {

// What other players may see of an account. It is for reading: the whole record belongs to AccountRules.cpp.
struct Nickname {
  static constexpr const char* Kind = "account";
  std::string Text;  // a guest has an empty one

  void Describe(engine::json::Fields& f) { f("Nickname", Text); }
};

}  // namespace server
