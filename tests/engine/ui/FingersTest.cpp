/*
 * Plays fingers and a mouse on a stage and checks what becomes of them: clicks, drags or
 * scrolling. Each gesture is a row of events with calls of Frames between them, and events without
 * one between them fall into the same frame. How many frames go by matters as much as the places,
 * since it tells a tap from a finger that rests. Fingers are told apart by the number given to
 * Touch. Handlers count what arrives, and stay subscribed as long as the variables that hold them.
 */
#include "tests/engine/ui/LongListView.h"
#include "tests/engine/ui/StageTest.h"

namespace {

constexpr auto Pressed = QEventPoint::Pressed, Moved = QEventPoint::Updated, Released = QEventPoint::Released;

class FingersTest : public StageTest {
 protected:
  // One finger comes down, slides over the screen, and lifts.
  void Slide(QPointF from, QPointF way) {
    Touch(Pressed, 1, from);
    Frames(1);
    // Four equal steps with a frame after each, so a way of 40 goes by 10 per frame.
    for (int step = 1; step <= 4; ++step) {
      Touch(Moved, 1, from + way * step / 4);
      Frames(1);
    }
    Touch(Released, 1, from + way);
    Frames(1);
  }
  // The first tile of the third row lies from 0, 120 to 80, 170.
  void Fill(ui::LongList<CellView>& tiles) {
    // This comes before Show, so that no tile can be made without its click handler.
    tiles.OnCreated([this](CellView& tile) { _clicks.push_back(tile.OnClick([this] { ++_taps; })); });
    tiles.Show(1000, [](CellView&, int) {});
  }

