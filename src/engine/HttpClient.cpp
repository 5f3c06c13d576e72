/*
 * Sends HTTP requests from a worker and brings their replies back to the main thread. Requests and
 * Qt's network objects live on the worker; when a reply finishes there, it becomes an HttpReply,
 * which the frame loop's inbox carries to the caller's slot. The caller's subscription and the
 * request under way share that slot.
 */
#include "engine/HttpClient.h"

#include <QNetworkAccessManager>
#include <QNetworkProxy>
#include <QNetworkReply>
#include <QTimer>

#include "engine/Connections.h"
#include "engine/FrameLoop.h"

namespace engine {

namespace {

EConnectionProblem ProblemOf(QNetworkReply::NetworkError error) {
  switch (error) {
    case QNetworkReply::ConnectionRefusedError:
      return EConnectionProblem::Refused;
    case QNetworkReply::HostNotFoundError:
      return EConnectionProblem::UnknownHost;
    case QNetworkReply::SslHandshakeFailedError:
      return EConnectionProblem::Certificate;
    case QNetworkReply::TimeoutError:
    case QNetworkReply::OperationCanceledError:  // by our own limits
      return EConnectionProblem::NoAnswer;
    default:
      return EConnectionProblem::Other;
  }
}

HttpReply Read(QNetworkReply& reply) {
  const QVariant status = reply.attribute(QNetworkRequest::HttpStatusCodeAttribute);
  // Qt numbers connection and proxy errors below ContentAccessDenied, and those that come with a
  // server's answer from there on. So a 404 returns its status and body, while a connection lost
  // halfway gives status 0 although a status had arrived.
  const bool isWhole =
      reply.error() == QNetworkReply::NoError || reply.error() >= QNetworkReply::ContentAccessDenied;
  if (status.isValid() && isWhole) return {status.toInt(), reply.readAll().toStdString(), ""};
  return {0, "", Describe(ProblemOf(reply.error()), reply.url(), reply.errorString())};
}

}  // namespace

class HttpClient::Requests {
 public:
  Requests() { _toThisMachine.setProxy(QNetworkProxy::NoProxy); }

  void Send(const HttpRequest& request, std::function<void(HttpReply)> done) {
    const QUrl url(QString::fromStdString(request.Url));
    QNetworkRequest wire(url);
    for (const auto& [name, value] : request.Headers) {
      wire.setRawHeader(QByteArray::fromStdString(name), QByteArray::fromStdString(value));
    }
    QNetworkAccessManager& manager = IsLoopback(url) ? _toThisMachine : _toOthers;
    QNetworkReply* reply =
        request.Body ? manager.post(wire, QByteArray::fromStdString(*request.Body)) : manager.get(wire);
    // With the reply as context, the timer lapses when the reply is deleted. abort() emits
    // finished, so done is called after a time-out too.
    QTimer::singleShot(static_cast<int>(request.Limit * 1000), reply, &QNetworkReply::abort);
    QObject::connect(reply, &QIODevice::readyRead, [reply] {
      // Nothing is read before the end, so this counts the whole body so far.
      if (reply->bytesAvailable() > LongestHttpReply) reply->abort();
    });
    QObject::connect(reply, &QNetworkReply::finished, [reply, done = std::move(done)] {
      // Not a plain delete: the reply is still emitting this signal.
      reply->deleteLater();
      done(Read(*reply));
    });
  }

 private:
  QNetworkAccessManager _toOthers;
  QNetworkAccessManager _toThisMachine;
};

HttpClient::HttpClient(FrameLoop& loop) : _loop(loop) {
  _worker.Post([this] { _requests = std::make_unique<Requests>(); });
}

HttpClient::~HttpClient() {
  // Qt's network objects must be destroyed on the thread they live on.
  _worker.Run([this] { _requests.reset(); });
}

Subscription HttpClient::Send(HttpRequest request, std::function<void(const HttpReply&)> done) {
  auto slot = std::make_shared<CallSlot<const HttpReply&>>(std::move(done), typeid(HttpClient));
  _worker.Post([this, slot, request = std::move(request)] {
    _requests->Send(request, [this, slot](HttpReply reply) {
      _loop.Post([slot, reply = std::move(reply)] {
        slot->Call(reply);
        slot->End();
      });
    });
  });
  return Subscription(std::move(slot));
}

void HttpClient::SendAndForget(HttpRequest request) {
  _worker.Post([this, request = std::move(request)] { _requests->Send(request, [](const HttpReply&) {}); });
}

}  // namespace engine
