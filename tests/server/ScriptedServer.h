#pragma once

#include "net/IGameServer.h"
#include "server/GameServer.h"

// What the server has of a player with an account: server.Keep(RegisteredAccount());
struct RegisteredAccount {
  static constexpr const char* Kind = "account";
  std::string Email = "anna@example.com";
  std::string Nickname = "Captain";
  bool HasChosenNickname = true;

  JSON_FIELDS(Email, Nickname, HasChosenNickname)
};

// The game server for a client in the same process, which does what a test tells it. What is told about a
// method counts for its next call.
class ScriptedServer : public net::IGameServer {
 public:
  // The world is one file, made when it isn't there; ":memory:" is one that ends with the server.
  ScriptedServer(const std::filesystem::path& world, const engine::IClock& clock) : _clock(clock) {
    Load(world);
  }
  // Goes on with another world.
  void Load(const std::filesystem::path& world) {
    server::Outside outside;
    outside.Post = [this](const server::Letter& letter) { Letters.push_back(letter); };
    outside.PasswordRounds = 100;
    _server.emplace(world, _clock, std::move(outside));
    for (const auto& [connection, client] : _clients) _server->Open(connection);
  }

  int Open(net::GameServerClient client) override {
    if (!TakesClients) return 0;
    _clients[++_last] = std::move(client);
    _server->Open(_last);
    return _last;
  }
  void Close(int connection) override {
    _clients.erase(connection);
    _server->Close(connection);
  }
  // Everything is pushed, so that it arrives in the server's order.
  std::string Handle(int connection, const std::string& text) override {
    const auto request = engine::json::Read<net::Request>(text);
    _received.push_back(request);
    if (IsSilent) return {};
    if (auto plan = _plans.extract(request.Key())) {
      plan.mapped()({connection, text});
    } else {
      Send(_server->Answer({{connection, text}}));
    }
    return {};
  }

  // What it answers to a call that it doesn't carry out.
  template <class TMethod>
  void Refuse(const TMethod& method, net::ErrorCode status) {
    _plans[method.Key()] = [this, status](const server::Message& message) {
      Send({{message.Connection, server::Refuse(message.Text, status, "the test says no")}});
    };
  }
  // The same with a reply of the test's own.
  template <class TParams, class TValue>
  void Reply(const session::Method<TParams, TValue>& method, const TValue& value) {
    _plans[method.Key()] = [this, value](const server::Message& message) {
      Send({{message.Connection, net::WriteReply(engine::json::Read<net::Echo>(message.Text), value)}});
    };
  }
  // The call gets lost on its way.
  template <class TMethod>
  void Lose(const TMethod& method) {
    _plans[method.Key()] = [](const server::Message&) {};
  }
  // The call is carried out, but its answer waits for SendDelayed.
  template <class TMethod>
  void Delay(const TMethod& method) {
    _plans[method.Key()] = [this](const server::Message& message) {
      for (server::Message& answer : _server->Answer({message})) _delayed.push_back(std::move(answer));
    };
  }
  void SendDelayed() { Send(std::exchange(_delayed, {})); }
  // It answers the call, and then nothing more.
  template <class TMethod>
  void FallSilentAfter(const TMethod& method) {
    _plans[method.Key()] = [this](const server::Message& message) {
      Send(_server->Answer({message}));
      IsSilent = true;
    };
  }

  // Sends every client a reply that nobody asked for.
  template <class TParams, class TValue>
  void Push(const session::Method<TParams, TValue>& method, const TValue& value) {
    const std::string text =
        net::WriteReply({.method = std::string(method.Name), .agent = std::string(method.Agent)}, value);
    for (const auto& [connection, client] : std::map(_clients)) Send({{connection, text}});
  }

  // All connections break. With TakesClients off, no new one comes about.
  void HangUp() {
    for (const auto& [connection, client] : std::exchange(_clients, {})) {
      _server->Close(connection);
      client.Drop();
    }
  }
  bool TakesClients = true;
  bool IsSilent = false;
  // Each message comes in a frame of its own, as over a real line.
  bool IsSlow = false;
  void Deliver() {
    if (_underWay.empty()) return;
    Deliver(_underWay.front());
    _underWay.pop_front();
  }

  // What the phone's store tells it.
  void Book(const shop::StoreSale& sale) { Send(_server->Book(sale)); }
  void Watch() {
    if (!IsSilent) Send(_server->Watch());
  }

  // All that it has mailed.
  std::vector<server::Letter> Letters;

  // From then on the server's time runs on from this one.
  void SetTime(std::int64_t unixMilliseconds) {
    _clock.Offset += unixMilliseconds - _clock.UnixMilliseconds();
  }

  // What the server has of the player from now on, a record of its own. The game knows when it asks again.
  template <class TRecord>
  void Keep(const TRecord& record) {
    _server->World().Save(Player(), record);
  }
  template <class TRecord>
  TRecord Kept() {
    return _server->World().Load<TRecord>(Player());
  }

  // From then on it is this player's, as after a log-in there.
  void GiveDevice(const std::string& device) { _server->World().GiveDevice("1/" + device, Player()); }

  // The same for what belongs to the world.
  template <class TRecord>
  void KeepShared(const TRecord& record) {
    _server->World().Save("", record);
  }

  // The parameters of all calls of a method so far.
  template <class TParams, class TValue>
  std::vector<TParams> Received(const session::Method<TParams, TValue>& method) const {
    std::vector<TParams> calls;
    for (const net::Request& request : _received) {
      if (request.Key() == method.Key()) calls.push_back(engine::json::Read<TParams>(request.params));
    }
    return calls;
  }

 private:
  struct ServerClock : engine::IClock {
    explicit ServerClock(const engine::IClock& device) : Device(device) {}
    double Seconds() const override { return Device.Seconds(); }
    std::int64_t UnixMilliseconds() const override { return Device.UnixMilliseconds() + Offset; }

    const engine::IClock& Device;
    std::int64_t Offset = 0;
  };

  std::string Player() {
    const auto& auth = _received.back().auth;
    return _server->World().Find(std::to_string(auth.appId) + "/" + auth.deviceId);
  }
  void Send(const std::vector<server::Message>& messages) {
    for (const server::Message& message : messages) {
      if (IsSlow) {
        _underWay.push_back(message);
      } else {
        Deliver(message);
      }
    }
  }
  void Deliver(const server::Message& message) {
    const auto client = _clients.find(message.Connection);
    if (client != _clients.end()) client->second.Push(message.Text);
  }

  ServerClock _clock;
  std::optional<server::GameServer> _server;
  std::map<int, net::GameServerClient> _clients;
  int _last = 0;
  std::map<std::string, std::function<void(const server::Message&)>> _plans;
  std::vector<server::Message> _delayed;
  std::deque<server::Message> _underWay;
  std::vector<net::Request> _received;
};
