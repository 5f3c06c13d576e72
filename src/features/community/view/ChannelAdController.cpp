/*
 * Promotes the Telegram and Twitter channels with one controller for both windows. What differs
 * between them stands in a table, and the code works on whichever row is current. Init runs with
 * the player's profile and offers each channel to the timetable, which may queue its window. When
 * a window is shown, its type picks the row, and the toggle and the join button then act on that
 * row.
 */
#include "features/community/view/ChannelAdController.h"

#include "core/PreferenceKeys.h"
#include "features/community/CommunitySignals.h"
#include "ui/WindowSignals.h"

namespace community {

// Stands outside the unnamed namespace because the header declares this same type. The member
// pointers let one piece of code reach a different setting and link for each channel.
struct Channel {
  // Type information lives as long as the program, so the timetable can hold a reference to it
  // until the next frame.
  const std::type_info& Window;
  EProductAdsType Type;
  const char* NextAppearance;
  bool core::SettingsVo::*DontShow;
  std::string settings::UrlSettings::*Link;
  const char* Message;
  void (*Count)(engine::SignalBus&);
};

namespace {

// Order matters: when both channels are due in one pass, the first row gets the turn. The other
// keeps its date and can come at a later start.
const Channel channels[] = {
    {typeid(TelegramAdWindow), EProductAdsType::Telegram, core::PreferenceKeys::TelegramNextAppearance,
     &core::SettingsVo::DontShowTelegramAd, &settings::UrlSettings::TelegramOmbrelChannel,
     "Ui.TelegramAd.Message", [](engine::SignalBus& bus) { bus.Fire<SignalOpenTelegram>(); }},
    {typeid(TwitterAdWindow), EProductAdsType::Twitter, core::PreferenceKeys::TwitterNextAppearance,
     &core::SettingsVo::DontShowTwitterAd, &settings::UrlSettings::TwitterLink, "Ui.TwitterAd.Message",
     [](engine::SignalBus& bus) { bus.Fire<SignalOpenTwitter>(); }},
};

}  // namespace

void ChannelAdController::Initialize() {
  _subscriptions += _bus.Subscribe<ui::SignalShowWindow>(ui::EWindowLayer::Local,
                                                         [this](const ui::SignalShowWindow& signal) {
                                                           for (const Channel& channel : channels) {
                                                             // Compares the window's actual type. Windows of
                                                             // other features match no row and leave _channel as
                                                             // it was.
                                                             if (typeid(*signal.Window) == channel.Window)
                                                               Show(channel);
                                                           }
                                                         });
  _subscriptions += View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
  _subscriptions += View.DontShowToggle->Button.OnClick([this] {
    // A reference into the settings, so the flip below changes the stored value directly.
    bool& isUnwanted = _player.GetSetting().*_channel->DontShow;
    isUnwanted = !isUnwanted;
    // The switch of one of them lasts only until the game ends, its date stays.
    if (isUnwanted) {
      _timetable.NeverComeAgain(_channel->NextAppearance);
    } else {
      // Replaces the endless date with one counted from now: a frequency of 3 days gives 259200
      // seconds. Otherwise the channel would stay away although it is wanted again.
      _timetable.ComeAgain(_channel->Type, _channel->NextAppearance);
    }
    _player.Save();
    ShowToggle();
  });
  _subscriptions += View.JoinButton.OnClick([this] {
    _channel->Count(_bus);
    _device.OpenLink(_urls.*_channel->Link);
  });
}

void ChannelAdController::Init(profile::PlayerProfileContext& profile) {
  if (_build.HoldsPopUpsBack()) return;
  for (const Channel& channel : channels) {
    // Throws if the settings lack the channel. It runs before the player's own choice is checked,
    // so both channels need an entry.
    const int level = _products.GetProductAdsSettingByType(channel.Type).NeedUnitLevel;
    // The level must be exceeded: with NeedUnitLevel 5, a player at 5 is passed over and one at 6
    // is not.
    if (_player.GetSetting().*channel.DontShow || profile.MaxUnitLevel().Value <= level) continue;
    _timetable.TakeTurn(channel.Type, channel.NextAppearance, channel.Window);
  }
}

void ChannelAdController::Show(const Channel& channel) {
  // Set before ShowToggle, which reads the setting through it.
  _channel = &channel;
  View.Message.Set(_texts.Find(channel.Message));
  ShowToggle();
}

void ChannelAdController::ShowToggle() {
  View.DontShowToggle->SetStyle(_switches.Get(_player.GetSetting().*_channel->DontShow));
}

}  // namespace community
