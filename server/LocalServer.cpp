#include "server/LocalServer.h"

#include <fcntl.h>

#include <QCoreApplication>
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
        _game(options.Game, {[this](int connection) { _server.Open(connection); },
                             [this](int connection, const std::string& text) { Receive(connection, text); },
                             [this](int connection) { _server.Close(connection); }}) {
    _turn.setSingleShot(true);
    QObject::connect(&_turn, &QTimer::timeout, [this] { Answer(); });
    QObject::connect(&_second, &QTimer::timeout, [this] { Send(_server.Watch()); });
    _second.start(1000);
  }
  ~Sockets() {
    QCoreApplication::processEvents();  // reads what has arrived
    // Nothing waits for hashes any more: a thousand log-ins would take minutes.
    _isEnding = true;
    const auto refuse = [](Call&) -> std::string {
      throw Refusal(net::ErrorCode::ServerTemporarilyUnavailable, "the server ends");
    };
    while (!_calls.IsEmpty() || !_slow.empty()) {
      Answer();
      if (!_slow.empty()) End(_slow.begin()->first, refuse);
    }
  }

  int GamePort() const { return _game.Port(); }
  int HttpPort() const { return _http.Port(); }
  void Book(const shop::StoreSale& sale) { Send(_server.Book(sale)); }

 private:
  void Receive(int connection, const std::string& text) {
    if (!_calls.Add(connection, text)) _game.Close(connection, PolicyViolated, "too many calls at once");
    _turn.start();
  }
  void Answer() { Take(_server.Begin(_calls.NextTurn())); }
  void Take(Turn turn) {
    Send(turn.Answers);
    for (const auto& [connection, call] : turn.Slow) {
      _calls.Hold(connection);
      _slowWorker.Post([this, connection = connection, work = call.Work] {
        if (_isEnding) return;
        QMetaObject::invokeMethod(&_turn, [this, connection, ending = work()] { End(connection, ending); });
      });
    }
    _slow.merge(turn.Slow);
    if (!_calls.IsEmpty()) _turn.start();
  }
  void End(int connection, const Ending& ending) {
    const auto call = _slow.extract(connection);
    _calls.Release(connection);
    Take(_server.Begin(call.mapped().Messages, ending));
  }
  void Send(const std::vector<Message>& messages) {
    for (const Message& message : messages) _game.Send(message.Connection, message.Text);
  }

  const engine::SystemClock _clock;
  GameServer _server;
  CallQueue _calls;
  QTimer _second;
  QTimer _turn;  // Messages that arrive together share one transaction, and so one wait for the disk.
  engine::HttpServer _http;
  engine::WebSocketServer _game;

  std::map<int, SlowCall> _slow;  // by connection: each client waits for one at a time
  std::atomic<bool> _isEnding = false;
  engine::Worker _slowWorker;
};

LocalServer::LocalServer(const LocalServerOptions& options)
    : _lock(engine::MakePrivate(options.Data) / "world.lock", O_RDWR | O_CREAT) {
  if (!_lock.TryLock()) {
    throw std::runtime_error("another game server is running with the world in " + options.Data.string());
  }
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

void LocalServer::Book(const shop::StoreSale& sale) {
  _worker.Post([this, sale] { _sockets->Book(sale); });
}

LocalServer::~LocalServer() {
  _worker.Run([this] { _sockets.reset(); });
}

}  // namespace server
