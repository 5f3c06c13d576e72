#pragma once

#include <chrono>

namespace engine {

// Where the frame loop takes the time from. A test's clock moves only when the test says so.
class IClock {
 public:
  virtual ~IClock() = default;
  // Seconds since some fixed moment; never runs backwards.
  virtual double Seconds() const = 0;
  // The device's calendar time, in milliseconds since 1970 (UTC).
  virtual std::int64_t UnixMilliseconds() const = 0;
};

class SystemClock : public IClock {
 public:
  double Seconds() const override {
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
  }
  std::int64_t UnixMilliseconds() const override {
    return std::chrono::duration_cast<std::chrono::milliseconds>(
               std::chrono::system_clock::now().time_since_epoch())
        .count();
  }
};

class ManualClock : public IClock {
 public:
  double Seconds() const override { return _seconds; }
  std::int64_t UnixMilliseconds() const override {
    return _start + static_cast<std::int64_t>(std::llround(_seconds * 1000));
  }
  void Advance(double seconds) { _seconds += seconds; }

 private:
  double _seconds = 0;
  std::int64_t _start = 1'767'225'600'000;  // 2026-01-01
};

}  // namespace engine
