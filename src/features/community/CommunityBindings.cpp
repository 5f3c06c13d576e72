#include "features/community/CommunityBindings.h"

#include "features/community/CommunitySignals.h"
#include "features/community/inside/ReviewService.h"
#include "features/community/view/ChannelAdController.h"
#include "features/community/view/GameAppsAdController.h"
#include "features/community/view/RateUsController.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace community {

void BindCommunityGame(engine::Scope& scope) {
  scope.Signals().Declare<SignalOpenTelegram, SignalOpenTwitter>();
  settings::BindAssets<GameAppsAdContentDatabase, ProductsAdsSettingDatabase>(scope);
  scope.Bind<PromotionTimetable>().AsSelf();
  ui::BindWindow<GameAppsAdWindow>(scope);
  ui::BindUiView<GameAppsAdController, GameAppsAdView>(scope).As<profile::IPlayerProfileListener>();
  ui::BindWindow<TelegramAdWindow>(scope);
  ui::BindWindow<TwitterAdWindow>(scope);
  ui::BindUiView<ChannelAdController, ChannelAdView>(scope).As<profile::IPlayerProfileListener>();

  scope.Bind<GoogleReviewWrapper>().AsSelf();
  scope.Bind<ReviewService>().As<IReviewService>();
  ui::BindWindow<RateUsWindow>(scope);
  ui::BindUiView<RateUsController, RateUsView>(scope);
}

}  // namespace community
