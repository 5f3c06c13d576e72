/*
 * Declares the controller of the opening show, together with the window it lives in. It holds the
 * tables and services from which steps are built, one stage that all steps share, and the sequence
 * that plays them. StartLootboxAnimations fills the sequence and hands control to it, and control
 * comes back through the functions given to the steps and the final callback. FixedTick runs apart
 * from all this and drives the counter of the reward panel.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "features/economy/NuvelUtils.h"
#include "features/lootboxes/LootboxSettingsDatabase.h"
#include "features/lootboxes/inside/IAnimationLootboxOpenController.h"
#include "features/lootboxes/inside/LootboxRewardService.h"
#include "features/lootboxes/view/LootboxOpeningSteps.h"
#include "features/lootboxes/view/LootboxRewardPainter.h"
#include "ui/CommonAnimationsDatabase.h"
#include "ui/UiController.h"
#include "ui/VibrationService.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/effects/FxAnimation.h"

namespace lootboxes {

// Makes a show of what was in a lootbox, and closes its window after it. A show that can't be put together is
// left out: nobody loses anything by that.
class AnimationLootboxOpenController : public ui::UiController<AnimationLootboxOpenView>,
                                       public engine::IInitializable,
                                       public engine::IFixedTickable,
                                       public IAnimationLootboxOpenController {
 public:
  // Sounds, tweens and the card viewer get no fields of their own, because only the steps use
  // them, through the stage.
  AnimationLootboxOpenController(
      AnimationLootboxOpenView& view, engine::SignalBus& bus, engine::Tweens& tweens, core::Random& random,
      const LootboxSettingsDatabase& settings, const LootboxesStyleDatabase& styles,
      const economy::NuvelUtils& prices, const LootboxRewardService& rewards,
      const LootboxRewardPainter& painter, const ui::CommonAnimationsDatabase& animations,
      const ui::RewardsAnimationDatabase& times, ui::ISoundsPoolManager& sounds,
      ui::IVibrationService& vibration, ui::FxAnimation& fx, ui::FxPool<ui::ScienceFxView>& flasks,
      const bingo::BingoItemStyleDatabase& bingoStyles, bingo::IBingoNftCardViewerView& cardViewer)
      : UiController(view),
        _bus(bus),
        _random(random),
        _settings(settings),
        _styles(styles),
        _prices(prices),
        _rewards(rewards),
        _painter(painter),
        _animations(animations),
        _times(times),
        _vibration(vibration),
        _fx(fx),
        _flasks(flasks),
        _bingoStyles(bingoStyles),
        _stage{view, sounds, tweens, cardViewer} {}

  void Initialize() override;
  void FixedTick() override { View.LootboxRewardView->CurrencyScoreCounter.FixedTick(); }
  // Starts over each time, dropping the steps and reward items of the last show. It must not be
  // called from within a step, since clearing the sequence lets go of that step.
  void StartLootboxAnimations(const OpenLootboxValue& rewards) override;

 private:
  void AddSteps(const OpenLootboxValue& rewards);
  // The methods for single rewards queue the steps and create the item for the final panel in one
  // go, so the panel keeps the order of the show.
  void AddScience(std::int64_t amount);
  void AddCard(const CardReward& reward);
  void AddHardCurrency(const OpenLootboxValue& rewards);
  void AddBingoItem(const BingoItemReward& reward);
  // The item belongs to AllRewards and is given up when that is next cleared, so the reference
  // shouldn't be kept.
  CardViewItemLootboxView& AddItem();
  // Only queues the step. TStep's constructor takes the stage first and then `args`. The step has
  // to be held by a shared_ptr, because its base class uses enable_shared_from_this.
  template <class TStep, class... TArgs>
  void Add(TArgs&&... args) {
    _sequence.AddAnimation(std::make_shared<TStep>(_stage, std::forward<TArgs>(args)...));
  }
  void OnTouchClick();
  void OnComplete();

  engine::SignalBus& _bus;
  core::Random& _random;
  const LootboxSettingsDatabase& _settings;
  const LootboxesStyleDatabase& _styles;
  const economy::NuvelUtils& _prices;
  const LootboxRewardService& _rewards;
  const LootboxRewardPainter& _painter;
  const ui::CommonAnimationsDatabase& _animations;
  const ui::RewardsAnimationDatabase& _times;
  ui::IVibrationService& _vibration;
  ui::FxAnimation& _fx;
  ui::FxPool<ui::ScienceFxView>& _flasks;
  const bingo::BingoItemStyleDatabase& _bingoStyles;
  // Declared before the sequence, because members are destroyed in reverse order and the steps,
  // which were given this stage, have to go first.
  LootboxStage _stage;
  AnimationSequence _sequence;
  // Declared last and so destroyed first, while the sequence that the click handlers use still
  // exists.
  engine::Subscriptions _subscriptions;
};

// Ties the window's name to its controller. OnComplete closes the window by this type.
struct AnimationLootboxOpenWindow
    : ui::WindowOf<ui::WindowNames::ANIMATION_LOOTBOX_OPEN, AnimationLootboxOpenController> {};

}  // namespace lootboxes
