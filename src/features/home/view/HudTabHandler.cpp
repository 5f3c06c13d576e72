/*
 * Runs a single tab: its look, its lock, its badge and its press. A press doesn't open the window
 * itself but fires SignalOpenTab; the bar answers by calling TryOpen and, if that returns true,
 * SetSelected. So a tab opened from elsewhere takes the same path as a pressed one. The withdrawal
 * tab adds a login check in front of this.
 */
#include "features/home/view/HudTabHandler.h"

#include "engine/EnumNames.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace home {

void HudTabHandler::Initialize(HudTabView& view, const HudTabVo& tab) {
  // Has to be set first, as the other methods use the view without checking for null.
  _view = &view;
  _view->SelectButton.Initialize(_bus, engine::EnumName(_rules.Tab));
  _view->tabImage.Set(tab.TabSprite);
  // Called once now and again on each change of language. The key is copied, because the handler
  // outlives this call.
  const auto name = [this, key = tab.tabNameKey] { _view->tabNameText.Set(_texts.Find(key)); };
  name();
  SetUnlocked(_rules.Content == ui::EGameContentType::None);
  _subscriptions += _bus.Subscribe<ui::SignalLanguageChanged>(name);
  _subscriptions += _view->openButton.OnClick([this] { Press(); });
  _subscriptions += _bus.Subscribe<SignalNotificationHud>(this, &HudTabHandler::OnNotification);
  _subscriptions +=
      _bus.Subscribe<ui::SignalContentUnlocked>([this](const ui::SignalContentUnlocked& signal) {
        if (signal.GameContent.Key == _rules.Content) SetUnlocked(true);
      });
}

void HudTabHandler::Press() {
  std::string place = engine::EnumName(_rules.Tab);
  // Only the first letter is lowered, so the analytics get the enum's name beginning with a small
  // letter.
  place[0] = static_cast<char>(std::tolower(place[0]));
  _analytics.Event(net::EventKey::ClickButton, {{"place", place}});
  _bus.Fire(SignalOpenTab{_rules.Tab});
  // The press has turned the button over, whatever came of it.
  _view->openButton.SetSilently(_isSelected);
}

// On false the bar leaves the selection where it was.
bool HudTabHandler::TryOpen() {
  if (!_isUnlocked) {
    _contents.TellIfLocked(_rules.Content);
    return false;
  }
  OpenWindow(_rules.Window);
  // Quests still wait to be claimed after one has seen them.
  if (_rules.Tab != EHudTab::Quest) _view->notification.TurnOff();
  return true;
}

void HudTabHandler::OpenWindow(std::string_view name) { ui::OpenWindow(_bus, name); }

void HudTabHandler::SetSelected(bool isSelected) {
  // Remembered apart from the toggle, which a press changes by itself; Press sets the toggle back
  // from this.
  _isSelected = isSelected;
  _view->openButton.SetSilently(isSelected);
}

void HudTabHandler::SetUnlocked(bool isUnlocked) {
  _isUnlocked = isUnlocked;
  _view->Lock.SetActive(!isUnlocked);
  _view->tabImage.SetOpacity(isUnlocked ? 1 : 0.45);
  _view->tabNameText.SetOpacity(isUnlocked ? 1 : 0.75);
}

void HudTabHandler::OnNotification(const SignalNotificationHud& signal) {
  const auto& places = _rules.Places;
  // A count that comes while the tab is locked is dropped, not kept for the unlocking.
  if (signal.HudTab != _rules.Tab || !_isUnlocked) return;
  if (std::find(places.begin(), places.end(), signal.Place) == places.end()) return;
  // What the player is looking at is no news.
  if (_isSelected && _rules.Tab != EHudTab::Quest) return;
  _view->notification.SetCount(signal.Counter);
}

// The rules name no places, so this tab takes no notification and never wears a count.
WithdrawHudTabHandler::WithdrawHudTabHandler(engine::SignalBus& bus, ui::ILocalizationProvider& texts,
                                             const content_unlocking::IGameContentUnlockedService& contents,
                                             net::IAnalyticsWrapper& analytics, net::IWebSockets& webSockets,
                                             profile::PlayerProfileContext& profile)
    : HudTabHandler({.Tab = EHudTab::Withdraw,
                     .Window = ui::WindowNames::WITHDRAWAL,
                     .Content = ui::EGameContentType::Withdrawal},
                    bus, texts, contents, analytics),
      _webSockets(webSockets),
      _profile(profile) {}

bool WithdrawHudTabHandler::TryOpen() {
  // Only an unlocked tab offers the login. A locked one goes on to the base class, which tells the
  // player about the lock first.
  if (IsUnlocked() && !_profile.IsAuthorized()) {
    OpenWindow(ui::WindowNames::AUTHORIZATION_OFFER);
    return false;
  }
  if (!HudTabHandler::TryOpen()) return false;
  // Asked for only once the window has been opened, so a refused press causes no request.
  _webSockets.GetMyBalancesWithRounding();
  return true;
}

}  // namespace home
