#include "engine/ui/Pace.h"

#include <gtest/gtest.h>

#include <QEventLoop>

#include "engine/ui/Stage.h"

namespace {

TEST(PaceTest, RestsWhileNothingMoves) {
  engine::SystemClock clock;
  engine::FrameLoop loop(clock);
  ui::Stage stage(loop);
  stage.Window().show();
  int frames = 0;
  const ui::Pace pace(stage.Window(), [&] {
    loop.RunFrame();
    ++frames;
  });
  const auto wait = [](int milliseconds) {
    QEventLoop events;
    QTimer::singleShot(milliseconds, &events, &QEventLoop::quit);
    events.exec();
  };
  wait(300);  // the first pictures
  frames = 0;
  wait(1000);
  EXPECT_GT(frames, 0);
  EXPECT_LE(frames, 25);
}

}  // namespace
