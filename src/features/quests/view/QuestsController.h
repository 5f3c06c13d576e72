/*
 * Declares the quests window: a view with two headers and two tabs, the controller that runs them,
 * and the window type that binds the controller to its name and screen parts. The controller hands
 * both tab handlers to its base class and keeps references to them, to fill them itself. It owns
 * none of the services that it is given, so they must outlive it.
 */
#pragma once

#include "core/LifecycleSignals.h"
#include "features/quests/view/QuestsTabs.h"
#include "ui/NotificationDotView.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"

namespace quests {

class QuestsView : public ui::AThemedUiView {
 public:
  using AThemedUiView::AThemedUiView;
  ui::Toggle QuestsToggle{this, "questsToggle"};
  ui::Toggle AchieveToggle{this, "achieveToggle"};
  ui::NotificationDotView QuestNotification{this, "questNotification"};
  ui::NotificationDotView AchieveNotification{this, "achieveNotification"};
  ui::Object Tabs{this, "tabs"};
  // Members are built in the order of their declaration. Both tab views take the address of Tabs
  // and a toggle, so they have to stay below these.
  QuestsTabView QuestsTab{&Tabs, QuestsToggle};
  AchievementsTabView AchievementsTab{&Tabs, AchieveToggle};
};

// The quests of the day and the achievements. It counts what can be claimed, for the tab bar too.
class QuestsController : public ui::AThemedUiTabController<QuestsView>, public engine::IInitializable {
 public:
  QuestsController(QuestsView& view, ui::IThemeService& themes, QuestsTab& questsTab,
                   AchievementsTab& achievementsTab, engine::SignalBus& bus, engine::Timers& timers,
                   QuestsService& quests, AchievementsService& achievements,
                   const memberships::IMembershipService& membership, economy::NuvelUtils& prices,
                   content_unlocking::IGameContentUnlockedService& contents, net::IWebSockets& webSockets,
                   net::IAnalyticsWrapper& analytics)
      : AThemedUiTabController(view, themes, {&questsTab, &achievementsTab}),
        _questsTab(questsTab),
        _achievementsTab(achievementsTab),
        _bus(bus),
        _timers(timers),
        _quests(quests),
        _achievements(achievements),
        _membership(membership),
        _prices(prices),
        _contents(contents),
        _webSockets(webSockets),
        _analytics(analytics) {}

  void Initialize() override;

 protected:
  void OnShow() override;

 private:
  // Once for all that changes in this frame.
  void RefreshSoon();
  // Fills both tabs before it sends out the counts.
  void Refresh();
  // Quests and achievements together.
  int ClaimCount() const;

  QuestsTab& _questsTab;
  AchievementsTab& _achievementsTab;
  engine::SignalBus& _bus;
  engine::Timers& _timers;
  QuestsService& _quests;
  AchievementsService& _achievements;
  const memberships::IMembershipService& _membership;
  economy::NuvelUtils& _prices;
  content_unlocking::IGameContentUnlockedService& _contents;
  net::IWebSockets& _webSockets;
  net::IAnalyticsWrapper& _analytics;
  engine::Subscription _refresh;
  // Holds the scroll that waits for the next frame, when the handler that asked for it has long
  // returned.
  engine::Subscription _scrolling;
  // Holds what Initialize subscribes to, whose handlers capture this.
  engine::Subscriptions _subscriptions;
};

struct QuestsWindow : ui::WindowOf<ui::WindowNames::QUESTS, QuestsController, ui::EScreenPart::TutorialFinger,
                                   ui::EScreenPart::Currencies, ui::EScreenPart::TabBar> {};

}  // namespace quests
