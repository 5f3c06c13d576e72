/*
 * A game server in memory: opening stores the client, and handling a request records its text,
 * then looks up the answer by the request's key and replies under the same id.
 */
#pragma once

#include "engine/Json.h"
#include "net/Envelopes.h"
#include "net/IGameServer.h"

// Answers what a test tells it to, and keeps what it was sent.
class FakeGameServer : public net::IGameServer {
 public:
  int Open(net::GameServerClient client) override {
    // Zero means refused; real connections count from 1.
    if (TakesNobody) return 0;
    Client = std::move(client);
    return ++Connections;
  }
  void Close(int) override { ++Closings; }
  std::string Handle(int, const std::string& text) override {
    Received.push_back(text);
    const auto request = engine::json::Read<net::Request>(text);
    const auto answer = Answers.find(request.Key());
    // A request without a prepared answer gets an empty text.
    return answer == Answers.end() ? "" : Reply(request.agent, request.method, answer->second, request.id);
  }

  // The value is JSON text, so a string needs its own quotes.
  static std::string Reply(const std::string& agent, const std::string& method, const std::string& value,
                           const std::string& id = "1") {
    return net::WriteReply({id, method, agent}, engine::json::Value::Parse(value));
  }

  bool TakesNobody = false;
  int Connections = 0;
  int Closings = 0;
  net::GameServerClient Client;
  std::vector<std::string> Received;
  std::map<std::string, std::string> Answers;  // the value of the reply to each key
};
