/*
 * Runs one clip at a time as a linear tween from 0 to 1. Play starts the tween, SetProgress passes
 * its values on to the listeners, and EndClip either plays the clip that follows or keeps the last
 * picture.
 */
#include "engine/ui/Animator.h"

namespace ui {

Animator::Animator(engine::Tweens& tweens, std::vector<Clip> clips)
    : _tweens(tweens), _clips(std::move(clips)), _clip(&_clips.at(0)) {
  Play(_clip->Name);
}

const Animator::Clip* Animator::Find(std::string_view state) const {
  const auto found =
      std::find_if(_clips.begin(), _clips.end(), [&](const Clip& clip) { return clip.Name == state; });
  return found == _clips.end() ? nullptr : &*found;
}

double Animator::SecondsOf(std::string_view state) const {
  const Clip* clip = Find(state);
  return clip ? clip->Seconds : 0;
}

void Animator::Play(std::string_view state) {
  const Clip* next = Find(state);
  if (!next) return engine::Log::Error("[Animator] There is no state " + std::string(state));

  // A clip whose end EndClip has already reported isn't reported again. Otherwise the one that is
  // cut short here, or followed by its Next, counts as finished now.
  const Clip* finished = std::exchange(_isFinished, false) ? nullptr : _clip;
  _clip = next;
  _progress = 0;
  // Even a state without a length ends a frame later, so that whoever plays it can subscribe before or after.
  constexpr double shortest = 1e-6;
  engine::Tween clip(
      0, 1, std::max(next->Seconds, shortest), [this](double progress) { SetProgress(progress); },
      engine::EEase::Linear);
  if (next->IsLooping) clip.Repeat();
  _playing = _tweens.Play(std::move(clip).Then([this] { EndClip(); }));
  // Each clip is a new tween, so the speed set before has to be handed on.
  _playing.SetSpeed(_speed);
  _changes.Call(finished);
}

void Animator::SetProgress(double progress) {
  if (std::exchange(_progress, progress) != progress) _changes.Call(nullptr);
}

void Animator::EndClip() {
  if (!_clip->Next.empty()) return Play(_clip->Next);
  _isFinished = true;
  _changes.Call(_clip);
}

void Animator::SetSpeed(double speed) {
  _speed = speed;
  _playing.SetSpeed(speed);
}

}  // namespace ui