  int _taps = 0;
  std::vector<engine::Subscription> _clicks;
};

TEST_F(FingersTest, WhatIsDraggedIsLetGoInTheFrameOfTheRelease) {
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
  // The last move and the release fall into one frame. The drag has to end in that frame, and at
  // 91, where the button was released, not at 90.
  Mouse(QEvent::MouseMove, {90, 40});
  Mouse(QEvent::MouseButtonRelease, {91, 40});
  Frames(1);
  EXPECT_EQ(ends, std::vector<double>{91});
  drag();
  // A move with no button held means that the release went elsewhere. The drag ends here, at 92,
  // or it would stick to the mouse.
  Mouse(QEvent::MouseMove, {92, 40}, Qt::NoButton);
  Frames(1);
  EXPECT_EQ(ends, (std::vector<double>{91, 92})) << "another window got the release";
}

TEST_F(FingersTest, OneFingerPlaysAtATimeAndNoneThatRests) {
  const QPointF beside(190, 95), left(20, 40), right(80, 40);
  PetView view(&_stage.Root());
  view.SetActive(true);
  int clicks = 0;
  const auto click = view.pet.OnClick([&] { ++clicks; });

  Touch(Pressed, 1, beside);
  Frames(50);
  for (int tap = 0; tap < 2; ++tap) {
    Touch(Pressed, 2, left);
    // A resting finger may still report moves that lead nowhere. They must not take the turn from
    // the finger that is tapping.
    Touch(Moved, 1, beside);
    Touch(Released, 2, left);
    Frames(20);
  }
  EXPECT_EQ(clicks, 2) << "a thumb rests on the edge";
  Touch(Released, 1, beside);

  Touch(Pressed, 1, left);
  Frames(1);
  // The second thumb comes down before the first has lifted, and both lift within the same frame.
  // Each is a tap of its own, which makes 2 + 2.
  Touch(Pressed, 2, right);
  Touch(Released, 1, left);
  Touch(Released, 2, right);
  Frames(20);
  EXPECT_EQ(clicks, 4) << "two thumbs tap by turns";

  Touch(Pressed, 1, left);
  // It is the time that makes the difference: the thumb above had been down for one frame when the
  // other came and still clicked, this one for 50 and doesn't.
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
  // The drag belongs to the finger that began it. The second one may come and go without ending
  // it, and it ends at 70, where the first one lifts. It isn't a click either.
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

TEST_F(FingersTest, FastThumbsTrembleAndEachOfTheirTapsCounts) {
  const QPointF places[] = {{20, 40}, {80, 40}}, trembling(0, 12);
  PetView view(&_stage.Root());
  view.SetActive(true);
  int clicks = 0;
  const auto click = view.pet.OnClick([&] { ++clicks; });
  for (int tap = 0; tap < 10; ++tap) {
    // Press, trembling and release all come within one frame. Looking only at which fingers are
    // down when a frame begins would miss the whole tap.
    Touch(Pressed, 1, places[0]);
    Touch(Moved, 1, places[0] + trembling);
    Touch(Released, 1, places[0] + trembling);
    Frames(1);
  }
  Frames(1);
  EXPECT_EQ(clicks, 10) << "one thumb, and a phone that is slower than he";

  Touch(Pressed, 1, places[0]);
  for (int tap = 1; tap <= 10; ++tap) {
    // The finger that comes down is 1 + next, and the one that trembles and lifts is 2 - next. In
    // the first round finger 2 presses on the right while finger 1 leaves the left, and the second
    // round is the other way about. The press before the loop and those of rounds 1 to 9 are
    // released in it, which makes ten clicks; the last one stays down.
    const int next = tap % 2;
    Touch(Moved, 2 - next, places[1 - next] + trembling);
    Touch(Pressed, 1 + next, places[next]);
    Frames(2);
    Touch(Released, 2 - next, places[1 - next] + trembling);
    Frames(2);
  }
  EXPECT_EQ(clicks, 20) << "two thumbs, of which one is always down";
}

TEST_F(FingersTest, BothHandsDragByTurns) {
  const QPointF left(20, 40), right(80, 40);
  PetView view(&_stage.Root());
  view.SetActive(true);
  int clicks = 0, drags = 0;
  const auto click = view.pet.OnClick([&] { ++clicks; });
  const auto begin = view.pet.Pointer().BeginDrag.Add([&](const ui::PointerEvent&) { ++drags; });
  const auto drag = [&](int finger, QPointF from) {
    Touch(Moved, finger, from + QPointF(0, 20));
    Frames(2);
  };
  Touch(Pressed, 1, left);
  Frames(1);
  // While both are down, the first finger keeps its right to drag, and the moves of the second
  // only count once the first has lifted.
  Touch(Pressed, 2, right);
  Frames(1);
  drag(1, left);
  EXPECT_EQ(drags, 1) << "the first one is still there";
  drag(2, right);
  EXPECT_EQ(drags, 1);
  Touch(Released, 1, left);
  Frames(3);
  EXPECT_EQ(drags, 2) << "the other one has waited for its turn";

  // Finger 1 comes down while finger 2 is still dragging, and lifts without having moved. That
  // must not become a click.
  Touch(Pressed, 1, left);
  Frames(1);
  Touch(Released, 2, right);
  Frames(3);
  Touch(Released, 1, left);
  Frames(3);
  EXPECT_EQ(clicks, 0) << "it may be a palm, or half of a pinch";

  Touch(Pressed, 1, left);
  Frames(1);
  drag(1, left);
  // Finger 2 comes down during a drag and then only lies there. Once the drag is over, it must not
  // keep finger 1 from tapping beside it.
  Touch(Pressed, 2, right);
  Frames(1);
  Touch(Released, 1, left);
  Frames(3);
  for (int tap = 1; tap < 4; ++tap) {
    Touch(Pressed, 1, left);
    Touch(Released, 1, left);
    Frames(20);
    EXPECT_EQ(clicks, tap) << "it rests there";
  }
}

TEST_F(FingersTest, TheSecondTapOfADoubleTapIsForWhatTheFirstOneHit) {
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
  // Taps twice and changes something on the screen in between. The result is 2 if both taps count,
  // and 1 if the second was in vain because it came too soon to be meant for what now lies there.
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
  // Half a second passes on the clock, but hardly a frame is shown in it. Time alone doesn't count
  // as having seen the window, so the second tap is still in vain.
  const auto showSlowly = [&] {
    covering.SetActive(true);
    _clock.Advance(0.5);
  };
  EXPECT_EQ(clicksOfTwoTaps(showSlowly, 1), 1);

  covering.SetActive(false);
  clicks = 0;
  tap();
  covering.SetActive(true);
  // These taps follow each other by 10 + 2 frames. Above, a pause of 20 frames was enough, but
  // here four taps in a row are in vain, and only the one after them counts. Tapping on makes the
  // wait longer, yet not endless.
  for (int i = 0; i < 4; ++i) {
    Frames(10);
    tap();
  }
  EXPECT_EQ(clicks, 1) << "whoever goes on tapping hasn't seen it yet";
  Frames(10);
  tap();
  EXPECT_EQ(clicks, 2) << "by now he has";

  covering.SetActive(false);
  Frames(20);
  clicks = 0;
  // Here a tap comes each 5 + 12 = 17 frames. The first one hits the pet, then the window covers
  // it, the second is in vain, and the third already counts for the window.
  for (int i = 0; i < 3; ++i) {
    Mouse(QEvent::MouseButtonPress, {20, 40});
    Frames(5);
    Mouse(QEvent::MouseButtonRelease, {20, 40});
    Frames(12);
    covering.SetActive(true);
  }
  EXPECT_EQ(clicks, 2) << "three times a second, one tap is in vain";
}

TEST_F(FingersTest, OnlyTheLeftMouseButtonPlays) {
  PetView view(&_stage.Root());
  view.SetActive(true);
  int clicks = 0;
  const auto click = view.pet.OnClick([&] { ++clicks; });
  // With a press, the buttons that are held include the new one; with its release they no longer
  // do. So others stands alone in the second event.
  const auto press = [&](Qt::MouseButton button, Qt::MouseButtons others = {}) {
    Mouse(QEvent::MouseButtonPress, {20, 40}, others | button, button);
    Frames(2);
    Mouse(QEvent::MouseButtonRelease, {20, 40}, others, button);
    Frames(2);
  };
  for (const Qt::MouseButton button : {Qt::RightButton, Qt::MiddleButton, Qt::BackButton}) press(button);
  EXPECT_EQ(clicks, 0);
  Mouse(QEvent::MouseButtonPress, {20, 40});
  Frames(1);
  // A whole right click while the left button stays down. Its release must not be taken for that
  // of the left button, which alone completes the click.
  press(Qt::RightButton, Qt::LeftButton);
  EXPECT_TRUE(view.pet.IsPressed());
  Mouse(QEvent::MouseButtonRelease, {20, 40}, Qt::NoButton);
  Frames(2);
  EXPECT_EQ(clicks, 1);
}

TEST_F(FingersTest, ATapIsForWhatLayUnderTheFingerWhenItCameDown) {
  PetView view(&_stage.Root());
  PetView window(&_stage.Root());
  view.SetActive(true);
  std::string clicks;
  const auto click = view.pet.OnClick([&] {
    clicks += "view ";
    window.SetActive(true);
  });
  const auto windowClick = window.pet.OnClick([&] { clicks += "window "; });
  Touch(Pressed, 1, {20, 40});
  Frames(1);
  // Both fingers come down on the pet. The click of the first opens the window over it, so the
  // second lifts above something it has never pressed. It clicks neither the window nor the pet
  // beneath.
  Touch(Pressed, 2, {80, 40});
  Frames(2);
  Touch(Released, 1, {20, 40});
  Frames(20);
  Touch(Released, 2, {80, 40});
  Frames(20);
  EXPECT_EQ(clicks, "view ");

  window.SetActive(false);
  Touch(Pressed, 1, {20, 40});
  Frames(2);
  view.pet.SetColor({1, 0, 0});
  Touch(Released, 1, {20, 40});
  Frames(2);
  EXPECT_EQ(clicks, "view ") << "what was free may cost something by now";

  Touch(Pressed, 1, {20, 40});
  Frames(2);
  // Moving is no change of the kind above: the view slides by 100 from under the finger, and the
  // tap still counts for the pet that it came down on.
  view.SetPosition(view.ScreenPosition() + engine::Vector2{100, 0});
  Touch(Released, 1, {20, 40});
  Frames(2);
  EXPECT_EQ(clicks, "view view ") << "it flies past";
}

TEST_F(FingersTest, OnlyWhatCanBeDraggedAndIsStillSeenIsDragged) {
  PetView view(&_stage.Root());
  PetView window(&_stage.Root());
  view.SetActive(true);
  window.pet.SetHitTarget(true);
  bool canDrag = false;
  int drags = 0, clicks = 0;
  view.pet.Pointer().CanDrag = [&] { return canDrag; };
  const auto begin = view.pet.Pointer().BeginDrag.Add([&](const ui::PointerEvent&) { ++drags; });
  const auto click = view.pet.OnClick([&] { ++clicks; });
  // The same slide comes twice. While CanDrag says no, it remains a tap; after that it is a drag,
  // and the clicks stay at 1.
  Slide({20, 40}, {20, 0});
  EXPECT_EQ(clicks, 1);
  canDrag = true;
  Slide({20, 40}, {20, 0});
  EXPECT_EQ(drags, 1);
  const auto dragsAfter = [&](const std::function<void()>& change) {
    drags = 0;
    Touch(Pressed, 1, {20, 40});
    Frames(1);
    // The change falls between the press and the first move. So what counts is whether the pet can
    // be dragged, and isn't covered, when the drag would begin, not when the finger came down.
    change();
    Touch(Moved, 1, {60, 40});
    Frames(1);
    Touch(Released, 1, {60, 40});
    Frames(1);
    return drags;
  };
  EXPECT_EQ(dragsAfter([&] { canDrag = false; }), 0);
  canDrag = true;
  EXPECT_EQ(dragsAfter([&] { window.SetActive(true); }), 0);
  EXPECT_EQ(clicks, 1);
}

TEST_F(FingersTest, ATapMayTremble) {
  LongListView view(&_stage.Root());
  Fill(view.tiles);
  view.SetActive(true);
  struct Case {
    const char* What;
    QPointF From, Way;
    int Taps;
  };
  // The tile ends at 80 to the right and at 170 below. A way from 168 to 177 leaves it by a little
  // and is still a tap. Sideways, 20 + 25 stays inside and counts, while 60 + 25 = 85 doesn't. A
  // way of 40 is too long though it ends inside, and 12 upwards already scrolls.
  for (const Case& tap : {Case{"trembles", {40, 145}, {7, -7}, 1},
                          {"lifts beside the tile that it hit", {40, 168}, {0, 9}, 1},
                          {"slides where the list can't scroll", {20, 145}, {25, 0}, 1},
                          {"slides beside the tile", {60, 145}, {25, 0}, 0},
                          {"swipes", {20, 145}, {40, 0}, 0},
                          {"scrolls", {40, 145}, {0, -12}, 0}}) {
    _taps = 0;
    // Each case starts from the top, and the 100 frames after it let the list come to rest, since
    // a tap on a gliding list only stops it.
    view.tiles.ScrollTo(engine::Vector2{});
    Slide(tap.From, tap.Way);
    Frames(100);
    EXPECT_EQ(_taps, tap.Taps) << tap.What;
  }
}

TEST_F(FingersTest, TwoFingersScrollNoFurtherThanOne) {
  LongListView view(&_stage.Root());
  Fill(view.tiles);
  view.SetActive(true);
  for (int finger = 1; finger <= 2; ++finger) Touch(Pressed, finger, {finger * 90.0, 345});
  for (int y = 325; y >= 145; y -= 20) {
    for (int finger = 1; finger <= 2; ++finger) Touch(Moved, finger, {finger * 90.0, static_cast<double>(y)});
    Frames(1);
  }
  Frames(10);
  const double offset = view.tiles.Offset().Y;
  EXPECT_GT(offset, 100);
  // Both fingers have rested for 10 frames. Lifting one after the other must neither make the list
  // jump to the one that is left nor let it glide on.
  Touch(Released, 1, {90, 145});
  Frames(5);
  Touch(Released, 2, {180, 145});
  Frames(50);
  EXPECT_NEAR(view.tiles.Offset().Y, offset, 1);
  EXPECT_EQ(_taps, 0);
}

TEST_F(FingersTest, WhoRestsOnAListScrollsOnThoughAPalmHasBrushedTheScreen) {
  LongListView view(&_stage.Root());
  Fill(view.tiles);
  view.SetActive(true);
  const auto scroll = [&](int from, int to) {
    for (int y = from; y >= to; y -= 20) {
      Touch(Moved, 1, {50, static_cast<double>(y)});
      Frames(1);
    }
  };
  Touch(Pressed, 1, {50, 300});
  Frames(1);
  scroll(280, 240);
  Touch(Pressed, 2, {190, 345});
  Touch(Released, 2, {190, 345});
  Frames(50);
  const double before = view.tiles.Offset().Y;
  // From 240 to 140 are five steps of 20, and the list has to follow the whole 100. If the finger
  // had to start its scrolling afresh after the palm, a part of that way would be lost.
  scroll(220, 140);
  EXPECT_NEAR(view.tiles.Offset().Y, before + 100, 1);
}

TEST_F(FingersTest, AThumbThatRestsLeavesTheOtherHandItsTaps) {
  const auto tapsBeside = [this](QPointF from, QPointF way, QPointF tapped) {
    _taps = 0;
    Touch(Pressed, 1, from);
    Frames(1);
    for (int step = 1; step <= 4; ++step) {
      Touch(Moved, 1, from + way * step / 4);
      Frames(1);
    }
    // After its way finger 1 lies still but doesn't lift, so its scroll or drag has had no
    // release. All the same the three taps of finger 2 must count, and the release of finger 1 at
    // the end must not add a fourth.
    Frames(50);
    for (int i = 0; i < 3; ++i) {
      Touch(Pressed, 2, tapped);
      Frames(3);
      Touch(Released, 2, tapped);
      Frames(20);
    }
    Touch(Released, 1, from + way);
    Frames(50);
    return _taps;
  };
  LongListView list(&_stage.Root());
  Fill(list.tiles);
  list.SetActive(true);
  EXPECT_EQ(tapsBeside({40, 300}, {0, -60}, {220, 165}), 3) << "it has scrolled";
  list.SetActive(false);

  PetView view(&_stage.Root());
  view.SetActive(true);
  const auto begin = view.pet.Pointer().BeginDrag.Add([](const ui::PointerEvent&) {});
  const auto click = view.pet.OnClick([this] { ++_taps; });
  EXPECT_EQ(tapsBeside({20, 40}, {0, 25}, {80, 40}), 3) << "it has shifted, which drags";
}

TEST_F(FingersTest, AListGlidesOnAfterASwipeAndATapOnlyStopsIt) {
  LongListView view(&_stage.Root());
  ui::AnyLongList& list = view.tiles;
  Fill(view.tiles);
  view.SetActive(true);
  const auto swipe = [&](int framesOfRest) {
    Mouse(QEvent::MouseButtonPress, {50, 300});
    Frames(1);
    for (double y = 280; y >= 180; y -= 20) {
      Mouse(QEvent::MouseMove, {50, y});
      Frames(1);
    }
    // Without rest the finger leaves at the speed of its last moves, and the list glides on by
    // more than 100. After 20 frames of rest no speed is left, and the list stays where it was let
    // go.
    Frames(framesOfRest);
    Mouse(QEvent::MouseButtonRelease, {50, 180});
    Frames(1);
    return list.Offset().Y;
  };
  const double released = swipe(0);
  Frames(100);
  EXPECT_GT(list.Offset().Y, released + 100);
  const double rested = swipe(20);
  Frames(100);
  EXPECT_NEAR(list.Offset().Y, rested, 1) << "the finger had come to rest";

  swipe(0);
  Frames(5);
  const double stopped = list.Offset().Y;
  // The first of two equal taps meets the list while it glides and is used up by stopping it. The
  // second finds it at rest and reaches the tile. Both shift by 2, which is little enough for a
  // tap.
  Slide({40, 145}, {2, 0});
  EXPECT_EQ(_taps, 0);
  Frames(5);
  EXPECT_NEAR(list.Offset().Y, stopped, 1);
  Slide({40, 145}, {2, 0});
  EXPECT_EQ(_taps, 1);
}

}  // namespace
