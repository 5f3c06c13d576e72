/*
 * Turns log entries into JSON records and posts them to the address in the setting. Initialize
 * collects the facts about the device once, as a template, and then starts to listen. HandleLog
 * copies the template for each entry it lets through and adds what can change in between, such as
 * battery and network.
 */
#include "net/LogglyService.h"

#include <QGuiApplication>
#include <QScreen>

#include "engine/EnumNames.h"

namespace net {

namespace {

std::string Resolution() {
  // There may be no primary screen; the text is empty then. A screen of 1080 by 1920 gives "1080 x
  // 1920".
  const QScreen* screen = QGuiApplication::primaryScreen();
  if (!screen) return "";
  return std::to_string(screen->size().width()) + " x " + std::to_string(screen->size().height());
}

std::string NetworkType(engine::EReachability reachability) {
  switch (reachability) {
    case engine::EReachability::Carrier:
      return "CarrierData";
    case engine::EReachability::LocalNetwork:
      return "LocalData";
    default:
      return "NoInternet";
  }
}

}  // namespace

bool LogglySetting::IsLogTypeBlocked(engine::ELogType type) const {
  switch (type) {
    case engine::ELogType::Error:
      return BlockErrors;
    case engine::ELogType::Warning:
      return BlockWarnings;
    case engine::ELogType::Log:
      return BlockLog;
    case engine::ELogType::Exception:
      return BlockException;
    // A type without a switch of its own is let through.
    default:
      return false;
  }
}

void LogglyService::Initialize() {
  const engine::DeviceFacts facts = _device.Facts();
  _deviceDetail = {.os = facts.System,
                   .osVersion = facts.SystemVersion,
                   .deviceUid = engine::ShownId(_device),
                   .deviceName = facts.Name,
                   .deviceModel = facts.Model,
                   .cpu = facts.Processor,
                   .resolution = Resolution()};
  // Comes last, since HandleLog copies _deviceDetail, which has to be filled by then.
  _listening = engine::Log::Listen([this](const engine::LogEntry& entry) { HandleLog(entry); });
}

void LogglyService::HandleLog(const engine::LogEntry& entry) {
  // _mainThread is the thread that constructed the service, so it has to be made on the main
  // thread.
  if (std::this_thread::get_id() != _mainThread) return;
  if (_setting.Host.empty() || _setting.IsLogTypeBlocked(entry.Type)) return;
  // A copy, so that nothing of one entry stays in the template for the next.
  LogModel line = _deviceDetail;
  line.batteryLevel = engine::json::Write(_device.BatteryLevel());
  line.networkType = NetworkType(_device.Reachability());
  line.logType = engine::EnumName(entry.Type);
  line.message = entry.Text;
  _http.SendAndForget({.Url = _setting.Host + "/inputs/" + _setting.Token + "/tag/http",
                       .Headers = {{"Content-Type", "application/x-www-form-urlencoded"}},
                       .Body = engine::json::Write(line)});
}

}  // namespace net
