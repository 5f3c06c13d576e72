#pragma once

#include "core/Random.h"
#include "engine/Tweens.h"
#include "ui/UiCollections.h"

namespace lootboxes {

// A row of the reel, which has a cell for each character.
class JackpotSlotElement : public ui::UiView {
 public:
  using UiView::UiView;

  void SetScore(std::string text, engine::Color textColor) {
    _number.Set(std::move(text));
    _number.SetColor(textColor);
  }
  void SetScore(const JackpotSlotElement& other) { SetScore(other.CurrentText(), *other._number.Color()); }
  const std::string& CurrentText() const { return _number.Value(); }

 private:
  ui::Text _number{this, "number"};
};

// What the reel shows, as it is written there.
struct JackpotReel {
  std::vector<std::string> PossibleRewards;
  std::string Jackpot;  // comes round like one of them
  std::string Reward;   // where it stops
  bool HasJackpot = false;
};

// A reel that runs through all that could have been won, and stops at what was.
class LootboxJackpotView : public ui::UiView {
 public:
  static constexpr double SpinSeconds = 2.2;

  explicit LootboxJackpotView(ui::Node* parent);

  void SetData(JackpotReel reel, core::Random& random);
  // `turned` is called for each new row.
  engine::Tween Spin(std::function<void()> turned);
  // Gems and confetti, for the jackpot only.
  void PlayNuvelWaterfall();

  // From the top; the second one stands in the middle.
  const ui::UiListCollection<JackpotSlotElement>& SlotElements() const { return _slotElements; }

 private:
  void Advance();
  void ScrollTo(double rows);

  ui::UiListCollection<JackpotSlotElement> _slotElements{this, "slotElements"};
  ui::Particles _gems{this, "gems"};
  ui::Object _waterfall{this, "waterfall"};
  JackpotReel _reel;
  size_t _possibleRewardIndex = 0;
  int _advances = 0;
};

}  // namespace lootboxes
