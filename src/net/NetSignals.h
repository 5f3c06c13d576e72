#pragma once

#include "net/Values.h"

namespace net {

// Whenever the connection has opened, or was closed or lost, or couldn't be made.
struct SignalConnectionOpened {
  bool IsOpen = false;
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
