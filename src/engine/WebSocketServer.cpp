#include "engine/WebSocketServer.h"

#include <QFile>
#include <QSslCertificate>
#include <QSslConfiguration>
#include <QSslKey>
#include <QWebSocket>
#include <QWebSocketServer>

#include "engine/Connections.h"
#include "engine/Log.h"

namespace engine {

namespace {

QSslConfiguration ReadTls(const WebSocketServerOptions& options) {
  const auto certificates = QSslCertificate::fromPath(QString::fromStdString(options.Certificate.string()));
  if (certificates.isEmpty()) throw std::runtime_error("no certificate in " + options.Certificate.string());
  QFile file(QString::fromStdString(options.Key.string()));
  file.open(QIODevice::ReadOnly);
  const QByteArray text = file.readAll();
  QSslKey key(text, QSsl::Rsa);
  if (key.isNull()) key = QSslKey(text, QSsl::Ec);
  if (key.isNull()) throw std::runtime_error("no private key in " + options.Key.string());

  QSslConfiguration tls = QSslConfiguration::defaultConfiguration();
  tls.setLocalCertificateChain(certificates);
  tls.setPrivateKey(key);
  tls.setPeerVerifyMode(QSslSocket::VerifyNone);  // players have no certificates
  return tls;
}

}  // namespace

WebSocketServer::WebSocketServer(const WebSocketServerOptions& options, WebSocketServerCallbacks callbacks)
    : _callbacks(std::move(callbacks)) {
  const bool isSecure = !options.Certificate.empty();
  _server = std::make_unique<QWebSocketServer>(
      "Hangar Cats", isSecure ? QWebSocketServer::SecureMode : QWebSocketServer::NonSecureMode);
  if (isSecure) _server->setSslConfiguration(ReadTls(options));
  QObject::connect(_server.get(), &QWebSocketServer::newConnection, [this] { Accept(); });
  Listen(*_server, options.Address, options.Port);
}

WebSocketServer::~WebSocketServer() {
  for (const auto& [number, socket] : _connections) {
    socket->disconnect();
    socket->close(QWebSocketProtocol::CloseCodeGoingAway);
  }
}

int WebSocketServer::Port() const { return _server->serverPort(); }

void WebSocketServer::Send(int connection, const std::string& text) {
  const auto found = _connections.find(connection);
  if (found != _connections.end()) found->second->sendTextMessage(QString::fromStdString(text));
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

}  // namespace engine
