/*
 * Builds a card for each reward and later flies the cards into place. The two steps hang on
 * different signals: the reward's success fills the list at once, while the streak window is still
 * celebrating, and the end of that celebration opens this window and plays the flights. Until then
 * the cards wait in RewardsCollection with no opacity.
 */
#include "features/streak/view/StreakRewardController.h"

#include <numbers>

#include "core/SIUtils.h"
#include "features/economy/EconomySignals.h"
#include "ui/WindowSignals.h"

namespace streak {

using engine::EEase;
using engine::Tween;

void StreakRewardController::Initialize() {
  _subscriptions += View.ContinueButton.OnClick([this] {
    _vibration.StartVibration(ui::EVibrationType::Short);
    ui::BackWindow(_bus);
  });
  _subscriptions += _bus.Subscribe<SignalOnStreakRewardSuccess>(this, &StreakRewardController::SpawnRewards);
  _subscriptions +=
      _bus.Subscribe<SignalOnCompletedDayAnimationEnd>(this, &StreakRewardController::ShowReward);
}

void StreakRewardController::OnShow() {
  _bus.Fire(economy::SignalShowCurrencies{economy::ECurrenciesHudType::Science});
}

void StreakRewardController::SpawnRewards(const SignalOnStreakRewardSuccess& signal) {
  // The steps of a flight refer to the cards, so it has to end before Clear removes them.
  _flights.End();
  View.RewardsCollection.Clear();
  for (const EStreakRewardType type : signal.Types) {
    const StreakRewardStyleVo& style = _styles.GetRewardData(type);
    const bool isSoft = type == EStreakRewardType::Soft;
    StreakCardItemView& card = View.RewardsCollection.Create();
    card.PanelImage.SetColor(isSoft ? _styles.SoftRewardColor : _styles.StatusRewardColor);
    card.RewardImage.Set(style.Sprite);
    card.RewardText.Set(isSoft ? core::SIUtils::GetValueWithSuffix(signal.Soft, true)
                               : _texts.Find(style.LocalizationKey));
    // Hidden until its own flight starts, or the card would be seen at its place beforehand.
    card.Card.SetOpacity(0);
  }
  const auto& types = signal.Types;
  View.BonusView.SetActive(std::find(types.begin(), types.end(), EStreakRewardType::Income) != types.end());
  const DayStreakEntity* data = _streak.DataEntity();
  // The value comes from the streak's data and not from the signal; without data the text is
  // empty.
  View.BonusValueText.Set(data ? "+" + data->IncomeReward().Value : "");
  View.MaxBonusText.SetActive(signal.IsHaveMaxBonus);
}

void StreakRewardController::ShowReward() {
  ui::OpenWindow<StreakRewardWindow>(_bus);
  Tween flights;
  // Appended one after another, so the cards come in the order of signal.Types.
  for (const auto& card : View.RewardsCollection) flights.Append(Land(*card));
  _flights = _tweens.Play(std::move(flights));
}

// From where all of them come to its own place.
Tween StreakRewardController::Land(StreakCardItemView& card) {
  // The item keeps the place in the list while its inner Card moves. Both ends are read at every
  // step, so the flight follows a layout that still shifts.
  const auto fly = [this, &card](double progress) {
    card.Card.SetOpacity(1);
    card.Card.SetScreenPosition(
        engine::Interpolate(View.CardSpawnPoint.ScreenPosition(), card.ScreenPosition(), progress));
  };
  // Two full swings that fade out: with a strength of 10 the card is turned by 8.75 degrees at
  // progress 0.125, where the sine is 1 and the factor 0.875. At progress 1 the factor is 0 and
  // the card stands straight.
  const auto shake = [this, &card](double progress) {
    card.Card.SetRotation(std::sin(progress * 4 * std::numbers::pi) * (1 - progress) *
                          _animation.RewardShakeStrength);
  };
  return Tween()
      .Then([this] {
        _sounds.PlaySound("CardLanding");
        _vibration.StartVibration(ui::EVibrationType::Short);
      })
      .Append(Tween(0.0, 1.0, _animation.RewardMoveDuration, fly, EEase::OutCubic))
      .Join(Tween(0.0, 1.0, _animation.RewardRotateDuration, shake, EEase::Linear))
      .Then([&card] { card.SmokeEffect.Burst(); });
}

}  // namespace streak
