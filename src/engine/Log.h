#pragma once

#include <exception>
#include <functional>
#include <string>
#include <string_view>
#include <typeinfo>

namespace engine {

class Subscription;

enum class ELogType { Error, Assert, Warning, Log, Exception };

struct LogEntry {
  ELogType Type;
  std::string Text;
};

// The program's one log. Any thread may write; listeners are called on the thread that wrote the line, one at
// a time, and never after their subscription has ended.
class Log {
 public:
  static void Info(std::string_view text) { Write(ELogType::Log, text); }
  static void Warning(std::string_view text) { Write(ELogType::Warning, text); }
  static void Error(std::string_view text) { Write(ELogType::Error, text); }
  static void Write(ELogType type, std::string_view text);

  // What stands before each line on the console, such as the time; nothing by default. Listeners don't get
  // it. To be set before other threads log.
  static void SetHeading(std::string (*heading)());

  [[nodiscard]] static Subscription Listen(std::function<void(const LogEntry&)> listener);
};

// The type's name as one would write it: "cards::CardService".
std::string TypeName(const std::type_info& type);

// Logs what was thrown under the name of the class that threw it.
void LogException(const std::type_info& thrower, std::exception_ptr exception);

// Runs foreign code: what it throws is logged under its class, and the caller goes on.
template <class TAction>
void Guard(const std::type_info& owner, TAction&& action) {
  try {
    action();
  } catch (...) {
    LogException(owner, std::current_exception());
  }
}

}  // namespace engine
