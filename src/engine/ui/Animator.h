#pragma once

#include "engine/Tweens.h"

namespace ui {

// The states a view can be in, and the clip that each plays. A template draws State() and Progress(); the
// lengths stand here, so that the game knows how long a clip takes without drawing it.
//
//   ui::Animator animator{
//       tweens,
//       {{.Name = "Idle"}, {.Name = "Open", .Seconds = 0.6, .Next = "Idle"}, {.Name = "Glow"}},
//       {{.When = "IsReady", .Play = "Glow"}, {.When = "IsReady", .Is = false, .Play = "Idle"}}};
class Animator {
 public:
  struct Clip {
    std::string Name;
    double Seconds = 0;
    bool IsLooping = false;
    std::string Next = "";  // what follows by itself; without it the last picture stays
  };
  // What a boolean or a trigger brings about. A trigger named like a state plays it without a rule.
  struct Rule {
    std::string When;
    bool Is = true;
    std::string Play;
  };

  // It begins in the first state. All booleans begin as false.
  Animator(engine::Tweens& tweens, std::vector<Clip> clips, std::vector<Rule> rules = {});
  Animator(const Animator&) = delete;

  const std::string& State() const { return _clip->Name; }
  double Progress() const { return _progress; }  // from 0 to 1
  // 0 for a state that doesn't exist.
  double SecondsOf(std::string_view state) const;

  // From the beginning, also when the state plays already. One that doesn't exist is logged, and nothing
  // changes.
  void Play(std::string_view state);
  void SetTrigger(std::string_view trigger);
  void SetBool(std::string_view name, bool value);
  // 1 is normal. It stays until it is set again.
  void SetSpeed(double speed);
  double Speed() const { return _speed; }

  // Called whenever State() or Progress() has changed, for whoever draws them.
  template <class TCallback>
  engine::Subscription OnChanged(TCallback callback) {
    return _changes.Add([callback = std::move(callback)](const Change&) mutable { callback(); },
                        typeid(TCallback));
  }
  template <class TCallback>
  engine::Subscription OnEntered(std::string state, TCallback callback) {
    return On(&Change::Entered, std::move(state), std::move(callback));
  }
  // Called once for each time the state is played: when its clip has ended, or when another state takes over
  // before. Never from within the Play that began it.
  template <class TCallback>
  engine::Subscription OnFinished(std::string state, TCallback callback) {
    return On(&Change::Finished, std::move(state), std::move(callback));
  }

 private:
  // All reports go through one list and are the last thing a method does, since a callback may delete the
  // animator.
  struct Change {
    const Clip* Finished = nullptr;
    const Clip* Entered = nullptr;
  };

  template <class TCallback>
  engine::Subscription On(const Clip* Change::*what, std::string state, TCallback callback) {
    return _changes.Add(
        [what, state = std::move(state), callback = std::move(callback)](const Change& change) mutable {
          if (change.*what && (change.*what)->Name == state) callback();
        },
        typeid(TCallback));
  }
  const Clip* Find(std::string_view state) const;
  bool Apply(std::string_view name, bool value);
  void SetProgress(double progress);
  void EndClip();

  engine::Tweens& _tweens;
  const std::vector<Clip> _clips;
  const std::vector<Rule> _rules;
  std::map<std::string, bool, std::less<>> _bools;
  const Clip* _clip;
  double _progress = 0;
  double _speed = 1;
  bool _isFinished = false;
  engine::CallList<const Change&> _changes;
  engine::PlayingTween _playing;
};

}  // namespace ui
