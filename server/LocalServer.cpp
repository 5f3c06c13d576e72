#include "server/LocalServer.h"

#include <QTimer>

#include "engine/Device.h"
#include "engine/HttpServer.h"
#include "server/CallQueue.h"
#include "server/HttpPages.h"

namespace server {

namespace {

constexpr int PolicyViolated = 1008;  // a close code

}  // namespace

class LocalServer::Sockets {
 public:
  explicit Sockets(const LocalServerOptions& options)
      : _server(options.Data / "world.db", _clock, options.Outside),
        _http(options.Game.Address, options.HttpPort, AnswerHttp),
        _game(options.Game, {[](int) {},
                             [this](int connection, const std::string& text) { Receive(connection, text); },
                             [](int) {}}) {
    _turn.setSingleShot(true);
    QObject::connect(&_turn, &QTimer::timeout, [this] { Answer(); });
  }
  ~Sockets() {
    while (!_calls.IsEmpty()) Answer();
  }

  int GamePort() const { return _game.Port(); }
  int HttpPort() const { return _http.Port(); }

 private:
  void Receive(int connection, const std::string& text) {
    if (!_calls.Add(connection, text)) _game.Close(connection, PolicyViolated, "too many calls at once");
    _turn.start();
  }
  void Answer() {
    for (const Message& answer : _server.Answer(_calls.NextTurn())) _game.Send(answer.Connection, answer.Text);
    if (!_calls.IsEmpty()) _turn.start();
  }

  const engine::SystemClock _clock;
  GameServer _server;
  CallQueue _calls;
  QTimer _turn;  // Messages that arrive together share one transaction, and so one wait for the disk.
  engine::HttpServer _http;
  engine::WebSocketServer _game;
};

LocalServer::LocalServer(const LocalServerOptions& options) {
  engine::MakePrivate(options.Data);
  _worker.Run([&] { _sockets = std::make_unique<Sockets>(options); });

  const bool isSecure = !options.Game.Certificate.empty();
  const std::string address = options.Game.Address + ":";
  const std::string http = "http://" + address + std::to_string(_sockets->HttpPort());
  _addresses = {.Game = (isSecure ? "wss://" : "ws://") + address + std::to_string(_sockets->GamePort()),
                .Status = http + StatusPath,
                .Storage = http + PicturesPath,
                .ExternalIp = http + ExternalIpPath,
                .Log = http};
}

LocalServer::~LocalServer() {
  _worker.Run([this] { _sockets.reset(); });
}

}  // namespace server
