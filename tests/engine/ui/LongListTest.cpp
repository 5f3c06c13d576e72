/*
 * Tests a list that keeps cells just for what is on screen, laid out as rows, as tiles in columns
 * or as pages turned by a finger. A test gives the list a count and a filler through Show,
 * activates the view, then scrolls it or sends input, and compares what Numbers reads back from
 * the cells. Frames lets time pass between events, so the number of frames between two touches
 * decides how fast a push is. The waits after a push matter just as much: a few frames leave a
 * page still turning, thirty or more let it come to rest.
 */
#include "tests/engine/ui/LongListView.h"

#include <QQuickItem>
#include <QWheelEvent>

#include "tests/engine/ui/StageTest.h"

namespace {

class SheetView : public ui::View {
 public:
  using View::View;
  ui::LongList<CellView> rows{this, "rows"};
};

class LongListTest : public StageTest {
 protected:
  void Show(ui::LongList<CellView>& list, int count) {
    // The list runs this filler when a cell gets an index to show, not at once for the whole
    // count. _fills counts the runs, which tells a cell that merely moved from one that was filled
    // again.
    list.Show(count, [this](CellView& cell, int index) {
      cell.number.Set(std::to_string(index));
      ++_fills;
    });
  }
  // The numbers shown, from top to bottom.
  static std::string Numbers(const ui::Node& list) {
    // Cells are reused, so the order of the children says nothing about where they stand. The key
    // puts Y before X, which sorts them from top to bottom and then from left to right.
    std::map<std::pair<double, double>, std::string> cells;
    for (const ui::Node* child : list.Children()) {
      const auto& cell = static_cast<const CellView&>(*child);
      // A cell that isn't in use may still be a child and hold an old number.
      if (!cell.IsActive()) continue;
      const engine::Vector2 place = cell.ScreenPosition();
      cells[{place.Y, place.X}] = cell.number.Value();
    }
    std::string numbers;
    for (const auto& [place, number] : cells) numbers += (numbers.empty() ? "" : " ") + number;
    return numbers;
  }

  // With a mouse, and then with two fingers on a touchpad.
  void Wheel(QPointF point, QPoint way) {
    static const QPointingDevice touchpad("touchpad", 2, QInputDevice::DeviceType::TouchPad,
                                          QPointingDevice::PointerType::Finger,
                                          QInputDevice::Capability::Scroll, 2, 0);
    // One call sends four events, two from each device, with a frame after each of them.
    for (const QPointingDevice* device : {QPointingDevice::primaryPointingDevice(), &touchpad}) {
      for (int i = 0; i < 2; ++i) {
        QWheelEvent wheel(point, point, {}, way, {}, {}, Qt::NoScrollPhase, false,
                          Qt::MouseEventNotSynthesized, device);
        // The time of the event comes from the test's clock, in milliseconds, so that it agrees
        // with the frames.
        wheel.setTimestamp(static_cast<quint64>(_clock.Seconds() * 1000));
        QCoreApplication::sendEvent(&_stage.Window(), &wheel);
        Frames(1);
      }
    }
  }

