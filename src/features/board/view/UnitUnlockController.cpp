#include "features/board/view/UnitUnlockController.h"

namespace board {

void UnitUnlockController::Initialize() {
  _subscriptions += _bus.Subscribe<SignalNewUnitLevel>(this, &UnitUnlockController::OnNewUnitLevel);
  _subscriptions += _bus.Subscribe<ui::SignalShowWindow>(ui::EWindowLayer::Local, this,
                                                         &UnitUnlockController::OnShowWindow);
  _subscriptions += View.Close.OnClick([this] { ui::BackWindow(_bus); });
}

void UnitUnlockController::OnNewUnitLevel(const SignalNewUnitLevel& signal) {
  const int level = signal.Level;
  _analytics.Event(net::EventKey::NewUnitOpened, {{"unitLevel" + std::to_string(level), ""}});

  const ItemVo& unit = _catalogue.GetByLevel(level);
  const ItemVo& top = _catalogue.GetByLevel(_catalogue.GetMaxLevel());
  View.UnitName.Set(_texts.Find("Unit", unit.Name));
  View.UnitLevelText.Set(_texts.Find("Ui.Level") + " " + std::to_string(level));
  View.Speed.SetFill(unit.Parameters.Speed.Value().ToFloat() / top.Parameters.Speed.Value().ToFloat());
  View.Earnings.SetFill(static_cast<double>(level) / top.Level);
  View.UnitSprite.Set(_looks.Get(level));
  View.LeftUnitImage.Set(_looks.Get(level - 1));
  View.RightUnitImage.Set(_looks.Get(level - 1));
  View.NextUnit.SetActive(level < top.Level);
  if (level < top.Level) View.NextUnitSprite.Set(_looks.GetLocked(level + 1));
}

// Not in OnShow, which also runs when a popup above this one closes.
void UnitUnlockController::OnShowWindow(const ui::SignalShowWindow& signal) {
  if (!dynamic_cast<const UnitUnlockWindow*>(signal.Window)) return;
  View.Reveal->Play("Reveal");
  _vibration.StartVibration(ui::EVibrationType::Long);
  _sounds.PlaySound("CatLevelUp");
}

}  // namespace board
