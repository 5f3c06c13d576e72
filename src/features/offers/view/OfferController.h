/*
 * Declares the offer window: its view, its controller and the type by which other code opens and
 * closes it. The controller lives longer than one showing: Initialize subscribes once, and each
 * SignalShowOffer then replaces the offer it holds. The subscriptions are split by how long they
 * last, from a single frame to the life of the controller.
 */
#pragma once

#include "core/ITimeProvider.h"
#include "engine/Timers.h"
#include "features/economy/IBonusCatService.h"
#include "features/offers/OfferSignals.h"
#include "features/offers/view/OfferPainter.h"
#include "net/IAnalyticsWrapper.h"
#include "ui/UiController.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace offers {

class OfferView : public ui::UiView {
 public:
  using UiView::UiView;
  // ShowItems makes one of the two containers visible, by whether the offer has more than one
  // item.
  ui::Object OneItemContainer{this, "oneItemContainer"};
  ui::Object ManyItemsContainer{this, "manyItemsContainer"};
  OfferCollectionView OfferOneItemCollectionView{this, "offerOneItemCollectionView"};
  OfferCollectionView OfferManyItemsCollectionView{this, "offerManyItemsCollectionView"};
  ui::Image HeaderImage{this, "headerImage"};
  ui::Text Name{this, "offerName"};
  ui::Text DescriptionText{this, "descriptionText"};
  ui::Text Price{this, "price"};
  ui::Text OldPrice{this, "oldPrice"};
  ui::Text Discount{this, "discount"};
  ui::Text TimerText{this, "timerText"};
  // The whole timer, hidden for an offer without a time; TimerText is just the digits in it.
  ui::Object Timer{this, "timer"};
  ui::Button BuyButton{this, "buyButton"};
  ui::Button CloseButton{this, "closeButton"};
  ui::Object Alert{this, "alert"};  // asks whether to give the offer up
  ui::Button MissoutAcceptButton{this, "missoutAcceptButton"};
  ui::Button MissoutCancelButton{this, "missoutCancelButton"};
  ui::Object Content{this, "content"};                    // the sheet
  // A press counts as beside the sheet only after its position has been checked against Content.
  ui::Button BackgroundButton{this, "backgroundButton"};  // all around it
};

// One offer in full. SignalShowOffer fills it before it opens.
class OfferController : public ui::UiController<OfferView>, public engine::IInitializable {
 public:
  OfferController(OfferView& view, engine::SignalBus& bus, engine::Timers& timers, core::ITimeProvider& time,
                  IOfferService& offers, economy::IBonusCatService& income, const OfferPainter& painter,
                  const ui::IconsDatabase& icons, const ui::ILocalizationProvider& texts,
                  net::IAnalyticsWrapper& analytics)
      : UiController(view),
        _bus(bus),
        _timers(timers),
        _time(time),
        _offers(offers),
        _income(income),
        _painter(painter),
        _icons(icons),
        _texts(texts),
        _analytics(analytics) {}

  // Has to run before the first SignalShowOffer is fired, or the window would miss it.
  void Initialize() override;

 private:
  void OnShow() override;
  // Sends the watching time, counted from the first OnShow since the last OnHide.
  void OnHide() override;
  void OnHasFocus(bool inFocus) override;

  // Paints all but the items, which wait for OnShow because their worth follows the income.
  void Show(const SignalShowOffer& signal);
  void ShowItems();
  // Runs a frame after focus: closes if the offer is no longer available, otherwise follows its
  // time.
  void CountDown();
  void Buy();
  void PressClose();
  void ShowAlert(bool isShown);
  // `why` is for the analytics.
  void Close(const std::string& why);
  // The offer's key is the name of the parameter in the event, and the button is its value.
  void Tell(const std::string& button);

  engine::SignalBus& _bus;
  engine::Timers& _timers;
  core::ITimeProvider& _time;
  IOfferService& _offers;
  economy::IBonusCatService& _income;
  const OfferPainter& _painter;
  const ui::IconsDatabase& _icons;
  const ui::ILocalizationProvider& _texts;
  net::IAnalyticsWrapper& _analytics;
  // Empty until the first signal, and still set after closing, when OnHide reports on it.
  OfferSettingsVo _currentOffer;  // the last one shown
  // Null for an offer that doesn't run out.
  OfferTimeLeft _timeLeft;
  std::optional<float> _shownAt;  // while it is
  // The wait of one frame between focus and CountDown.
  engine::Subscription _beginning;
  // Follows _timeLeft while the window has focus.
  engine::Subscription _countdown;
  // Repaints the items from OnShow to OnHide, with or without focus.
  engine::Subscription _incomeChange;
  // The signal, the buttons and the removals, held as long as the controller.
  engine::Subscriptions _subscriptions;
};

// Ties the window's name to its controller, so that opening, queueing and closing all go by this
// one type.
struct OfferWindow : ui::PopUpOf<ui::WindowNames::OFFER_WINDOW_NAME, OfferController> {};

}  // namespace offers
