/*
 * Checks a worker that runs actions one after the other on a single thread of its own. Run hands
 * the result or the exception to its caller, while a posted action that fails leaves the others
 * alone. The end of the worker waits for all that was posted.
 */
#include "engine/Worker.h"

#include <gtest/gtest.h>

#include <QTimer>

namespace {

TEST(WorkerTest, RunsActionsInOrderOnItsOwnThreadAndFinishesThemBeforeItEnds) {
  std::vector<int> order;
  std::set<std::thread::id> threads;
  {
    engine::Worker worker;
    for (int i = 0; i < 100; ++i) {
      worker.Post([&, i] {
        order.push_back(i);
        threads.insert(std::this_thread::get_id());
        if (i == 50) throw std::runtime_error("an action that fails doesn't stop the others");
      });
    }
  }
  // Both containers can be read without a lock, because the worker has ended with the block above.
  ASSERT_EQ(order.size(), 100u);
  EXPECT_TRUE(std::is_sorted(order.begin(), order.end()));
  EXPECT_EQ(threads.size(), 1u);
  EXPECT_EQ(threads.count(std::this_thread::get_id()), 0u);
}

TEST(WorkerTest, HandsResultsAndExceptionsToWhoWaits) {
  engine::Worker worker;
  EXPECT_EQ(worker.Run([] { return 42; }), 42);
  EXPECT_THROW(worker.Run([] { throw std::out_of_range("far"); }), std::out_of_range);
}

TEST(WorkerTest, DeliversQtEventsAndDeletesWhatWasLeftForLater) {
  engine::Worker worker;
  std::promise<void> deleted;
  worker.Post([&] {
    // It takes an event loop on the worker's thread to fire this timer and then to carry out its
    // deleteLater.
    auto* timer = new QTimer;
    QObject::connect(timer, &QTimer::timeout, timer, &QObject::deleteLater);
    QObject::connect(timer, &QObject::destroyed, [&] { deleted.set_value(); });
    timer->start(0);
  });
  EXPECT_EQ(deleted.get_future().wait_for(std::chrono::seconds(5)), std::future_status::ready);
}

}  // namespace
