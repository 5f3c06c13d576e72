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

  bool hasRung = false;
  const auto timer = scope.Get<engine::Timers>().After(0.1, [&] { hasRung = true; });
  wait(200);
  EXPECT_TRUE(hasRung);

  lifecycle.SetPaused(true);
  frames = 0;
  wait(200);
  EXPECT_EQ(frames, 0);
  lifecycle.SetPaused(false);
  wait(50);
  EXPECT_GT(frames, 0);
}

}  // namespace
