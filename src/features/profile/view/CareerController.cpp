/*
 * Runs the career window: it picks tabs on request, fills them with rows for other features and
 * tells the currency display what to show. Signals select a tab, and the currencies follow the
 * selected tab while the window is active. Counts for rows with a badge come in by signal, are
 * kept by place, and go out again as one total for the profile icon.
 */
#include "features/profile/view/CareerController.h"

#include "features/economy/EconomySignals.h"
#include "features/profile/CareerSignals.h"
#include "ui/UiBindings.h"

namespace profile {

void CareerController::Initialize() {
  _subscriptions += View.Close.OnClick([this] {
    ui::OpenWindow(_bus, ui::WindowNames::HOME);
    _bus.Fire(home::SignalOpenTab{home::EHudTab::Home});
  });
  // These clicks do not pass through Select, so the currencies are refreshed here too.
  for (ui::Toggle* header : {&View.Profile, &View.Stats, &View.Settings}) {
    _subscriptions += header->OnClick([this] { ShowCurrencies(); });
  }
  _subscriptions += _bus.Subscribe<SignalOpenProfileCareerTab>([this] { Select(View.ProfileTab); });
  _subscriptions += _bus.Subscribe<SignalOpenStatusProfileCareerTab>([this] { Select(View.StatsTab); });
  // Unlike the two signals above, this one also opens the window. The tab is picked first, so
  // OnShow finds it already selected.
  _subscriptions += _bus.Subscribe<SignalOpenCareerSettingsTab>([this] {
    Select(View.SettingsTab);
    ui::OpenWindow<CareerWindow>(_bus);
  });
}

void CareerController::OnShow() {
  AThemedUiTabController::OnShow();
  ShowCurrencies();
}

void CareerController::Select(ui::TabItemView& tab) {
  Tabs.Select(tab);
  // A hidden window must not change the currencies that another one is showing; OnShow catches up
  // later.
  if (IsActive()) ShowCurrencies();
}

void CareerController::ShowCurrencies() {
  using economy::ECurrenciesHudType;
  // Days that freeze a streak mean nothing to a player without one.
  const bool isStreak = View.StatsTab.IsSelected() && ui::HasWindow(_scope, ui::WindowNames::STREAK);
  _bus.Fire(
      economy::SignalShowCurrencies{isStreak ? ECurrenciesHudType::Freeze : ECurrenciesHudType::Science});
}

CareerTabView& CareerController::TabView(ECareerTab tab) {
  switch (tab) {
    case ECareerTab::Profile:
      return View.ProfileTab;
    case ECareerTab::Stats:
      return View.StatsTab;
    case ECareerTab::Settings:
      return View.SettingsTab;
  }
  throw std::out_of_range("[CareerController] There is no such tab");
}

CareerRowView& CareerController::AddRow(ECareerTab tab, CareerRowVo row) {
  CareerRowView& view = TabView(tab).Rows.Create();
  view.SetName(row.TitleKey);
  view.Icon.Set(row.Icon);
  view.TitleKey.Set(row.TitleKey);
  // Has to be read before Press is moved into its subscription below.
  view.Press.SetInteractable(row.Press != nullptr);
  if (row.Badge) {
    const home::NotificationImagePlace place = *row.Badge;
    // The handlers keep a reference to the row, so the row must live as long as the subscriptions
    // do.
    _subscriptions += _bus.Subscribe<home::SignalNotificationImage>(
        [this, place, &view](const home::SignalNotificationImage& signal) {
          if (signal.Place == place) ShowBadge(view, place, signal.Count);
        });
    _subscriptions += view.Press.OnClick([this, place, &view] { ShowBadge(view, place, 0); });
  }
  if (row.Press) _subscriptions += view.Press.OnClick(std::move(row.Press));
  return view;
}

void CareerController::ShowBadge(CareerRowView& row, home::NotificationImagePlace place, int count) {
  row.Notification.SetCount(count);
  // A new count replaces the old one for its place. With 2 and 3 waiting the icon gets 5, and
  // pressing the first row brings it down to 3. No row may have ProfileIcon as its badge place,
  // since it would take the total fired below for its own count.
  _badges[place] = count;
  int all = 0;
  for (const auto& [of, waiting] : _badges) all += waiting;
  _bus.Fire(home::SignalNotificationImage{home::NotificationImagePlace::ProfileIcon, all});
}

}  // namespace profile
