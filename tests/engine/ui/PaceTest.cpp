#include "engine/ui/Pace.h"

#include <gtest/gtest.h>

#include <QCoreApplication>

#include "engine/Scope.h"
#include "engine/ui/Stage.h"

namespace {

TEST(PaceTest, RestsWhileNothingMoves) {
  engine::SystemClock clock;
  engine::FrameLoop loop(clock);
  ui::Stage stage(loop);
  stage.Window().show();
  engine::Scope scope("Pace", loop);
  engine::Lifecycle lifecycle;
  int frames = 0;
  const ui::Pace pace(stage.Window(), loop, lifecycle, [&] {
    loop.RunFrame();
    ++frames;
  });
  // An event loop would end at once when the window of an earlier test was the last one: Qt quits then.
  const auto wait = [](int milliseconds) {
    bool isOver = false;
    QTimer::singleShot(milliseconds, [&] { isOver = true; });
    while (!isOver) QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
  };
  wait(300);  // the first pictures
  frames = 0;
  wait(1000);
  EXPECT_GT(frames, 0);
  EXPECT_LE(frames, 10);

  // A frame sets the timer, as in the game. A busy machine may be late, but not each time.
  engine::Subscription timer;
  QElapsedTimer sinceSet;
  qint64 shortest = std::numeric_limits<qint64>::max();
  for (int tries = 0; tries < 5 && shortest >= 200; ++tries) {
    loop.PostToNextFrame([&] {
      sinceSet.start();
      timer =
          scope.Get<engine::Timers>().After(0.1, [&] { shortest = std::min(shortest, sinceSet.elapsed()); });
    });
    wait(500);
  }
  EXPECT_LT(shortest, 200);

  lifecycle.SetPaused(true);
  frames = 0;
  wait(200);
  EXPECT_EQ(frames, 0);
  lifecycle.SetPaused(false);
  wait(50);
  EXPECT_GT(frames, 0);
}

}  // namespace
