#pragma once

#include "engine/Tweens.h"

namespace ui {

// The states a view can be in, and the clip that each plays. A template draws State() and Progress(); the
// lengths stand here, so that the game knows how long a clip takes without drawing it.
//
//   ui::Animator animator{tweens, {{.Name = "Idle"}, {.Name = "Open", .Seconds = 0.6, .Next = "Idle"}}};
class Animator {
 public:
  struct Clip {
    std::string Name;
    double Seconds = 0;
    bool IsLooping = false;
    std::string Next = "";  // what follows by itself; without it the last picture stays
  };

  // It begins in the first state.
  Animator(engine::Tweens& tweens, std::vector<Clip> clips);
  Animator(const Animator&) = delete;

  const std::string& State() const { return _clip->Name; }
  double Progress() const { return _progress; }  // from 0 to 1
  // 0 for a state that doesn't exist.
  double SecondsOf(std::string_view state) const;

  // From the beginning, also when the state plays already. One that doesn't exist is logged, and nothing
  // changes.
  void Play(std::string_view state);
  // 1 is normal. It stays until it is set again.
  void SetSpeed(double speed);
  double Speed() const { return _speed; }

  // Called whenever State() or Progress() has changed, for whoever draws them.
  template <class TCallback>
  engine::Subscription OnChanged(TCallback callback) {
    return _changes.Add([callback = std::move(callback)](const Clip*) mutable { callback(); },
                        typeid(TCallback));
  }
  // Called once for each time the state is played: when its clip has ended, or when another state takes over
  // before. Never from within the Play that began it.
  template <class TCallback>
  engine::Subscription OnFinished(std::string state, TCallback callback) {
    return _changes.Add(
        [state = std::move(state), callback = std::move(callback)](const Clip* finished) mutable {
          if (finished && finished->Name == state) callback();
        },
        typeid(TCallback));
  }

 private:
  const Clip* Find(std::string_view state) const;
  void SetProgress(double progress);
  void EndClip();

  engine::Tweens& _tweens;
  const std::vector<Clip> _clips;
  const Clip* _clip;
  double _progress = 0;
  double _speed = 1;
  bool _isFinished = false;
  // Called with the clip that has finished, if one has, as the last thing a method does: a callback may
  // delete the animator.
  engine::CallList<const Clip*> _changes;
  engine::PlayingTween _playing;
};

}  // namespace ui
