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
  // In bytes. Long calls take their time: a client's turn ends when it has so much, and no client may fill
  // the memory with what waits.
  static constexpr size_t LongTurn = 64 * 1024;
  static constexpr size_t MostBytesWaiting = 16 * 1024 * 1024;

  // False when the client asks faster than it can be answered. What it has sent until then still counts.
  bool Add(int connection, const std::string& text) {
    Client& client = _waiting[connection];
    if (client.Texts.size() >= MostWaiting || client.Bytes >= MostBytesWaiting) return false;
    client.Texts.push_back(text);
    client.Bytes += text.size();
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
      auto& [connection, waiting] = *client;
      if (_held.contains(connection)) {
        ++client;
        continue;
      }
      size_t bytes = 0;
      for (size_t i = 0; i < MostInATurn && bytes < LongTurn && !waiting.Texts.empty(); ++i) {
        bytes += waiting.Texts.front().size();
        turn.push_back({connection, std::move(waiting.Texts.front())});
        waiting.Texts.pop_front();
      }
      waiting.Bytes -= bytes;
      client = waiting.Texts.empty() ? _waiting.erase(client) : std::next(client);
    }
    return turn;
  }

 private:
  struct Client {
    std::deque<std::string> Texts;
    size_t Bytes = 0;
  };

  std::map<int, Client> _waiting;  // by connection
  std::set<int> _held;
};

}  // namespace server
