#pragma once

#include "engine/IDevice.h"
#include "engine/Preferences.h"
#include "engine/ScreenSaver.h"

namespace engine {

// Makes the folder if there is none, and nobody else may look into it. What was there may be used by others.
std::filesystem::path MakePrivate(const std::filesystem::path& folder);

// This machine. It has nothing that vibrates, and no sensors.
class Device : public IDevice {
 public:
  // Keeps the device's id and the keychain in this folder, in files that only their owner can open.
  explicit Device(const std::filesystem::path& folder);

  std::string Id() const override { return _id; }
  std::string Locale() const override;
  DeviceFacts Facts() const override;
  EReachability Reachability() const override;
  double BatteryLevel() const override;
  DeviceMotion Motion() const override { return {}; }

  void Vibrate(int) override {}
  void OpenLink(const std::string& url) override;
  // A desktop has no sharing dialog: the text goes to the clipboard.
  void ShareText(const std::string& text) override { CopyText(text); }
  void CopyText(const std::string& text) override;
  DeviceSettings& Settings() override { return _settings; }

  std::string GetSecret(const std::string& key) const override;
  void SetSecret(const std::string& key, const std::string& value) override;

 private:
  Preferences _store;
  std::string _id;
  DeviceSettings _settings;
  const ScreenSaver _screenSaver{_settings};
};

}  // namespace engine
