/*
 * Puts buttons for offers into the sidebar and behind the hangars, and opens OfferWindow through
 * the pop-up queue when one is pressed. The offer and its time travel inside the SignalShowOffer
 * that is queued with the window. A sidebar button owns its subscriptions, and the hangar has one
 * listener that is replaced with each offer.
 */
#include "features/offers/view/OfferButtons.h"

#include "core/DateTimeHelper.h"
#include "features/offers/view/OfferController.h"

namespace offers {

void OfferGameplayHudController::AddOfferButton(const OfferSettingsVo& offer, const OfferTimeLeft& timeLeft) {
  // Looked up before the item is created, so that a lookup that throws leaves no empty button
  // behind.
  const std::string& icon = _icons.Get(offer.Icon);
  OfferSidebarItemView& button = _view.Items.Create();
  button.Key = offer.Key;
  button.Icon.Set(icon);
  // The lambda keeps copies, because the references passed in may be gone by the time of a press.
  button.Subscriptions += button.Button.OnClick([this, offer, timeLeft] { Press(offer, timeLeft); });
  if (!offer.SidebarSettings.IsSidebarButtonTimer || !timeLeft) return;
  button.Subscriptions += timeLeft->Subscribe([&button](std::int64_t seconds) {
    // At zero the last text stays; taking the button away is left to RemoveOfferButton.
    if (seconds <= 0) return;
    button.TimerText.Set(core::DateTimeHelper::ToColonString_HH_MM_SS(std::chrono::seconds(seconds)));
  });
}

void OfferGameplayHudController::RemoveOfferButton(const std::string& offerKey) {
  const auto& items = _view.Items;
  const auto button =
      std::find_if(items.begin(), items.end(), [&](const auto& item) { return item->Key == offerKey; });
  // An unknown key is no error, which lets AddButton call this before the first button of a key
  // exists.
  if (button != items.end()) _view.Items.Remove(**button);
}

void OfferGameplayHudController::AddButton(const std::string& key, const std::string& icon,
                                           std::function<void()> press) {
  RemoveOfferButton(key);
  OfferSidebarItemView& button = _view.Items.Create();
  button.Key = key;
  button.Icon.Set(_icons.Get(icon));
  button.Subscriptions += button.Button.OnClick(std::move(press));
}

void OfferGameplayHudController::Press(const OfferSettingsVo& pressed, const OfferTimeLeft& timeLeft) {
  const OfferSettingsVo offer = pressed;  // the button may go, and what it holds with it
  // `timeLeft` still belongs to the pressed button, so it has to be used before the removal below.
  _popUps.AddPopUp<OfferWindow>(SignalShowOffer{offer, timeLeft});
  if (offer.SidebarSettings.IsShownOnceInSidebar) RemoveOfferButton(offer.Key);
  _analytics.Event(net::EventKey::OfferButtons, {{"sidebar", offer.Key}});
}

void OfferHangarHandler::AddOfferItem(const OfferSettingsVo& offer, const OfferTimeLeft& timeLeft) {
  // The assignment replaces the earlier listener, so a press opens only the offer that was added
  // last.
  _listenOfferButton = _button.ListenOfferButton([this, offer, timeLeft] {
    _analytics.Event(net::EventKey::ClickButton, {{"place", offer.Key + "_open"}});
    _popUps.AddPopUp<OfferWindow>(SignalShowOffer{offer, timeLeft});
  });
  _button.SetActiveButton(true);
}

void OfferHangarHandler::RemoveOfferItem(const OfferSettingsVo&) {
  _listenOfferButton.End();
  _button.SetActiveButton(false);
}

}  // namespace offers
