/*
 * Plays motions built as a tree, where a tween holds one action or a list of steps with their
 * starts. A Player keeps the time, and Advance hands the stretch between the old time and the new
 * one down through Move and MoveRound. Callbacks run in the middle of this and may end, complete
 * or play tweens, which the loops and the _running count allow for.
 */
#include "engine/Tweens.h"

#include <numbers>

namespace engine {

double Ease(EEase ease, double progress) {
  const double left = 1 - progress;
  switch (ease) {
    case EEase::Linear:
      return progress;
    case EEase::OutQuad:
      return 1 - left * left;
    case EEase::OutCubic:
      return 1 - left * left * left;
    case EEase::InQuart:
      return std::pow(progress, 4);
    case EEase::InOutQuart:
      return progress < 0.5 ? 8 * std::pow(progress, 4) : 1 - 8 * std::pow(left, 4);
    case EEase::InExpo:
      // 2 to the power of 10 is 1024, so progress 1 gives exactly 1.
      return (std::exp2(10 * progress) - 1) / 1023;
    case EEase::ThereAndBack:
      return 0.5 - 0.5 * std::cos(2 * std::numbers::pi * progress);
  }
  return progress;
}

Tween& Tween::Add(double start, Tween next) {
  // What stands here becomes one step, so that its rounds don't take in the next: 2 seconds with
  // Repeat(3) make a step of 6.
  if (_action || _rounds != 1) {
    Tween all;
    all._seconds = Seconds();
    all._steps.push_back(std::move(*this));
    *this = std::move(all);
  }
  next._start = _lastStart = std::max(start, 0.0);
  _seconds = std::max(_seconds, next._start + next.Seconds());
  const auto place = std::upper_bound(_steps.begin(), _steps.end(), next._start,
                                      [](double time, const Tween& step) { return time < step._start; });
  _steps.insert(place, std::move(next));
  return *this;
}

Tween& Tween::Wait(double seconds) & {
  Tween pause;
  pause._seconds = std::max(seconds, 0.0);
  return Append(std::move(pause));
}

Tween& Tween::Repeat(double times) & {
  if (_rounds != 1) Add(0, Tween());
  _rounds = times;
  return *this;
}

void Tween::Move(double from, double to, const Slot& player) {
  if (_rounds == 1 || _seconds == 0) return MoveRound(from, to, player);
  // One round early, since the division may round up past an end that has yet to be reached.
  double round = std::max(std::floor(from / _seconds) - 1, 0.0);
  // With rounds of 2 seconds, a move from 3.5 to 4.5 skips round 0, finishes round 1 and enters
  // round 2 at -0.5, as not yet begun.
  for (; round < _rounds && to - round * _seconds >= 0 && player.IsActive(); ++round) {
    const double start = round * _seconds;
    if (from - start < _seconds) MoveRound(from - start, to - start, player);
  }
}

void Tween::MoveRound(double from, double to, const Slot& player) {
  if (_action && player.IsActive()) _action->Run(to < _seconds ? to / _seconds : 1);
  for (Tween& step : _steps) {
    const double begun = from - step._start;
    const double reached = to - step._start;
    if (reached < 0) break;
    // A callback has no length, so only a negative begun lets it in: one at 0.5 runs in the frame
    // from 0.4 to 0.6, and not in the next.
    if (begun < 0 || begun < step.Seconds()) step.Move(begun, reached, player);
  }
}

class PlayingTween::Player final : public Slot {
 public:
  explicit Player(Tween tween) : _tween(std::move(tween)), _end(_tween.Seconds()) {}

  void Advance(double seconds) {
    if (!_isActive) return;
    ++_running;
    do {
      const double from = _time;
      _time = _isCompleting ? _end : std::max(from, 0.0) + seconds * _speed;
      _tween.Move(from, _time, *this);
    } while (_isActive && _isCompleting && _time < _end);
    if (_time >= _end) _isActive = false;
    // Release destroys the callbacks, so it waits until none of them is running.
    if (--_running == 0 && !_isActive) Release();
  }
  void Complete() {
    if (std::isinf(_end)) return End();
    _isCompleting = true;
    if (_running == 0) Advance(0);
  }
  void SetSpeed(double speed) { _speed = std::max(speed, 0.0); }

 private:
  void Release() override { _tween = Tween(); }

  Tween _tween;
  const double _end;
  double _time = -1;  // not begun
  double _speed = 1;
  bool _isCompleting = false;
};

PlayingTween::PlayingTween(std::shared_ptr<Player> player) : Subscription(std::move(player)) {}

std::shared_ptr<PlayingTween::Player> PlayingTween::Find() const {
  return std::static_pointer_cast<Player>(_slot);
}
void PlayingTween::Complete() {
  if (const auto player = Find()) player->Complete();
}
void PlayingTween::SetSpeed(double speed) {
  if (const auto player = Find()) player->SetSpeed(speed);
}

Tweens::~Tweens() {
  // Handles share the players, so dropping the list alone wouldn't end them.
  for (const auto& player : _players) player->End();
}

PlayingTween Tweens::Play(Tween tween) {
  auto player = std::make_shared<PlayingTween::Player>(std::move(tween));
  player->Advance(0);
  if (player->IsActive()) _players.push_back(player);
  return PlayingTween(std::move(player));
}

void Tweens::Run(double deltaTime) {
  if (_players.empty()) return;
  // Tweens played by a callback lie past count: they have their first values already and move from
  // the next Run.
  for (size_t i = 0, count = _players.size(); i < count; ++i) {
    const auto player = _players[i];  // held, since a callback may play another and so move the list
    player->Advance(deltaTime);
  }
  std::erase_if(_players, [](const auto& player) { return !player->IsActive(); });
}

}  // namespace engine
