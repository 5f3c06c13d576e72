/*
 * Declares the career window's view, its controller and the window type that ties them to a name.
 * The view owns the headers and the tab views, while the logic of each tab sits in a handler that
 * is passed to the controller. Other features reach the window through ICareerController, which
 * lets them add rows, switches and their own nodes.
 */
#pragma once

#include "features/profile/ICareerController.h"
#include "features/profile/view/CareerTabs.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace profile {

class CareerView : public ui::AThemedUiView {
 public:
  using AThemedUiView::AThemedUiView;
  ui::Button Close{this, "close"};
  ui::Toggle Profile{this, "profile"};
  ui::Toggle Stats{this, "stats"};
  ui::Toggle Settings{this, "settings"};
  ui::Object Tabs{this, "tabs"};
  // Members are built in the order they are declared, so the headers and Tabs have to stay above
  // the tab views that take them.
  CareerProfileTabView ProfileTab{&Tabs, Profile};
  CareerStatsTabView StatsTab{&Tabs, Stats};
  CareerSettingsTabView SettingsTab{&Tabs, Settings};
};

// Who the player is, what the cats are worth, and the settings.
class CareerController : public ui::AThemedUiTabController<CareerView>,
                         public engine::IInitializable,
                         public ICareerController {
 public:
  CareerController(CareerView& view, ui::IThemeService& themes, CareerProfileTab& profile,
                   CareerStatsTab& stats, CareerSettingsTab& settings, engine::Scope& scope,
                   engine::SignalBus& bus)
      : AThemedUiTabController(view, themes, {&profile, &stats, &settings}),
        _settings(settings),
        _scope(scope),
        _bus(bus) {}

  void Initialize() override;

  CareerRowView& AddRow(ECareerTab tab, CareerRowVo row) override;
  // Forwarded to the settings tab, as switches live only there; this is why that handler is the
  // one kept as a member.
  CareerSwitchView& AddSwitch(CareerRowVo row, bool core::StoredSettings::*setting) override {
    return _settings.AddSwitch(std::move(row), setting);
  }
  CareerSwitchView& AddSwitch(CareerRowVo row, bool isOn) override {
    return _settings.AddSwitch(std::move(row), isOn);
  }
  // For content that does not fit a row: the caller gets the tab's own node to build in.
  ui::Node& Place(ECareerTab tab) override { return TabView(tab).Place; }

 protected:
  void OnShow() override;

 private:
  CareerTabView& TabView(ECareerTab tab);
  void Select(ui::TabItemView& tab);
  void ShowCurrencies();
  void ShowBadge(CareerRowView& row, home::NotificationImagePlace place, int count);

  CareerSettingsTab& _settings;
  // Asked whether the streak window exists, which decides the currencies on the stats tab.
  engine::Scope& _scope;
  engine::SignalBus& _bus;
  // The latest count by place, kept so that the total can be summed again when one of them
  // changes.
  std::map<home::NotificationImagePlace, int> _badges;
  engine::Subscriptions _subscriptions;
};

struct CareerWindow : ui::WindowOf<ui::WindowNames::CAREER, CareerController, ui::EScreenPart::TutorialFinger,
                                   ui::EScreenPart::Currencies> {};

}  // namespace profile
