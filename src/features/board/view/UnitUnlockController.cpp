/*
 * Fills and animates the panel for a newly reached unit level, in two separate steps.
 * SignalNewUnitLevel writes the texts, bars and pictures; SignalShowWindow later starts the
 * movement, vibration and sound once this window is shown. The level signal therefore has to come
 * first, or the window would show what the panel held before.
 */
#include "features/board/view/UnitUnlockController.h"

#include "core/SIUtils.h"

namespace board {

void UnlockedUnitVisualService::PlayAnimation(UnitUnlockView& view) {
  view.NewUnitAnimation.Load(_animations.SkeletonAnimation.AnimationAsset);
  view.NewUnitAnimation.Play(_animations.SkeletonAnimation.AnimationName);
  // One time is used for place, rotation and scale, so the curves of a unit stay in step.
  const auto place = [](ui::Image& unit, const UnlockedUnitAnimationVo& way, double time) {
    unit.SetPosition({way.XPosition.At(time), way.YPosition.At(time)});
    unit.SetRotation(way.Rotation.At(time));
    unit.SetScale(way.Scale.At(time));
  };
  // The tween runs over curve time, not seconds. With timestamps 0 to 2 and a duration of 4, the
  // curves are read at 0.5 after one second. It is linear so that the easing drawn into the curves
  // is not bent again.
  _playing = _tweens.Play(engine::Tween(
      _animations.CurveStartTimestamp, _animations.CurveEndTimestamp, _animations.AnimationDuration,
      [this, &view, place](double time) {
        place(view.LeftUnitImage, _animations.LeftUnit, time);
        place(view.RightUnitImage, _animations.RightUnit, time);
        place(view.UnitSprite, _animations.ResultUnit, time);
      },
      engine::EEase::Linear));
}

void UnitUnlockController::Initialize() {
  View.SelectClose.Initialize(_bus, "CloseUnlockedPanel");
  _subscriptions += _bus.Subscribe<SignalNewUnitLevel>(this, &UnitUnlockController::OnNewUnitLevel);
  _subscriptions += _bus.Subscribe<ui::SignalShowWindow>(ui::EWindowLayer::Local, this,
                                                         &UnitUnlockController::OnShowWindow);
  _subscriptions += View.Close.OnClick([this] { ui::BackWindow(_bus); });
}

void UnitUnlockController::OnNewUnitLevel(const SignalNewUnitLevel& signal) {
  const int level = signal.Level;
  // The level is part of the parameter's name: level 7 is sent as "unitLevel7" with an empty
  // value.
  _analytics.Event(net::EventKey::NewUnitOpened, {{"unitLevel" + std::to_string(level), {}}});

  const ItemVo& unit = _catalogue.GetByLevel(level);
  const ItemVo& top = _catalogue.GetByLevel(_catalogue.GetMaxLevel());
  View.UnitName.Set(_texts.Find("Unit", unit.Name));
  View.UnitLevelText.Set(_texts.Find("Ui.Level") + " " + std::to_string(level));
  // A share of the top unit's speed: 2 against 4 fills half of the bar.
  View.Speed.SetFill(unit.Parameters.Speed.Value().ToFloat() / top.Parameters.Speed.Value().ToFloat());
  // By the level: beside what the top cat earns, the others' bars would look empty.
  View.Earnings.SetFill(static_cast<double>(level) / top.Level);
  // Profit per round times rounds per second, then times the location's multiplier: 10 at speed
  // 0.5 with multiplier 2 gives 10 per second.
  const core::BigDecimal income = unit.Parameters.Profit.Value() * unit.Parameters.Speed.Value();
  View.Income.Set("+" + core::SIUtils::GetValueWithSuffix(income * _player.LocationMultiplier().Value, true) +
                  _texts.Find("Ui.Shop.EarningsPerSec"));
  View.UnitSprite.Set(_looks.Get(level));
  // A unit comes from two of the level below, so level 5 shows two pictures of level 4.
  View.LeftUnitImage.Set(_looks.Get(level - 1));
  View.RightUnitImage.Set(_looks.Get(level - 1));
  // At the top level there is no next unit, so its part is hidden and no picture is asked for.
  View.NextUnit.SetActive(level < top.Level);
  if (level < top.Level) View.NextUnitSprite.Set(_looks.GetLocked(level + 1));
}

// Not in OnShow, which also runs when a popup above this one closes.
void UnitUnlockController::OnShowWindow(const ui::SignalShowWindow& signal) {
  // The signal comes for other windows of the layer too; the cast gives null for those.
  if (!dynamic_cast<const UnitUnlockWindow*>(signal.Window)) return;
  _visuals.PlayAnimation(View);
  _vibration.StartVibration(ui::EVibrationType::Long);
  _sounds.PlaySound("CatLevelUp");
}

}  // namespace board
