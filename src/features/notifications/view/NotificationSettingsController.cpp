/*
 * Lets the player choose which kinds of notification to get. One table of rows drives it all:
 * Initialize makes a switch for each row, a press changes the setting that the row points to, and
 * Save stores the settings and redraws the switches from them. The first row is the master switch,
 * which is derived from the others whenever one of them is turned.
 */
#include "features/notifications/view/NotificationSettingsController.h"

#include "ui/PopupSignals.h"
#include "ui/WindowSignals.h"

namespace notifications {

using core::StoredSettings;

namespace {

// The order matters: AllNotification has to stay first, because Turn skips the first row, and
// ShowSwitches matches switches to rows by index. A new kind needs only a row here and its field
// in StoredSettings.
constexpr struct {
  const char* Icon;
  const char* TitleKey;
  bool StoredSettings::*Setting;
} rows[] = {
    {"icons/bell", "Ui.Career.EveryNotification", &StoredSettings::AllNotification},
    {"icons/coin", "Ui.Career.OfflineEarning", &StoredSettings::OfflineEarning},
    {"icons/spin", "Ui.Career.SpinNotification", &StoredSettings::SpinNotification},
    {"icons/capsule", "Ui.Career.LootboxNotification", &StoredSettings::LootboxNotification},
    {"icons/quest", "Ui.Career.QuestsUpdated", &StoredSettings::QuestsUpdated},
    {"icons/gift", "Ui.Career.ForgotReward", &StoredSettings::ForgotReward},
    {"icons/tournament", "Ui.Career.Tournaments", &StoredSettings::Tournaments},
    {"icons/friends", "Ui.Career.GroupTournaments", &StoredSettings::GroupTournaments},
};

}  // namespace

void NotificationSettingsController::Initialize() {
  _career.AddRow(profile::ECareerTab::Settings, {"icons/bell", "Ui.Career.AllNotification", [this] {
                                                   ui::OpenWindow<NotificationSettingsWindow>(_bus);
                                                 }});
  _subscriptions += View.Close.OnClick([this] { ui::BackWindow(_bus); });
  for (const auto& row : rows) {
    profile::CareerSwitchView& view = View.Switches.Create(_styles);
    view.Icon.Set(row.Icon);
    view.TitleKey.Set(row.TitleKey);
    _subscriptions += view.Switcher->Button.OnClick(
        [this, kind = row.Setting] { kind == &StoredSettings::AllNotification ? TurnAll() : Turn(kind); });
  }
}

void NotificationSettingsController::Turn(bool StoredSettings::*kind) {
  core::SettingsVo& settings = _settings.GetSetting();
  settings.*kind = !(settings.*kind);
  // The master is on while at least one kind is. If OfflineEarning alone was on and is turned off,
  // the master goes off too; turning any kind on brings it back.
  settings.AllNotification = std::any_of(std::begin(rows) + 1, std::end(rows),
                                         [&](const auto& row) { return settings.*row.Setting; });
  Save();
}

void NotificationSettingsController::TurnAll() {
  // Turning everything on needs no question. Turning off does, even when just one kind is on, and
  // nothing changes unless the player agrees.
  if (!_settings.GetSetting().AllNotification) return SetAll(true);
  const auto turnOff = [this](bool isAgreed) {
    if (isAgreed) SetAll(false);
  };
  _bus.Fire(ui::SignalConfirmation{turnOff, "Ui.Career.NoNotification"});
}

void NotificationSettingsController::SetAll(bool isOn) {
  // The rows include the master, so it is set along with the kinds.
  for (const auto& row : rows) _settings.GetSetting().*row.Setting = isOn;
  Save();
}

void NotificationSettingsController::Save() {
  _settings.Save();
  ShowSwitches();
}

void NotificationSettingsController::ShowSwitches() {
  // Relies on Initialize having created the switches once, in the order of the rows.
  for (int i = 0; i < View.Switches.Count(); ++i) {
    View.Switches[i].SetOn(_settings.GetSetting().*rows[i].Setting);
  }
}

}  // namespace notifications
