/*
 * Runs a duel of dice over one unit from the board. The opening signal stores the unit's uid and
 * level, marks it as being in a minigame and resets the table. A press on start then draws all the
 * throws at once and strings their animations into one tween, whose last step calls Win or Lose.
 * Both depend on the stored uid and level, so the signal has to come before the start.
 */
#include "features/gamble/view/UnitGambleController.h"

#include "core/LifecycleSignals.h"
#include "features/economy/EconomySignals.h"
#include "features/gamble/view/UnitGambleOutcomeControllers.h"
#include "net/Journal.h"
#include "ui/WindowSignals.h"

namespace gamble {

using engine::Tween;

// The picture is set in a step and not while the tween is built, because OnStartClick builds all
// the throws of a duel in advance, and a second throw would otherwise show its side during the
// first. One die takes 0.9 + 0.15 = 1.05 seconds.
Tween DiceFxView::PlayAnimation(int cubeValue) {
  constexpr double RollSeconds = 0.9;
  constexpr double RestSeconds = 0.15;
  return Tween()
      .Then([this, cubeValue] {
        Face.Set(Pictures + std::to_string(cubeValue));
        Face.SetActive(true);
      })
      .Append(Tween(
          0.0, 1.0, RollSeconds, [this](double rolled) { Face.SetFill(rolled); }, engine::EEase::Linear))
      .Wait(RestSeconds);
}

void UnitGambleView::SetPlayerUnitData(const std::string& playerName, int playerLevel,
                                       const std::string& playerUnitSprite) {
  PlayerName.Set(playerName);
  PlayerLevel.Set(std::to_string(playerLevel));
  PlayerUnit.Set(playerUnitSprite);
}

void UnitGambleView::SetOpponentUnitData(const std::string& opponentName, int opponentLevel,
                                         const std::string& opponentUnitSprite) {
  OpponentName.Set(opponentName);
  OpponentLevel.Set(std::to_string(opponentLevel));
  OpponentUnit.Set(opponentUnitSprite);
  // OnOpened gives both sides the same sprite, and mirroring sets the opponent's apart.
  OpponentUnit.SetMirrored(true, false);
}

void UnitGambleController::Initialize() {
  _subscriptions += View.CloseButton.OnClick([this] { OnCloseClick(); });
  _subscriptions += View.StartButton.OnClick([this] { OnStartClick(); });
  _subscriptions += _bus.Subscribe<SignalUnitGambleOpened>(this, &UnitGambleController::OnOpened);
  // Whoever leaves once the dice are thrown has played.
  _subscriptions +=
      _bus.Subscribe<core::SignalApplicationPause>([this](const core::SignalApplicationPause& signal) {
        // The same signal also reports the return from a pause, which must not cut the duel short.
        // Completing relies on the last step of the tween, since that is where the outcome is
        // applied.
        if (signal.IsPause) _duel.Complete();
      });
  _subscriptions += _bus.Subscribe<core::SignalApplicationRestart>([this] { _duel.Complete(); });
}

void UnitGambleController::OnShow() {
  _bus.Fire(economy::SignalShowCurrencies{economy::ECurrenciesHudType::Science});
}

void UnitGambleController::OnOpened(const SignalUnitGambleOpened& signal) {
  // The uid has to be stored before SetInMinigame, which finds the unit by it.
  _unitUid = signal.Value.ItemUid().Value;
  _unitLevel = signal.Value.ItemLevel().Value;
  SetInMinigame(true);
  const int level = _player.PlayerLevel().Value;
  const std::string sprite = _sprites.Get(_unitLevel);
  View.SetPlayerUnitData(_player.Nick().Value, level, sprite);
  // The opponent is made up: he has the player's level and sprite, and only his name is drawn at
  // random.
  View.SetOpponentUnitData(_names.GetRandomName(_random), level, sprite);
  View.PlayerResultText.Set("");
  View.OpponentResultText.Set("");
  for (auto* die : {&View.PlayerFirstDiceFxViews, &View.PlayerSecondDiceFxViews, &View.PlayerThirdDiceFxViews,
                    &View.OpponentFirstDiceFxViews, &View.OpponentSecondDiceFxViews}) {
    (*die)->ClearAnimation();
  }
  // The glows go back to the opacity at which their fade begins, as a duel may have left them
  // elsewhere.
  for (ui::Image* glow : {&View.FullFieldGlowImage, &View.TopFieldGlowImage, &View.BottomFieldGlowImage}) {
    glow->SetOpacity(_animation.FieldGlowStartFade);
  }
  // OnStartClick hides both buttons, so each opening has to bring them back.
  View.StartButton.SetActive(true);
  View.CloseButton.SetActive(true);
}

// The button is hidden once the dice are thrown, so this way out exists only before the start, and
// the unit leaves the minigame unharmed.
void UnitGambleController::OnCloseClick() {
  SetInMinigame(false);
  ui::CloseWindow<UnitGambleWindow>(_bus);
}

void UnitGambleController::OnStartClick() {
  View.StartButton.SetActive(false);
  View.CloseButton.SetActive(false);
  // Both throws begin with a sum of 0, which counts as a draw, so the loop below throws at least
  // once.
  Throw player, opponent;
  Tween duel;
  const auto throwBoth = [&] {
    player = ThrowForPlayer();
    opponent = ThrowForOpponent();
    duel.Append(ShowOpponentThrow(opponent))
        .Append(ShowPlayerThrow(player))
        .Append(ShowFieldGlow(player.Sum(), opponent.Sum()));
  };
  // Draws are thrown again by both sides, and each drawn throw stays in the tween, so the player
  // sees it too. With 7 to 7 and then 9 to 4, two rounds are shown.
  const auto throwUntilDecided = [&] {
    while (player.Sum() == opponent.Sum()) throwBoth();
  };
  throwUntilDecided();
  duel.Wait(_animation.FinishSequenceDelay);
  // Only the player throws again, against the sum the opponent already has. Say he lost 5 to 9: a
  // new 10 wins, a new 6 loses for good, and a new 9 is a draw, after which both throw until it is
  // decided. Being an if and not a loop, it grants this once per duel.
  if (player.Sum() < opponent.Sum() && _gamble.HasAdditionalRoll()) {
    player = ThrowForPlayer();
    duel.Append(ShowPlayerThrow(player)).Append(ShowFieldGlow(player.Sum(), opponent.Sum()));
    throwUntilDecided();
  }
  // The sums can't be equal here, because throwUntilDecided has run after each throw that could
  // have made them so.
  const bool isWon = player.Sum() > opponent.Sum();
  // The outcome is captured by value, as the throws themselves are gone when this step runs.
  _duel = _tweens.Play(std::move(duel).Then([this, isWon] {
    isWon ? Win() : Lose();
    // As soon as the board has changed: killing the game takes no prize, and brings no cat back.
    _save = _tweens.Play(Tween().Wait(0.1).Then([this] { _bus.Fire<net::SignalDelivered>(); }));
  }));
}

UnitGambleController::Throw UnitGambleController::ThrowForPlayer() {
  // The upper bound is left out, so the first two dice give 1 to 6 and the third 1 or 2. The third
  // is drawn even when it doesn't count, so a throw takes three numbers from the random source
  // either way.
  Throw dice{_random.Range(1, 7), _random.Range(1, 7), _random.Range(1, 3)};
  if (!_gamble.HasAdditionalDice()) dice.Third = 0;
  return dice;
}

Tween UnitGambleController::ShowOpponentThrow(const Throw& dice) {
  return Tween()
      .Then([this] {
        // Emptied as a step, so that after a draw the old sum stays until the next throw begins.
        View.OpponentResultText.Set("");
        _sounds.PlaySound("Dice1");
      })
      .Append(View.OpponentFirstDiceFxViews->PlayAnimation(dice.First))
      .Join(View.OpponentSecondDiceFxViews->PlayAnimation(dice.Second))
      .Append(ShowResult(View.OpponentResultText, dice.Sum()));
}

Tween UnitGambleController::ShowPlayerThrow(const Throw& dice) {
  Tween shown;
  shown
      .Then([this] {
        View.PlayerResultText.Set("");
        _sounds.PlaySound("Dice1");
      })
      .Append(View.PlayerFirstDiceFxViews->PlayAnimation(dice.First))
      .Join(View.PlayerSecondDiceFxViews->PlayAnimation(dice.Second));
  // Zero stands for no third die, which then has nothing to show. Otherwise it rolls together with
  // the other two.
  if (dice.Third > 0) shown.Join(View.PlayerThirdDiceFxViews->PlayAnimation(dice.Third));
  return std::move(shown).Append(ShowResult(View.PlayerResultText, dice.Sum()));
}

// The number is copied into the step, while the text is held by reference. It therefore has to be
// a text that outlives the tween, such as those of the view.
Tween UnitGambleController::ShowResult(ui::Text& text, int value) {
  const auto scale = [this, &text](double from, double to) {
    return Tween(from, to, _animation.TextFadeDurationSec, [&text](double size) { text.SetScale(size); });
  };
  return Tween()
      .Then([&text, value] { text.Set(std::to_string(value)); })
      .Append(scale(_animation.TextStartScale, _animation.TextEndScale))
      .Append(scale(_animation.TextEndScale, _animation.TextStartScale));
}

Tween UnitGambleController::ShowFieldGlow(int player, int opponent) {
  ui::Image& glow = player > opponent   ? View.BottomFieldGlowImage
                    : player < opponent ? View.TopFieldGlowImage
                                        : View.FullFieldGlowImage;
  // The colour is set while the tween is built, not when it plays. This works because each outcome
  // has its own image: bottom for a win, top for a loss, full for a draw. A later throw can't
  // recolour the glow of an earlier one.
  glow.SetColor(player > opponent   ? _animation.WinGlowColor
                : player < opponent ? _animation.LoseGlowColor
                                    : _animation.DrawGlowColor);
  const auto fade = [&glow](double from, double to, double seconds) {
    return Tween(from, to, seconds, [&glow](double opacity) { glow.SetOpacity(opacity); });
  };
  return Tween()
      .Append(
          fade(_animation.FieldGlowStartFade, _animation.FieldGlowEndFade, _animation.FieldGlowOnDurationSec))
      .Append(fade(_animation.FieldGlowEndFade, _animation.FieldGlowStartFade,
                   _animation.FieldGlowOffDurationSec));
}

// The unit stays marked as in the minigame until the prize is claimed in the win window.
void UnitGambleController::Win() {
  _shop.AddFreeBox(_shop.GetUnitShopByLevel(_unitLevel).Id().Value);
  ui::OpenWindow<UnitGambleWinWindow>(_bus);
}

void UnitGambleController::Lose() {
  // The mark has to go first, since the unit is looked up by its uid and is removed in the next
  // line.
  SetInMinigame(false);
  _interactions.RemoveUnit(_unitUid);
  ui::OpenWindow<UnitGambleLoseWindow>(_bus);
}

void UnitGambleController::SetInMinigame(bool isInMinigame) {
  // If the board has no unit with this uid, nothing happens.
  if (board::ItemEntity* unit = _items.GetEntityWithItemUid(_unitUid)) unit->IsInMinigame(isInMinigame);
}

}  // namespace gamble
