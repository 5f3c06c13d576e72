#include "engine/WebSocketServer.h"

#include <sys/socket.h>

#include <QFile>
#include <QSslCertificate>
#include <QSslConfiguration>
#include <QSslKey>
#include <QSslSocket>
#include <QTcpServer>
#include <QTimer>
#include <QWebSocket>
#include <QWebSocketCorsAuthenticator>
#include <QWebSocketServer>

#include "engine/Connections.h"
#include "engine/Log.h"

namespace engine {

namespace {

QSslConfiguration ReadTls(const WebSocketServerOptions& options) {
  const auto certificates = QSslCertificate::fromPath(QString::fromStdString(options.Certificate.string()));
  if (certificates.isEmpty()) throw std::runtime_error("no certificate in " + options.Certificate.string());
  QFile file(QString::fromStdString(options.Key.string()));
  const QByteArray text = file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
  QSslKey key(text, QSsl::Rsa);
  if (key.isNull()) key = QSslKey(text, QSsl::Ec);
  if (key.isNull()) throw std::runtime_error("no private key in " + options.Key.string());

  QSslConfiguration tls = QSslConfiguration::defaultConfiguration();
  tls.setLocalCertificateChain(certificates);
  tls.setPrivateKey(key);
  tls.setPeerVerifyMode(QSslSocket::VerifyNone);  // players have no certificates

  // Whether the key is this certificate's, and strong enough, only a handshake finds out. This one is with
  // nobody.
  QSslSocket trial;
  trial.setSocketDescriptor(socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0));
  trial.setSslConfiguration(tls);
  trial.startServerEncryption();
  if (trial.error() != QAbstractSocket::UnknownSocketError) {
    throw std::runtime_error(options.Key.string() + " can't be used with " + options.Certificate.string());
  }
  return tls;
}

// When certificate and key were written. For links it is what they lead to.
using TlsTimes = std::array<std::filesystem::file_time_type, 2>;
TlsTimes TimesOf(const WebSocketServerOptions& options) {
  std::error_code ignored;  // a file may be missing while it is replaced
  return {std::filesystem::last_write_time(options.Certificate, ignored),
          std::filesystem::last_write_time(options.Key, ignored)};
}

}  // namespace

// Where connections come in. Qt's own server knows them only after their handshake; here they count from the
// first moment, so that nobody takes all places, or all of the process's files, without a word.
class WebSocketServer::Door : public QTcpServer {
 public:
  Door(const WebSocketServerOptions& options, const QWebSocketServer& server)
      : _options(options), _server(server) {
    if (!options.Certificate.empty()) {
      _tlsTimes = TimesOf(options);
      _tls = ReadTls(options);
    }
    // All may come at once, as after a restart. Whoever finds the queue full tries again only after seconds.
    setListenBacklogSize(options.MostConnections);
  }

  // Certificates last for some weeks, and new ones take the place of their files. Until certificate and key
  // fit, the old ones stay.
  void RenewTls() {
    if (!_tls) return;
    const TlsTimes times = TimesOf(_options);
    if (times == _tlsTimes) return;
    try {
      _tls = ReadTls(_options);
      _tlsTimes = times;
      Log::Info("[WebSocketServer] The certificate is a new one");
    } catch (const std::exception& error) {
      if (std::exchange(_unfitTimes, times) == times) return;
      Log::Warning(std::string("[WebSocketServer] The certificate is still the old one: ") + error.what());
    }
  }

  void DropTheSilent() {
    for (const Guest& guest : _guests) {
      if (++*guest.SilentPings > 2 && guest.Socket) guest.Socket->abort();
    }
  }

 protected:
  void incomingConnection(qintptr descriptor) override {
    std::unique_ptr<QTcpSocket> socket =
        _tls ? std::make_unique<QSslSocket>() : std::make_unique<QTcpSocket>();
    std::erase_if(_guests, [](const Guest& guest) { return !guest.Socket; });
    if (!socket->setSocketDescriptor(descriptor)) return;
    const bool wasFull = std::exchange(_isFull, std::ssize(_guests) == _options.MostConnections);
    if (_isFull) {
      if (!wasFull) {
        Log::Warning("[WebSocketServer] All " + std::to_string(_options.MostConnections) +
                     " places are taken: who comes now is turned away");
      }
      return;
    }
    const auto silentPings = std::make_shared<int>(0);
    _guests.push_back({socket.get(), silentPings});
    connect(socket.get(), &QIODevice::readyRead, this, [silentPings] { *silentPings = 0; });
    socket->setParent(this);
    if (_tls) {
      Encrypt(static_cast<QSslSocket*>(socket.release()));
    } else {
      _server.handleConnection(socket.release());
    }
  }

