#pragma once

#include "net/Values.h"

namespace net {

// Whenever the connection has opened, or was closed or lost, or couldn't be made.
struct SignalConnectionOpened {
  bool IsOpen = false;
};
// Once for each request, in a later frame than the call and after the signals of its reply.
struct SignalRequestEnded {
  std::string Id;
  net::ErrorCode Status;
  // No answer will come: the connection was closed or broke, the reply can't be read, or it is overdue. The
  // server may have done what it was asked for all the same. The status is UnknownError then.
  bool IsLost = false;
};
// The server refused what the player asked for.
struct SignalWebsocketsError {
  net::ErrorCode ErrorCode;
};
// An error that the analytics should know of.
struct SignalSendError {
  std::string Condition;
  std::string StackTrace;
};
// The server is being worked on.
struct SignalShowTechnicalWorks {};

// Replies of the server, whatever their status.
struct SignalUserId {
  UserIdByDeviceIdValue Value;
};
struct SignalServerTime {
  ServerTimeValue Value;
};
struct SignalActualVersion {
  ClientVersionValue Value;
};
struct SignalRetrieveServerProgress {
  RetrieveProgressValue Value;
};
struct SignalApplicationSettings {
  ApplicationSettingsValue Value;
};
struct SignalOnGetConfig {
  ConfigDataValue Value;
};

}  // namespace net
