#include "server/LocalServer.h"

#include <QTimer>

#include "engine/HttpServer.h"
#include "server/GameServer.h"
#include "server/HttpPages.h"

namespace server {

class LocalServer::Sockets {
 public:
  explicit Sockets(const LocalServerOptions& options)
      : _server(options.Data / "world.db", _clock),
        _http(options.Game.Address, options.HttpPort, AnswerHttp),
        _game(options.Game, {[](int) {},
                             [this](int connection, const std::string& text) {
                               _received.push_back({connection, text});
                               _turn.start();
                             },
                             [](int) {}}) {
    _turn.setSingleShot(true);
    QObject::connect(&_turn, &QTimer::timeout, [this] { Answer(); });
  }
  ~Sockets() { Answer(); }

  int GamePort() const { return _game.Port(); }
  int HttpPort() const { return _http.Port(); }

 private:
  void Answer() {
    for (const Message& answer : _server.Answer(std::exchange(_received, {}))) {
      _game.Send(answer.Connection, answer.Text);
    }
  }

  const engine::SystemClock _clock;
  GameServer _server;
  std::vector<Message> _received;
  QTimer _turn;  // Messages that arrive together share one transaction, and so one wait for the disk.
  engine::HttpServer _http;
  engine::WebSocketServer _game;
};

LocalServer::LocalServer(const LocalServerOptions& options) {
  std::filesystem::create_directories(options.Data);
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
