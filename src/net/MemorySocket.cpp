/*
 * Links client and game server by direct calls, with _connection telling whether the link is open.
 */
#include "net/MemorySocket.h"

namespace net {

MemorySocket::~MemorySocket() {
  if (IsOpen()) _server.Close(_connection);
}

bool MemorySocket::Connect(double) {
  if (!IsOpen()) {
    // Raised before Open, so that a text sent from within Open already carries the new number. A
    // refused attempt uses one up too.
    ++_opening;
    _connection = _server.Open(
        {[this](const std::string& text) { Tell(text); }, [this] { End(engine::ConnectionLost); }});
  }
  if (IsOpen()) {
    _callbacks.Opened();
    return true;
  }
  _callbacks.Error("the server takes nobody");
  _callbacks.Closed(_opening, engine::ConnectionLost, "");
  return false;
}

void MemorySocket::Close() {
  if (!IsOpen()) return;
  _server.Close(_connection);
  End(engine::ClosedByUs);
}

void MemorySocket::Send(const std::string& text) {
  if (!IsOpen()) return;
  if (const std::string answer = _server.Handle(_connection, text); !answer.empty()) Tell(answer);
}

void MemorySocket::Tell(const std::string& text) {
  // What a receiver throws becomes an Error call and doesn't run on into the server.
  try {
    _callbacks.Message(_opening, text);
  } catch (const std::exception& error) {
    _callbacks.Error(error.what());
  }
}

void MemorySocket::End(int code) {
  // Cleared first, so that a handler of Closed finds the socket closed and can connect again.
  _connection = 0;
  _callbacks.Closed(_opening, code, "");
}

}  // namespace net
