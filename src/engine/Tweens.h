#pragma once

#include <limits>

#include "engine/Subscription.h"

namespace engine {

enum class EEase {
  Linear,
  OutQuad,
  OutCubic,
  InQuart,
  InOutQuart,
  InExpo,
  // Softly to the end and back to the start: with Repeat(), for what pulses or swings.
  ThereAndBack,
};
double Ease(EEase ease, double progress);

// What a tween can run through: anything with these operators, or with an Interpolate of its own beside it.
template <class T>
T Interpolate(const T& from, const T& to, double progress) {
  return from + (to - from) * progress;
}

// A motion as a value: a number or point that runs to another, or several motions in order. It can be
// returned, joined into a longer one, and moves nothing until Tweens::Play gets it.
//
//   Tween(0.0, 1.0, 0.5, [this](double alpha) { picture.SetAlpha(alpha); })
//
//   Tween()
//       .Append(flight)            // after everything so far
//       .Join(fade)                // together with the last one appended
//       .Wait(0.2)
//       .Then([this] { Land(); })  // called at its place
//
// Words apply to all that stands before them: Tween(...).Repeat(3).Then(done) calls done once.
class Tween {
 public:
  static constexpr double Forever = std::numeric_limits<double>::infinity();

  Tween() = default;
  // The start may also be a function, which is asked when this tween's turn comes:
  //   Tween([this] { return unit.Scale(); }, 1.2, 0.3, [this](double scale) { unit.SetScale(scale); })
  template <class TFrom, class T, class TSetter>
  Tween(TFrom from, T to, double seconds, TSetter setter, EEase ease = EEase::OutQuad)
      : _seconds(std::max(seconds, 0.0)) {
    using Value = std::conditional_t<std::is_arithmetic_v<T>, double, T>;
    _action = std::make_unique<Change<Value, TFrom, TSetter>>(std::move(from), Value(std::move(to)),
                                                              std::move(setter), ease);
  }

  Tween& Append(Tween next) & { return Add(Seconds(), std::move(next)); }
  Tween& Join(Tween next) & { return Add(_lastStart, std::move(next)); }
  // At a time counted from the beginning.
  Tween& Insert(double start, Tween next) & { return Add(start, std::move(next)); }
  Tween& Wait(double seconds) &;
  template <class TCallback>
  Tween& Then(TCallback callback) & {
    Tween call;
    call._action = std::make_unique<Callback<TCallback>>(std::move(callback));
    return Append(std::move(call));
  }
  Tween& Repeat(double times = Forever) &;

  Tween&& Append(Tween next) && { return std::move(Append(std::move(next))); }
  Tween&& Join(Tween next) && { return std::move(Join(std::move(next))); }
  Tween&& Insert(double start, Tween next) && { return std::move(Insert(start, std::move(next))); }
  Tween&& Wait(double seconds) && { return std::move(Wait(seconds)); }
  template <class TCallback>
  Tween&& Then(TCallback callback) && {
    return std::move(Then(std::move(callback)));
  }
  Tween&& Repeat(double times = Forever) && { return std::move(Repeat(times)); }

  double Seconds() const { return _seconds == 0 ? 0 : _seconds * _rounds; }

 private:
  friend class PlayingTween;

  struct Action {
    virtual ~Action() = default;
    virtual void Run(double progress) = 0;
  };
  template <class T, class TFrom, class TSetter>
  struct Change final : Action {
    Change(TFrom from, T to, TSetter setter, EEase ease)
        : From(std::move(from)), To(std::move(to)), Setter(std::move(setter)), EaseBy(ease) {}
    void Run(double progress) override {
      Guard(typeid(TSetter), [&] {
        if (!Start) {
          if constexpr (std::is_invocable_v<TFrom>) {
            Start = T(From());
          } else {
            Start = T(From);
          }
        }
        Setter(Interpolate(*Start, To, Ease(EaseBy, progress)));
      });
    }
    TFrom From;
    std::optional<T> Start;
    T To;
    TSetter Setter;
    EEase EaseBy;
  };
  template <class TCallback>
  struct Callback final : Action {
    explicit Callback(TCallback callback) : Call(std::move(callback)) {}
    void Run(double) override { Guard(typeid(TCallback), Call); }
    TCallback Call;
  };

  Tween& Add(double start, Tween next);
  // Runs what lies after `from` and up to `to`, both in seconds since this tween's start; a `from` below 0
  // means that it has yet to begin. Stops when the player has ended.
  void Move(double from, double to, const Slot& player);
  void MoveRound(double from, double to, const Slot& player);

  double _start = 0;    // within the tween that holds this one
  double _seconds = 0;  // of one round
  double _rounds = 1;
  double _lastStart = 0;
  std::unique_ptr<Action> _action;
  std::vector<Tween> _steps;  // by start, then in the order they were added
};

// Holds a playing tween: it ends when this does, so keep it beside what the tween touches.
//   _subscriptions += _tweens.Play(...);
class [[nodiscard]] PlayingTween : public Subscription {
 public:
  PlayingTween() = default;

  // Jumps to the end: sets the last values and makes the calls that are left, before it returns. What repeats
  // for ever just ends.
  void Complete();
  // 1 is normal.
  void SetSpeed(double speed);

 private:
  friend class Tweens;
  class Player;
  explicit PlayingTween(std::shared_ptr<Player> player);
  std::shared_ptr<Player> Find() const;
};

// Plays a scope's tweens; what still plays when the scope ends, ends with it. Playing allocates nothing.
class Tweens {
 public:
  Tweens() = default;
  Tweens(const Tweens&) = delete;
  ~Tweens();

  // The first values are set at once, so that no frame shows the state before.
  PlayingTween Play(Tween tween);

  void Run(double deltaTime);
  bool IsPlaying() const { return !_players.empty(); }

 private:
  std::vector<std::shared_ptr<PlayingTween::Player>> _players;
};

}  // namespace engine
