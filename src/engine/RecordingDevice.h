/*
 * Stands in for a real device without touching one. The getters return public fields that a test
 * fills beforehand, and the actions only append their argument to public lists, in the order of
 * the calls. Secrets and settings can be both written and read back, so code under test finds
 * again what it stored.
 */
#pragma once

#include "engine/IDevice.h"

namespace engine {

// A device in memory, for tests: they set what it answers and read what it was asked.
class RecordingDevice : public IDevice {
 public:
  std::string Id() const override { return GivenId; }
  std::string Locale() const override { return GivenLocale; }
  DeviceFacts Facts() const override { return GivenFacts; }
  EReachability Reachability() const override { return GivenReachability; }
  double BatteryLevel() const override { return GivenBatteryLevel; }
  DeviceMotion Motion() const override { return GivenMotion; }

  void Vibrate(int milliseconds) override { Vibrations.push_back(milliseconds); }
  void OpenLink(const std::string& url) override { OpenedLinks.push_back(url); }
  void ShareText(const std::string& text) override { SharedTexts.push_back(text); }
  void CopyText(const std::string& text) override { CopiedTexts.push_back(text); }
  // The same object at each call, so changes made through the reference last as long as the
  // device.
  DeviceSettings& Settings() override { return _settings; }

  std::string GetSecret(const std::string& key) const override {
    // An absent key and a stored empty text give the same answer; a test that must tell them apart
    // looks into Secrets.
    const auto found = Secrets.find(key);
    return found == Secrets.end() ? "" : found->second;
  }
  // Keeps only the latest value of a key, unlike the lists above, which keep every call.
  void SetSecret(const std::string& key, const std::string& value) override { Secrets[key] = value; }

  std::string GivenId = "test-device";
  std::string GivenLocale = "en-US";
  DeviceFacts GivenFacts;
  EReachability GivenReachability = EReachability::LocalNetwork;
  double GivenBatteryLevel = -1;
  DeviceMotion GivenMotion;

  std::vector<int> Vibrations;
  std::vector<std::string> OpenedLinks;
  std::vector<std::string> SharedTexts;
  std::vector<std::string> CopiedTexts;
  std::map<std::string, std::string> Secrets;

 private:
  DeviceSettings _settings;
};

}  // namespace engine
