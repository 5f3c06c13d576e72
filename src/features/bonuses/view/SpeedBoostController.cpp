/*
 * Sells and gives out the speed boost, and shows how long it still runs. Free, video and paid
 * clicks all end in Cast, which queues the skill as a command and fires SignalSpeedBoost. The free
 * and video ways each have a cooldown, started locally and corrected when the server's answer
 * arrives as a signal; the paid way has none. ShowCooldowns turns these cooldowns and the running
 * skill into button states and the home badge, so it is called after anything that may change
 * them.
 */
#include "features/bonuses/view/SpeedBoostController.h"

#include "core/DateTimeHelper.h"
#include "core/PreferenceKeys.h"
#include "features/bonuses/BonusSignals.h"
#include "features/bonuses/inside/TimedBonus.h"
#include "features/home/HomeSignals.h"
#include "ui/GameContent.h"
#include "ui/WindowSignals.h"

namespace bonuses {

using core::DateTimeHelper;
using economy::HardPlace;

// _free and _ad take their cooldown lengths from _settings, which is therefore set before them.
SpeedBoostController::SpeedBoostController(SpeedBoostView& view, engine::SignalBus& bus,
                                           BonusPayments& payments,
                                           const economy::GameplayBonusesDatabase& bonuses,
                                           const skills::SkillsVariablesDatabase& variables,
                                           skills::SkillContext& skills, progress::CommandContext& commands,
                                           core::IDataService& data, core::ITimeProvider& time,
                                           net::IWebSockets& webSockets, net::IAnalyticsWrapper& analytics,
                                           const ui::ILocalizationProvider& texts)
    : UiController(view),
      _bus(bus),
      _payments(payments),
      _settings(bonuses.Bonuses.SpeedBonus),
      _variables(variables),
      _skills(skills),
      _commands(commands),
      _time(time),
      _webSockets(webSockets),
      _analytics(analytics),
      _texts(texts),
      _free(core::PreferenceKeys::SpeedBoostFreeLimit, _settings.SpeedBonusFreeCooldown, data, time),
      _ad(core::PreferenceKeys::SpeedBoostAdsLimit, _settings.SpeedBonusAdCooldown, data, time) {}

void SpeedBoostController::Initialize() {
  View.SelectFree.Initialize(_bus, "FreeSpeedBoost");
  // Close skips the waiting check below, so the player can leave while a payment is under way.
  _subscriptions += View.Close.OnClick([this] { ui::BackWindow(_bus); });
  const auto onClick = [this](ui::Nested<ui::RibbonedButtonView>& button, auto action) {
    _subscriptions += button->MainButton.OnClick([this, action] {
      if (!_payments.IsWaiting(HardPlace::SpeedBoost)) action();
    });
  };
  onClick(View.FreeButton, [this] { UseFree(); });
  onClick(View.AdButton, [this] { OnAdClick(); });
  // The offer shares the handler of the video button; OnAdClick tells them apart by the ads state.
  // AdCooldownButton gets no handler, as it only shows the wait.
  onClick(View.AdOfferButton, [this] { OnAdClick(); });
  onClick(View.NuvelButton, [this] { _payments.Buy(HardPlace::SpeedBoost, _settings.Price); });
  _subscriptions += _payments.ShowPrice(*View.NuvelButton, _settings.Price);
  for (auto* button : {&View.AdButton, &View.AdCooldownButton}) (*button)->RibbonIcon.Set("icons/ads");

  // The paid boost is cast only once the debit is reported, not at the click.
  _subscriptions +=
      _bus.Subscribe<economy::SignalDebitHardPlace>([this](const economy::SignalDebitHardPlace& signal) {
        if (signal.Place == HardPlace::SpeedBoost) Cast(_settings.SpeedBonusPaidSkillLevel);
      });
  // Only a successful answer carries a reward time worth learning, but the buttons are refreshed
  // either way.
  _subscriptions +=
      _bus.Subscribe<economy::SignalFreeSpeedBoost>([this](const economy::SignalFreeSpeedBoost& signal) {
        if (signal.Value.status.IsSuccess()) _free.Learn(signal.Value.latestRewardTime);
        ShowCooldowns();
      });
  _subscriptions +=
      _bus.Subscribe<economy::SignalAdSpeedBoost>([this](const economy::SignalAdSpeedBoost& signal) {
        if (signal.Value.status.IsSuccess()) _ad.Learn(signal.Value.latestRewardTime);
        ShowCooldowns();
      });
  // Unlocking the feature puts up the badge, unless the free boost is still cooling down.
  _subscriptions +=
      _bus.Subscribe<ui::SignalContentUnlocked>([this](const ui::SignalContentUnlocked& signal) {
        if (signal.GameContent.Key == ui::EGameContentType::SpeedBoost && !_isFreeCooling) SetBadge(1);
      });
  // Cooldowns move with network time, so each new value redraws them even when no boost is
  // running.
  _subscriptions += _time.NetworkTimeS().Subscribe([this](std::int64_t) { ShowCooldowns(); });
  ShowCooldowns();
}

// Opening the window counts as having seen the badge, so it is cleared.
void SpeedBoostController::OnShow() {
  SetBadge(0);
  // Whole minutes only: a Duration of 600 seconds gives +10, and 90 gives +1.
  const auto label = [this](ui::Nested<ui::RibbonedButtonView>& button, int level) {
    button->MainButtonText.Set("+" + std::to_string(DurationOf(level).Duration / 60) + " " +
                               _texts.Find("Ui.SpeedBoost.Minutes"));
  };
  label(View.FreeButton, _settings.SpeedBonusFreeSkillLevel);
  label(View.NuvelButton, _settings.SpeedBonusPaidSkillLevel);
  for (auto* button : {&View.AdButton, &View.AdCooldownButton, &View.AdOfferButton}) {
    label(*button, _settings.SpeedBonusAdSkillLevel);
  }
  ShowCooldowns();
}

// Start comes before ShowCooldowns, so that the refresh already sees the cooldown, locks the
// button and clears the badge.
void SpeedBoostController::UseFree() {
  if (!IsFreeReady()) return;
  _analytics.Event(net::EventKey::BonusFree, {{"type", "speedboost"}});
  Cast(_settings.SpeedBonusFreeSkillLevel);
  _webSockets.UseFreeSpeedBoost();
  _free.Start();
  ShowCooldowns();
}

// Readiness is checked before the video, so nobody watches one while the cooldown runs or the
// boost has no room.
void SpeedBoostController::OnAdClick() {
  if (!IsReady(_ad, _settings.SpeedBonusAdSkillLevel)) return;
  _analytics.Event(net::EventKey::SpeedboostAdClick);
  // An active offer replaces the video, so the boost comes at once and no reward event is sent.
  if (_payments.AdsState() == ads::EAdsState::OfferActive) return UseForVideo();
  _payments.Watch([this](bool isWatched) {
    if (isWatched) _analytics.Event(net::EventKey::SpeedboostAdReward);
    UseForVideo();
  });
}

void SpeedBoostController::UseForVideo() {
  Cast(_settings.SpeedBonusAdSkillLevel);
  _webSockets.UseAdSpeedBoost();
  _ad.Start();
  ShowCooldowns();
}

// Checks neither cooldown nor room; that is up to the callers and the state of the buttons.
void SpeedBoostController::Cast(int level) {
  _commands.CreateEntity().AddUseSkill(_settings.SpeedBonusSkillId, level);
  _bus.Fire(SignalSpeedBoost{DurationOf(level).Duration});
}

skills::BonusDurationVariables SpeedBoostController::DurationOf(int level) const {
  return _variables.Get<skills::BonusDurationVariables>(_settings.SpeedBonusSkillId, level);
}

// With no such skill running there is nothing to add to, so any level fits.
bool SpeedBoostController::HasRoom(int level) const {
  const skills::SkillEntity* running = _skills.GetEntityWithId(_settings.SpeedBonusSkillId);
  return !running || HasRoomFor(DurationOf(level), running);
}

void SpeedBoostController::ShowCooldowns() {
  // A button can be disabled without being locked: the lock stands for the cooldown alone, while
  // IsReady also asks for room on the running boost.
  const auto show = [this](ui::Nested<ui::RibbonedButtonView>& button, const BoostCooldown& cooldown,
                           int level) {
    // Minutes are rounded up for the ribbon, so 61 seconds left show as two minutes and 1 second
    // as one.
    const std::int64_t left = cooldown.TimeLeft();
    button->MainButton.SetInteractable(IsReady(cooldown, level));
    button->SetLockState(left > 0);
    // The last minute counts as a whole one.
    button->RibbonText.Set(left == 0
                               ? _texts.Find("Ui.Button.Free")
                               : DateTimeHelper::ToSpaceString_HH_MM(
                                     std::chrono::ceil<std::chrono::minutes>(std::chrono::seconds(left))));
  };
  show(View.FreeButton, _free, _settings.SpeedBonusFreeSkillLevel);
  for (auto* button : {&View.AdButton, &View.AdCooldownButton, &View.AdOfferButton}) {
    show(*button, _ad, _settings.SpeedBonusAdSkillLevel);
  }

  // The flags still hold the state of the previous call here. Comparing them with the new times
  // finds the moment a cooldown ends or begins, so the badge signal goes out on a change and not
  // at every refresh.
  const std::int64_t free = _free.TimeLeft();
  const std::int64_t ad = _ad.TimeLeft();
  const bool wasCooling = _isFreeCooling || _isAdCooling;
  const bool isReadyAgain = (_isFreeCooling && free == 0) || (_isAdCooling && ad == 0);
  const bool isBeginning = !_isFreeCooling && free > 0;
  // Has to follow the comparisons above and come before SetAdsState, which reads _isAdCooling.
  _isFreeCooling = free > 0;
  _isAdCooling = ad > 0;
  if (wasCooling && isReadyAgain) SetBadge(1);
  // Runs after the line above, so if the video is ready again just as the free cooldown begins,
  // the badge ends up cleared. A beginning video cooldown leaves it alone.
  if (isBeginning) SetBadge(0);
  SetAdsState(_payments.AdsState());
}

// Under Active, exactly one of the video and cooldown buttons is visible. The offer button stays
// visible during a cooldown and is only locked.
void SpeedBoostController::SetAdsState(ads::EAdsState state) {
  View.AdButton.SetActive(state == ads::EAdsState::Active && !_isAdCooling);
  View.AdCooldownButton.SetActive(state == ads::EAdsState::Active && _isAdCooling);
  View.AdOfferButton.SetActive(state == ads::EAdsState::OfferActive);
}

void SpeedBoostController::SetBadge(int count) {
  _bus.Fire(home::SignalNotificationImage{home::NotificationImagePlace::SpeedBonus, count});
}

// Gives 0 when no boost runs, when its entity is gone or has no timer, and when the timer has run
// below zero.
float SpeedBoostController::TimeLeft() const {
  const skills::SkillEntity* skill =
      _isRunning ? _skills.GetEntityWithId(_settings.SpeedBonusSkillId) : nullptr;
  return skill && skill->HasTimerTimeLeft()
             ? static_cast<float>(std::max<std::int64_t>(0, skill->TimerTimeLeft().Seconds))
             : 0;
}

void SpeedBoostController::Tick() {
  const float left = TimeLeft();
  // The time comes in whole seconds, so most frames stop here and texts are rebuilt only when the
  // number changes.
  if (std::exchange(_shownTimeLeft, left) == left) return;
  const auto seconds = static_cast<int>(left);
  const std::string rest = std::to_string(seconds % 60);
  // 125 seconds show as 2:05; the extra zero is for a rest below ten.
  View.Timer.Set(std::to_string(seconds / 60) + (rest.size() < 2 ? ":0" : ":") + rest);

  const int paid = _settings.SpeedBonusPaidSkillLevel;
  // A full bar is the longest time the paid level allows: 300 seconds left of a MaxDuration of
  // 1200 fill a quarter.
  View.TimeLeft.SetFill(left / static_cast<float>(DurationOf(paid).MaxDuration));
  // The paid button has no cooldown, so room is its only condition.
  View.NuvelButton->MainButton.SetInteractable(HasRoom(paid));
  // Room shrinks and grows with the running time, so the free and video buttons need a refresh as
  // well.
  ShowCooldowns();
}

}  // namespace bonuses
