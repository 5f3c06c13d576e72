/*
 * Declares the window of rewards: a card, the view with the list of cards, the controller and the
 * window type. The view is filled before its window opens, because the controller prepares the
 * cards on one signal and shows them on a later one. The texts, sprites and colours come from
 * StreakStyleDatabase and the localization, the timings from StreakAnimationDatabase.
 */
#pragma once

#include "engine/Hooks.h"
#include "engine/SignalBus.h"
#include "engine/Tweens.h"
#include "features/streak/DayStreakContext.h"
#include "features/streak/StreakSignals.h"
#include "features/streak/view/StreakStyles.h"
#include "ui/UiCollections.h"
#include "ui/UiController.h"
#include "ui/VibrationService.h"
#include "ui/WindowBase.h"
#include "ui/WindowNames.h"
#include "ui/localization/ILocalization.h"
#include "ui/sound/ISoundsPoolManager.h"

namespace streak {

class StreakCardItemView : public ui::UiView {
 public:
  using UiView::UiView;
  // The part that moves, turns and fades; the item around it stays in the list and marks where the
  // flight ends.
  ui::Object Card{this, "card"};
  ui::Image PanelImage{this, "panelImage"};  // only its colour
  ui::Image RewardImage{this, "rewardImage"};
  ui::Text RewardText{this, "rewardText"};
  ui::Particles SmokeEffect{this, "smokeEffect"};
};

class StreakRewardView : public ui::UiView {
 public:
  using UiView::UiView;
  ui::UiListCollection<StreakCardItemView> RewardsCollection{this, "rewardsCollection"};
  // Active when Income is among the rewards of the signal.
  ui::Object BonusView{this, "bonusView"};
  ui::Text BonusValueText{this, "bonusValueText"};
  // Gives just a screen position, from which the cards set off.
  ui::Object CardSpawnPoint{this, "cardSpawnPoint"};
  ui::Object MaxBonusText{this, "maxBonusText"};
  ui::Button ContinueButton{this, "continueButton"};
};

// What a completed day has brought, a card each.
class StreakRewardController : public ui::UiController<StreakRewardView>, public engine::IInitializable {
 public:
  StreakRewardController(StreakRewardView& view, engine::SignalBus& bus, engine::Tweens& tweens,
                         DayStreakContext& streak, const StreakStyleDatabase& styles,
                         const StreakAnimationDatabase& animation, const ui::ILocalizationProvider& texts,
                         ui::ISoundsPoolManager& sounds, ui::IVibrationService& vibration)
      : UiController(view),
        _bus(bus),
        _tweens(tweens),
        _streak(streak),
        _styles(styles),
        _animation(animation),
        _texts(texts),
        _sounds(sounds),
        _vibration(vibration) {}

  void Initialize() override;

 protected:
  void OnShow() override;

 private:
  // Has to run before ShowReward, which plays whatever cards the list holds and makes none itself.
  void SpawnRewards(const SignalOnStreakRewardSuccess& signal);
  void ShowReward();
  // Returns the tween without playing it, so that ShowReward can chain several. It refers to the
  // card, which must live as long as the tween may run.
  engine::Tween Land(StreakCardItemView& card);

  engine::SignalBus& _bus;
  engine::Tweens& _tweens;
  // Read for the text of the income bonus, and may have no data yet.
  DayStreakContext& _streak;
  const StreakStyleDatabase& _styles;
  const StreakAnimationDatabase& _animation;
  const ui::ILocalizationProvider& _texts;
  ui::ISoundsPoolManager& _sounds;
  ui::IVibrationService& _vibration;
  // Kept so that SpawnRewards can end the flights before it clears their cards.
  engine::PlayingTween _flights;
  engine::Subscriptions _subscriptions;
};

// Includes the currencies in its screen parts; OnShow then asks for the Science set of them.
struct StreakRewardWindow
    : ui::WindowOf<ui::WindowNames::STREAK_REWARD, StreakRewardController, ui::EScreenPart::Currencies> {};

}  // namespace streak
