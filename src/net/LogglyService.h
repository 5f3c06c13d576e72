#pragma once

#include <thread>

#include "engine/Hooks.h"
#include "engine/IDevice.h"
#include "engine/IHttpClient.h"
#include "engine/Json.h"
#include "engine/Log.h"

namespace net {

// Where the log is gathered, and what is left out of it.
struct LogglySetting {
  std::string Host;  // https://..., or empty: nothing is sent
  std::string Token;
  bool BlockLog = false;
  bool BlockWarnings = false;
  bool BlockErrors = false;
  bool BlockException = false;

  bool IsLogTypeBlocked(engine::ELogType type) const;

  void Describe(engine::json::Fields& f) {
    f("host", Host);
    f("token", Token);
    f("blockLog", BlockLog);
    f("blockWarnings", BlockWarnings);
    f("blockErrors", BlockErrors);
    f("blockException", BlockException);
  }
};

// A line of the log with the device it was written on, all as texts.
struct LogModel {
  std::string os;
  std::string osVersion;
  std::string deviceUid;
  std::string deviceName;
  std::string deviceModel;
  std::string cpu;
  std::string gpuName;
  std::string gpuVersion;
  std::string resolution;
  std::string batteryLevel;
  std::string networkType;
  std::string logType;
  std::string message;
  std::string stackTrace;

  JSON_FIELDS(os, osVersion, deviceUid, deviceName, deviceModel, cpu, gpuName, gpuVersion, resolution,
              batteryLevel, networkType, logType, message, stackTrace)
};

// Sends what the main thread logs to a service that gathers it. Nobody checks whether it arrives.
class LogglyService : public engine::IInitializable {
 public:
  LogglyService(const LogglySetting& setting, engine::IDevice& device, engine::IHttpClient& http)
      : _setting(setting), _device(device), _http(http) {}

  void Initialize() override;

 private:
  void HandleLog(const engine::LogEntry& entry);

  const LogglySetting& _setting;
  engine::IDevice& _device;
  engine::IHttpClient& _http;
  const std::thread::id _mainThread = std::this_thread::get_id();
  LogModel _deviceDetail;
  engine::Subscription _listening;
};

}  // namespace net
