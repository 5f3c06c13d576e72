/*
 * Fills the level-up window from each SignalLevelUp and plays its sound once the window has the
 * focus. OnLevelUp writes the texts and rewards and raises _isToBeHeard; Tick waits for the focus,
 * lowers the flag and plays.
 */
#include "features/profile/view/LevelUpController.h"

#include "core/SIUtils.h"
#include "ui/WindowSignals.h"

namespace profile {

void LevelUpController::Initialize() {
  _subscriptions += _bus.Subscribe<SignalLevelUp>(this, &LevelUpController::OnLevelUp);
  _subscriptions += View.Close.OnClick([this] { ui::BackWindow(_bus); });
}

void LevelUpController::OnLevelUp(const SignalLevelUp& signal) {
  const int level = signal.LevelModel.Level;
  View.OldLevel.Set(std::to_string(signal.PreviousLevel));
  View.NewLevel.Set(std::to_string(level));

  // The rows of the level shown before would otherwise stay beside the new ones.
  View.CollectorView.Clear();
  // Hangars are counted as a difference: 4 at the level before and 5 at this one give a reward of
  // 1. Equal amounts give no row.
  const int hangars = _hangars.Get(level).MinimalAmount - _hangars.Get(level - 1).MinimalAmount;
  if (hangars != 0) AddReward("NewHangar", "Ui.LevelUp.NewHangar", std::to_string(hangars));
  const int places = _income.GetPlaceByLevel(level);
  if (places != 0) AddReward("NewPlace", "Ui.LevelUp.NewPlace", std::to_string(places));
  const engine::BigInteger& coins = signal.LevelModel.Reward;
  if (coins != 0) AddReward("QuestSoft", "Ui.LevelUp.Coins", core::SIUtils::GetValueWithSuffix(coins, true));
  _isToBeHeard = true;
}

// Not in OnHasFocus: a merge may bring a new cat as well, whose window opens over this one within the same
// frame.
void LevelUpController::Tick() {
  if (!_isToBeHeard || !InFocus()) return;
  _isToBeHeard = false;
  _sounds.PlaySound("LevelUp");
}

void LevelUpController::AddReward(const std::string& icon, const std::string& name, std::string count) {
  RewardByLevelView& reward = View.CollectorView.Create();
  reward.Sprite.Set(_icons.Get(icon));
  reward.Name.Set(_texts.Find(name));
  reward.Count.Set(std::move(count));
}

}  // namespace profile
