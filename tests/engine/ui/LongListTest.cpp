#include "tests/engine/ui/LongListView.h"

#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QMouseEvent>

#include "engine/ui/Stage.h"

namespace {

class LongListTest : public testing::Test {
 protected:
  void Show(ui::LongList<CellView>& list, int count) {
    list.Show(count, [this](CellView& cell, int index) {
      cell.number.Set(std::to_string(index));
      ++_fills;
    });
  }
  // The numbers shown, from top to bottom.
  static std::string Numbers(const ui::Node& list) {
    std::map<std::pair<double, double>, std::string> cells;
    for (const ui::Node* child : list.Children()) {
      const auto& cell = static_cast<const CellView&>(*child);
      if (!cell.IsActive()) continue;
      const engine::Vector2 place = cell.ScreenPosition();
      cells[{place.Y, place.X}] = cell.number.Value();
    }
    std::string numbers;
    for (const auto& [place, number] : cells) numbers += (numbers.empty() ? "" : " ") + number;
    return numbers;
  }

  engine::Subscription _errors = engine::Log::Listen([](const engine::LogEntry& entry) {
    if (entry.Type != engine::ELogType::Log) ADD_FAILURE() << entry.Text;
  });
  engine::ManualClock _clock;
  engine::FrameLoop _loop{_clock};
  ui::Stage _stage{_loop};
  LongListView _view{&_stage.Root()};
  int _fills = 0;
};

TEST_F(LongListTest, HasOnlyTheRowsThatAreSeen) {
  Show(_view.rows, 5000);
  EXPECT_EQ(_fills, 0) << "nothing is seen yet";
  _view.SetActive(true);
  EXPECT_EQ(Numbers(_view.rows), "0 1 2 3 4 5 6 7");
  _fills = 0;
  for (int offset = 0; offset < 200; offset += 5) _view.rows.ScrollTo({0, static_cast<double>(offset)});
  EXPECT_EQ(Numbers(_view.rows), "3 4 5 6 7 8 9 10 11");
  EXPECT_EQ(_fills, 4) << "a row that stays isn't filled again";
  _view.rows.ScrollTo(_view.rows.OffsetOf(4999));
  EXPECT_EQ(Numbers(_view.rows), "4992 4993 4994 4995 4996 4997 4998 4999");
  EXPECT_LE(_view.rows.Children().size(), 10u);

  Show(_view.rows, 2);
  EXPECT_EQ(Numbers(_view.rows), "0 1");
  Show(_view.rows, 0);
  EXPECT_EQ(Numbers(_view.rows), "");
}

TEST_F(LongListTest, FillsTheWidthWithCells) {
  int created = 0;
  _view.tiles.OnCreated([&](CellView&) { ++created; });
  Show(_view.tiles, 7);
  _view.SetActive(true);
  EXPECT_EQ(Numbers(_view.tiles), "0 1 2 3 4 5 6");
  EXPECT_EQ(created, 7);
  const auto x = [&](int cell) {
    return _view.tiles.Children()[static_cast<size_t>(cell)]->ScreenPosition().X;
  };
  EXPECT_EQ(x(2), x(0) + 2 * 90);
  EXPECT_EQ(x(3), x(0)) << "three cells of 80 and two gaps of 10 fit into 300";
}

TEST_F(LongListTest, TurnsPages) {
  Show(_view.pages, 3);
  _view.SetActive(true);
  EXPECT_EQ(Numbers(_view.pages), "0");

  const auto frames = [&](int count) {
    for (int i = 0; i < count; ++i) {
      _clock.Advance(0.02);
      QCoreApplication::sendPostedEvents();
      _loop.RunFrame();
    }
  };
  const auto push = [&](double from, double to) {
    const auto mouse = [&](QEvent::Type type, double x) {
      const QPointF point(x, 450);
      QMouseEvent event(type, point, point, Qt::LeftButton, Qt::LeftButton, Qt::NoModifier);
      QCoreApplication::sendEvent(&_stage.Window(), &event);
      frames(1);
    };
    mouse(QEvent::MouseButtonPress, from);
    for (int step = 1; step <= 5; ++step) mouse(QEvent::MouseMove, from + (to - from) * step / 5);
    mouse(QEvent::MouseButtonRelease, to);
    frames(30);
  };
  EXPECT_FALSE(_view.pages.IsTurning());
  push(200, 100);
  EXPECT_EQ(_view.pages.Page(), 1);
  EXPECT_EQ(Numbers(_view.pages), "1");
  push(100, 200);
  EXPECT_EQ(Numbers(_view.pages), "0");
  push(200, 180);
  EXPECT_EQ(Numbers(_view.pages), "0") << "too short";

  _view.pages.SetPage(7);
  frames(2);
  EXPECT_TRUE(_view.pages.IsTurning());
  frames(40);
  EXPECT_FALSE(_view.pages.IsTurning());
  EXPECT_EQ(Numbers(_view.pages), "2");
}

}  // namespace
