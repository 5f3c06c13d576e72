/*
 * Answers small HTTP requests through one callback. An accepted socket gets a Connection, which
 * gathers bytes until head and body are complete, checks them, calls _answer and closes. The
 * server owns its sockets and a socket owns its Connection, so deleting an owner takes along what
 * hangs on it.
 */
#include "engine/HttpServer.h"

#include <QTcpServer>
#include <QTcpSocket>
#include <QTimer>

#include "engine/Connections.h"
#include "engine/Log.h"

namespace engine {

namespace {

constexpr int LongestConnectionMs = 10'000;

}  // namespace

// Collects one request, answers it and deletes itself with its socket.
class HttpServer::Connection : public QObject {
 public:
  Connection(const HttpServer& server, QTcpSocket* socket)
      : QObject(socket), _server(server), _socket(socket) {
    connect(socket, &QTcpSocket::readyRead, this, &Connection::Read);
    connect(socket, &QTcpSocket::disconnected, socket, &QObject::deleteLater);
    // Counted from the start and not renewed by new data. abort() leads to disconnected, which
    // deletes the socket and this object with it.
    QTimer::singleShot(LongestConnectionMs, this, [socket] { socket->abort(); });
  }

 private:
  void Read() {
    if (_isAnswered) {
      _socket->readAll();
      return;
    }
    // Takes at most one byte more than both limits together, so the buffer can't grow without end.
    // What has arrived is then parsed from the start again.
    _received += _socket->read(LongestHead + LongestBody - _received.size() + 1);
    const qsizetype headEnd = _received.indexOf("\r\n\r\n");
    if (headEnd > LongestHead || (headEnd == -1 && _received.size() > LongestHead)) return Answer({431});
    if (headEnd == -1) return;

    const QList<QByteArray> lines = _received.left(headEnd).split('\n');
    const QList<QByteArray> first = lines[0].trimmed().split(' ');
    if (first.size() != 3 || !first[2].startsWith("HTTP/1.")) return Answer({400});
    if (first[0] != "GET" && first[0] != "POST") return Answer({405});
    qint64 bodySize = 0;
    for (const QByteArray& line : lines) {
      const qsizetype colon = line.indexOf(':');
      const QByteArray name = line.left(colon).toLower();
      if (name == "transfer-encoding") return Answer({501});
      if (name != "content-length") continue;
      bool isNumber;
      bodySize = line.mid(colon + 1).trimmed().toLongLong(&isNumber);
      if (!isNumber || bodySize < 0) return Answer({400});
      if (bodySize > LongestBody) return Answer({413});
    }
    const QByteArray body = _received.mid(headEnd + 4);
    // More is still to come, and the next readyRead tries again. Without a Content-Length,
    // bodySize is 0 and the request is complete with its head.
    if (body.size() < bodySize) return;

    // Stays 500 when the callback doesn't get as far as returning an answer.
    HttpAnswer answer{500};
    Guard(typeid(HttpServer), [&] {
      answer = _server._answer(
          {first[0].toStdString(), first[1].toStdString(), body.left(bodySize).toStdString(), Sender()});
    });
    Answer(answer);
  }

  // Where IPv6 is spoken too, Qt has 10.0.0.1 as ::ffff:10.0.0.1.
  std::string Sender() const {
    bool isIpv4;
    const QHostAddress ipv4(_socket->peerAddress().toIPv4Address(&isIpv4));
    return (isIpv4 ? ipv4 : _socket->peerAddress()).toString().toStdString();
  }

  void Answer(const HttpAnswer& answer) {
    _isAnswered = true;
    // The status line needs the space after the number even without a reason text.
    _socket->write(QByteArray("HTTP/1.1 ") + QByteArray::number(answer.Status) +
                   " \r\nContent-Type: " + QByteArray::fromStdString(answer.ContentType) +
                   "\r\nContent-Length: " + QByteArray::number(answer.Body.size()) +
                   "\r\nConnection: close\r\n\r\n" + QByteArray::fromStdString(answer.Body));
    _socket->disconnectFromHost();
  }

  const HttpServer& _server;
  QTcpSocket* const _socket;
  QByteArray _received;
  bool _isAnswered = false;
};

HttpServer::HttpServer(const std::string& address, int port,
                       std::function<HttpAnswer(const HttpQuery&)> answer)
    : _answer(std::move(answer)), _server(std::make_unique<QTcpServer>()) {
  QObject::connect(_server.get(), &QTcpServer::newConnection, [this] {
    while (QTcpSocket* socket = _server->nextPendingConnection()) {
      // The new socket is already among the server's children, so with 100 others there it is the
      // 101st and is dropped unanswered.
      if (_server->findChildren<QTcpSocket*>().size() > MostConnections) {
        delete socket;
      } else {
        new Connection(*this, socket);
      }
    }
  });
  Listen(*_server, address, port);
}

// Defined here, where QTcpServer is a complete type, because unique_ptr needs that to delete it.
HttpServer::~HttpServer() = default;

int HttpServer::Port() const { return _server->serverPort(); }

}  // namespace engine
