/*
 * Plays the queued steps one at a time and then calls the end callback. `_started` counts the
 * steps begun, so the current one sits at `_started - 1`. A step in state Close moves the show on
 * when it completes, while an Open one waits for SkipStep.
 */
#include "features/lootboxes/view/AnimationSequence.h"

#include "engine/Log.h"

namespace lootboxes {

void AnimationSequence::PlayAnimations(std::function<void()> onComplete) {
  _onComplete = std::move(onComplete);
  PlayNext();
}

void AnimationSequence::SkipStep() {
  AAnimationProcess* step = Current();
  if (!step) return;
  if (step->IsCompleted() && step->State == EAnimationState::Open) {
    PlayNext();
  } else if (step->IsPlaying() && !step->IsSkipping()) {
    step->Skip();
  }
}

void AnimationSequence::Clear() {
  _steps.clear();
  _started = 0;
  _onComplete = nullptr;
}

void AnimationSequence::PlayNext() {
  if (Current()) Current()->Close();
  if (_started == _steps.size()) {
    // Emptied before the call, so the callback can't run twice.
    if (const auto done = std::exchange(_onComplete, nullptr)) done();
    return;
  }
  AAnimationProcess& step = *_steps[_started++];
  step.OnComplete = [this, &step] {
    if (step.State == EAnimationState::Close) PlayNext();
  };
  bool isPlaying = false;
  engine::Guard(typeid(step), [&] {
    step.Play();
    isPlaying = true;
  });
  if (isPlaying) return;
  // Counts the rest as started, so PlayNext goes straight to the end: if step 2 of 5 fails, 3 to 5
  // are left out.
  _started = _steps.size();
  PlayNext();
}

}  // namespace lootboxes
