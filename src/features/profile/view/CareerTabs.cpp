/*
 * Fills the career window's tabs and reacts to their buttons. Views copy the linked entity's
 * values once and then follow its changes as listeners. The handlers bring what the entities do
 * not hold, such as level progress, income, links and settings. A click on a stored switch goes
 * through one path: the setting is flipped, saved, shown and only then applied to sound, music,
 * vibration or theme.
 */
#include "features/profile/view/CareerTabs.h"

#include "core/SIUtils.h"
#include "core/StringExtensions.h"
#include "engine/EnumNames.h"
#include "features/board/BoardSignals.h"
#include "features/community/CommunitySignals.h"
#include "features/economy/ParameterPercentageTextFormatter.h"
#include "features/profile/ProfileSignals.h"
#include "ui/UiBindings.h"
#include "ui/WindowNames.h"
#include "ui/WindowSignals.h"

namespace profile {

// The handlers are called by hand first, because the listeners added after them hear only later
// changes.
void CareerProfileTabView::Listen(PlayerProfileEntity& player) {
  SetAuthorized(player.IsAuthorized());
  OnEmailAdded(player, player.Email().Value);
  OnNickAdded(player, player.Nick().Value);
  OnPlayerLevelAdded(player, player.PlayerLevel().Value);
  player.AddAuthorizedAddedListener(*this);
  player.AddAuthorizedRemovedListener(*this);
  player.AddEmailAddedListener(*this);
  player.AddNickAddedListener(*this);
  player.AddPlayerLevelAddedListener(*this);
}

void CareerProfileTabView::SetAuthorized(bool isAuthorized) {
  IsLoginActiveContainer.SetActive(isAuthorized);
  IsLoginNotActiveContainer.SetActive(!isAuthorized);
}

void CareerProfileTab::Initialize() {
  OpensWindow(View.Login, ui::WindowNames::LOGIN);
  OpensWindow(View.Registration, ui::WindowNames::REGISTRATION);
  // Hidden when there is no log-out service, as the click handler uses the pointer without a
  // check.
  View.LogOut.SetActive(_account);
  _subscriptions += View.LogOut.OnClick([this] { _account->LogOut(); });

  _subscriptions += View.UrlTelegram.OnClick([this] {
    _bus.Fire<community::SignalOpenTelegram>();
    _device.OpenLink(_links.TelegramOmbrelChannel);
  });
  _subscriptions += View.UrlTwitter.OnClick([this] {
    _bus.Fire<community::SignalOpenTwitter>();
    _device.OpenLink(_links.TwitterLink);
  });
  _subscriptions += View.UrlDiscord.OnClick([this] { _device.OpenLink(_links.DiscordLink); });
  _subscriptions += View.UrlOmbrel.OnClick([this] { _device.OpenLink(_links.TelegramOmbrelChannel); });

  // The bar is redrawn on these signals and not on each change of the stored experience, so it
  // moves once the experience effect has finished.
  _subscriptions += _bus.Subscribe<SignalExperienceFxFinish>([this] { ShowProgress(); });
  _subscriptions += _bus.Subscribe<board::SignalNewUnitLevel>([this] { ShowProgress(); });
}

// The button is hidden when the scope has no such window. The click handler keeps the string view
// and not a copy of the text, so the name must outlive the subscription.
void CareerProfileTab::OpensWindow(ui::Button& button, std::string_view window) {
  button.SetActive(ui::HasWindow(_scope, window));
  _subscriptions += button.OnClick([this, window] { ui::OpenWindow(_bus, window); });
}

void CareerProfileTab::Init(PlayerProfileContext& profile) {
  View.Relink(*profile.PlayerLevelEntity());
  ShowProgress();
}

// The fill is the share of the way to the next level. If this level starts at 100 and the next at
// 300, an experience of 150 gives 50 / 200 = 0.25. With no way left to go, the bar is full.
void CareerProfileTab::ShowProgress() {
  View.SliderLevel.SetFill(_levels.GetLevelProgress());
  const int best = _player.MaxUnitLevel().Value;
  View.MaxUnitImage.Set(_cats.Get(best));
  View.MaxUnitLevelText.Set(std::to_string(best));
}

// Both parts of the parameter are listened to, since a change of either one alters the text.
void ActiveBonusItemView::Listen(economy::ParameterEntity& bonus) {
  ShowValue(bonus);
  bonus.AddAddAddedListener(*this);
  bonus.AddMultiplierAddedListener(*this);
}

void ActiveBonusItemView::ShowValue(const economy::ParameterEntity& bonus) {
  Value.Set(economy::ParameterPercentageTextFormatter::Format(bonus));
}

void CareerStatsTabView::Listen(PlayerProfileEntity& player) {
  OnTotalEarningSoftCurrencyAdded(player, player.TotalEarningSoftCurrency().Value);
  player.AddTotalEarningSoftCurrencyAddedListener(*this);
}

void CareerStatsTabView::OnTotalEarningSoftCurrencyAdded(PlayerProfileEntity&,
                                                         const core::BigInteger& value) {
  TotalEarning.Set(core::SIUtils::GetValueWithSuffix(value, true));
}

void CareerStatsTab::Initialize() {
  // One function serves the first value and the later ones, so both are written in the same
  // format.
  const auto showIncome = [this](const core::BigInteger& income) {
    View.EarningPerSec.Set(core::SIUtils::GetValueWithSuffix(income, true));
  };
  showIncome(_income.GetIncomePerSec());
  _incomeChange = _income.OnIncomePerS().Subscribe(showIncome);

  // The rows are made once, from the bonuses that have a type at this moment. Afterwards a row
  // follows its own parameter, but a parameter added later gets no row.
  for (economy::ParameterEntity& bonus : _parameters.GetGroup(economy::ParameterMatcher::Type)) {
    const economy::EParameterType type = bonus.Type().Value;
    // It says nothing without the chance of a lucky lap.
    if (type == economy::EParameterType::TrackEarningCritAmount) continue;
    ActiveBonusItemView& row = View.ActiveBonusesCollection.Create();
    row.Icon.Set(_icons.Get(_styles.GetIconKeyByType(type)));
    // The key is built from the enum's name: a type named Speed would give
    // Ui.ActiveBonuses.Speed.Title. Renaming an enum value therefore breaks its title.
    row.TitleKey.Set(core::Format("Ui.ActiveBonuses.{0}.Title", {engine::EnumName(type)}));
    row.Link(bonus);
  }
}

void CareerSettingsTab::Initialize() {
  // Held by reference, so the actions below read the value as it is after the flip and not as it
  // was when the switch was made.
  const core::SettingsVo& now = _settings.GetSetting();
  using Stored = core::StoredSettings;
  AddSwitch({"icons/sound", "Ui.Career.Sound", [this, &now] { _sounds.SetSound(now.Sounds); }},
            &Stored::Sounds);
  AddSwitch({"icons/music", "Ui.Career.Music", [this, &now] { _sounds.SetMusic(now.Music); }},
            &Stored::Music);
  AddSwitch({"icons/vibration", "Ui.Career.Vibration",
             [this, &now] { _vibration.ActivateVibration(now.Vibration); }},
            &Stored::Vibration);
  // The theme is switched before the signal is fired, so those who hear it find the new theme in
  // place.
  AddSwitch({"icons/theme", "Ui.Career.DarkTheme",
             [this, &now] {
               _themes.SwitchTheme(now.DarkTheme);
               _bus.Fire<ui::SignalChangeTheme>();
             }},
            &Stored::DarkTheme);
  // These two have no action: a click just stores the new value.
  AddSwitch({"icons/box", "Ui.Career.DropBoxes"}, &Stored::DropBoxes);
  AddSwitch({"pointer", "Ui.Career.FingerHelper"}, &Stored::FingerHelper);
}

// Press is left out of the row given to the other overload, which would subscribe it on its own.
// It is kept as `then` and called last, when the setting already has its new value. Clicking a
// switch that is on stores false, saves, shows it off and then runs the action.
CareerSwitchView& CareerSettingsTab::AddSwitch(CareerRowVo row, bool core::StoredSettings::*setting) {
  core::SettingsVo& settings = _settings.GetSetting();
  CareerSwitchView& view = AddSwitch({row.Icon, row.TitleKey}, settings.*setting);
  _subscriptions += view.Switcher->Button.OnClick([this, &settings, &view, setting, then = row.Press] {
    settings.*setting = !(settings.*setting);
    _settings.Save();
    view.SetOn(settings.*setting);
    if (then) then();
  });
  return view;
}

// Nothing here flips the switch on a click. Whoever adds it has to call SetOn on the returned view
// when the state changes.
CareerSwitchView& CareerSettingsTab::AddSwitch(CareerRowVo row, bool isOn) {
  CareerSwitchView& view = View.Switches.Create(_styles);
  view.SetName(row.TitleKey);
  view.Icon.Set(row.Icon);
  view.TitleKey.Set(row.TitleKey);
  view.SetOn(isOn);
  if (row.Press) _subscriptions += view.Switcher->Button.OnClick(std::move(row.Press));
  return view;
}

}  // namespace profile
