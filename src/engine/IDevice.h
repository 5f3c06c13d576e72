#pragma once

#include <array>
#include <string>

namespace engine {

enum class EReachability { None, Carrier, LocalNetwork };

struct DeviceFacts {
  std::string Name;
  std::string Model;
  std::string System;         // "Linux"
  std::string SystemVersion;  // "Debian GNU/Linux 12 (bookworm)"
  std::string Processor;
};

// What the game asks for.
struct DeviceSettings {
  int FrameRate = 60;        // Pace knows no other
  bool MaySleep = true;      // the screen, while the game is in front
  bool IsMultiTouch = true;  // Fingers lets one play at a time, whatever this says
};

struct DeviceMotion {
  std::array<double, 3> Acceleration{};  // in standard gravities
  std::array<double, 3> Attitude{};      // Euler angles, 0 to 360 degrees
};

class IDevice {
 public:
  virtual ~IDevice() = default;

  // The same in every run on this device.
  virtual std::string Id() const = 0;
  // Language and country: "en-US".
  virtual std::string Locale() const = 0;
  virtual DeviceFacts Facts() const = 0;
  virtual EReachability Reachability() const = 0;
  // 0 to 1, or -1 when the device can't tell.
  virtual double BatteryLevel() const = 0;
  // All zeros where there are no sensors.
  virtual DeviceMotion Motion() const = 0;

  virtual void Vibrate(int milliseconds) = 0;
  // In the browser, or in the app that the address belongs to.
  virtual void OpenLink(const std::string& url) = 0;
  virtual void ShareText(const std::string& text) = 0;
  virtual void CopyText(const std::string& text) = 0;
  virtual DeviceSettings& Settings() = 0;

  // The keychain: small texts that only the device's owner can read. An absent key reads as an empty text.
  virtual std::string GetSecret(const std::string& key) const = 0;
  virtual void SetSecret(const std::string& key, const std::string& value) = 0;
};

// As much of the id as a log may show: whoever knows all of it can play as this device.
inline std::string ShownId(const IDevice& device) { return device.Id().substr(0, 8) + "..."; }

}  // namespace engine
