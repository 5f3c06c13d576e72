/*
 * Tests conditions, pools, the reactive collection, events and the operator that reduces a stream
 * to one value. The helpers record what the tested code does to them: Answer counts how often it
 * is asked, CratePool counts creations and spawns, and the observer of SingleOperatorTest writes
 * to Log. The expectations thus cover the order and number of calls as well as the results.
 */
#include <gmock/gmock.h>

#include "core/Conditions.h"
#include "core/Event.h"
#include "core/Pools.h"
#include "core/ReactiveCollection.h"
#include "core/SingleOperator.h"

using testing::ElementsAre;

namespace {

struct Answer : core::ICondition<int> {
  explicit Answer(bool value) : Value(value) {}
  bool Satisfied(const int&) const override {
    ++Asked;
    return Value;
  }
  bool Value;
  mutable int Asked = 0;
};

struct Crate {
  int Uses = 0;
};
class CratePool : public core::SimpleMemoryPool<Crate> {
 public:
  using SimpleMemoryPool::SimpleMemoryPool;
  int Created = 0;

 protected:
  void OnCreated(Crate&) override { ++Created; }
  void OnSpawned(Crate& crate) override { ++crate.Uses; }
};

}  // namespace

TEST(ConditionsTest, AskOnlyUntilTheAnswerIsKnown) {
  const auto yes = std::make_shared<Answer>(true), no = std::make_shared<Answer>(false);
  const auto last = std::make_shared<Answer>(true);
  using List = core::Conditions<int>;
  // In each case the deciding answer stands before last: no settles AllOf and And, yes settles
  // AnyOf, NonOf and Or. Asking any further would raise last->Asked.
  EXPECT_FALSE(core::AllOfCondition<int>(List{yes, no, last}).Satisfied(1));
  EXPECT_TRUE(core::AnyOfCondition<int>(List{no, yes, last}).Satisfied(1));
  EXPECT_FALSE(core::NonOfCondition<int>(List{no, yes, last}).Satisfied(1));
  EXPECT_FALSE(core::AndCondition<int>(no, last).Satisfied(1));
  EXPECT_TRUE(core::OrCondition<int>(yes, last).Satisfied(1));
  EXPECT_EQ(last->Asked, 0);

  // An empty list satisfies AllOf but not AnyOf. The condition keeps the shared list itself, so an
  // entry added later changes its answer.
  const auto shared = std::make_shared<List>();
  const core::AllOfCondition<int> all(shared);
  EXPECT_TRUE(all.Satisfied(1));
  EXPECT_FALSE(core::AnyOfCondition<int>(shared).Satisfied(1));
  shared->push_back(no);
  EXPECT_FALSE(all.Satisfied(1));
}

TEST(PoolsTest, WhatCameBackLastGoesOutFirst) {
  CratePool pool(2);
  pool.Initialize();
  auto first = pool.Spawn(), second = pool.Spawn(), third = pool.Spawn();
  EXPECT_EQ(pool.Created, 3);
  const Crate* last = second.get();
  // The second crate goes back after the first, so it is the next to go out, and its Uses rises
  // from 1 to 2.
  pool.Despawn(std::move(first));
  pool.Despawn(std::move(second));
  second = pool.Spawn();
  EXPECT_EQ(second.get(), last);
  EXPECT_EQ(second->Uses, 2);
}

TEST(PoolsTest, AListComesBackEmptyWithItsMemory) {
  const int* memory = nullptr;
  {
    // Locals are destroyed in reverse order: other goes back first and list last, so the next
    // Obtain gets the memory of list. Swapping the two would break the check below.
    auto list = core::ListPool<int>::Obtain(), other = core::ListPool<int>::Obtain();
    list.Ref.assign(100, 1);
    other.Ref.assign(5, 2);
    memory = list.Ref.data();
  }
  auto list = core::ListPool<int>::Obtain();
  EXPECT_TRUE(list.Ref.empty());
  EXPECT_EQ(list.Ref.data(), memory);
  EXPECT_GE(list.Ref.capacity(), 100u);
}

