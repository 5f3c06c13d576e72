/*
 * Turns the contents of an opened lootbox into a queue of steps, plays it and closes the window.
 * StartLootboxAnimations clears what the last show left, and AddSteps queues the drop, the
 * opening, each reward in turn and the final panel with all of them. The items of that panel are
 * created unseen while the steps are being queued. From then on the sequence runs itself, helped
 * along by taps on either button, and ends in OnComplete.
 */
#include "features/lootboxes/view/AnimationLootboxOpenController.h"

#include "core/SIUtils.h"
#include "features/lootboxes/LootboxSignals.h"
#include "ui/WindowSignals.h"

namespace lootboxes {

void AnimationLootboxOpenController::Initialize() {
  View.AllRewardsContinueButton.SetActive(false);
  // Both buttons do the same. The handler copies the pointer, because the loop variable is gone by
  // the time of a click.
  for (ui::Button* button : {&View.ContinueButton, &View.AllRewardsContinueButton}) {
    _subscriptions += button->OnClick([this, button] {
      // It may have been switched off under the finger.
      if (button->IsInteractable()) OnTouchClick();
    });
  }
}

void AnimationLootboxOpenController::OnTouchClick() {
  _sequence.SkipStep();
  _vibration.StartVibration(ui::EVibrationType::Short);
}

void AnimationLootboxOpenController::StartLootboxAnimations(const OpenLootboxValue& rewards) {
  // Fired before anything is built, so it goes out for each card reward even when the show fails.
  for (const CardReward& card : rewards.CardRewards) _bus.Fire(SignalCardGet{card.amount});
  _sequence.Clear();
  View.AllRewards.Clear();
  View.AllRewardsContinueButton.SetActive(false);
  View.ContinueButton.SetInteractable(true);
  // Set by the last statement under the guard, so it stays false if anything before that threw.
  bool isReady = false;
  engine::Guard(typeid(*this), [&] {
    AddSteps(rewards);
    isReady = true;
  });
  if (!isReady) return OnComplete();
  _sequence.PlayAnimations([this] { OnComplete(); });
}

void AnimationLootboxOpenController::AddSteps(const OpenLootboxValue& rewards) {
  // Steps play in the order in which they are added. A throw outside the inner guards, such as for
  // an unknown lootbox style, gives up the whole show, while one inside them costs only that card
  // or bingo item.
  Add<DropLootboxProcess>(_animations.LootboxAnimation.AnimationAsset,
                          _styles.GetLootboxStyle(rewards.LootboxId));
  Add<OpenLootboxProcess>([this] { _vibration.StartVibration(ui::EVibrationType::Long); });
  if (rewards.ScienceReward != 0) AddScience(rewards.ScienceReward);
  // One that is younger than this version of the game has no place in the show.
  for (const CardReward& card : rewards.CardRewards) engine::Guard(typeid(*this), [&] { AddCard(card); });
  // Called even when there is no hard currency: the reel is shown anyway, and only the item in the
  // final panel depends on a reward above 0.
  AddHardCurrency(rewards);
  for (const BingoItemReward& item : rewards.BingoItemRewards) {
    engine::Guard(typeid(*this), [&] { AddBingoItem(item); });
  }
  Add<ShowAllLootboxRewardProcess>(_times.AnimationSettings);
  Add<HideAllLootboxRewardProcess>();
}

// Unseen until it flies in.
CardViewItemLootboxView& AnimationLootboxOpenController::AddItem() {
  CardViewItemLootboxView& item = View.AllRewards.Create();
  item.SetOpacity(0);
  return item;
}

void AnimationLootboxOpenController::AddScience(std::int64_t amount) {
  // Handed to the step, which calls it later with the two positions, and `landed` is passed on to
  // the effect.
  const auto pour = [this](engine::Vector2 from, engine::Vector2 to, std::function<void()> landed) {
    constexpr int count = 10;
    constexpr double waveStrength = 1.2;
    _fx.DOMoveWithWave(_flasks, from, to, View.FxContainer, count, waveStrength, 0, std::move(landed));
  };
  Add<ShowCurrencyRewardProcess>(
      [this, amount](LootboxRewardView& panel) { _painter.ShowScience(panel, amount); }, pour,
      _painter.Science());
  Add<HideRewardProcess>();
  _painter.ShowItem(AddItem(), ELootboxRewardType::Science, "+" + core::SIUtils::GetValue(amount));
}

void AnimationLootboxOpenController::AddCard(const CardReward& reward) {
  _painter.Find(reward);  // throws before there is a place for it
  _painter.ShowItem(AddItem(), reward);
  // The reward is copied into the function, since the panel is painted only when the step's turn
  // comes. The item above is painted right away.
  Add<ShowCardRewardProcess>([this, reward](LootboxRewardView& panel) { _painter.ShowCard(panel, reward); });
  Add<HideRewardProcess>();
}

void AnimationLootboxOpenController::AddHardCurrency(const OpenLootboxValue& rewards) {
  const engine::Decimal reward = _rewards.HardReward(rewards);
  const bool hasJackpot = JackpotOf(rewards) > 0;
  // The reel's jackpot is the won sum if it was hit, otherwise the current pool. An empty pool
  // string counts as 0 and never reaches ToDecimal.
  const engine::Decimal jackpot = hasJackpot ? reward
                                  : rewards.JackpotPool.empty()
                                      ? 0
                                      : economy::NuvelUtils::ToDecimal(rewards.JackpotPool);
  // The fraction is dropped before formatting, so 1234.56 is formatted as 1234.
  const auto large = [](const engine::Decimal& amount) {
    return core::SIUtils::GetValueWithSuffix(amount.WholePart(), false);
  };
  // When the jackpot is hit, Jackpot and Reward are the same text, as both come from
  // `large(reward)`.
  JackpotReel reel{.Jackpot = large(jackpot),
                   .Reward = hasJackpot ? large(reward) : reward.ToString(),
                   .HasJackpot = hasJackpot};
  for (const NuvelRewardSettingsVo& possible : _settings.Get(rewards.LootboxId).Rewards.NuvelRewards) {
    reel.PossibleRewards.push_back(_prices.GetCalculatedValue(possible.Amount).ToString());
  }
  if (reward > 0) {
    _painter.ShowItem(AddItem(), ELootboxRewardType::Jackpot, "+" + reward.ToString());
  }
  Add<ShowJackpotProcess>(std::move(reel), _random);
  Add<HideJackpotProcess>();
}

void AnimationLootboxOpenController::AddBingoItem(const BingoItemReward& reward) {
  // Looked up first: if this throws, neither an item nor a step has been added yet.
  const BingoItemLook look = _painter.LookOf(reward);
  _painter.ShowItem(AddItem(), reward);
  Add<ShowCardBackNftProcess>(_bingoStyles.DefaultStyle.BackColor);
  Add<HideCardBackNftProcess>();
  Add<ShowCardNftProcess>(look, reward.amount);
  Add<HideCardNftProcess>();
}

// Reached after the last step, after a step that failed and after a build that failed, so it can't
// count on any step having run.
void AnimationLootboxOpenController::OnComplete() {
  View.AllRewards.Clear();
  ui::CloseWindows<AnimationLootboxOpenWindow>(_bus);
}

}  // namespace lootboxes
