#pragma once

#include <deque>

#include "net/IAnalyticsWrapper.h"
#include "net/IWebSockets.h"

namespace net {

struct ProjectSettingsVo {
  bool IsStaging = false;
};

class AnalyticsWrapper : public IAnalyticsWrapper {
 public:
  AnalyticsWrapper(std::vector<IAnalyticsManager*> managers, const ProjectSettingsVo& settings)
      : _managers(std::move(managers)), _settings(settings) {}

  void Event(const std::string& key) override;
  void Event(const std::string& key, float parameter) override;
  void Event(const std::string& key, const EventParameters& parameters) override;
  void Error(const std::string& condition, const std::string& stackTrace) override;

 private:
  void TellAll(const std::function<void(IAnalytics& manager)>& report);

  const std::vector<IAnalyticsManager*> _managers;
  const ProjectSettingsVo& _settings;
};

// Sends each event to the game server, a request for every parameter that has a value.
class WebSocketAnalyticsManager : public IAnalyticsManager {
 public:
  explicit WebSocketAnalyticsManager(IWebSockets& webSockets) : _webSockets(webSockets) {}

  void Event(const std::string& key) override;
  void Event(const std::string& key, float parameter) override;
  void Event(const std::string& key, const EventParameters& parameters) override;
  void Error(const std::string&, const std::string&) override {}

 private:
  IWebSockets& _webSockets;
};

// Two analytics services that phones have. There are none here, so what they would be told stays in Reports.
class MobileAnalyticsManager : public IAnalyticsManager {
 public:
  struct Report {
    std::string Name;
    EventParameters Parameters;
  };

  // The newest last.
  const std::deque<Report>& Reports() const { return _reports; }

 protected:
  void Add(std::string name, EventParameters parameters = {});

 private:
  std::deque<Report> _reports;
};

// Knows names only.
class PrimaryAnalyticsManager : public MobileAnalyticsManager {
 public:
  void Event(const std::string& key) override { Add(key); }
  void Event(const std::string& key, float) override { Add(key); }
  void Event(const std::string& key, const EventParameters&) override { Add(key); }
  // The start of a long stack trace tells errors of one text apart.
  void Error(const std::string& condition, const std::string& stackTrace) override;
};

// Knows no points in names.
class SecondaryAnalyticsManager : public MobileAnalyticsManager {
 public:
  void Event(const std::string& key) override { Event(key, EventParameters()); }
  void Event(const std::string& key, float parameter) override;
  void Event(const std::string& key, const EventParameters& parameters) override;
  void Error(const std::string& condition, const std::string& stackTrace) override;
};

}  // namespace net
