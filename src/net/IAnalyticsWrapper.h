#pragma once

#include <string>
#include <utility>
#include <variant>
#include <vector>

#include "net/EventKey.h"

namespace net {

// A parameter without a value tells something by its name alone.
using EventParameters =
    std::vector<std::pair<std::string, std::variant<std::monostate, int, float, std::string>>>;

// Takes events; `key` is one of EventKey's.
class IAnalytics {
 public:
  virtual ~IAnalytics() = default;

  virtual void Event(const std::string& key) = 0;
  virtual void Event(const std::string& key, float parameter) = 0;
  virtual void Event(const std::string& key, const EventParameters& parameters) = 0;
  virtual void Error(const std::string& condition, const std::string& stackTrace) = 0;
};

// What features report to: all the others get it.
class IAnalyticsWrapper : public IAnalytics {};

// One place where events are gathered.
class IAnalyticsManager : public IAnalytics {};

}  // namespace net
