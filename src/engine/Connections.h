#pragma once

#include <QHostAddress>
#include <QString>
#include <QUrl>

// What the socket and HTTP classes share. Their headers are free of Qt; this one is for their .cpp files.

namespace engine {

enum class EConnectionProblem { Refused, UnknownHost, Certificate, NoAnswer, Other };

// "connection refused by 127.0.0.1:4000 (details)"
std::string Describe(EConnectionProblem problem, const QUrl& url, const QString& details);

// An address that never leaves this machine: no proxy lies in between, and nobody can listen.
bool IsLoopback(const QUrl& url);

// Throws when the address is no good or taken.
template <class TServer>
void Listen(TServer& server, const std::string& address, int port) {
  QHostAddress host =
      address == "localhost" ? QHostAddress::LocalHost : QHostAddress(QString::fromStdString(address));
  if (host.isNull()) throw std::runtime_error("can't listen on " + address + ": it is no IP address");
  if (host == QHostAddress::AnyIPv6) host = QHostAddress::Any;  // otherwise IPv4 would be left out
  if (server.listen(host, static_cast<quint16>(port))) return;
  throw std::runtime_error("can't listen on " + address + ":" + std::to_string(port) + ": " +
                           server.errorString().toStdString());
}

}  // namespace engine
