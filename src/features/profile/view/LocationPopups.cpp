/*
 * Runs two popups: one leads from the current location to the boss, the other describes a
 * location. In the first, a press plays the closing clip, a timer waits for its length, and
 * StartFight then saves, changes the game state and opens the fight. CanFight is asked on showing
 * and again after the clip; if the answer is no, the popup just closes. The second fills its view
 * from each SignalLocationInfoRequest.
 */
#include "features/profile/view/LocationPopups.h"

#include "core/StringExtensions.h"
#include "features/boss_fight/BossFightWindow.h"
#include "ui/WindowSignals.h"

namespace profile {

LevelLocationConfirmView::LevelLocationConfirmView(ui::Node* parent, engine::Tweens& tweens)
    : UiView(parent),
      Animator(this, "animator", tweens,
               {{.Name = "Idle"}, {.Name = "LevelLocationConfirmEnd", .Seconds = 0.5}}) {}

void LevelLocationConfirmController::Initialize() {
  _click = View.NextButton.OnClick([this] {
    // Further presses during the clip would start it and the timer over.
    if (_leaving.IsActive()) return;
    View.Animator->Play("LevelLocationConfirmEnd");
    _leaving = _timers.After(View.Animator->SecondsOf("LevelLocationConfirmEnd"), [this] { StartFight(); });
  });
}

void LevelLocationConfirmController::OnShow() {
  View.Animator->Play("Idle");
  View.SetCurrentLevel(_settings.GetLocationSettingById(_player.LocationLevel().Value).LocationSprite);
  // The window may have waited for its turn since before the last move.
  if (!CanFight()) Close();
}

bool LevelLocationConfirmController::CanFight() {
  return _bossFight && _locations.IsCanTransition() && _bossFight->CanStart();
}

void LevelLocationConfirmController::Close() { ui::CloseWindow<LevelLocationConfirmWindow>(_bus); }

void LevelLocationConfirmController::StartFight() {
  // Ends the subscription that the click handler checks, so the button can work the next time the
  // window is shown.
  _leaving.End();
  const bool canFight = CanFight();
  if (canFight) {
    // The last save until the victory.
    _saves.MakeSaves();
    _game.ReplaceGameState(board::EGameState::BossFight);
  }
  // Closes in either case; canFight is kept from above so that one answer decides about the save,
  // the state and the fight.
  Close();
  if (!canFight) return;
  ui::OpenWindow<boss_fight::BossFightWindow>(_bus);
  _bossFight->Start();
}

void LocationInfoController::Initialize() {
  _subscriptions += _bus.Subscribe<SignalLocationInfoRequest>(this, &LocationInfoController::OnRequest);
  _subscriptions += View.CloseButton.OnClick([this] { ui::BackWindow(_bus); });
}

void LocationInfoController::OnRequest(const SignalLocationInfoRequest& signal) {
  const LocationVo& location = signal.LocationInfo;
  View.LocationName.Set(_texts.TryFind("Location." + location.Name).value_or(location.Name));
  View.LocationImage.Set(_settings.GetLocationSettingById(location.Id).LocationSprite);
  View.ProfitValueText.Set("x" + std::to_string(location.Multiply));
  View.NeededPellorLvlText.Set(
      core::Format(_texts.Find("Ui.LocationInfo.NotEnoughCatLevel"), {std::to_string(location.Condition)}));
  View.NeededPellorLvlText.SetActive(!signal.IsLocationOpen);
}

}  // namespace profile
