#include "engine/ui/Stage.h"

#include <gtest/gtest.h>

#include <QtGui/qtestsupport_gui.h>
#include <QCoreApplication>
#include <QMouseEvent>
#include <QQuickItem>
#include <QTemporaryDir>
#include <fstream>

#include "engine/ui/Layer.h"
#include "tests/engine/ui/LongListView.h"

namespace engine {
void PrintTo(const Vector2& point, std::ostream* out) { *out << point.X << ", " << point.Y; }
}  // namespace engine

namespace {

class KittenView : public ui::View {
 public:
  using View::View;
};

class PetView : public ui::View {
 public:
  using View::View;
  ui::Text name{this, "name"};
  ui::Button pet{this, "pet"};
  ui::Object kittens{this, "kittens"};
};

class StageTest : public testing::Test {
 protected:
  void Mouse(QEvent::Type type, QPointF point, Qt::MouseButtons held = Qt::LeftButton) {
    QMouseEvent event(type, point, point, Qt::LeftButton, held, Qt::NoModifier);
    QCoreApplication::sendEvent(&_stage.Window(), &event);
  }
  // What one finger does while the others stay where they are.
  void Touch(QEventPoint::State state, int finger, QPointF point) {
    const auto at = [&](int id, QEventPoint::State does, QPointF place) {
      return QEventPoint(id, does, {}, _stage.Window().mapToGlobal(place));
    };
    _fingers.erase(finger);
    QList<QEventPoint> points;
    for (const auto& [id, place] : _fingers) points.append(at(id, QEventPoint::Stationary, place));
    points.append(at(finger, state, point));
    if (state != QEventPoint::Released) _fingers[finger] = point;
    static const QPointingDevice* const screen = QTest::createTouchDevice();
    qt_handleTouchEvent(&_stage.Window(), screen, points);
    QCoreApplication::processEvents();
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
  std::map<int, QPointF> _fingers;  // that are on the screen
};

TEST_F(StageTest, DrawsAViewWhenItIsShownAndPressesItsButton) {
  PetView view(&_stage.Root());
  view.SetActive(true);
  ASSERT_NE(view.Item(), nullptr);
  EXPECT_EQ(view.pet.ScreenPosition(), (engine::Vector2{50, 55}));

  int clicks = 0;
  const auto click = view.pet.OnClick([&] { ++clicks; });
  Mouse(QEvent::MouseButtonPress, {20, 40});
  Mouse(QEvent::MouseButtonRelease, {20, 40});
  Frames(1);
  EXPECT_TRUE(view.pet.IsPressed());
  Frames(1);
  EXPECT_FALSE(view.pet.IsPressed());
  EXPECT_EQ(clicks, 1);
}

TEST_F(StageTest, WhatIsDraggedIsLetGoInTheFrameOfTheRelease) {
  PetView view(&_stage.Root());
  view.SetActive(true);
  std::vector<double> ends;
  const auto end = view.pet.Pointer().EndDrag.Add(
      [&](const ui::PointerEvent& event) { ends.push_back(event.Position.X); });
  const auto begin = view.pet.Pointer().BeginDrag.Add([](const ui::PointerEvent&) {});
  const auto drag = [&] {
    Mouse(QEvent::MouseButtonPress, {20, 40});
    Frames(1);
    Mouse(QEvent::MouseMove, {60, 40});
    Frames(1);
  };
  drag();
  Mouse(QEvent::MouseMove, {90, 40});
  Mouse(QEvent::MouseButtonRelease, {91, 40});
  Frames(1);
  EXPECT_EQ(ends, std::vector<double>{91});
  drag();
  Mouse(QEvent::MouseMove, {92, 40}, Qt::NoButton);
  Frames(1);
  EXPECT_EQ(ends, (std::vector<double>{91, 92})) << "another window got the release";
}

TEST_F(StageTest, TheNewestFingerPlaysUnlessAnotherIsDragging) {
  constexpr auto Pressed = QEventPoint::Pressed, Moved = QEventPoint::Updated,
                 Released = QEventPoint::Released;
  const QPointF beside(190, 95), left(20, 40), right(80, 40);
  PetView view(&_stage.Root());
  view.SetActive(true);
  int clicks = 0;
  const auto click = view.pet.OnClick([&] { ++clicks; });

  Touch(Pressed, 1, beside);
  Frames(50);
  for (int tap = 0; tap < 2; ++tap) {
    Touch(Pressed, 2, left);
    Touch(Moved, 1, beside);
    Touch(Released, 2, left);
    Frames(20);
  }
  EXPECT_EQ(clicks, 2) << "a thumb rests on the edge";
  Touch(Released, 1, beside);

  Touch(Pressed, 1, left);
  Frames(1);
  Touch(Pressed, 2, right);
  Touch(Released, 1, left);
  Touch(Released, 2, right);
  Frames(20);
  EXPECT_EQ(clicks, 4) << "two thumbs tap by turns";

  Touch(Pressed, 1, left);
  Frames(50);
  Touch(Pressed, 2, beside);
  Frames(2);
  EXPECT_EQ(clicks, 4) << "a thumb that rests on a button presses nothing";
  Touch(Released, 2, beside);
  Touch(Released, 1, left);
  Frames(2);

  std::vector<double> ends;
  const auto begin = view.pet.Pointer().BeginDrag.Add([](const ui::PointerEvent&) {});
  const auto end = view.pet.Pointer().EndDrag.Add(
      [&](const ui::PointerEvent& event) { ends.push_back(event.Position.X); });
  Touch(Pressed, 1, left);
  Frames(1);
  Touch(Moved, 1, {60, 40});
  Frames(1);
  Touch(Pressed, 2, beside);
  Frames(2);
  Touch(Released, 2, beside);
  Touch(Moved, 1, {70, 40});
  Frames(2);
  EXPECT_TRUE(ends.empty()) << "the palm brushes the screen";
  Touch(Released, 1, {70, 40});
  Frames(1);
  EXPECT_EQ(ends, std::vector<double>{70});
  EXPECT_EQ(clicks, 4);
}

TEST_F(StageTest, TheSecondTapOfADoubleTapIsForWhatTheFirstOneHit) {
  PetView view(&_stage.Root());
  PetView covering(&_stage.Root());
  view.SetActive(true);
  int clicks = 0;
  const auto click = view.pet.OnClick([&] { ++clicks; });
  const auto coveringClick = covering.pet.OnClick([&] { ++clicks; });
  const auto tap = [&] {
    Mouse(QEvent::MouseButtonPress, {20, 40});
    Mouse(QEvent::MouseButtonRelease, {20, 40});
    Frames(2);
  };
  const auto clicksOfTwoTaps = [&](const auto& change, int framesBetween) {
    clicks = 0;
    tap();
    change();
    Frames(framesBetween);
    tap();
    Frames(20);
    return clicks;
  };
  EXPECT_EQ(clicksOfTwoTaps([] {}, 5), 2) << "nothing has changed";
  EXPECT_EQ(clicksOfTwoTaps([&] { view.pet.SetColor({1, 0, 0}); }, 5), 1);
  EXPECT_EQ(clicksOfTwoTaps([&] { view.pet.SetColor({0, 1, 0}); }, 20), 2) << "these are two taps";
  EXPECT_EQ(clicksOfTwoTaps([&] { covering.SetActive(true); }, 5), 1);

  covering.SetActive(false);
  clicks = 0;
  tap();
  covering.SetActive(true);
  for (int i = 0; i < 4; ++i) {
    Frames(10);
    tap();
  }
  EXPECT_EQ(clicks, 1) << "whoever goes on tapping hasn't seen it yet";
  Frames(20);
  tap();
  EXPECT_EQ(clicks, 2);
}

TEST_F(StageTest, LaysOutChildrenInTheirOrder) {
  PetView view(&_stage.Root());
  KittenView first(&view.kittens), second(&view.kittens);
  first.SetActive(true);
  view.SetActive(true);
  second.SetActive(true);
  EXPECT_EQ(first.ScreenPosition(), (engine::Vector2{140, 10}));
  EXPECT_EQ(second.ScreenPosition(), (engine::Vector2{140, 30}));
  second.SetSiblingIndex(0);
  EXPECT_EQ(second.ScreenPosition(), (engine::Vector2{140, 10}));
  second.SetActive(false);
  EXPECT_EQ(first.ScreenPosition(), (engine::Vector2{140, 10}));
}

TEST_F(StageTest, NothingReachesIntoTheBarsBesideAnUprightScreen) {
  _stage.Window().resize(800, 600);
  _stage.Window().show();
  QCoreApplication::processEvents();
  ui::Layer screen(_stage.Root(), "Screen", 0.5);
  PetView view(&screen);
  view.SetActive(true);
  view.Item()->setX(-50);  // the button is red from 200 to 300, the screen begins at 250
  const QImage picture = _stage.Window().grabWindow();
  EXPECT_EQ(picture.pixelColor(225, 55), QColor(Qt::white));
  EXPECT_EQ(picture.pixelColor(275, 55), QColor(Qt::red));
}

TEST_F(StageTest, APictureThatCantBeSavedLeavesTheFileAsItWas) {
  const QTemporaryDir folder;
  const std::filesystem::path notes = folder.filePath("notes.txt").toStdString();
  std::ofstream(notes) << "Feed the cats";
  EXPECT_FALSE(_stage.SavePicture(notes));
  EXPECT_EQ(std::filesystem::file_size(notes), 13u);
}

TEST_F(StageTest, AListGlidesOnAfterASwipe) {
  LongListView view(&_stage.Root());
  ui::AnyLongList& list = view.tiles;
  view.tiles.Show(1000, [](CellView&, int) {});
  view.SetActive(true);
  const auto glide = [&](int framesOfRest) {
    Mouse(QEvent::MouseButtonPress, {50, 300});
    Frames(1);
    for (double y = 280; y >= 180; y -= 20) {
      Mouse(QEvent::MouseMove, {50, y});
      Frames(1);
    }
    Frames(framesOfRest);
    Mouse(QEvent::MouseButtonRelease, {50, 180});
    Frames(1);
    const double released = list.Offset().Y;
    Frames(100);
    return list.Offset().Y - released;
  };
  EXPECT_GT(glide(0), 100);
  EXPECT_NEAR(glide(20), 0, 1) << "the finger had come to rest";
}

}  // namespace
