#include <malloc.h>

#include "app/MainBootstrap.h"
#include "benchmarks/Benchmark.h"
#include "ecs/EventSystems.h"
#include "ecs/ReactiveSystemPooled.h"
#include "features/cards/CardContext.h"

namespace {

using cards::CardEntity;
using cards::CardMatcher;

constexpr int Entities = 1000;

class LevelSystem : public ecs::ReactiveSystemPooled<CardEntity> {
 public:
  explicit LevelSystem(cards::CardContext& cards)
      : ReactiveSystemPooled(cards, {CardMatcher::Level.Added()}) {}
  std::int64_t Sum = 0;

 private:
  bool Filter(const CardEntity& card) override { return card.HasLevel() && !card.IsDestroyed(); }
  void Execute(CardEntity& card) override { Sum += card.Level().Value; }
};

class LevelView : public cards::ILevelAddedListener {
 public:
  void OnLevelAdded(CardEntity&, int value) override { Shown = value; }
  int Shown = 0;
};

void MakeCards(cards::CardContext& cards) {
  for (int id = 0; id < Entities; ++id) cards.CreateEntity().AddId(id).AddLevel(id);
}

// For each of as many entities as there are.
template <class TAction>
double NanosecondsEach(TAction action) {
  return SecondsPerCall(action, 10, 200) * 1e9 / Entities;
}

// The same by hand, for as many entities: the value is written, whoever listens is called, and the changed
// ones are gathered and gone through. Machines differ, but not by how much more a system takes.
double NanosecondsByHand() {
  struct Plain {
    int Level = 0;
    bool IsGathered = false;
  };
  std::vector<Plain> all(Entities);
  std::vector<Plain*> gathered;
  const std::function<void(Plain&)> listener = [&](Plain& plain) {
    if (!std::exchange(plain.IsGathered, true)) gathered.push_back(&plain);
  };
  int level = 0;
  std::int64_t sum = 0;
  const double nanoseconds = NanosecondsEach([&] {
    ++level;
    for (Plain& plain : all) {
      plain.Level = level;
      listener(plain);
    }
    for (Plain* plain : gathered) {
      plain->IsGathered = false;
      sum += plain->Level;
    }
    gathered.clear();
  });
  if (sum == 0) std::abort();
  return nanoseconds;
}

void Run() {
  const double byHand = NanosecondsByHand();
  cards::CardContext cards;
  LevelSystem system(cards);
  MakeCards(cards);
  const std::vector<CardEntity*> all = cards.GetGroup(CardMatcher::Level).Entities();
  int level = 0;
  const auto frame = [&] {
    ++level;
    for (CardEntity* card : all) card->ReplaceLevel(level);
    system.Update();
  };
  frame();
  Report("replace, collect, filter and execute, against the same by hand", NanosecondsEach(frame) / byHand, 7,
         "times");

  ecs::EventSystems events(cards);
  std::vector<LevelView> views(Entities);
  for (size_t i = 0; i < views.size(); ++i) all[i]->AddLevelAddedListener(views[i]);
  const auto frameWithEvents = [&] {
    frame();
    events.Update();
  };
  frameWithEvents();
  const std::uint64_t before = Allocations();
  const double withEvents = NanosecondsEach(frameWithEvents);
  const std::uint64_t allocated = Allocations() - before;
  Report("the same with event systems and a listener on each", withEvents, 40, "ns");
  Report("memory asked for by all frames after the first", static_cast<double>(allocated), 0, "times");

  int key = 0;
  std::int64_t found = 0;
  const double lookUp = NanosecondsEach([&] {
    for (int i = 0; i < Entities; ++i) {
      key = (key + 617) % Entities;
      found += cards.GetEntityWithId(key)->CreationIndex();
    }
  });
  Report("a look-up by key", lookUp, 10, "ns");

  std::vector<std::unique_ptr<ecs::System>> systems;
  std::vector<ecs::System*> order{&events, &system};
  while (order.size() < 1 + 175) {
    order.push_back(systems.emplace_back(std::make_unique<LevelSystem>(cards)).get());
  }
  app::MainBootstrap bootstrap({&cards}, order);
  const auto wholeFrame = [&] {
    bootstrap.Tick();
    bootstrap.LateTick();
  };
  wholeFrame();
  Report("a frame in which nothing changed, with 175 systems", SecondsPerCall(wholeFrame) * 1e6, 3, "µs");

  const auto reset = [&] {
    bootstrap.Reset();
    MakeCards(cards);
    wholeFrame();
  };
  for (int i = 0; i < 3; ++i) reset();
  const std::size_t bytes = mallinfo2().uordblks;
  for (int i = 0; i < 1000; ++i) reset();
  Report("memory gained by 1,000 resets", static_cast<double>(mallinfo2().uordblks - bytes), 0, "bytes");
  if (system.Sum + found == 0) std::abort();
}

const Benchmark entities("entities", Run);

}  // namespace
