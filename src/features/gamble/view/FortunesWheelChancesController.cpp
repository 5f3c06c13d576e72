/*
 * Fills the list of chances whenever a signal names a type of spin. Each row takes its chance from
 * that type's prize list, and its picture and name from the look database, found by the prize's
 * icon.
 */
#include "features/gamble/view/FortunesWheelChancesController.h"

#include "core/StringExtensions.h"
#include "ui/WindowSignals.h"

namespace gamble {

void FortunesWheelChancesController::Initialize() {
  _subscriptions += View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
  _subscriptions +=
      _bus.Subscribe<SignalSpinTypeInfo>(this, &FortunesWheelChancesController::SpawnChanceItems);
}

void FortunesWheelChancesController::SpawnChanceItems(const SignalSpinTypeInfo& signal) {
  // Rows of the list shown before would otherwise stay above the new ones.
  View.Collection.Clear();
  View.Scroll.ScrollTo(engine::Vector2{});
  for (const SpinRewardVo& reward : _rewards.GetSpinRewardList(signal.SpinType)) {
    // Throws if no look has the icon's name, so each available prize needs an entry there.
    const SpinRewardsInfoVo& look = _looks.GetRewardInfo(_rewards.GetReward(reward.Key).Icon);
    FortunesWheelChancesItemView& item = View.Collection.Create();
    item.LootboxIcon.Set(look.Image);
    item.ChanceText.Set(core::Format(_texts.Find("Ui.LuckySpin.Odds"), {reward.Chance.ToString()}));
    item.NameText.Set(_texts.Find(look.TranslationKey));
  }
}

}  // namespace gamble
