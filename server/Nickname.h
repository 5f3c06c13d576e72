#pragma once

#include "server/Call.h"

namespace server {

// What other players may see of an account. It is for reading: the whole record belongs to AccountRules.cpp.
struct Nickname {
  static constexpr const char* Kind = "account";
  std::string Text;  // a guest has an empty one

  void Describe(engine::json::Fields& f) { f("Nickname", Text); }
};

inline std::string NicknameOf(const Call& call, const std::string& player) {
  const std::string nickname = call.LoadOf<Nickname>(player).Text;
  return nickname.empty() ? "Guest-" + player.substr(0, 4) : nickname;
}

// In a list that this call's player sees. A guest's own is empty: his game knows what to call him.
inline std::string NicknameInList(const Call& call, const std::string& player) {
  return player == call.Player ? call.Load<Nickname>().Text : NicknameOf(call, player);
}

}  // namespace server
