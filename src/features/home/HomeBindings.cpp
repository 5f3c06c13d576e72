/*
 * Wires the home feature into a scope: its signals, the tab styles, the tabs, the tab bar, the
 * home screen and its window. The tabs are bound under HudTabHandler, the type that
 * GameplayHudController takes a list of, so a new tab reaches the bar by being bound here.
 * HomePlaces hands out single nodes of the home view through an interface.
 */
#include "features/home/HomeBindings.h"

#include "features/home/IHomePlaces.h"
#include "features/home/inside/HomeWindow.h"
#include "features/home/view/GameplayHudController.h"
#include "features/home/view/HomeController.h"
#include "features/shop/ShopSignals.h"
#include "settings/Assets.h"
#include "ui/UiBindings.h"

namespace home {

namespace {

class HomePlaces : public IHomePlaces {
 public:
  explicit HomePlaces(HomeView& home) : _home(home) {}
  ui::Node& FastBuyButton() override { return _home.FastBuyButton; }
  ui::Node& Streak() override { return _home.StreakSidebarView; }
  ui::Node& CoachPlatform() override { return _home.CoachPlatform; }
  ui::Node& Sidebar() override { return _home.Sidebar; }
  ui::Node& Sky() override { return _home.Sky; }

 private:
  HomeView& _home;
};

// One appears as soon as its window is bound.
void BindTabs(engine::Scope& scope) {
  using Place = NotificationImagePlace;
  using Content = ui::EGameContentType;
  using namespace ui::WindowNames;
  // Quest and Tournament name a content and so start locked; the other three leave it at None and
  // are open from the start.
  const HudTabRules tabs[] = {
      {EHudTab::Quest, QUESTS, {Place::Quest}, Content::Quests},
      {EHudTab::Shop, IN_APP, {Place::Lootbox}},
      {EHudTab::Home, HOME, {Place::Spin, Place::UnitShop, Place::Card}},
      {EHudTab::Event, EVENTS, {Place::Spin, Place::Bingo}},
      {EHudTab::Tournament, TOURNAMENT, {Place::Bingo}, Content::Tournament},
  };
  for (const HudTabRules& tab : tabs) scope.Bind<HudTabHandler>().AsSelf().With(tab);
  // Bound under its base type, so that it lands in the same list as the plain tabs.
  scope.Bind<WithdrawHudTabHandler>().As<HudTabHandler>();
}

}  // namespace

void BindHome(engine::Scope& scope) {
  scope.Signals()
      .Declare<SignalOpenTab, SignalNotificationImage, SignalNotificationHud, SignalDropdownOpen,
               shop::SignalInAppStoreScroll>();
  settings::BindAssets<HudTabsStylesDatabase>(scope);
  BindTabs(scope);
  // The id is what lets HomeWindow ask for the bar as a screen part, without knowing this class.
  ui::BindUiView<GameplayHudController, GameplayHudView>(scope)
      .As<board::IGameUnitDraggingListener>()
      .WithId(ui::EScreenPart::TabBar)
      .As<ui::AnyUiController>();
  ui::BindUiView<HomeController, HomeView>(scope).As<board::IGameUnitDraggingListener>();
  scope.Bind<HomePlaces>().As<IHomePlaces>();
  ui::BindWindow<HomeWindow>(scope);
}

}  // namespace home
