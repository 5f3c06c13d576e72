#pragma once

#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QMouseEvent>

#include "engine/ui/Stage.h"
#include "tests/TouchScreen.h"

class PetView : public ui::View {
 public:
  using View::View;
  ui::Text name{this, "name"};
  ui::Button pet{this, "pet"};  // 100 x 50, at the left edge, 30 below the top
  ui::Object kittens{this, "kittens"};
};

// A screen on a clock of its own, the mouse and some fingers.
class StageTest : public testing::Test {
 protected:
  void Mouse(QEvent::Type type, QPointF point, Qt::MouseButtons held = Qt::LeftButton,
             Qt::MouseButton button = Qt::LeftButton) {
    QMouseEvent event(type, point, point, button, held, Qt::NoModifier);
    QCoreApplication::sendEvent(&_stage.Window(), &event);
  }
  void Touch(QEventPoint::State state, int finger, QPointF point) {
    _screen.Touch(_stage.Window(), state, finger, point);
  }
  void Frames(int count) {
    for (int i = 0; i < count; ++i) {
      _clock.Advance(0.02);
      QCoreApplication::sendPostedEvents();  // Qt's animations begin with one
      _loop.RunFrame();
    }
  }

  // Nothing in here may make the engine or a template complain.
  engine::Subscription _errors = engine::Log::Listen([](const engine::LogEntry& entry) {
    if (entry.Type != engine::ELogType::Log) ADD_FAILURE() << entry.Text;
  });
  engine::ManualClock _clock;
  engine::FrameLoop _loop{_clock};
  ui::Stage _stage{_loop};
  TouchScreen _screen;
};
