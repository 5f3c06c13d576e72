/*
 * Passes each event or error to the analytics managers, which either send it to the game server or
 * keep it in a list of reports. The wrapper turns a call into a function and runs it once per
 * manager, so a new kind of report needs only another call to TellAll. On staging nothing gets
 * past the wrapper. The managers differ in how they reshape names and parameters.
 */
#include "net/Analytics.h"

#include "engine/Log.h"

namespace net {

namespace {

// Turns "ad.impression" into "ad_impression".
std::string WithoutPoints(std::string name) {
  std::replace(name.begin(), name.end(), '.', '_');
  return name;
}

}  // namespace

void AnalyticsWrapper::TellAll(const std::function<void(IAnalytics&)>& report) {
  if (_settings.IsStaging) return;
  for (IAnalyticsManager* manager : _managers) engine::Guard(typeid(*manager), [&] { report(*manager); });
}
void AnalyticsWrapper::Event(const std::string& key) {
  TellAll([&](IAnalytics& manager) { manager.Event(key); });
}
void AnalyticsWrapper::Event(const std::string& key, float parameter) {
  TellAll([&](IAnalytics& manager) { manager.Event(key, parameter); });
}
void AnalyticsWrapper::Event(const std::string& key, const EventParameters& parameters) {
  TellAll([&](IAnalytics& manager) { manager.Event(key, parameters); });
}
void AnalyticsWrapper::Error(const std::string& condition, const std::string& stackTrace) {
  TellAll([&](IAnalytics& manager) { manager.Error(condition, stackTrace); });
}

void WebSocketAnalyticsManager::Event(const std::string& key) { _webSockets.SendAnalytics(key, "", ""); }
void WebSocketAnalyticsManager::Event(const std::string& key, float parameter) {
  _webSockets.SendAnalytics(key, "", engine::json::Write(parameter));
}
void WebSocketAnalyticsManager::Event(const std::string& key, const EventParameters& parameters) {
  // A parameter without a value matches no branch, so three parameters with one of them valueless
  // make two requests. An empty list sends nothing.
  for (const auto& [name, value] : parameters) {
    if (const auto* text = std::get_if<std::string>(&value)) {
      _webSockets.SendAnalytics(key, name, *text);
    } else if (const auto* number = std::get_if<int>(&value)) {
      _webSockets.SendAnalytics(key, name, engine::json::Write(*number));
    } else if (const auto* fraction = std::get_if<float>(&value)) {
      _webSockets.SendAnalytics(key, name, engine::json::Write(*fraction));
    }
  }
}

void MobileAnalyticsManager::Add(std::string name, EventParameters parameters) {
  constexpr size_t MostReports = 100;
  // Dropping the oldest first keeps the list at 100: report 101 pushes out report 1.
  if (_reports.size() == MostReports) _reports.pop_front();
  _reports.push_back({std::move(name), std::move(parameters)});
}

void PrimaryAnalyticsManager::Error(const std::string& condition, const std::string& stackTrace) {
  // A trace of 11 characters or more adds its first 8 to the name; up to 10 the name is the
  // condition alone. The whole trace goes along as a parameter either way.
  Add(stackTrace.size() > 10 ? condition + stackTrace.substr(0, 8) : condition, {{"message", stackTrace}});
}

void SecondaryAnalyticsManager::Event(const std::string& key, float parameter) {
  Event(key, EventParameters{{"parameter", parameter}});
}
void SecondaryAnalyticsManager::Event(const std::string& key, const EventParameters& parameters) {
  // Copied because the caller's list is const and its names change here.
  EventParameters renamed = parameters;
  for (auto& [name, value] : renamed) {
    name = WithoutPoints(name);
    if (std::holds_alternative<std::monostate>(value)) value = "Unknown paramter for event!";
  }
  Add(WithoutPoints(key), std::move(renamed));
}
void SecondaryAnalyticsManager::Error(const std::string& condition, const std::string& stackTrace) {
  Add("Condition: " + condition + " \n StackTrace: " + stackTrace);
}

}  // namespace net
