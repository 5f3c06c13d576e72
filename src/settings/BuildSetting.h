#pragma once

#include "engine/Json.h"

namespace settings {

enum class EBuildType { Debug, Release };

// Bits, since a catalogue's row may be for several stores.
enum class EStoreType { Editor = 1, GooglePlay = 2, AppStore = 4, Amazon = 8, Huawei = 16, Samsung = 32 };

struct BuildSetting {
  EBuildType BuildType = EBuildType::Debug;
  EStoreType StoreType = EStoreType::Editor;  // always Editor when the game runs from its checkout
  bool ConfigsDownload = false;               // the server's configuration replaces the shipped databases
  bool HideOffersOnStart = false;

  // Whoever works on the game needn't close popups at each start; players get theirs.
  bool HoldsPopUpsBack() const { return BuildType == EBuildType::Debug && HideOffersOnStart; }

  void Describe(engine::json::Fields& f) {
    f("buildType", BuildType);
    f("storeType", StoreType);
    f("configsDownload", ConfigsDownload);
    f("hideOffersOnStart", HideOffersOnStart);
  }
};

}  // namespace settings