  LongListView _view{&_stage.Root()};
  int _fills = 0;
};

TEST_F(LongListTest, HasOnlyTheRowsThatAreSeen) {
  Show(_view.rows, 5000);
  EXPECT_EQ(_fills, 0) << "nothing is seen yet";
  _view.SetActive(true);
  EXPECT_EQ(Numbers(_view.rows), "0 1 2 3 4 5 6 7");
  _fills = 0;
  // The last offset is 195. The list is 400 high and its cells 50, so it shows 195 / 50 = 3.9 to
  // 595 / 50 = 11.9, which is rows 3 to 11. Just 8, 9, 10 and 11 are new, hence four fills in
  // forty small steps.
  for (int offset = 0; offset < 200; offset += 5) _view.rows.ScrollTo({0, static_cast<double>(offset)});
  EXPECT_EQ(Numbers(_view.rows), "3 4 5 6 7 8 9 10 11");
  EXPECT_EQ(_fills, 4) << "a row that stays isn't filled again";
  // The furthest offset is 5000 * 50 - 400 = 249600, and 249600 / 50 = 4992 is the first row seen
  // there.
  _view.rows.ScrollTo(_view.rows.OffsetOf(4999));
  EXPECT_EQ(Numbers(_view.rows), "4992 4993 4994 4995 4996 4997 4998 4999");
  EXPECT_LE(_view.rows.Children().size(), 10u);

  // The list still stands at its far end here, so it must also come back to where the two rows
  // are.
  Show(_view.rows, 2);
  EXPECT_EQ(Numbers(_view.rows), "0 1");
  Show(_view.rows, 0);
  EXPECT_EQ(Numbers(_view.rows), "");
}

TEST_F(LongListTest, WhatLiesUnderAFingerStaysThereWhenTheListIsFilledAnew) {
  Show(_view.rows, 100);
  _view.SetActive(true);
  _view.rows.ScrollTo({0, 70});  // the first cell has become the last
  const auto places = [this] {
    std::map<const ui::Node*, double> found;
    for (const ui::Node* cell : _view.rows.Children()) found[cell] = cell->ScreenPosition().Y;
    return found;
  };
  // The map goes by node, not by number: the same cell objects must keep their places, or a finger
  // that holds one would lose it.
  const auto before = places();
  Show(_view.rows, 99);
  EXPECT_EQ(places(), before);
}

TEST_F(LongListTest, FillsTheWidthWithCells) {
  int created = 0;
  _view.tiles.OnCreated([&](CellView&) { ++created; });
  Show(_view.tiles, 7);
  _view.SetActive(true);
  EXPECT_EQ(Numbers(_view.tiles), "0 1 2 3 4 5 6");
  EXPECT_EQ(created, 7);
  // Taking children by index works here because nothing has scrolled, so no cell has been reused.
  const auto x = [&](int cell) {
    return _view.tiles.Children()[static_cast<size_t>(cell)]->ScreenPosition().X;
  };
  // A fourth cell in the row would need 4 * 80 + 3 * 10 = 350, so cell 3 begins the second row.
  EXPECT_EQ(x(2), x(0) + 2 * 90);
  EXPECT_EQ(x(3), x(0)) << "three cells of 80 and two gaps of 10 fit into 300";
}

TEST_F(LongListTest, TurnsPages) {
  Show(_view.pages, 3);
  _view.SetActive(true);
  EXPECT_EQ(Numbers(_view.pages), "0");

  const auto push = [&](double from, double to, int frames = 5) {
    Mouse(QEvent::MouseButtonPress, {from, 450});
    Frames(1);
    for (int step = 1; step <= frames; ++step) {
      Mouse(QEvent::MouseMove, {from + (to - from) * step / frames, 450});
      Frames(1);
    }
    Mouse(QEvent::MouseButtonRelease, {to, 450});
    Frames(30);
  };
  EXPECT_FALSE(_view.pages.IsTurning());
  push(200, 100);
  EXPECT_EQ(_view.pages.Page(), 1);
  EXPECT_EQ(Numbers(_view.pages), "1");
  push(100, 200);
  EXPECT_EQ(Numbers(_view.pages), "0");
  // This is 20 in five frames, 4 a frame; the next push is 30 in three, 10 a frame. Speed can turn
  // a page where the way alone is too short.
  push(200, 180);
  EXPECT_EQ(Numbers(_view.pages), "0") << "too short";
  push(200, 170, 3);
  EXPECT_EQ(Numbers(_view.pages), "1") << "quick enough";
  push(10, 290, 3);
  EXPECT_EQ(Numbers(_view.pages), "0");
  // On page 0 this wheel would lead towards page 1, so an offset of 0 shows that the wheel leaves
  // pages alone.
  Wheel({200, 450}, {-120, 0});
  Frames(2);
  EXPECT_EQ(_view.pages.Offset().X, 0);

  // There are three pages, so a page beyond the last ends on page 2.
  _view.pages.SetPage(7);
  Frames(2);
  EXPECT_TRUE(_view.pages.IsTurning());
  Frames(40);
  EXPECT_FALSE(_view.pages.IsTurning());
  EXPECT_EQ(Numbers(_view.pages), "2");
}

TEST_F(LongListTest, EachPushTurnsOnePageThoughTheLastOneStillTurns) {
  Show(_view.pages, 5);
  _view.SetActive(true);
  const auto push = [this](double way, int framesOfRest) {
    Touch(QEventPoint::Pressed, 1, {150, 450});
    Frames(3);
    // Taken after the press has had some frames, since the page may still be turning from the push
    // before. From here on the list may move no further than the finger does; with a way of 0 it
    // must stand still.
    const double before = _view.pages.Offset().X;
    for (int step = 1; step <= 5; ++step) {
      Touch(QEventPoint::Updated, 1, {150 + way * step / 5, 450});
      Frames(1);
      EXPECT_LE(std::abs(_view.pages.Offset().X - before), std::abs(way)) << "it jumps";
    }
    Frames(framesOfRest);
    Touch(QEventPoint::Released, 1, {150 + way, 450});
    // Too few frames for the turn to end, so that the next push catches the page on its way.
    Frames(4);
  };
  for (const int framesOfRest : {0, 20}) {
    for (int i = 0; i < 3; ++i) push(-100, framesOfRest);
    EXPECT_EQ(_view.pages.Page(), 3);
    push(100, framesOfRest);
    EXPECT_EQ(_view.pages.Page(), 2);
    push(0, framesOfRest);
    Frames(30);
    EXPECT_EQ(Numbers(_view.pages), "2") << "a tap stops no page half-way";
    _view.pages.SetPage(0);
    Frames(50);
  }
}

// As on a slow phone.
TEST_F(LongListTest, APushWithinOneFrameEndsOnAPage) {
  Show(_view.pages, 5);
  _view.SetActive(true);
  // The frames of rest before and after the one move. With none on either side it's a flick, and
  // even a way of 20 turns the page; with a rest on one side 20 falls back to page 2, while 60 and
  // 100 still turn.
  for (const auto& [restBefore, restAfter] : {std::pair{20, 0}, {0, 0}, {0, 20}}) {
    for (const double way : {20, 60, 100}) {
      SCOPED_TRACE(testing::Message() << way << " after " << restBefore << ", before " << restAfter);
      _view.pages.SetPage(2);
      Frames(50);
      Touch(QEventPoint::Pressed, 1, {150, 450});
      Frames(1 + restBefore);
      Touch(QEventPoint::Updated, 1, {150 - way, 450});
      Frames(restAfter);
      Touch(QEventPoint::Released, 1, {150 - way, 450});
      Frames(30);
      const bool isFlick = restBefore == 0 && restAfter == 0;
      EXPECT_EQ(Numbers(_view.pages), isFlick || way > 50 ? "3" : "2");
    }
  }
}

TEST_F(LongListTest, WhoFlicksBackStaysOnHisPage) {
  Show(_view.pages, 5);
  _view.SetActive(true);
  _view.pages.SetPage(2);
  Frames(50);
  // Each row goes left, towards page 3, and then back. The last one ends at 116, which is 84 from
  // the start and would be far enough to turn, but the finger was moving back when it let go.
  const std::vector<double> often{170, 140, 110, 80, 110, 140, 170}, seldom{62, 156},
      slower{170, 140, 110, 80, 95, 106, 112, 116};
  for (const auto& [frames, places] : {std::pair{1, often}, {3, seldom}, {1, slower}}) {
    Touch(QEventPoint::Pressed, 1, {200, 450});
    for (const double x : places) {
      Frames(frames);
      Touch(QEventPoint::Updated, 1, {x, 450});
    }
    Touch(QEventPoint::Released, 1, {places.back(), 450});
    Frames(30);
    EXPECT_EQ(Numbers(_view.pages), "2") << places.back();
  }
}

TEST_F(LongListTest, APushTurnsThePageThoughTheThumbRollsAtFirst) {
  Show(_view.pages, 5);
  _view.SetActive(true);
  Touch(QEventPoint::Pressed, 1, {150, 450});
  // The first move goes 10 upwards and not at all sideways. It must not settle the direction of
  // the whole gesture.
  for (const double x : {150, 120, 85, 50}) {
    Frames(1);
    Touch(QEventPoint::Updated, 1, {x, 440});
  }
  Frames(6);  // no flick
  Touch(QEventPoint::Released, 1, {50, 440});
  Frames(30);
  EXPECT_EQ(Numbers(_view.pages), "1");
}

TEST_F(LongListTest, AWheelScrollsNothingBehindAWindow) {
  _stage.Window().show();
  QCoreApplication::processEvents();
  Show(_view.rows, 100);
  _view.SetActive(true);
  _view.rows.Item()->setProperty("contentWidth", 1000);  // it scrolls sideways, too
  SheetView sheet(&_stage.Root());
  // Nine cells of 50 in a height of 400 leave 50 to scroll. The wheel soon reaches that end, and
  // what is left over must not go on to the list behind, nor may the sideways turns, which the
  // sheet has no use for.
  Show(sheet.rows, 9);
  sheet.SetActive(true);
  for (const QPoint way : {QPoint(0, -120), QPoint(-120, 0)}) Wheel({200, 200}, way);
  Frames(10);
  EXPECT_EQ(sheet.rows.Offset(), (engine::Vector2{0, 50})) << "its end";
  EXPECT_EQ(_view.rows.Offset(), engine::Vector2{});
  sheet.SetActive(false);
  // A sheet that is being closed is still drawn for a while, but the wheel already belongs to the
  // list behind it.
  Wheel({200, 200}, {0, -120});
  EXPECT_TRUE(sheet.Item()->isVisible());
  EXPECT_GT(_view.rows.Offset().Y, 0) << "the window is going";
}

TEST_F(LongListTest, AHiddenListAppearsOnItsPageThoughItsWidthHasChanged) {
  Show(_view.pages, 3);
  _view.SetActive(true);
  _view.pages.SetPage(2);
  Frames(50);
  _view.SetActive(false);
  // With pages as wide as the list, page 2 begins at 600 before and at 800 after. The old offset
  // would show parts of two pages.
  _view.pages.Item()->setWidth(400);
  _view.SetActive(true);
  Frames(2);
  EXPECT_EQ(Numbers(_view.pages), "2");
}

}  // namespace
