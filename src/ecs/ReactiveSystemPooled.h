#pragma once

#include <initializer_list>

#include "ecs/Collector.h"
#include "ecs/Context.h"
#include "ecs/System.h"
#include "engine/Log.h"

namespace ecs {

// The entities that one run of a system is about.
template <class TEntity>
class Batch {
 public:
  explicit Batch(const std::vector<Entity*>& entities) : _entities(entities) {}

  struct Iterator {
    Entity* const* Place;
    TEntity& operator*() const { return static_cast<TEntity&>(**Place); }
    void operator++() { ++Place; }
    bool operator==(const Iterator&) const = default;
  };
  Iterator begin() const { return {_entities.data()}; }
  Iterator end() const { return {_entities.data() + _entities.size()}; }
  int Count() const { return static_cast<int>(_entities.size()); }

 private:
  const std::vector<Entity*>& _entities;
};

// Once per frame it handles the entities that raised its triggers since the last time, each once:
//
//   class SkillTimerDisableSystem : public ecs::ReactiveSystemPooled<SkillEntity> {
//    public:
//     explicit SkillTimerDisableSystem(SkillContext& running)
//         : ReactiveSystemPooled(running, {SkillMatcher::Timer.Removed()}) {}
//
//    private:
//     bool Filter(const SkillEntity& skill) override { return !skill.IsDestroyed() && !skill.HasTimer(); }
//     void Execute(SkillEntity& skill) override { skill.IsApply(false); }
//   };
//
// What carries out commands has a base class of its own: features/progress/ACommandSystem.h.
template <class TEntity>
class ReactiveSystemPooled : public System {
 public:
  ReactiveSystemPooled(Context<TEntity>& context, std::initializer_list<Trigger<TEntity>> triggers)
      : _collector(context, std::vector<AnyTrigger>(triggers.begin(), triggers.end())) {}

  void Update() override {
    if (_collector.IsEmpty()) return;
    const Collector::Taken taken(_collector);
    _batch.clear();
    for (Entity* entity : taken.Entities()) {
      if (Filter(static_cast<const TEntity&>(*entity))) _batch.push_back(entity);
    }
    if (!_batch.empty()) Execute(Batch<TEntity>(_batch));
  }
  void Clear() override { _collector.Clear(); }

 protected:
  // Whether the entity still qualifies now that its turn has come. It may have been destroyed.
  virtual bool Filter(const TEntity& entity) = 0;

  // Override one of these two. With the first, an entity that fails doesn't cost the others their turn.
  virtual void Execute(TEntity& entity) { static_cast<void>(entity); }
  virtual void Execute(const Batch<TEntity>& entities) {
    for (TEntity& entity : entities) {
      engine::Guard(typeid(*this), [&] { Execute(entity); });
    }
  }

 private:
  Collector _collector;
  std::vector<Entity*> _batch;
};

}  // namespace ecs
