// The home screen's ways to offers.
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/board/IHangarOfferButton.h"
#include "features/offers/inside/IOfferPlaces.h"
#include "net/IAnalyticsWrapper.h"
#include "ui/IPopUpQueueService.h"
#include "ui/IconsDatabase.h"
#include "ui/UiCollections.h"

namespace offers {

class OfferSidebarItemView : public ui::UiView {
 public:
  using UiView::UiView;
  std::string Key;  // of the offer
  ui::Button Button{this, "button"};
  ui::Image Icon{this, "icon"};
  ui::Text TimerText{this, "timerText"};

  engine::Subscriptions Subscriptions;
};

class OfferSidebarView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::UiListCollection<OfferSidebarItemView> Items{this, "items"};
};

// A button for each offer that asks for one, in the order in which they came.
class OfferGameplayHudController : public engine::IInitializable {
 public:
  OfferGameplayHudController(OfferSidebarView& view, net::IAnalyticsWrapper& analytics,
                             const ui::IconsDatabase& icons, ui::IPopUpQueueService& popUps)
      : _view(view), _analytics(analytics), _icons(icons), _popUps(popUps) {}

  void Initialize() override { _view.Show(); }

  void AddOfferButton(const OfferSettingsVo& offer, const OfferTimeLeft& timeLeft);
  void RemoveOfferButton(const std::string& offerKey);
  // For what isn't an offer but waits to be taken too. There is one of each key.
  void AddButton(const std::string& key, const std::string& icon, std::function<void()> press);

 private:
  void Press(const OfferSettingsVo& offer, const OfferTimeLeft& timeLeft);

  OfferSidebarView& _view;
  net::IAnalyticsWrapper& _analytics;
  const ui::IconsDatabase& _icons;
  ui::IPopUpQueueService& _popUps;
};

// The plus behind the last hangar.
class OfferHangarHandler : public IDependentOfferHandler {
 public:
  OfferHangarHandler(board::IHangarOfferButton& button, net::IAnalyticsWrapper& analytics,
                     ui::IPopUpQueueService& popUps)
      : _button(button), _analytics(analytics), _popUps(popUps) {}

  EDependentOfferType Type() const override { return EDependentOfferType::HangarSlot; }
  void AddOfferItem(const OfferSettingsVo& offer, const OfferTimeLeft& timeLeft) override;
  void RemoveOfferItem(const OfferSettingsVo&) override;

 private:
  board::IHangarOfferButton& _button;
  net::IAnalyticsWrapper& _analytics;
  ui::IPopUpQueueService& _popUps;
  engine::Subscription _listenOfferButton;
};

}  // namespace offers
