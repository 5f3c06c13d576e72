#include "engine/WebSocketClient.h"

#include <QEventLoop>
#include <QNetworkProxy>
#include <QSslCertificate>
#include <QSslConfiguration>
#include <QTimer>
#include <QWebSocket>
#include <atomic>
#include <condition_variable>

#include "engine/Connections.h"

namespace engine {

namespace {

// How long a handshake may run on that nobody waits for any more. It goes there and back four times, which
// takes ten seconds on the slowest lines; but one that began without reception should soon make room for the
// next.
constexpr int LongestHandshakeMs = 11'000;
constexpr int LongestCloseMs = 1'000;
// After that the server may have dropped a client that has said nothing, as while this device slept.
constexpr std::chrono::seconds LongestOpening{30};

enum class EState {
  Closed,
  Connecting,
  Ready,  // the handshake is through, but no Connect has told of it yet
  Open,
};

int NextOpening() {
  static std::atomic<int> last = 0;
  return ++last;
}

EConnectionProblem ProblemOf(QAbstractSocket::SocketError error) {
  switch (error) {
    case QAbstractSocket::ConnectionRefusedError:
      return EConnectionProblem::Refused;
    case QAbstractSocket::HostNotFoundError:
      return EConnectionProblem::UnknownHost;
    case QAbstractSocket::SslHandshakeFailedError:
      return EConnectionProblem::Certificate;
    case QAbstractSocket::SocketTimeoutError:
      return EConnectionProblem::NoAnswer;
    default:
      return EConnectionProblem::Other;
  }
}

}  // namespace

// What both threads know of the connection. The socket itself is touched on the worker only.
class WebSocketClient::Link {
 public:
  Link(WebSocketOptions options, WebSocketCallbacks callbacks)
      : Callbacks(std::move(callbacks)),
        _options(std::move(options)),
        _url(QString::fromStdString(_options.Url)) {}

  const WebSocketCallbacks Callbacks;

  mutable std::mutex Mutex;
  std::condition_variable Changed;
  EState State = EState::Closed;
  int Opening = 0;
  std::chrono::system_clock::time_point Begin;  // of that; the steady clock sleeps with the device
  std::string Error;                            // why the last opening failed
  std::atomic<int> SilentPings = 0;

  std::string Describe(EConnectionProblem problem, const QString& details = {}) const {
    return engine::Describe(problem, _url, details);
  }

  void Open() {
    if (_url.scheme() != "wss" && !(_url.scheme() == "ws" && IsLoopback(_url))) {
      return End(ConnectionLost, "",
                 Describe(EConnectionProblem::Other, "the address must begin with wss://"));
    }
    _socket = std::make_unique<QWebSocket>();
    _socket->setMaxAllowedIncomingMessageSize(LongestMessage);
    _socket->setMaxAllowedIncomingFrameSize(LongestMessage);  // a frame is held until all of it is there
    if (IsLoopback(_url)) _socket->setProxy(QNetworkProxy::NoProxy);
    _timer = std::make_unique<QTimer>();
    QObject::connect(_timer.get(), &QTimer::timeout, [this] { OnTimer(); });
    if (_url.scheme() == "wss" && !SetTls()) return;
    ListenToSocket();
    _timer->start(LongestHandshakeMs);
    _socket->open(_url);
  }

  void Send(const QString& text) {
    if (_socket) _socket->sendTextMessage(text);
  }

  // First waits until the server has read everything: closing at once throws away what is on its way.
  void Close() {
    if (!_socket) return;
    _timer->stop();
    _socket->disconnect();
    QEventLoop loop;
    QTimer::singleShot(LongestCloseMs, &loop, &QEventLoop::quit);
    QObject::connect(_socket.get(), &QWebSocket::disconnected, &loop, &QEventLoop::quit);
    QObject::connect(_socket.get(), &QWebSocket::pong, [this](quint64, const QByteArray& payload) {
      if (payload == "end") _socket->close();
    });
    _socket->ping("end");
    if (_socket->state() == QAbstractSocket::ConnectedState) loop.exec();
    DropSocket();
  }

  // Before the worker ends: the socket and its timer belong to that thread.
  void Drop() {
    DropSocket();
    _timer.reset();
  }

 private:
  void DropSocket() {
    if (!_socket) return;
    _timer->stop();
    _socket->disconnect();
    _socket.release()->deleteLater();  // this may be one of its own signals
  }

  bool SetTls() {
    QSslConfiguration tls = QSslConfiguration::defaultConfiguration();
    tls.setProtocol(QSsl::TlsV1_2);
    if (!_options.Authorities.empty()) {
      const QString file = QString::fromStdString(_options.Authorities.string());
      const auto authorities = QSslCertificate::fromPath(file);
      if (authorities.isEmpty()) {
        End(ConnectionLost, "", Describe(EConnectionProblem::Other, "no certificates in " + file));
        return false;
      }
      tls.setCaCertificates(QSslConfiguration::systemCaCertificates() + authorities);
    }
    _socket->setSslConfiguration(tls);
    return true;
  }

