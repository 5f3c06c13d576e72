/*
 * Makes five text rows look like a long turning reel. SetData fills them and sets the start; Spin
 * then drives ScrollTo, which shifts the strip within one row's height and calls Advance to pass
 * the texts down. The reward is written one step before the end, so it stops in the second row.
 * SetData must come before Spin.
 */
#include "features/lootboxes/view/LootboxJackpotView.h"

namespace lootboxes {

namespace {

constexpr int Rows = 5;
constexpr double RowHeight = 54;  // as in JackpotSlotElement.qml
constexpr int Turns = 26;
constexpr engine::Color NuvelTextColor{0x4A, 0x24, 0x13};
constexpr engine::Color JackpotTextColor{0xC8, 0x37, 0x2D};

}  // namespace

LootboxJackpotView::LootboxJackpotView(ui::Node* parent) : UiView(parent) {
  for (int i = 0; i < Rows; ++i) _slotElements.Create().SetScore("", NuvelTextColor);
  _waterfall.SetActive(false);
}

void LootboxJackpotView::SetData(JackpotReel reel, core::Random& random) {
  _reel = std::move(reel);
  // A random start keeps the reel from always beginning alike. An index equal to the list's size
  // is valid and gives the jackpot row first.
  _possibleRewardIndex = static_cast<size_t>(random.Range(0, static_cast<int>(_reel.PossibleRewards.size())));
  _waterfall.SetActive(false);
  // Starting at -5 makes ScrollTo(0) advance five times, which fills all rows before the first
  // frame.
  _advances = -Rows;
  ScrollTo(0);
}

engine::Tween LootboxJackpotView::Spin(std::function<void()> turned) {
  // A little too far, and back.
  constexpr double furthest = Turns + 0.22;
  // Part of SpinSeconds, not added to it: 2.02 seconds forward and 0.18 back.
  constexpr double back = 0.18;
  const auto scroll = [this](double rows) { ScrollTo(rows); };
  return engine::Tween(
             0, furthest, SpinSeconds - back,
             [this, turned = std::move(turned)](double rows) {
               const int before = _advances;
               ScrollTo(rows);
               // Called once per step of the tween, even if that step passed several rows.
               if (_advances > before) turned();
             },
             engine::EEase::OutCubic)
      .Append(engine::Tween(furthest, Turns, back, scroll));
}

void LootboxJackpotView::PlayNuvelWaterfall() {
  if (!_reel.HasJackpot) return;
  _gems.Burst();
  _waterfall.SetActive(true);
}

// The strip never moves by more than a row; what is written there moves on instead.
void LootboxJackpotView::ScrollTo(double rows) {
  while (_advances < std::min(static_cast<int>(rows), Turns)) Advance();
  // At rows 3.5 and 3 advances the strip stands at 1.5 * 54 = 81. At the end it is back at 54,
  // exactly one row.
  _slotElements.SetPosition({0, (rows - _advances + 1) * RowHeight});
}

void LootboxJackpotView::Advance() {
  // From the bottom up, so each text is copied before it is overwritten.
  for (int i = Rows - 1; i > 0; --i) _slotElements[i].SetScore(_slotElements[i - 1]);
  JackpotSlotElement& first = _slotElements[0];
  // The 25th advance writes the reward at the top, and the 26th and last moves it down to the
  // second row.
  if (++_advances == Turns - 1) {
    first.SetScore(_reel.Reward, _reel.HasJackpot ? JackpotTextColor : NuvelTextColor);
  } else if (_possibleRewardIndex < _reel.PossibleRewards.size()) {
    first.SetScore(_reel.PossibleRewards[_possibleRewardIndex++], NuvelTextColor);
  } else {
    // After the last possible reward comes the jackpot, then the list again: with 3 rewards, each
    // fourth row is the jackpot.
    first.SetScore(_reel.Jackpot, JackpotTextColor);
    _possibleRewardIndex = 0;
  }
}

}  // namespace lootboxes
