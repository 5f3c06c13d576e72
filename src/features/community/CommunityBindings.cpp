/*
 * Registers the community features with the scope of the game scene: channel and game promotions,
 * the rating request, news and polls. Windows and the views behind them are bound separately, so
 * several windows can lead to one controller.
 */
#include "features/community/CommunityBindings.h"

#include "features/community/CommunitySignals.h"
#include "features/community/inside/ReviewService.h"
#include "features/community/view/ChannelAdController.h"
#include "features/community/view/GameAppsAdController.h"
#include "features/community/view/NewsController.h"
#include "features/community/view/PollControllers.h"
#include "features/community/view/RateUsController.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace community {

void BindCommunityGame(engine::Scope& scope) {
  // The replies that PollService listens to, such as SignalPollHistory, aren't in this list.
  scope.Signals()
      .Declare<SignalOpenTelegram, SignalOpenTwitter, SignalOpenNews, SignalPollsChanged,
               SignalOpenLastPollPanel>();
  settings::BindAssets<GameAppsAdContentDatabase, ProductsAdsSettingDatabase>(scope);
  scope.Bind<PromotionTimetable>().AsSelf();
  ui::BindWindow<GameAppsAdWindow>(scope);
  // Bound as a profile listener as well, because promotions are chosen when the player's profile
  // arrives.
  ui::BindUiView<GameAppsAdController, GameAppsAdView>(scope).As<profile::IPlayerProfileListener>();
  // This window and the next share the single ChannelAdController below, which tells them apart by
  // their type when one is shown.
  ui::BindWindow<TelegramAdWindow>(scope);
  ui::BindWindow<TwitterAdWindow>(scope);
  ui::BindUiView<ChannelAdController, ChannelAdView>(scope).As<profile::IPlayerProfileListener>();

  // Bound under its own type, since ReviewService asks for the concrete class; the service itself
  // is reached through its interface.
  scope.Bind<GoogleReviewWrapper>().AsSelf();
  scope.Bind<ReviewService>().As<IReviewService>();
  ui::BindWindow<RateUsWindow>(scope);
  ui::BindUiView<RateUsController, RateUsView>(scope);

  ui::BindWindow<AnnouncementWindow>(scope);
  ui::BindUiView<NewsController, NewsView>(scope);
  scope.Bind<PollService>().AsSelf();
  scope.Bind<PollTexts>().AsSelf();
  // Unlike the channel windows, each poll window has a view and controller of its own.
  ui::BindWindow<ScalePollOptionsWindow>(scope);
  ui::BindWindow<PollSelectWindow>(scope);
  ui::BindWindow<PollHistoryWindow>(scope);
  ui::BindUiView<ScalePollOptionsController, ScalePollOptionsView>(scope);
  ui::BindUiView<PollSelectController, PollSelectView>(scope);
  ui::BindUiView<PollHistoryController, PollHistoryView>(scope);
}

}  // namespace community
