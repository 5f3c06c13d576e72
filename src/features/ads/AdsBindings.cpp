/*
 * Registers the ads with two scopes: settings and the state service for the project, and for the
 * game whatever shows videos, watches the phone and tells listeners of the state.
 */
#include "features/ads/AdsBindings.h"

#include "features/ads/inside/AcceleratorService.h"
#include "features/ads/inside/AdsService.h"
#include "features/ads/inside/IronSourceService.h"
#include "features/ads/view/AdsConfirmationWindow.h"
#include "features/ads/view/HouseVideos.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace ads {

void BindAdsProject(engine::Scope& scope) {
  settings::BindAssets<AdvertisementSettingsDatabase, AcceleratorSettingsDatabase>(scope);
  scope.Bind<AdsService>().As<IAdsService>();
}

void BindAdsGame(engine::Scope& scope) {
  scope.Signals().Declare<SignalGetAdsOffer>();
  scope.Bind<VideoView>().AsSelf().From(
      [](engine::Scope& own) { return new VideoView(&own.Get<ui::Canvases>().Notifications); });
  // IronSourceService knows only IVideoNetwork, so this binding alone decides whose videos it
  // shows.
  scope.Bind<HouseVideos>().As<IVideoNetwork>();
  scope.Bind<IronSourceService>().As<IAdsProvider>();
  scope.Bind<AcceleratorService>();
  ecs::BindSystems<AdsStateSystem>(scope);
  ui::BindWindow<AdsConfirmationWindow>(scope);
  ui::BindUiView<AdsConfirmationController, AdsConfirmationView>(scope);
}

}  // namespace ads
