#pragma once

#include <deque>

#include "server/GameServer.h"

namespace server {

// What clients have sent and nobody has answered yet. Each turn takes some from each client, so that none
// keeps the others waiting.
class CallQueue {
 public:
  // A start of the game asks some thirty questions at once.
  static constexpr size_t MostInATurn = 20;
  static constexpr size_t MostWaiting = 1000;

  // False when the client asks faster than it can be answered. What it has sent until then still counts.
  bool Add(int connection, const std::string& text) {
    std::deque<std::string>& texts = _waiting[connection];
    if (texts.size() >= MostWaiting) return false;
    texts.push_back(text);
    return true;
  }

  // What this client has sent and will send waits until it is released.
  void Hold(int connection) { _held.insert(connection); }
  void Release(int connection) { _held.erase(connection); }

  // Whether there is nothing for the next turn.
  bool IsEmpty() const {
    return std::all_of(_waiting.begin(), _waiting.end(),
                       [this](const auto& client) { return _held.contains(client.first); });
  }

  std::vector<Message> NextTurn() {
    std::vector<Message> turn;
    for (auto client = _waiting.begin(); client != _waiting.end();) {
      auto& [connection, texts] = *client;
      if (_held.contains(connection)) {
        ++client;
        continue;
      }
      for (size_t i = 0; i < MostInATurn && !texts.empty(); ++i) {
        turn.push_back({connection, std::move(texts.front())});
        texts.pop_front();
      }
      client = texts.empty() ? _waiting.erase(client) : std::next(client);
    }
    return turn;
  }

 private:
  std::map<int, std::deque<std::string>> _waiting;
  std::set<int> _held;
};

}  // namespace server
