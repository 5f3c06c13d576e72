#pragma once

#include "engine/Tweens.h"
#include "engine/ui/Animator.h"
#include "engine/ui/View.h"

namespace ui {

// A small picture that flies or floats for a moment. It comes from a pool (FxPool.h) and goes back there.
class FxView : public View {
 public:
  using View::View;
  void SetDespawn(std::function<void()> despawn) { _despawn = std::move(despawn); }
  void Despawn() { _despawn(); }
  virtual void Play() { SetActive(true); }
  virtual void Stop() { SetActive(false); }

 private:
  std::function<void()> _despawn;
};

class CoinFxView : public FxView {
 public:
  using FxView::FxView;
};
class ExperienceFxView : public FxView {
 public:
  using FxView::FxView;
};
class NuvelFxView : public FxView {
 public:
  using FxView::FxView;
};
class ScienceFxView : public FxView {
 public:
  using FxView::FxView;
};

// What a lap has brought in, rising from the finish line. Give it back after its "CoinsGain" has run.
class CoinsGainFxView : public FxView {
 public:
  CoinsGainFxView(Node* parent, engine::Tweens& tweens);

  void SetValueText(std::string value) { _value.Set(std::move(value)); }
  void SetCrit(bool isCrit) { _animationName = isCrit ? "CritCoinsGain" : "CoinsGain"; }
  void PlayAnimation() { _animation.Play(_animationName); }
  double GetAnimationLength(std::string_view name) const { return _animation.SecondsOf(name); }

 private:
  void Draw();

  Object _rise{this, "rise"};
  Text _value{this, "value"};
  const char* _animationName = "CoinsGain";
  Animator _animation;
  engine::Subscription _drawing;
};

// Answers every touch of the screen. There is only one.
class TouchFxView : public FxView {
 public:
  using FxView::FxView;
  void Play() override {
    SetActive(true);
    _sparks.Burst();
  }

 private:
  Particles _sparks{this, "sparks"};
};

}  // namespace ui