 private:
  struct Guest {
    QPointer<QTcpSocket> Socket;  // Qt cuts all its signals when it closes: they can't tell its end
    std::shared_ptr<int> SilentPings;
  };

  void Encrypt(QSslSocket* socket) {
    const auto failing = connect(socket, &QAbstractSocket::disconnected, socket, &QObject::deleteLater);
    connect(socket, &QSslSocket::encrypted, this, [this, socket, failing] {
      disconnect(failing);
      _server.handleConnection(socket);
    });
    socket->setSslConfiguration(*_tls);
    socket->startServerEncryption();
  }

  const WebSocketServerOptions _options;
  const QWebSocketServer& _server;
  std::optional<QSslConfiguration> _tls;
  TlsTimes _tlsTimes;    // of the files that it was read from
  TlsTimes _unfitTimes;  // of those that the log has complained about
  std::vector<Guest> _guests;
  bool _isFull = false;
};

WebSocketServer::WebSocketServer(const WebSocketServerOptions& options, WebSocketServerCallbacks callbacks)
    : _callbacks(std::move(callbacks)),
      _server(std::make_unique<QWebSocketServer>("Hangar Cats", QWebSocketServer::NonSecureMode)),
      _door(std::make_unique<Door>(options, *_server)),
      _pings(std::make_unique<QTimer>()) {
  QObject::connect(_server.get(), &QWebSocketServer::newConnection, [this] { Accept(); });
  QObject::connect(_server.get(), &QWebSocketServer::originAuthenticationRequired,
                   [](QWebSocketCorsAuthenticator* page) { page->setAllowed(page->origin().isEmpty()); });
  QObject::connect(_pings.get(), &QTimer::timeout, [this] { Ping(); });
  _pings->start(static_cast<int>(options.PingPeriod * 1000));
  Listen(*_door, options.Address, options.Port);
}

WebSocketServer::~WebSocketServer() {
  for (const auto& [number, socket] : _connections) {
    socket->disconnect();
    socket->close(QWebSocketProtocol::CloseCodeGoingAway);
  }
}

int WebSocketServer::Port() const { return _door->serverPort(); }

void WebSocketServer::Send(int connection, const std::string& text) {
  const auto found = _connections.find(connection);
  if (found == _connections.end()) return;
  if (found->second->bytesToWrite() > MostUnread) {
    Log::Warning("[WebSocketServer] A client doesn't read what it is sent");
    found->second->abort();
  } else {
    found->second->sendTextMessage(QString::fromStdString(text));
  }
}

void WebSocketServer::Close(int connection, int code, const std::string& reason) {
  const auto found = _connections.find(connection);
  if (found == _connections.end()) return;
  found->second->close(static_cast<QWebSocketProtocol::CloseCode>(code), QString::fromStdString(reason));
}

void WebSocketServer::Accept() {
  while (QWebSocket* socket = _server->nextPendingConnection()) {
    const int number = ++_last;
    _connections[number] = socket;
    socket->setParent(_server.get());
    socket->setMaxAllowedIncomingMessageSize(LongestMessage);
    socket->setMaxAllowedIncomingFrameSize(LongestMessage);  // a frame is held until all of it is there
    QObject::connect(socket, &QWebSocket::textMessageReceived, [this, number](const QString& text) {
      Guard(typeid(WebSocketServer), [&] { _callbacks.Message(number, text.toStdString()); });
    });
    QObject::connect(socket, &QWebSocket::disconnected, [this, number, socket] {
      _connections.erase(number);
      socket->deleteLater();
      Guard(typeid(WebSocketServer), [&] { _callbacks.Closed(number); });
    });
    Guard(typeid(WebSocketServer), [&] { _callbacks.Opened(number); });
  }
}

void WebSocketServer::Ping() {
  _door->DropTheSilent();
  _door->RenewTls();
  for (const auto& [number, socket] : _connections) socket->ping();
}

}  // namespace engine
