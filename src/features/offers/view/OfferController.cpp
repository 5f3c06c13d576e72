/*
 * Runs the window of a single offer. SignalShowOffer stores the offer and paints what stays fixed,
 * OnShow paints the items and starts the watching time, and focus starts the countdown a frame
 * later. The window closes by its buttons, a press beside the sheet, the end of the countdown, a
 * purchase that is turned down, or the offer's removal from the collection. The current offer is
 * kept after closing, since the analytics still need its key.
 */
#include "features/offers/view/OfferController.h"

#include "ui/WindowSignals.h"

namespace offers {

void OfferController::Initialize() {
  View.Alert.SetActive(false);
  View.Alert.SetHitTarget(true);
  _subscriptions += _bus.Subscribe<SignalShowOffer>(this, &OfferController::Show);
  _subscriptions += View.BuyButton.OnClick([this] { Buy(); });
  _subscriptions += View.CloseButton.OnClick([this] { PressClose(); });
  _subscriptions += View.BackgroundButton.OnClick([this](const ui::PointerEvent& press) {
    const engine::Vector2 middle = View.Content.ScreenPosition(), size = View.Content.ScreenSize();
    // Distances are taken from the middle of the sheet. With the middle at X 400 and a width of
    // 600, a press at X 720 is 320 away, more than 300, and closes; one at 700 lies on the edge
    // and doesn't.
    const bool isBeside = std::abs(press.Position.X - middle.X) > size.X / 2 ||
                          std::abs(press.Position.Y - middle.Y) > size.Y / 2;
    if (isBeside) PressClose();
  });
  _subscriptions += View.MissoutAcceptButton.OnClick([this] {
    _offers.RefuseOffer(_currentOffer.Key);
    Close("missoutalertconfirm");
  });
  _subscriptions += View.MissoutCancelButton.OnClick([this] { ShowAlert(false); });
  // Bought, or gone from the server.
  _subscriptions += _offers.OfferCollection().Removed().Subscribe([this](const LiveOffer& item) {
    // Other offers may go while this one is open, so the key is compared.
    if (item->Offer.Key == _currentOffer.Key) ui::CloseWindow<OfferWindow>(_bus);
  });
}

void OfferController::Show(const SignalShowOffer& signal) {
  // Copied, since the window needs the offer long after the signal has been handled.
  _currentOffer = signal.Offer;
  _timeLeft = signal.TimeLeft;
  // The alert may still stand from the offer shown before.
  View.Alert.SetActive(false);
  View.CloseButton.SetActive(true);
  const OfferSettingsVo& offer = _currentOffer;
  View.HeaderImage.Set(_icons.Get(offer.Icon + "Image"));
  View.Name.Set(_painter.NameOf(offer));
  _painter.ShowPrice(offer, View.Price, View.OldPrice, View.Discount);
  // A key that is empty or only blanks means no description, and then no text is looked up.
  const bool hasDescription = offer.DescriptionKey.find_first_not_of(" \t\n") != std::string::npos;
  View.DescriptionText.SetActive(hasDescription);
  if (hasDescription) View.DescriptionText.Set(_texts.Find(offer.DescriptionKey));
  View.Timer.SetActive(_timeLeft != nullptr);
  // A time already past is shown as 0:0:0 rather than with negative parts.
  if (_timeLeft) View.TimerText.Set(OfferPainter::TimeText(std::max<std::int64_t>(0, _timeLeft->Value())));
}

void OfferController::ShowItems() {
  // An offer with no items uses the container for one. Only the visible collection is filled.
  const bool hasMany = _currentOffer.Items.size() > 1;
  View.OneItemContainer.SetActive(!hasMany);
  View.ManyItemsContainer.SetActive(hasMany);
  _painter.ShowItems(_currentOffer,
                     hasMany ? View.OfferManyItemsCollectionView : View.OfferOneItemCollectionView);
}

void OfferController::OnShow() {
  // Hours of income are paid by what the cats earn at the tap.
  ShowItems();
  _incomeChange = _income.OnIncomePerS().Subscribe([this](const core::BigInteger&) { ShowItems(); });
  // Set until OnHide, so "opened" is sent once however often OnShow comes in between.
  if (_shownAt) return;  // below a popup
  _shownAt = _time.Time();
  _analytics.Event(net::EventKey::OfferState, {{"opened", _currentOffer.Key}});
}

void OfferController::OnHide() {
  // Comes before the check, so that repainting stops in any case.
  _incomeChange.End();
  if (!_shownAt) return;
  // The fraction is cut: 12.9 seconds are reported as 12.
  const int seconds = static_cast<int>(_time.Time() - *_shownAt);
  _shownAt.reset();
  _analytics.Event(net::EventKey::OfferState, {{"closed", _currentOffer.Key}});
  _analytics.Event(net::EventKey::OfferWatchingTime, {{_currentOffer.Key, std::to_string(seconds)}});
}

void OfferController::OnHasFocus(bool inFocus) {
  // Both end at every change of focus, so gaining it twice doesn't leave two countdowns, and
  // losing it within the frame cancels the start.
  _countdown.End();
  _beginning.End();
  // Windows can't close while they open.
  if (inFocus) _beginning = _timers.NextFrame([this] { CountDown(); });
}

void OfferController::CountDown() {
  // The offer may have gone while the window was opening or out of focus.
  if (!_offers.GetAvailableOffer(_currentOffer.Key)) {
    ui::CloseWindow<OfferWindow>(_bus);
  } else if (_timeLeft) {
    _countdown = _timeLeft->Subscribe([this](std::int64_t seconds) {
      if (seconds > 0) {
        View.TimerText.Set(OfferPainter::TimeText(seconds));
      } else {
        Close("timerfinish");
      }
    });
  }
}

void OfferController::Buy() {
  // Built before the purchase, so that the event names this offer even if the call leads to
  // another being shown.
  const std::string place = _currentOffer.Key + "_buy";
  if (!_offers.BuyProduct(_currentOffer.Key)) ui::CloseWindow<OfferWindow>(_bus);
  _analytics.Event(net::EventKey::ClickButton, {{"place", place}});
}

void OfferController::PressClose() {
  _analytics.Event(net::EventKey::ClickButton, {{"place", _currentOffer.Key + "_close"}});
  // Only a one-time offer asks before it is given up; the others just close.
  if (_currentOffer.Type == EOfferType::OneTime) {
    ShowAlert(true);
  } else {
    Close("close");
  }
}

void OfferController::ShowAlert(bool isShown) {
  View.Alert.SetActive(isShown);
  // The close button is hidden while the alert asks, which leaves the answer to the alert's own
  // buttons.
  View.CloseButton.SetActive(!isShown);
  Tell(isShown ? "close" : "missoutalertcancel");
}

void OfferController::Close(const std::string& why) {
  ui::CloseWindow<OfferWindow>(_bus);
  ShowAlert(false);
  Tell(why);
}

void OfferController::Tell(const std::string& button) {
  _analytics.Event(net::EventKey::OfferWindowButtons, {{_currentOffer.Key, button}});
}

}  // namespace offers
