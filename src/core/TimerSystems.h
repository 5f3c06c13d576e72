#pragma once

#include "core/ITimeProvider.h"
#include "ecs/ReactiveSystemPooled.h"

namespace core {

// A countdown is an entity's Timer, the end in server seconds. These systems keep its TimerTimeLeft and, a
// second after that has reached 0, take both away. Each context with timers has a pair of them.

// Runs when the server's clock has moved on, at most once per frame.
class AServerTimeEverySecondExecuteSystem : public ecs::System {
 public:
  explicit AServerTimeEverySecondExecuteSystem(ITimeProvider& time)
      : _clock(time.NetworkTimeS().Subscribe([this](std::int64_t seconds) {
          _serverTimeS = seconds;
          _isDirty = true;
        })) {}

  void Update() final {
    if (std::exchange(_isDirty, false)) UpdateServerTime(_serverTimeS);
  }

 protected:
  virtual void UpdateServerTime(std::int64_t serverTimeS) = 0;

 private:
  std::int64_t _serverTimeS = 0;
  bool _isDirty = false;
  engine::Subscription _clock;
};

template <class TEntity>
concept ITimerEntity = requires(TEntity& entity) {
  entity.ReplaceTimer(entity.Timer().Seconds);
  entity.ReplaceTimerTimeLeft(entity.TimerTimeLeft().Seconds);
};

// -1 when the end has passed, by however much.
inline std::int64_t TimeLeft(std::int64_t end, std::int64_t now) {
  return std::max<std::int64_t>(end - now, -1);
}

template <class TContext, ITimerEntity TEntity = typename TContext::EntityType>
class ATimerInitializeSystem : public ecs::ReactiveSystemPooled<TEntity> {
 public:
  ATimerInitializeSystem(TContext& context, ITimeProvider& time)
      : ecs::ReactiveSystemPooled<TEntity>(context, {TContext::MatcherType::Timer.Added()}), _time(time) {}

 private:
  bool Filter(const TEntity& entity) override { return entity.HasTimer() && !entity.IsDestroyed(); }
  void Execute(TEntity& entity) override {
    entity.ReplaceTimerTimeLeft(TimeLeft(entity.Timer().Seconds, _time.NetworkTimeS().Value()));
  }

  ITimeProvider& _time;
};

template <class TContext, ITimerEntity TEntity = typename TContext::EntityType>
class ATimerReplacedSystem : public AServerTimeEverySecondExecuteSystem {
 public:
  ATimerReplacedSystem(TContext& context, ITimeProvider& time)
      : AServerTimeEverySecondExecuteSystem(time), _running(context.GetGroup(TContext::MatcherType::Timer)) {}

 private:
  void UpdateServerTime(std::int64_t serverTimeS) override {
    for (TEntity& entity : _running) {
      const std::int64_t left = TimeLeft(entity.Timer().Seconds, serverTimeS);
      if (left >= 0) {
        entity.ReplaceTimerTimeLeft(left);
        continue;
      }
      entity.RemoveTimer();
      if (entity.HasTimerTimeLeft()) entity.RemoveTimerTimeLeft();
    }
  }

  ecs::Group<TEntity> _running;
};

// Clocks are set back now and then: what a countdown has left would grow by as much.
template <class TContext, ITimerEntity TEntity = typename TContext::EntityType>
class ATimerLimitSystem : public ecs::ReactiveSystemPooled<TEntity> {
 public:
  explicit ATimerLimitSystem(TContext& context)
      : ecs::ReactiveSystemPooled<TEntity>(context, {TContext::MatcherType::TimerTimeLeft.Added()}) {}

 protected:
  // The most seconds that it can have left.
  virtual std::int64_t LimitOf(const TEntity& entity) const = 0;

 private:
  bool Filter(const TEntity& entity) override {
    return !entity.IsDestroyed() && entity.HasTimer() && entity.HasTimerTimeLeft();
  }
  void Execute(TEntity& entity) override {
    const std::int64_t excess = entity.TimerTimeLeft().Seconds - LimitOf(entity);
    if (excess > 0) entity.ReplaceTimer(entity.Timer().Seconds - excess);
  }
};

}  // namespace core
