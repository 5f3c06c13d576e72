#pragma once

#include "engine/Json.h"

namespace wallet {

struct DepositSettingsVo {
  std::string MaxInputPattern;  // finds what is too long in a balance; {0} is how many decimals there may be
  std::string PatternReplacement;  // what stays of it

  JSON_FIELDS(MaxInputPattern, PatternReplacement)
};

struct DepositSettingsDatabase {
  DepositSettingsVo DepositSettings;

  void Describe(engine::json::Fields& f) { f("depositSettings", DepositSettings); }
};

}  // namespace wallet