TEST(ReactiveCollectionTest, RemovesAllThatMatchOneByOne) {
  core::ReactiveCollection<int> numbers;
  std::vector<int> added, removed, sizes;
  const auto additions = numbers.Added().Subscribe([&](int item) { added.push_back(item); });
  const auto removals = numbers.Removed().Subscribe([&](int item) { removed.push_back(item); });
  for (const int item : {2, 4, 5, 6}) numbers.Add(item);
  const auto isEven = [](int item) { return item % 2 == 0; };
  EXPECT_EQ(core::FindIndex(numbers, [](int item) { return item > 4; }), 2);
  EXPECT_EQ(core::Find(numbers, [](int item) { return item > 9; }), 0);
  // The callback runs while the item is still inside, so the sizes are 4, 3, 2 and not 3, 2, 1.
  EXPECT_EQ(core::RemoveAll(numbers, isEven, [&](int) { sizes.push_back(static_cast<int>(numbers.Size())); }),
            3);
  EXPECT_THAT(added, ElementsAre(2, 4, 5, 6));
  EXPECT_THAT(removed, ElementsAre(2, 4, 6));
  EXPECT_THAT(sizes, ElementsAre(4, 3, 2));
  EXPECT_THAT(std::vector<int>(numbers.begin(), numbers.end()), ElementsAre(5));
}

TEST(EventTest, AListenerSeesTheNewValueUntilItsModelEnds) {
  class Model : public core::ViewModel {
    void Initialize() override {}
  } model;
  core::Event<int> level;
  std::vector<int> seen;
  // The sum tells whether Value is already new during the call: 3 + 3 gives 6, while an old 0
  // would give 3. LateDispose ends what the model listens to, so 4 leaves no trace.
  model.Listen(level.Listen([&](int value) { seen.push_back(value + level.Value()); }));
  level.Set(3);
  model.LateDispose();
  level.Set(4);
  EXPECT_THAT(seen, ElementsAre(6));
}

class SingleOperatorTest : public testing::Test {
 protected:
  engine::Observer<int> Observer() {
    return {[this](int value) {
              Log.push_back(std::to_string(value));
              if (Next) Next();
            },
            [this](std::exception_ptr) { Log.push_back("error"); }, [this] { Log.push_back("end"); }};
  }
  std::vector<std::string> Log;
  std::function<void()> Next;
};

TEST_F(SingleOperatorTest, PassesOneValueAndEnds) {
  engine::Subject<int> source;
  // Sends 8 from inside the handler of 7, so the operator must stop taking values before it passes
  // one on.
  Next = [&] { source.OnNext(8); };
  const auto subscription = core::ToSingle(source).Subscribe(Observer());
  source.OnNext(7);
  source.OnNext(9);
  EXPECT_THAT(Log, ElementsAre("7", "end"));
  EXPECT_FALSE(subscription.IsActive());
}

TEST_F(SingleOperatorTest, TakesAValueThatIsThereAlready) {
  engine::Property<int> source(1);
  // A Property sends its current value on subscribing, so 1 is the single value and 2 comes too
  // late.
  const auto subscription = core::ToSingle(source).Subscribe(Observer());
  source.Set(2);
  EXPECT_THAT(Log, ElementsAre("1", "end"));
}

TEST_F(SingleOperatorTest, PassesAnErrorButNoEndWithoutAValue) {
  engine::Subject<int> source;
  const auto subscription = core::ToSingle(source).Subscribe(Observer());
  // An end without a value is held back and does not close the operator, so the error still comes
  // through. The error does close it, and 1 is dropped.
  source.OnCompleted();
  source.OnError(std::make_exception_ptr(1));
  source.OnNext(1);
  EXPECT_THAT(Log, ElementsAre("error"));
}
