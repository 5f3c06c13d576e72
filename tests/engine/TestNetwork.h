#pragma once

#include <gtest/gtest.h>

#include <QCryptographicHash>
#include <QProcess>
#include <QTcpServer>
#include <QTcpSocket>
#include <cstdlib>
#include <filesystem>
#include <stdexcept>

// A certificate for this machine, made when it is first asked for and gone after the tests.
class TestCertificate {
 public:
  static const TestCertificate& Get() {
    static const TestCertificate certificate;
    return certificate;
  }

  TestCertificate() {
    std::string name = (std::filesystem::temp_directory_path() / "hangar-cats-XXXXXX").string();
    if (!mkdtemp(name.data())) throw std::runtime_error("no temporary folder");
    _folder = name;
    QProcess openssl;
    openssl.start(
        "openssl",
        {"req", "-x509", "-newkey", "ec", "-pkeyopt", "ec_paramgen_curve:prime256v1", "-nodes", "-days", "2",
         "-subj", "/CN=test", "-addext", "subjectAltName=DNS:localhost,IP:127.0.0.1", "-keyout",
         QString::fromStdString(Key().string()), "-out", QString::fromStdString(Certificate().string())});
    if (!openssl.waitForFinished(-1) || openssl.exitCode() != 0) {
      throw std::runtime_error("openssl made no certificate");
    }
  }
  ~TestCertificate() { std::filesystem::remove_all(_folder); }

  std::filesystem::path Certificate() const { return _folder / "certificate.pem"; }
  std::filesystem::path Key() const { return _folder / "key.pem"; }

 private:
  std::filesystem::path _folder;
};

// Too long for a host name, so that looking it up fails at once, with or without a network.
inline std::string UnknownHost() {
  const std::string label(60, 'x');
  return label + "." + label + "." + label + "." + label + "." + label;
}

// A client that shakes hands, if it says hello at all, and does nothing after that.
inline std::unique_ptr<QTcpSocket> Visit(int port, const std::optional<QByteArray>& headers = "") {
  auto socket = std::make_unique<QTcpSocket>();
  socket->connectToHost("127.0.0.1", static_cast<quint16>(port));
  EXPECT_TRUE(socket->waitForConnected(30'000));
  if (headers) {
    socket->write(
        "GET / HTTP/1.1\r\nHost: localhost\r\nUpgrade: websocket\r\nConnection: Upgrade\r\n"
        "Sec-WebSocket-Version: 13\r\nSec-WebSocket-Key: MTIzNDU2Nzg5MDEyMzQ1Ng==\r\n" +
        *headers + "\r\n");
    socket->waitForReadyRead(30'000);
  }
  return socket;
}

// Says yes to the next client's handshake, and nothing after that. The server owns the socket.
inline QTcpSocket* Welcome(QTcpServer& peer) {
  if (!peer.hasPendingConnections()) peer.waitForNewConnection(5000);
  QTcpSocket* socket = peer.nextPendingConnection();
  QByteArray request;
  while (!request.contains("\r\n\r\n") && socket->waitForReadyRead(5000)) request += socket->readAll();
  const qsizetype key = request.indexOf("Sec-WebSocket-Key: ") + 19;
  socket->write(
      "HTTP/1.1 101 Switching Protocols\r\nUpgrade: websocket\r\nConnection: Upgrade\r\n"
      "Sec-WebSocket-Accept: " +
      QCryptographicHash::hash(
          request.mid(key, request.indexOf('\r', key) - key) + "258EAFA5-E914-47DA-95CA-C5AB0DC85B11",
          QCryptographicHash::Sha1)
          .toBase64() +
      "\r\n\r\n");
  socket->flush();
  return socket;
}
