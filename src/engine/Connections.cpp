/*
 * Words connection failures for people and tells whether a URL points to this machine.
 */
#include "engine/Connections.h"

namespace engine {

std::string Describe(EConnectionProblem problem, const QUrl& url, const QString& details) {
  // In the order of EConnectionProblem, whose value is the index.
  static const char* const texts[] = {"connection refused by ", "unknown host ",
                                      "the certificate doesn't fit ", "no answer from ",
                                      "connection failed to "};
  QString text = texts[static_cast<int>(problem)] + url.host();
  if (url.port() != -1) text += ":" + QString::number(url.port());
  if (!details.isEmpty()) text += " (" + details + ")";
  return text.toStdString();
}

bool IsLoopback(const QUrl& url) {
  // QHostAddress parses only IP addresses, so the name needs its own check.
  return url.host() == "localhost" || QHostAddress(url.host()).isLoopback();
}

}  // namespace engine
