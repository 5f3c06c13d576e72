#pragma once

#include "engine/Json.h"

namespace account {

// What new passwords and nicknames may look like. Sizes are in UTF-16 units.
struct AuthorizationSettingsVo {
  int MinimumPasswordSize = 0;
  int MaximumPasswordSize = 0;
  int MinimumNickSize = 0;
  int MaximumNickSize = 0;
  std::string StandardPattern;  // is searched for in the text: for the whole of it, anchor both ends

  JSON_FIELDS(MinimumPasswordSize, MaximumPasswordSize, MinimumNickSize, MaximumNickSize, StandardPattern)
};

struct AuthorizationSettingsDatabase {
  AuthorizationSettingsVo AuthorizationSettings;

  void Describe(engine::json::Fields& f) { f("authorizationSettings", AuthorizationSettings); }
};

}  // namespace account