  void ListenToSocket() {
    QWebSocket* socket = _socket.get();
    QObject::connect(socket, &QWebSocket::connected, [this] { OnConnected(); });
    QObject::connect(socket, &QWebSocket::sslErrors, [this](const QList<QSslError>& errors) {
      End(ConnectionLost, "", Describe(EConnectionProblem::Certificate, errors.first().errorString()));
    });
    QObject::connect(socket, qOverload<QAbstractSocket::SocketError>(&QWebSocket::error),
                     [this](QAbstractSocket::SocketError error) {
                       End(ConnectionLost, "",
                           Describe(ProblemOf(error), _socket ? _socket->errorString() : QString()));
                     });
    QObject::connect(socket, &QWebSocket::pong, [this] { SilentPings = 0; });
    QObject::connect(socket, &QWebSocket::textFrameReceived, [this] { SilentPings = 0; });
    QObject::connect(socket, &QWebSocket::textMessageReceived,
                     [this](const QString& text) { OnMessage(text); });
  }

  void OnConnected() {
    // Not earlier: a failing handshake says that it is disconnected before it says why.
    // A connection that just broke has code 1000, too. But only after a closing frame is it about to close.
    QObject::connect(_socket.get(), &QWebSocket::aboutToClose,
                     [this] { End(_socket->closeCode(), _socket->closeReason().toStdString(), ""); });
    QObject::connect(_socket.get(), &QWebSocket::disconnected, [this] { End(ConnectionLost, "", ""); });
    SilentPings = 0;
    _timer->start(static_cast<int>(_options.PingPeriod * 1000));
    std::lock_guard lock(Mutex);
    if (State == EState::Connecting) State = EState::Ready;  // or it was closed meanwhile
    Changed.notify_all();
  }

  void OnTimer() {
    if (_socket->state() != QAbstractSocket::ConnectedState || SilentPings == 2) {
      End(ConnectionLost, "", Describe(EConnectionProblem::NoAnswer));
    } else {
      ++SilentPings;
      _socket->ping();
    }
  }

  void OnMessage(const QString& text) {
    try {
      Callbacks.Message(Opening, text.toStdString());
    } catch (const std::exception& error) {
      Callbacks.Error(error.what());
    }
  }

  // The first reason counts; what the socket says after it is an echo.
  void End(int code, const std::string& reason, const std::string& error) {
    DropSocket();
    std::unique_lock lock(Mutex);
    const EState before = std::exchange(State, EState::Closed);
    const int opening = Opening;
    Error = error;
    Changed.notify_all();
    lock.unlock();
    if (before != EState::Open) return;
    if (!error.empty()) Guard(typeid(WebSocketClient), [&] { Callbacks.Error(error); });
    Guard(typeid(WebSocketClient), [&] { Callbacks.Closed(opening, code, reason); });
  }

  const WebSocketOptions _options;
  const QUrl _url;
  std::unique_ptr<QWebSocket> _socket;
  std::unique_ptr<QTimer> _timer;  // the handshake's limit, then the pings
};

WebSocketClient::WebSocketClient(WebSocketOptions options, WebSocketCallbacks callbacks)
    : _link(std::make_shared<Link>(std::move(options), std::move(callbacks))),
      _worker(std::make_unique<Worker>()) {}

WebSocketClient::~WebSocketClient() {
  _worker->Post([link = _link.get()] { link->Drop(); });
  _worker.reset();
}

bool WebSocketClient::Connect(double limit) {
  const std::shared_ptr<Link> link = _link;
  std::unique_lock lock(link->Mutex);
  const auto now = std::chrono::system_clock::now();
  if (link->State != EState::Open && std::chrono::abs(now - link->Begin) > LongestOpening) {
    lock.unlock();
    Close();
    lock.lock();
  }
  const bool isNew = link->State == EState::Closed;
  if (isNew) {
    link->State = EState::Connecting;
    link->Opening = NextOpening();
    link->Begin = now;
    _worker->Post([link = link.get()] { link->Open(); });
  }
  link->Changed.wait_for(lock, std::chrono::duration<double>(limit),
                         [&] { return link->State != EState::Connecting; });
  if (!isNew && link->State == EState::Closed) {
    lock.unlock();
    return Connect(limit);  // what it took over was at its end
  }
  const int opening = link->Opening;
  if (link->State == EState::Ready || link->State == EState::Open) {
    link->State = EState::Open;
    lock.unlock();
    link->Callbacks.Opened();
    return true;
  }
  const std::string error =
      link->State == EState::Connecting ? link->Describe(EConnectionProblem::NoAnswer) : link->Error;
  lock.unlock();
  link->Callbacks.Error(error);
  link->Callbacks.Closed(opening, ConnectionLost, "");
  return false;
}

void WebSocketClient::Close() {
  const std::shared_ptr<Link> link = _link;
  std::unique_lock lock(link->Mutex);
  const EState before = std::exchange(link->State, EState::Closed);
  const int opening = link->Opening;
  lock.unlock();
  _worker->Run([link = link.get()] { link->Close(); });
  if (before == EState::Open) link->Callbacks.Closed(opening, ClosedByUs, "");
}

void WebSocketClient::Send(const std::string& text) {
  if (!IsOpen()) return;
  _worker->Post([link = _link.get(), message = QString::fromStdString(text)] { link->Send(message); });
}

bool WebSocketClient::IsOpen() const {
  std::lock_guard lock(_link->Mutex);
  return _link->State == EState::Open;
}

bool WebSocketClient::IsOpening() const {
  std::lock_guard lock(_link->Mutex);
  return _link->State == EState::Connecting || _link->State == EState::Ready;
}

bool WebSocketClient::IsReady() const {
  std::lock_guard lock(_link->Mutex);
  return _link->State == EState::Ready;
}

bool WebSocketClient::IsAlive() const { return IsOpen() && _link->SilentPings < 2; }

int WebSocketClient::Opening() const {
  std::lock_guard lock(_link->Mutex);
  return _link->Opening;
}

}  // namespace engine
