#pragma once

#include "engine/EnumNames.h"
#include "engine/Json.h"

namespace net {

enum class ELaunchType { Production, Develop, Test };
enum class EPlatformType { Android, iOS };

struct DomainSettings {
  std::string prodDomain;
  std::string developDomain;
  std::string testDomain;

  const std::string& GetDomain(ELaunchType launchType) const {
    switch (launchType) {
      case ELaunchType::Production:
        return prodDomain;
      case ELaunchType::Develop:
        return developDomain;
      case ELaunchType::Test:
        return testDomain;
    }
    throw std::runtime_error("There is no " + engine::EnumName(launchType) + " launch type");
  }

  JSON_FIELDS(prodDomain, developDomain, testDomain)
};

// Which edition of the game this is, and where its servers are. Addresses that are empty here lead to the
// local server once it runs.
struct ConnectionSettingsDatabase {
  int AppId = 0;
  ELaunchType LaunchType = ELaunchType::Production;  // a build that is newer than the server changes it
  EPlatformType Platform = EPlatformType::Android;
  DomainSettings MainDomains;          // wss://..., the game server
  DomainSettings StorageDomains;       // pictures' paths are appended
  DomainSettings StatusServerDomains;  // the application's id is appended

  const std::string& GetMainDomain() const { return MainDomains.GetDomain(LaunchType); }
  const std::string& GetStorageDomain() const { return StorageDomains.GetDomain(LaunchType); }
  const std::string& GetStatusServerDomain() const { return StatusServerDomains.GetDomain(LaunchType); }

  void Describe(engine::json::Fields& f) {
    f("appId", AppId);
    f("launchType", LaunchType);
    f("platform", Platform);
    f("mainDomainSettings", MainDomains);
    f("storageDomainSettings", StorageDomains);
    f("statusServerDomainSettings", StatusServerDomains);
  }
};

}  // namespace net
