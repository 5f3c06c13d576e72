#pragma once

#include <map>
#include <string>

namespace core {

// What the player's language writes for the signs of amounts and times: for the comma of 1,061K, and for the
// letters of 2d 23h 59m 10s. A sign that isn't here stays as it is.
struct Notation {
  static inline std::map<char, std::string> Signs;

  static std::string Write(char sign) {
    const auto found = Signs.find(sign);
    return found == Signs.end() ? std::string(1, sign) : found->second;
  }
};

}  // namespace core
