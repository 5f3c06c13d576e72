/*
 * Runs a two-phase cycle, hidden and visible, off one countdown that a one-second clock takes
 * down. The clock starts once the content is unlocked, and Show sets both the phase and the
 * countdown. A click ends the visit, draws a bonus by chance and announces its key before the
 * window opens. The reward comes back later as a signal, and Give turns it into a command that
 * uses a skill.
 */
#include "features/bonuses/inside/MewBonusManager.h"

#include "features/bonuses/BonusSignals.h"
#include "features/bonuses/view/MewBonusController.h"
#include "features/tutorial/TutorialSignals.h"
#include "ui/GameContent.h"
#include "ui/WindowSignals.h"

namespace bonuses {

// Show(false) sets the first interval, but nothing counts it down until the unlock signal has
// started the clock. The tutorial can bring him without the clock.
void MewBonusManager::Initialize() {
  Show(false);
  _subscriptions += _visitor.MewBonusButton.OnClick([this] { ShowMewBonus(); });
  _subscriptions += _visitor.Flight->OnFinished("Leave", [this] { _visitor.Hide(); });
  _subscriptions +=
      _bus.Subscribe<ui::SignalContentUnlocked>([this](const ui::SignalContentUnlocked& signal) {
        if (signal.GameContent.Key != ui::EGameContentType::MewBonus) return;
        _clock = _timers.Every(1, [this] { OnSecond(); });
      });
  _subscriptions += _bus.Subscribe<tutorial::SignalActivateMewBonusTutorial>([this] { Show(true); });
  _subscriptions += _bus.Subscribe<ui::SignalCloseWindow>(
      ui::EWindowLayer::Local, [this](const ui::SignalCloseWindow& signal) {
        if (signal.Window->Name() == ui::WindowNames::MEW_BONUS) _isWindowOpen = false;
      });
  _subscriptions += _bus.Subscribe<SignalMewBonusReward>(
      [this](const SignalMewBonusReward& signal) { Give(signal.Key, signal.Type); });
  _subscriptions +=
      _bus.Subscribe<economy::SignalDebitHardPlace>([this](const economy::SignalDebitHardPlace& signal) {
        // A purchase with hard currency reports its place and not its currency, so Game is filled
        // in here and picks the paid level.
        if (signal.Place == economy::HardPlace::MewBonus) Give(signal.What, economy::ECurrencyType::Game);
      });
}

void MewBonusManager::OnSecond() {
  // The countdown stands still meanwhile, so it goes on afterwards from the same second.
  if (_isWindowOpen || _tutorials.IsTutorialActive()) return;
  if (--_secondsLeft <= 0) Show(!_isVisible);
}

void MewBonusManager::Show(bool isVisible) {
  // The server's table may have nothing that he could bring.
  _isVisible = isVisible && !_settings.MewBonusTypes.empty();
  _secondsLeft = _isVisible ? _settings.WainingTime : _settings.IntervalAppearance;
  // Leaving takes time: the view is hidden when the "Leave" flight has finished.
  _visitor.Flight->Play(_isVisible ? "Stay" : "Leave");
  if (_isVisible) _visitor.Show();
}

void MewBonusManager::ShowMewBonus() {
  _analytics.Event(net::EventKey::ClickButton, {{"place", "ufo"}});
  Show(false);
  _visitor.Hide();  // he is caught once
  _bus.Fire(SignalMewBonusDate{Draw().Key});
  ui::OpenWindow<MewBonusWindow>(_bus);
  _isWindowOpen = true;
  _vibration.StartVibration(ui::EVibrationType::Short);
}

const economy::MewBonusTypeVo& MewBonusManager::Draw() {
  const float drawn = _random.Value();
  float sum = 0;
  for (const economy::MewBonusTypeVo& bonus : _settings.MewBonusTypes) {
    sum += bonus.Chance;
    if (drawn <= sum) return bonus;
  }
  return _settings.MewBonusTypes.back();
}

void MewBonusManager::Give(const std::string& key, economy::ECurrencyType paidWith) {
  const economy::MewBonusTypeVo& bonus = _settings.GetReward(key);
  const int level = paidWith == economy::ECurrencyType::Game   ? bonus.PaidSkillLevel
                    : paidWith == economy::ECurrencyType::Free ? bonus.FreeSkillLevel
                                                               : bonus.AdSkillLevel;
  _commands.CreateEntity().AddUseSkill(bonus.SkillId, level);
}

}  // namespace bonuses
