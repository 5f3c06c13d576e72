/*
 * Declares the view and controller shared by the two channel windows, and the windows themselves.
 * The controller learns from the signal of a shown window which channel it stands for, and keeps
 * that choice for the clicks that follow. Dates of the next appearance are left to
 * PromotionTimetable, while the player's refusal is kept in the settings.
 */
#pragma once

#include "core/ISettingsService.h"
#include "engine/IDevice.h"
#include "features/community/inside/PromotionTimetable.h"
#include "features/profile/IPlayerProfileListener.h"
#include "settings/BuildSetting.h"
#include "settings/UrlSettings.h"
#include "ui/SliderSwitcherView.h"
#include "ui/UiCollections.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"

namespace community {

// Has no text or state for a particular channel, so it must be filled each time a window is shown.
class ChannelAdView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::Button CloseButton{this, "closeButton"};
  ui::Button JoinButton{this, "joinButton"};
  ui::Text Message{this, "message"};
  // Shows the refusal, not the consent: its style is looked up with the DontShow value.
  ui::Nested<ui::SliderSwitcherView> DontShowToggle{this, "dontShowToggle"};
};

// Only declared here, as the class needs no more than a pointer and references to it. The rows
// stay private to the source file.
struct Channel;

// Invites the player to our channels, each in a window of its own and every few days.
class ChannelAdController : public ui::UiController<ChannelAdView>,
                            public engine::IInitializable,
                            public profile::IPlayerProfileListener {
 public:
  ChannelAdController(ChannelAdView& view, engine::SignalBus& bus, engine::IDevice& device,
                      const settings::UrlSettings& urls, const settings::BuildSetting& build,
                      const ProductsAdsSettingDatabase& products, PromotionTimetable& timetable,
                      core::ISettingsService& player, const ui::SliderSwitcherDatabase& switches,
                      const ui::ILocalizationProvider& texts)
      : UiController(view),
        _bus(bus),
        _device(device),
        _urls(urls),
        _build(build),
        _products(products),
        _timetable(timetable),
        _player(player),
        _switches(switches),
        _texts(texts) {}

  void Initialize() override;
  // Can queue a window but shows none itself. Does nothing in builds that hold popups back.
  void Init(profile::PlayerProfileContext& profile) override;

 private:
  // Makes the channel current and writes its message; the button handlers depend on this having
  // happened.
  void Show(const Channel& channel);
  void ShowToggle();

  engine::SignalBus& _bus;
  engine::IDevice& _device;
  const settings::UrlSettings& _urls;
  const settings::BuildSetting& _build;
  const ProductsAdsSettingDatabase& _products;
  PromotionTimetable& _timetable;
  core::ISettingsService& _player;
  const ui::SliderSwitcherDatabase& _switches;
  const ui::ILocalizationProvider& _texts;
  // Null until the first window is shown, then points into a constant table and is never reset.
  const Channel* _channel = nullptr;  // the one that is shown
  engine::Subscriptions _subscriptions;
};

// Each window needs a distinct type, even with nothing inside, because the controller recognises
// it by typeid. A further channel takes such a type, a row in the table and a binding.
struct TelegramAdWindow : ui::PopUpOf<ui::WindowNames::TELEGRAM_AD, ChannelAdController> {};

struct TwitterAdWindow : ui::PopUpOf<ui::WindowNames::TWITTER_AD, ChannelAdController> {};

}  // namespace community
