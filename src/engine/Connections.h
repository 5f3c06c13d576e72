#pragma once

#include <QString>
#include <QUrl>

// What the socket and HTTP classes share. Their headers are free of Qt; this one is for their .cpp files.

namespace engine {

enum class EConnectionProblem { Refused, UnknownHost, Certificate, NoAnswer, Other };

// "connection refused by 127.0.0.1:4000 (details)"
std::string Describe(EConnectionProblem problem, const QUrl& url, const QString& details);

// An address that never leaves this machine: no proxy lies in between, and nobody can listen.
bool IsLoopback(const QUrl& url);

}  // namespace engine
