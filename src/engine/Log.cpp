#include "engine/Log.h"

#include <cxxabi.h>

#include <cstdio>
#include <cstdlib>

#include "engine/Subscription.h"

namespace engine {

namespace {

struct Listeners {
  std::recursive_mutex Mutex;  // a listener may end itself
  CallList<const LogEntry&> Calls;
};

Listeners& AllListeners() {
  static auto* listeners = new Listeners;  // never destroyed: threads may log until the very end
  return *listeners;
}

// Its end waits for a call on another thread: what that touches may be freed next.
class Listener final : public Slot {
 public:
  explicit Listener(Subscription call) : _call(std::move(call)) {}

 private:
  void Release() override {
    std::lock_guard lock(AllListeners().Mutex);
    _call.End();
  }

  Subscription _call;
};

std::string (*heading)() = [] { return std::string(); };

// The text may come from others: a line break in it begins no entry of its own, and nothing in it moves the
// cursor.
std::string Printable(std::string_view text) {
  std::string lines;
  for (const char letter : text) {
    if (letter == '\n') {
      lines += "\n  | ";
    } else {
      lines += (static_cast<unsigned char>(letter) < ' ' && letter != '\t') || letter == 0x7F ? '?' : letter;
    }
  }
  return lines;
}

}  // namespace

void Log::Write(ELogType type, std::string_view text) {
  static const char* const marks[] = {"E ", "A ", "W ", "  ", "E "};
  const LogEntry entry{type, std::string(text)};
  std::fprintf(stderr, "%s%s%s\n", heading().c_str(), marks[static_cast<int>(type)], Printable(text).c_str());

  // A listener that logs itself would call itself for ever.
  thread_local bool listening = false;
  if (listening) return;
  std::lock_guard lock(AllListeners().Mutex);
  listening = true;
  AllListeners().Calls.Call(entry);
  listening = false;
}

void Log::SetHeading(std::string (*newHeading)()) { heading = newHeading; }

Subscription Log::Listen(std::function<void(const LogEntry&)> listener) {
  std::lock_guard lock(AllListeners().Mutex);
  return Subscription(std::make_shared<Listener>(AllListeners().Calls.Add(std::move(listener), typeid(Log))));
}

std::string TypeName(const std::type_info& type) {
  int status = 0;
  std::unique_ptr<char, decltype(&std::free)> name(
      abi::__cxa_demangle(type.name(), nullptr, nullptr, &status), &std::free);
  return status == 0 ? name.get() : type.name();
}

void LogException(const std::type_info& thrower, std::exception_ptr exception) {
  std::string what = "unknown exception";
  try {
    std::rethrow_exception(exception);
  } catch (const std::exception& error) {
    what = error.what();
  } catch (...) {
  }
  Log::Write(ELogType::Exception, "[" + TypeName(thrower) + "] " + what);
}

}  // namespace engine
