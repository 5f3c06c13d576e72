#pragma once

#include "engine/Preferences.h"
#include "engine/RecordingDevice.h"
#include "engine/ScreenSaver.h"

namespace engine {

// Makes the folder if there is none, and nobody else may look into it. What was there may be used by others.
std::filesystem::path MakePrivate(const std::filesystem::path& folder);

// This machine. What it has no hardware for stays as it is in memory: vibrations are recorded, a test may set
// the sensors.
class Device : public RecordingDevice {
 public:
  // Keeps the device's id and the keychain in this folder, in files that only their owner can open.
  explicit Device(const std::filesystem::path& folder);

  EReachability Reachability() const override;
  double BatteryLevel() const override;
  void OpenLink(const std::string& url) override;
  // A desktop has no sharing dialog: the text goes to the clipboard.
  void ShareText(const std::string& text) override;
  void CopyText(const std::string& text) override;
  std::string GetSecret(const std::string& key) const override;
  void SetSecret(const std::string& key, const std::string& value) override;

 private:
  Preferences _store;
  const ScreenSaver _screenSaver{Settings()};
};

}  // namespace engine
