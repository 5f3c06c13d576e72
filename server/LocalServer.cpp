/*
 * Runs the game server on the worker's thread, with Sockets holding the world, the call queue,
 * both listeners and the timers. Text from a socket is queued by Receive, and a zero-length timer
 * lets Answer take a turn of calls through the GameServer. Calls that need a slow hash wait in
 * _slow while a thread of the pool works, and End then brings them back for a second pass.
 * LocalServer itself takes the folder's lock, builds and destroys Sockets on the worker, and hands
 * it requests from other threads.
 */
#include "server/LocalServer.h"

#include <fcntl.h>

#include <QCoreApplication>
#include <QThread>
#include <QThreadPool>
#include <QTimer>

#include "engine/Device.h"
#include "engine/HttpServer.h"
#include "server/CallQueue.h"
#include "server/HttpPages.h"

namespace server {

namespace {

constexpr int PolicyViolated = 1008;  // a close code

// Takes the place of a finished hash in End, so that a call whose hash isn't made is refused
// rather than left in _slow with its connections held.
std::string RefuseHash(Call&) {
  throw Refusal(net::ErrorCode::ServerTemporarilyUnavailable, "nobody waits for it, or the server ends");
}

}  // namespace

// Its state needs no lock, because it is touched on the worker's thread alone. _hashes is declared
// last and so destroyed first: its threads still use this object and _turn.
class LocalServer::Sockets {
 public:
  explicit Sockets(const LocalServerOptions& options)
      : _server(options.Data / "world.db", _clock, options.Outside),
        _http(options.Game.Address, options.HttpPort, AnswerHttp),
        _game(options.Game, {[this](int connection) { _server.Open(connection); },
                             [this](int connection, const std::string& text) { Receive(connection, text); },
                             [this](int connection) { _server.Close(connection); }}) {
    _turn.setSingleShot(true);
    // With 8 cores, 7 threads hash; with one core there is still one.
    _hashes.setMaxThreadCount(std::max(1, QThread::idealThreadCount() - 1));  // the last one answers calls
    QObject::connect(&_turn, &QTimer::timeout, [this] { Answer(); });
    QObject::connect(&_second, &QTimer::timeout, [this] { Send(_server.Watch()); });
    _second.start(1000);
  }
  ~Sockets() {
    QCoreApplication::processEvents();  // reads what has arrived
    // Nothing waits for hashes any more: a thousand log-ins would take minutes.
    _isEnding = true;
    // Answer can add slow calls, and End can release queued ones, so both have to be empty.
    // Results that threads deliver from here on are dropped with _turn, since no event loop runs
    // in this body.
    while (!_calls.IsEmpty() || !_slow.empty()) {
      Answer();
      if (!_slow.empty()) End(_slow.begin()->first, RefuseHash);
    }
  }

  int GamePort() const { return _game.Port(); }
  int HttpPort() const { return _http.Port(); }
  void Book(const shop::StoreSale& sale) { Send(_server.Book(sale)); }
  // Stops the watch and leaves _turn alone, so arriving calls are still answered. A start without
  // a number keeps the interval of 1000.
  void SetPaused(bool isPaused) { isPaused ? _second.stop() : _second.start(); }

 private:
  void Receive(int connection, const std::string& text) {
    if (!_calls.Add(connection, text)) _game.Close(connection, PolicyViolated, "too many calls at once");
    _turn.start();
  }
  void Answer() { Take(_server.Begin(_calls.NextTurn(), _slow)); }
  // Sends what is ready, and holds the connections of slow calls, so that their later calls wait
  // for the hash. An entry without Work holds its connections too, but queues no device.
  void Take(Turn turn) {
    Send(turn.Answers);
    for (const auto& [device, call] : turn.Slow) {
      for (const Message& message : call.Messages) _calls.Hold(message.Connection);
      if (call.Work) _unhashed.push_back(device);
    }
    // Before Hash, which looks devices up with at() and would throw for one that isn't there yet.
    Join(_slow, std::move(turn.Slow));
    Hash();
    if (!_calls.IsEmpty()) _turn.start();
  }
  // A client that has left gets its hash only when nobody else waits, or it could leave a thousand behind.
  void Hash() {
    // Hands the pool no more than it has threads for. The rest stay in _unhashed, so whether
    // somebody still waits is decided as late as possible, when a thread is free.
    while (!_isEnding && !_unhashed.empty() && _hashing < _hashes.maxThreadCount()) {
      const std::string device = _unhashed.front();
      _unhashed.pop_front();
      const SlowCall& call = _slow.at(device);
      const auto isOpen = [this](const Message& message) { return _server.IsOpen(message.Connection); };
      const bool isWaitedFor =
          _unhashed.empty() || std::any_of(call.Messages.begin(), call.Messages.end(), isOpen);
      ++_hashing;
      // A refused call goes through the pool as well, so End runs from the event loop and not
      // inside this one.
      _hashes.start([this, device, work = isWaitedFor ? call.Work : nullptr] {
        // work() runs while the inner lambda is being made, thus on the pool's thread. The lambda
        // itself runs on the thread of _turn, the worker.
        QMetaObject::invokeMethod(&_turn, [this, device, ending = work ? work() : RefuseHash] {
          // Before End, which reaches Hash again and could otherwise find no free thread.
          --_hashing;
          End(device, ending);
        });
      });
    }
  }
  void End(const std::string& device, const Ending& ending) {
    // Taken out first, so that the second pass may enter the same device anew. The destructor
    // passes the entry's own key, so device mustn't be read after this line.
    const SlowCall call = _slow.extract(device).mapped();
    for (const Message& message : call.Messages) _calls.Release(message.Connection);
    Take(_server.Begin(call.Messages, _slow, ending));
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

  SlowCalls _slow;                    // each client waits for one at a time
  std::deque<std::string> _unhashed;  // the devices whose call no thread has begun with
  int _hashing = 0;
  bool _isEnding = false;
  QThreadPool _hashes;  // its end waits for what has begun
};

LocalServer::LocalServer(const LocalServerOptions& options)
    : _lock(engine::MakePrivate(options.Data) / "world.lock", O_RDWR | O_CREAT) {
  if (!_lock.TryLock()) {
    throw std::runtime_error("another game server is running with the world in " + options.Data.string());
  }
  // Has to be finished before the next lines, which ask _sockets for the ports.
  _worker.Run([&] { _sockets = std::make_unique<Sockets>(options); });

  const bool isSecure = !options.Game.Certificate.empty();
  const bool isIpv6 = options.Game.Address.find(':') != std::string::npos;
  const std::string address = (isIpv6 ? "[" + options.Game.Address + "]" : options.Game.Address) + ":";
  const std::string http = "http://" + address + std::to_string(_sockets->HttpPort());
  _addresses = {.Game = (isSecure ? "wss://" : "ws://") + address + std::to_string(_sockets->GamePort()),
                .Status = http + StatusPath,
                .Storage = http + PicturesPath,
                .ExternalIp = http + ExternalIpPath,
                .Log = http};
}

void LocalServer::Book(const shop::StoreSale& sale) {
  // The sale is copied, as the caller's may be gone when the worker gets to it.
  _worker.Post([this, sale] { _sockets->Book(sale); });
}

void LocalServer::SetPaused(bool isPaused) {
  _worker.Post([this, isPaused] { _sockets->SetPaused(isPaused); });
}

LocalServer::~LocalServer() {
  // The timers and sockets must end on the thread they live on. Left to the members' own
  // destruction, _worker would go before _sockets.
  _worker.Run([this] { _sockets.reset(); });
}

}  // namespace server
