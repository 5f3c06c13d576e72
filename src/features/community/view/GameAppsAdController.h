/*
 * Declares the advertisement window: a view for one page, a view for the window around it, and the
 * controller that fills both. The struct at the end ties the controller to its window name. The
 * controller holds its services by reference and owns none of them, so they have to outlive it.
 */
#pragma once

#include "core/ISettingsService.h"
#include "engine/IDevice.h"
#include "features/community/inside/PromotionTimetable.h"
#include "features/profile/IPlayerProfileListener.h"
#include "net/IAnalyticsWrapper.h"
#include "settings/BuildSetting.h"
#include "settings/GameSettingsDatabase.h"
#include "settings/UrlSettings.h"
#include "ui/PageScrollStepper.h"
#include "ui/SliderSwitcherView.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace community {

class GameAppsAdContentPageItemView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Image PageImage{this, "pageImage"};
  ui::Text DescriptionText{this, "descriptionText"};
  ui::Text ButtonText{this, "buttonText"};
  ui::Button ButtonUrl{this, "buttonUrl"};
  // Kept by the page, so filling the page again overwrites this handle instead of adding another
  // to the controller's list.
  engine::Subscription Click;
};

class GameAppsAdView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button CloseButton{this, "closeButton"};
  ui::Nested<ui::SliderSwitcherView> DontShowToggle{this, "dontShowToggle"};
  ui::Particles ConfettiParticle{this, "confettiParticle"};
  ui::LongList<GameAppsAdContentPageItemView> PageScroller{this, "pageScroller"};
  ui::Nested<ui::PageScrollStepper> PageScrollStepper{this, "pageScrollStepper"};
};

// Tells every few days of our other games.
class GameAppsAdController : public ui::UiController<GameAppsAdView>,
                             public engine::IInitializable,
                             public profile::IPlayerProfileListener {
 public:
  GameAppsAdController(GameAppsAdView& view, engine::SignalBus& bus, engine::IDevice& device,
                       const settings::UrlSettings& urls, const settings::BuildSetting& build,
                       const settings::GameSettingsDatabase& settings, const GameAppsAdContentDatabase& pages,
                       const ProductsAdsSettingDatabase& products, PromotionTimetable& timetable,
                       core::ISettingsService& player, core::IDataService& data,
                       const ui::SliderSwitcherDatabase& switches, const ui::ILocalizationProvider& texts,
                       net::IAnalyticsWrapper& analytics)
      : UiController(view),
        _bus(bus),
        _device(device),
        _urls(urls),
        _build(build),
        _settings(settings),
        _pages(pages),
        _products(products),
        _timetable(timetable),
        _player(player),
        _data(data),
        _switches(switches),
        _texts(texts),
        _analytics(analytics) {}

  // Adds handlers without clearing the old ones, so it should run once: with two handlers on the
  // toggle, one press would flip the setting twice and change nothing.
  void Initialize() override;
  // Ends without a turn if the build hides offers, the player refused, or the unit level is too
  // low: where 10 is needed, 9 stops here and 10 goes on.
  void Init(profile::PlayerProfileContext& profile) override;

 protected:
  void OnShow() override;

 private:
  // Compares the saved key with that of the database; while they are equal, the player's choice
  // stands.
  void TakeNewPages();
  void Fill(GameAppsAdContentPageItemView& page, const GameAppsAdContentVo& content);
  // Reads the setting anew, so call it after whatever changes DontShowAd.
  void ShowToggle() { View.DontShowToggle->SetStyle(_switches.Get(_player.GetSetting().DontShowAd)); }

  engine::SignalBus& _bus;
  engine::IDevice& _device;
  // Searched by field name when a page's button is pressed.
  const settings::UrlSettings& _urls;
  const settings::BuildSetting& _build;
  const settings::GameSettingsDatabase& _settings;
  const GameAppsAdContentDatabase& _pages;
  const ProductsAdsSettingDatabase& _products;
  PromotionTimetable& _timetable;
  core::ISettingsService& _player;
  core::IDataService& _data;
  const ui::SliderSwitcherDatabase& _switches;
  const ui::ILocalizationProvider& _texts;
  net::IAnalyticsWrapper& _analytics;
  // Holds the handlers of the window itself; those of the pages are in their Click.
  engine::Subscriptions _subscriptions;
};

struct GameAppsAdWindow : ui::PopUpOf<ui::WindowNames::PELLORAD, GameAppsAdController> {};

}  // namespace community
