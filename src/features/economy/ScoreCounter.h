#pragma once

#include "core/SIUtils.h"
#include "engine/FrameLoop.h"
#include "engine/ui/Elements.h"
#include "features/economy/NuvelUtils.h"

namespace economy {

// An amount on the screen that runs up to its new value instead of jumping there. A fall shows at once.
template <class T>
class AScoreCounter {
 public:
  explicit AScoreCounter(ui::Text& text) : _text(text) {}
  virtual ~AScoreCounter() = default;

  void SetScore(T score) {
    CoinsScore = Cut(std::move(score));
    Interval = Cut(std::max(T(1), (CoinsScore - PreviousCoinsScore) / T(UpdateParts)));
  }
  void SetValue(T value) {
    CoinsScore = PreviousCoinsScore = Cut(std::move(value));
    Write();
  }
  void FixedTick() {
    if (PreviousCoinsScore == CoinsScore) return;
    _updateTime += engine::FrameLoop::FixedStep;
    if (_updateTime <= FrequencyUpdateS) return;
    _updateTime = 0;
    // Of two that are equal it takes the score itself: 15 and not 15.0.
    PreviousCoinsScore = std::min(CoinsScore, T(PreviousCoinsScore + Interval));
    Write();
  }

 protected:
  virtual std::string GetScoreText(const T& value) const = 0;
  // To the digits that are shown.
  virtual T Cut(T value) const { return value; }
  void Write() { _text.Set(GetScoreText(PreviousCoinsScore)); }

 private:
  static constexpr int UpdateParts = 10;
  static constexpr double FrequencyUpdateS = 0.03;

  ui::Text& _text;
  T CoinsScore{};
  T PreviousCoinsScore{};  // what is shown
  T Interval{};
  double _updateTime = 0;
};

class IntegerScoreCounter : public AScoreCounter<core::BigInteger> {
 public:
  explicit IntegerScoreCounter(ui::Text& text) : AScoreCounter(text) { Write(); }

 private:
  std::string GetScoreText(const core::BigInteger& value) const override {
    return core::SIUtils::GetValueWithSuffix(value, true);
  }
};

class FractionalScoreCounter : public AScoreCounter<engine::Decimal> {
 public:
  FractionalScoreCounter(ui::Text& text, const NuvelUtils& nuvel) : AScoreCounter(text), _nuvel(nuvel) {
    Write();
  }

 private:
  std::string GetScoreText(const engine::Decimal& value) const override { return value.ToString(); }
  engine::Decimal Cut(engine::Decimal value) const override { return _nuvel.RoundValue(value); }

  const NuvelUtils& _nuvel;
};

}  // namespace economy
