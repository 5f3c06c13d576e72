/*
 * Declares the home screen's view and the controller that runs it. The view only holds the parts;
 * the controller decides which are visible and pressable, from the bound windows, the unlocked
 * contents and the signals it gets. Being shown or hidden is passed on to the home listeners, and
 * a drag swaps the fast-buy place for the bin. The menu, the badges and the countdown all work on
 * the same view, so the order in Initialize matters.
 */
#pragma once

#include "engine/Scope.h"
#include "features/board/BoardListeners.h"
#include "features/board/DropTargetView.h"
#include "features/content_unlocking/IGameContentUnlockedService.h"
#include "features/economy/IBonusCatService.h"
#include "features/economy/ISpeedBoost.h"
#include "features/home/HomeSignals.h"
#include "features/home/IHomeListener.h"
#include "net/IAnalyticsWrapper.h"
#include "ui/GameContent.h"
#include "ui/NotificationDotView.h"
#include "ui/UiController.h"

namespace home {

class HomeView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::ScrollArea TopButtons{this, "topButtons"};
  ui::Text CoinIncomeText{this, "coinIncomeText"};
  ui::Button AnalyticsButton{this, "analyticsButton"};
  ui::Object StreakSidebarView{this, "streakSidebarView"};  // the place for it
  ui::Button LoginOfferButton{this, "loginOfferButton"};
  ui::Button ReferralButton{this, "referralButton"};
  ui::Button FreeSpinButton{this, "freeSpinButton"};

  ui::Button dropDownButton{this, "dropDownButton"};
  ui::Button closeDropDownButton{this, "closeDropDownButton"};
  ui::Object dropDownContainer{this, "dropDownContainer"};
  // This button and the next three decide whether the menu exists: if none of them is active, its
  // arrow is hidden too.
  ui::Button BingoButton{this, "bingoButton"};
  ui::Button CardsButton{this, "cardsButton"};
  ui::Button SpinButton{this, "spinButton"};
  ui::Button DropdownLootboxButton{this, "dropdownLootboxButton"};

  ui::Object Sidebar{this, "sidebar"};  // the place for it, like the next
  ui::Object CoachPlatform{this, "coachPlatform"};
  ui::Button SpeedBonusButton{this, "speedBonusButton"};
  ui::Text SpeedBonusText{this, "speedBonusText"};
  ui::Object FastBuyButton{this, "fastBuyButton"};  // the place for it
  // Visible only during a drag, when it takes over from FastBuyButton.
  board::DropTargetView Trashbin{this, "trashbin", board::EDragTargetType::TrashBin};
  ui::Particles SmokeExplode{this, "smokeExplode"};
  ui::Object Sky{this, "sky"};  // a place too
  ui::Button UnitShopButton{this, "unitShopButton"};
  ui::Button LootboxButton{this, "lootboxButton"};

  ui::NotificationDotView SpinNotification{this, "spinNotification"};
  // Gets the same count as ArsenalNotification, so that news about cards also shows outside the
  // menu.
  ui::NotificationDotView DropdownTabNotification{this, "dropdownTabNotification"};
  ui::NotificationDotView ArsenalNotification{this, "arsenalNotification"};
  ui::NotificationDotView SpeedBonusNotification{this, "speedBonusNotification"};
  ui::NotificationDotView UnitShopNotification{this, "unitShopNotification"};
  ui::NotificationDotView LootboxNotification{this, "lootboxNotification"};
};

// The home screen's own buttons. One appears as soon as a feature binds its window, and can be pressed once
// the player has come far enough.
class HomeController : public ui::UiController<HomeView>,
                       public engine::IInitializable,
                       public engine::ITickable,
                       public board::IGameUnitDraggingListener {
 public:
  // The speed boost comes as a pointer because it may be null; the other services are references
  // and must be there.
  HomeController(HomeView& view, engine::Scope& scope, engine::SignalBus& bus,
                 economy::IBonusCatService& income, economy::ISpeedBoost* speedBoost,
                 const content_unlocking::IGameContentUnlockedService& contents,
                 net::IAnalyticsWrapper& analytics, std::vector<IHomeListener*> listeners)
      : UiController(view),
        _scope(scope),
        _bus(bus),
        _income(income),
        _speedBoost(speedBoost),
        _contents(contents),
        _analytics(analytics),
        _listeners(std::move(listeners)) {}

  void Initialize() override;
  void Tick() override;
  void OnDragging(bool isDragging) override;

 protected:
  void OnShow() override;
  void OnHide() override;

 private:
  // One row of the table that Initialize goes through. The button is a reference, so a row can be
  // copied into a handler and still act on the real one.
  struct FeatureButton {
    ui::Button& Button;
    std::string_view Window;
    ui::EGameContentType Content = ui::EGameContentType::None;  // disabled until this opens
    // Empty means that a press isn't reported. It is dereferenced without a check, so it must not
    // be null.
    const char* Place = "";                                     // in the analytics
    // If empty, Press opens the window. A row with an action still needs its window, since that
    // decides whether the button is visible.
    std::function<void()> Press = nullptr;                      // instead of opening the window
  };

  std::vector<FeatureButton> FeatureButtons();
  void Press(const FeatureButton& button);
  // Reads the active state of the menu's buttons at the time of the call, so it has to be called
  // again for a change in them to take effect.
  void SetDropDown(bool isOpen);
  void OnNotification(const SignalNotificationImage& signal);

  engine::Scope& _scope;
  engine::SignalBus& _bus;
  economy::IBonusCatService& _income;
  economy::ISpeedBoost* const _speedBoost;
  const content_unlocking::IGameContentUnlockedService& _contents;
  net::IAnalyticsWrapper& _analytics;
  const std::vector<IHomeListener*> _listeners;
  // What the countdown last showed, in whole seconds. It starts at 0, so nothing is written until
  // a boost runs.
  int _boostSeconds = 0;
  // The last counts from the unit shop and the cards, which OnNotification adds up for the home
  // tab's badge.
  int _unitShopCount = 0;
  int _cardsCount = 0;
  // Collects what Initialize subscribes; those handlers capture this.
  engine::Subscriptions _subscriptions;
};

}  // namespace home
