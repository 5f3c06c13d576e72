#pragma once

#include "engine/FrameLoop.h"
#include "engine/Hooks.h"
#include "engine/IDevice.h"
#include "engine/IWebSocketClient.h"
#include "engine/SignalBus.h"
#include "engine/Timers.h"
#include "net/ConnectionSettingsDatabase.h"
#include "net/ErrorCode.h"
#include "net/IGameServer.h"
#include "net/IResponseResolver.h"
#include "net/IWebSockets.h"

namespace net {

class WebSockets : public IWebSockets, public engine::IDisposable {
 public:
  // With a game server in this process it uses no socket.
  WebSockets(engine::SignalBus& bus, engine::FrameLoop& loop, engine::Timers& timers,
             IResponseResolver& resolver, ConnectionSettingsDatabase& settings, engine::IDevice& device,
             IGameServer* server)
      : _bus(bus),
        _loop(loop),
        _timers(timers),
        _resolver(resolver),
        _settings(settings),
        _device(device),
        _server(server) {}

  // Sends what is still waiting, the last save above all.
  void Dispose() override;

  int AppId() const override { return _settings.AppId; }
  const std::string& UserId() const override { return _userId; }
  void Initialize() override;
  void ConnectToStage() override;
  void Connect() override;
  void Disconnect() override;
  bool IsConnecting() const override { return _socket && _socket->IsOpening(); }
  bool IsReady() const override { return _socket && _socket->IsReady(); }
  bool CheckConnection() const override { return _socket && _socket->IsAlive(); }
  const std::string& NextRequestId() const override { return _nextId; }

 protected:
  Identity WhoAmI() const override;
  std::string SendRequest(std::string_view agent, std::string_view method,
                          engine::json::Value params) override;

 private:
  // Expires when its socket is replaced: what comes from it afterwards is ignored.
  using Token = std::shared_ptr<const char>;

  // A request without its answer, and the connection it was sent over.
  struct Waiting {
    std::string Id;
    std::string Key;
    std::weak_ptr<const char> Token;
    int Opening = 0;
    engine::Subscription Overdue;
  };

  static std::string NewId();
  std::unique_ptr<engine::IWebSocketClient> MakeSocket();
  void OnClosed(const std::weak_ptr<const char>& token, int opening, int code, const std::string& reason);
  void OnMessage(const std::weak_ptr<const char>& token, const std::string& text);
  std::string OldestOpen(const std::string& key) const;
  void End(const std::string& id, ErrorCode status, bool isLost);
  // Ends what was sent over a connection that is no more, after the replies that have arrived.
  void LoseWhatWentDown();

  engine::SignalBus& _bus;
  engine::FrameLoop& _loop;
  engine::Timers& _timers;
  IResponseResolver& _resolver;
  ConnectionSettingsDatabase& _settings;
  engine::IDevice& _device;
  IGameServer* _server;
  std::string _userId;
  std::string _nextId = NewId();
  std::vector<Waiting> _waiting;  // in the order they were sent
  bool _hasConnected = false;     // with the present socket
  Token _token;
  std::unique_ptr<engine::IWebSocketClient> _socket;
  engine::Subscription _userIdSubscription;
};

}  // namespace net
