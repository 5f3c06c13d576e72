/*
 * Tells a scope how to make the build setting, the general settings and the addresses. The
 * addresses depend on the build setting: their factory asks the scope for it, so the store type,
 * already adjusted for a checkout, picks the asset.
 */
#include "settings/SettingsBindings.h"

#include "engine/ContentFolder.h"
#include "settings/Assets.h"
#include "settings/BuildSetting.h"
#include "settings/GameSettingsDatabase.h"
#include "settings/UrlSettings.h"

namespace settings {

namespace {

BuildSetting* LoadBuildSetting(engine::Scope&) {
  auto* setting = new BuildSetting(Load<BuildSetting>());
  // Replaces what the file says before the scope gets the object, so LoadUrlSettings sees Editor
  // too and takes its default branch.
  if (engine::RunsFromCheckout()) setting->StoreType = EStoreType::Editor;
  return setting;
}

UrlSettings* LoadUrlSettings(engine::Scope& scope) {
  const EStoreType store = scope.Get<BuildSetting>().StoreType;
  switch (store) {
    case EStoreType::AppStore:
      return new UrlSettings(Load<UrlSettings>("UrlAppStoreSettings"));
    case EStoreType::Huawei:
      return new UrlSettings(Load<UrlSettings>("UrlAppGallerySettings"));
    default:  // also the stores that have no addresses of their own
      return new UrlSettings(Load<UrlSettings>("UrlGoogleSettings"));
  }
}

}  // namespace

void BindSettings(engine::Scope& scope) {
  scope.Bind<BuildSetting>().AsSelf().From(LoadBuildSetting);
  BindAssets<GameSettingsDatabase>(scope);
  scope.Bind<UrlSettings>().AsSelf().From(LoadUrlSettings);
}

}  // namespace settings
