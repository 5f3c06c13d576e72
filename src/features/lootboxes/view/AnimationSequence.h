// A show in steps, through which the player taps.
#pragma once

#include "engine/ui/Animation.h"

namespace lootboxes {

// Whether a step, once it has run, waits for a tap or makes way by itself.
enum class EAnimationState { Open, Close };

class AAnimationProcess : public std::enable_shared_from_this<AAnimationProcess> {
 public:
  explicit AAnimationProcess(EAnimationState state) : State(state) {}
  AAnimationProcess(const AAnimationProcess&) = delete;
  virtual ~AAnimationProcess() = default;

  const EAnimationState State;
  bool IsPlaying() const { return _isPlaying; }
  bool IsSkipping() const { return _isSkipping; }
  bool IsCompleted() const { return _isCompleted; }
  bool IsClosed() const { return _isClosed; }  // the show has gone on

  virtual void Play() { _isPlaying = true; }
  // Hurries it up.
  virtual void Skip() { _isSkipping = true; }
  void Close() { _isClosed = true; }

  // Once, and not from within Play.
  std::function<void()> OnComplete;

 protected:
  static constexpr double SkippingSpeed = 4;

  void Complete() {
    _isCompleted = true;
    _isPlaying = _isSkipping = false;
    OnComplete();
  }

 private:
  bool _isPlaying = false;
  bool _isSkipping = false;
  bool _isCompleted = false;
  bool _isClosed = false;
};

// Lasts as long as a state of the animator.
class ACompletableAnimationProcessor : public AAnimationProcess {
 public:
  ACompletableAnimationProcessor(EAnimationState state, ui::Animation& animator, const char* clip)
      : AAnimationProcess(state), _animator(animator), _clip(clip) {}

  void Play() override {
    AAnimationProcess::Play();
    OnPlay();
    _leaving = _animator->OnFinished(_clip, [this] {
      _leaving = {};
      _animator->SetSpeed(1);
      // Whatever fails there, the show goes on.
      engine::Guard(typeid(*this), [this] { OnCompleted(); });
      Complete();
    });
    _animator->Play(_clip);
  }
  void Skip() override {
    AAnimationProcess::Skip();
    _animator->SetSpeed(SkippingSpeed);
  }

 protected:
  virtual void OnPlay() {}
  virtual void OnCompleted() {}

 private:
  ui::Animation& _animator;
  const char* const _clip;
  engine::Subscription _leaving;
};

class AnimationSequence {
 public:
  void AddAnimation(std::shared_ptr<AAnimationProcess> step) { _steps.push_back(std::move(step)); }
  // `onComplete` is called after the last step, and at once when one fails.
  void PlayAnimations(std::function<void()> onComplete);
  // The player's tap.
  void SkipStep();
  // Forgets all steps. Not from within one.
  void Clear();

 private:
  void PlayNext();
  AAnimationProcess* Current() const { return _started == 0 ? nullptr : _steps[_started - 1].get(); }

  std::vector<std::shared_ptr<AAnimationProcess>> _steps;
  size_t _started = 0;
  std::function<void()> _onComplete;
};

}  // namespace lootboxes
