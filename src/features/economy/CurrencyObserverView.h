/*
 * Links a counter on the screen to a balance entity. Listen registers the view and draws the
 * present amount, and later amounts arrive through the listener's method. The two classes differ
 * in the amount they follow, whole or fractional.
 */
#pragma once

#include "features/economy/ICurrencyObserver.h"
#include "features/economy/ScoreCounter.h"

namespace economy {

// Shows a balance and follows it.
class CurrencyObserverView : public ecs::LinkableView<CurrencyEntity>, public ICurrencyAmountAddedListener {
 public:
  explicit CurrencyObserverView(ui::Text& text) : score(text) {}
  void OnCurrencyAmountAdded(CurrencyEntity&, const engine::BigInteger& value) override {
    score.SetScore(value);
  }

  IntegerScoreCounter score;

 private:
  // Reads the amount at once, so the entity must have one before it is linked.
  void Listen(CurrencyEntity& balance) override {
    balance.AddCurrencyAmountAddedListener(*this);
    // Without this the counter would wait for the next change to show anything.
    score.SetScore(balance.CurrencyAmount().Value);
  }
  void Clear() override {}
};

class FractionalCurrencyObserverView : public ecs::LinkableView<CurrencyEntity>,
                                       public IFractionalCurrencyAmountAddedListener {
 public:
  FractionalCurrencyObserverView(ui::Text& text, const NuvelUtils& nuvel) : score(text, nuvel) {}
  void OnFractionalCurrencyAmountAdded(CurrencyEntity&, const engine::Decimal& value) override {
    score.SetScore(value);
  }

  FractionalScoreCounter score;

 private:
  void Listen(CurrencyEntity& balance) override {
    balance.AddFractionalCurrencyAmountAddedListener(*this);
    // The entity needs its fractional amount by now; a whole one doesn't serve here.
    score.SetScore(balance.FractionalCurrencyAmount().Value);
  }
  void Clear() override {}
};

}  // namespace economy
