/*
 * Plays the board through the user interface: the tests press, move and release at the screen
 * places of named nodes and mostly read the result back from what is shown. Fill prepares the
 * hangars through the services, the driver carries out the touches and lets time pass, and
 * ExpectQuiet waits until nothing moves before Board is compared. Fill adds to what already stands
 * there and clears nothing, so a test that plays several rounds builds on the board the round
 * before has left. Signals, game state and commands are used directly where a finger couldn't
 * cause the event.
 */
#include <gmock/gmock.h>

#include <QMouseEvent>
#include <QQuickItem>

#include "core/ISettingsService.h"
#include "features/board/BoardEntities.h"
#include "features/board/IBoxService.h"
#include "features/board/IHangarOfferButton.h"
#include "features/board/IHangarVisualService.h"
#include "features/board/IHangarsService.h"
#include "features/board/IItemService.h"
#include "features/board/view/HangarsFieldView.h"
#include "features/profile/PlayerProfileContext.h"
#include "features/progress/CommandContext.h"
#include "features/tutorial/TutorialSignals.h"
#include "tests/EveryPhone.h"
#include "ui/CustomUiMapperManager.h"
#include "ui/IUiFilterService.h"
#include "ui/WindowNames.h"
#include "ui/WindowsController.h"

namespace {

using testing::ElementsAre;

// The board as the player sees and touches it. Boards are written as what stands in the hangars, in their
// order: a cat's level, 0 for a free hangar, Box for a box.
class BoardPlayTest : public testing::Test {
 protected:
  static constexpr int Box = -1;

  BoardPlayTest() { _game.Allow("Too low level for save"); }

  // No box comes in between.
  void Fill(const std::vector<int>& board, int bestLevel = 10) {
    _game.Get<core::ISettingsService>().GetSetting().DropBoxes = false;
    // A merge into a level above the best one opens the window for a new cat. The default of 10
    // keeps that window away from tests with low cats; the test of that window passes the level of
    // the cats themselves.
    _game.Get<profile::PlayerProfileContext>().ReplaceMaxUnitLevel(bestLevel);
    auto& hangars = _game.Get<board::IHangarsService>();
    auto& items = _game.Get<board::IItemService>();
    while (Hangars().size() < board.size()) hangars.CreateHangar(board::EHangarType::Common);
    // A 0 is skipped, it doesn't empty the hangar: filling {0, 0, 3, 3, 0} over 3, 6, 0, 0, 1
    // gives 3, 6, 3, 3, 1.
    for (size_t i = 0; i < board.size(); ++i) {
      if (board[i] == 0) continue;
      hangars.Occupy(
          *Hangars()[i],
          board[i] == Box ? items.CreateBox(1, board::EBoxType::Simple) : items.CreateUnitByLevel(board[i]),
          board::EItemAdditionType::None);
    }
    // Board and the places of the touches come from the view, which needs some frames to show the
    // new items.
    _game.Wait(0.1);
  }
  std::vector<board::HangarEntity*> Hangars() {
    return board::InOrder(board::GetDefaultHangarGroup(_game.Get<board::HangarContext>()));
  }
  // The index runs in the same order as Hangars(), so Hangar(5) is the view of Hangars()[5].
  static std::string Hangar(int index) { return "HangarItemView#" + std::to_string(index); }

  // Reads the board from the nodes on the screen, not from the entities. A hangar with a level
  // text holds a cat of that level, one with just an item view holds a box, and one with neither
  // is free. The level is asked for first, so that an item view counts as a box only where no
  // level is shown.
  std::vector<int> Board() {
    const std::vector<ui::Node*> items = _game.FindAll("GameItemView");
    const std::vector<ui::Node*> levels = _game.FindAll("HangarItemView.levelText");
    // Compares the direct parent only: a level text or an item view that is moved deeper into the
    // hangar's tree would no longer be found, and its hangar would read as a box or as free.
    const auto has = [](const std::vector<ui::Node*>& parts, const ui::Node* hangar) {
      return std::find_if(parts.begin(), parts.end(),
                          [hangar](const ui::Node* part) { return part->Parent() == hangar; });
    };
    std::vector<int> board;
    for (const ui::Node* hangar : _game.FindAll("HangarItemView")) {
      const auto level = has(levels, hangar);
      board.push_back(level != levels.end()               ? std::stoi(static_cast<ui::Text*>(*level)->Value())
                      : has(items, hangar) != items.end() ? Box
                                                          : 0);
    }
    return board;
  }
  // What shows only while something goes on.
  void ExpectQuiet() {
    // This second is also the callers' wait for the end of their animations, so a Board read
    // afterwards shows a board at rest.
    _game.Wait(1);
    for (const char* passing : {"HangarItemView.border", "HangarItemView.light", "HiddenItemImagesView",
                                "DragableHangarView.unit", "trashbin"}) {
      EXPECT_FALSE(_game.Sees(passing)) << passing;
    }
  }

  // Windows open and close by signals on the bus of this context, which lets a test do it without
  // a tap while a finger is already down.
  engine::SignalBus& Bus() { return _game.Game().Scenes().FindContext("GameContext")->Signals(); }

  GameDriver _game;
};

// The cat from hangar 0 is dropped on its equal in hangar 3: the first becomes free and the other
// holds a 2. The third cat of level 1 glows as well but stays as it is.
TEST_F(BoardPlayTest, EqualCatsGlowAndMergeWhereTheDraggedOneIsDropped) {
  Fill({1, 1, 2, 1});
  const engine::Vector2 from = _game.Place(Hangar(0)), to = _game.Place(Hangar(3));
  _game.Press(from);
  _game.Move((from + to) * 0.5);
  // No Wait stands between the move and this check, so a picture that trails behind the finger
  // fails.
  EXPECT_EQ(_game.Place("DragableHangarView.unit"), (from + to) * 0.5) << "in the same frame";
  _game.Move(to);
  // The three are the hangars of level 1, including the one the dragged cat comes from; the 2 has
  // no border.
  EXPECT_EQ(_game.FindAll("HangarItemView.border").size(), 3u);
  _game.Release(to);
  EXPECT_TRUE(_game.Sees("HiddenItemImagesView")) << "in the frame of the release";
  ExpectQuiet();
  EXPECT_THAT(Board(), ElementsAre(0, 1, 2, 2, 0));
}

// Six entries make one hangar more than a new game shows, so the names are also checked for a
// hangar that was added later.
TEST_F(BoardPlayTest, TheTutorialFindsWhatItPointsAt) {
  Fill({1, 1, 0, 0, 0, 0});
  auto& elements = _game.Get<ui::CustomUiMapperManager>();
  const std::string uid = Hangars()[5]->HangarUid().Value.ToString();
  // One hangar is known by two names, for dragging and for selecting, and both have to lead to the
  // same node.
  const std::pair<std::string, std::string> places[] = {{"DragHangar" + uid, Hangar(5)},
                                                        {"SelectHangar" + uid, Hangar(5)},
                                                        {"Runway", "CurveTrackView.runway"},
                                                        {"GameplayHudAvatar", "profileButton"}};
  for (const auto& [name, place] : places) EXPECT_EQ(&elements.GetElement(name).Marked(), _game.Find(place));
  EXPECT_NO_THROW(elements.GetElement("Home"));

  std::vector<std::string> ways;
  // Kept in a variable so that it still listens during Highlight and Reset below.
  const auto watching =
      Bus().Subscribe<tutorial::SignalTutorialDrag>([&ways](const tutorial::SignalTutorialDrag& signal) {
        ways.push_back(signal.State == tutorial::ElementState::Reset ? "none"
                                                                     : signal.Start + " to " + signal.End);
      });
  // Highlight has to announce the way from start to end, and Reset of the start alone has to take
  // it back.
  elements.Highlight("DragHangar" + uid, "DragHangar" + uid, "Runway");
  elements.Reset("DragHangar" + uid);
  EXPECT_THAT(ways, ElementsAre("DragHangar" + uid + " to Runway", "none"));
}

TEST_F(BoardPlayTest, TheTutorialLetsThePlayerTouchOnlyWhatItPointsAt) {
  Fill({1, 1, 2, 2});
  auto& elements = _game.Get<ui::CustomUiMapperManager>();
  auto& touches = _game.Get<ui::IUiFilterService>();
  // With the filter open for a single element, a touch at its place must hit the element or
  // something inside it. Another node lying over it would catch the touch and leave the player
  // stuck in that step.
  for (const ui::UiElementView* element : _game.Get<ui::WindowsController>().Windows()[0]->GetUiElements()) {
    touches.SetFilter({elements.GetElementId(element->Name())});
    const ui::Node* hit = _game.Game().Stage().Pick(element->Marked().ScreenPosition());
    EXPECT_TRUE(hit && hit->IsWithin(element->Marked())) << element->Name();
    touches.DropFilter();
  }

  std::vector<int> hangars;
  for (const board::HangarEntity* hangar : Hangars()) {
    hangars.push_back(elements.GetElementId("DragHangar" + hangar->HangarUid().Value.ToString()));
  }
  // Only hangars 0 and 1 may be touched. The drag from 2 to 3 starts outside, the one from 0 to 4
  // ends outside and the shop button isn't listed, so all three do nothing. From 0 to 1 both ends
  // are allowed, and the cats merge.
  touches.SetFilter({hangars[0], hangars[1]});
  _game.Drag(Hangar(2), Hangar(3));
  _game.Drag(Hangar(0), Hangar(4));
  _game.Tap("unitShopButton");
  ExpectQuiet();
  EXPECT_THAT(Board(), ElementsAre(1, 1, 2, 2, 0));
  EXPECT_FALSE(_game.Sees("UnitShopView"));
  _game.Drag(Hangar(0), Hangar(1));
  ExpectQuiet();
  EXPECT_THAT(Board(), ElementsAre(0, 2, 2, 2, 0));

  touches.DropFilter();
  // Now it is the other way round: the equal cats in hangars 1 and 2 can't be brought together,
  // but the shop opens.
  touches.SetFilter({_game.Find("unitShopButton")->Id()});
  _game.Drag(Hangar(1), Hangar(2));
  EXPECT_THAT(Board(), ElementsAre(0, 2, 2, 2, 0));
  _game.Tap("unitShopButton");
  EXPECT_TRUE(_game.Sees("UnitShopView"));
}

// The player's best is set to the level of the pair, so their merge gives a new one. In the first
// language two cats of level 1 make a 2: the window names level 2 and shows the locked picture of
// the next cat, cats/03-locked. Each further language plays one level higher.
TEST_F(BoardPlayTest, TheFirstCatOfItsLevelIsCelebrated) {
  const auto& texts = _game.Get<ui::ILocalizationProvider>();
  int level = 0;
  InEveryLanguage(_game, [&](const std::string& language) {
    ++level;
    Fill({level, level}, level);
    _game.Drag(Hangar(0), Hangar(1));
    _game.Wait(1);
    EXPECT_EQ(_game.Text("UnitUnlockView.unitLevelText"),
              texts.Find("Ui.Level") + " " + std::to_string(level + 1));
    EXPECT_EQ(static_cast<ui::Image*>(_game.Find("nextUnitSprite"))->Picture(),
              "cats/0" + std::to_string(level + 2) + "-locked");
    EXPECT_EQ(&_game.Get<ui::CustomUiMapperManager>().GetElement("CloseUnlockedPanel").Marked(),
              _game.Find("UnitUnlockView.close"));
    LookAt(_game, "UnitUnlockView", language);
    _game.Tap("UnitUnlockView.close");
    ExpectQuiet();
    EXPECT_FALSE(_game.Sees("UnitUnlockView"));
  });
}

TEST_F(BoardPlayTest, ADropGoesWhereThePlayerPutsIt) {
  Fill({3, 2, 0, 1, 5});
  // Fixed places on the screen, in the driver's usual window: they have to be moved along when the
  // layout of the board changes.
  const engine::Vector2 sky{200, 95}, lawn{180, 440}, road{20, 300};
  // Each drop starts from the board the one before has left, so the order of the calls below
  // matters.
  const auto drop = [this](int hangar, engine::Vector2 to) {
    _game.DragBetween(_game.Place(Hangar(hangar)), to);
    ExpectQuiet();
    return Board();
  };
  EXPECT_THAT(drop(0, _game.Place(Hangar(1))), ElementsAre(2, 3, 0, 1, 5)) << "another level: they swap";
  EXPECT_THAT(drop(1, _game.Place(Hangar(2))), ElementsAre(2, 0, 3, 1, 5)) << "a free hangar";
  EXPECT_THAT(drop(2, _game.Place(Hangar(2)) + engine::Vector2{12, 0}), ElementsAre(2, 0, 3, 1, 5))
      << "itself";
  EXPECT_THAT(drop(2, sky), ElementsAre(2, 0, 3, 1, 5)) << "beside the board";
  // The board would look the same with the cat on the track, since its hangar keeps showing the
  // level; only the counter tells the two apart.
  drop(4, lawn);
  EXPECT_EQ(_game.Text("countPlaces"), "0/3") << "beside the hangars";

  // On the track the cat still occupies its hangar, which now shows the picture for calling it
  // back.
  drop(4, road);
  EXPECT_TRUE(_game.Sees("HangarItemView.returnImage"));
  EXPECT_EQ(_game.Text("countPlaces"), "1/3");
  EXPECT_THAT(drop(4, _game.Place(Hangar(1))), ElementsAre(2, 0, 3, 1, 5)) << "it isn't there to be dragged";
  _game.Picture("one on the track");
  // The same small shift of 12 was a drag onto itself further up. A cat on the track can't be
  // dragged, so here it works like a tap and brings the cat back.
  drop(4, _game.Place(Hangar(4)) + engine::Vector2{12, 0});
  _game.Wait(0.1);
  EXPECT_FALSE(_game.Sees("HangarItemView.returnImage"));
  EXPECT_EQ(_game.Text("countPlaces"), "0/3");
}

// On the smallest phone the buttons lie over it, the upper ones below a phone's own bar.
TEST_F(BoardPlayTest, TheButtonsStayWhereTheyAreAndLeaveTheRoadToADraggedCat) {
  Fill({1, 2});
  // The theme's upper margin and the small window push the buttons onto the road, which is the
  // situation to be tested.
  _game.Game().Stage().Theme().setProperty("safeTop", 24);
  _game.Game().Stage().Window().resize(320, 568);
  _game.Picture("small");
  const engine::Vector2 cat = _game.Place(Hangar(0));
  for (const char* name : {"clickCoachButton", "speedBonusButton", "unitShopButton", "lootboxButton",
                           "analyticsButton", "freeSpinButton", "dropDownButton", "bingoButton"}) {
    // A button that isn't shown is reached by opening the drop-down first.
    if (!_game.Sees(name)) _game.Tap("dropDownButton");
    _game.Wait(0.1);
    const engine::Vector2 button = _game.Place(name);
    // Aims 4 inside the edge that faces the cat: the lower edge of a button above it, the upper
    // edge of one below. With a height of 40 that is 16 from the middle.
    const double inwards = _game.Find(name)->ScreenSize().Y / 2 - 4;
    const engine::Vector2 edge = button + engine::Vector2{0, button.Y < cat.Y ? inwards : -inwards};
    _game.Press(cat);
    _game.Move(edge);
    _game.Wait(0.1);
    EXPECT_EQ(_game.Place(name), button);
    _game.Release(edge);
    ExpectQuiet();
    // The drop has to reach the road under the button, so the cat now runs on the track.
    EXPECT_EQ(_game.Text("countPlaces"), "1/3") << name;
    // Calls the cat back, so that the next button starts with an empty track again.
    _game.Tap(Hangar(0));
    ExpectQuiet();
  }
  _game.Tap("unitShopButton");
  EXPECT_TRUE(_game.WaitFor("UnitShopView"));
}

// The second argument tells the fingers apart. Finger 1 holds the cat and is never lifted, while
// finger 2 has to get a complete tap through to the shop button.
TEST_F(BoardPlayTest, AThumbThatRestsOnACatLeavesTheButtonsToTheOther) {
  Fill({1, 2});
  const engine::Vector2 cat = _game.Place(Hangar(0)), shop = _game.Place("unitShopButton");
  _game.Press(cat, 1);
  _game.Move(cat + engine::Vector2{0, 20}, 1);
  _game.Wait(0.5);
  _game.Press(shop, 2);
  _game.Wait(0.1);
  _game.Release(shop, 2);
  EXPECT_TRUE(_game.WaitFor("UnitShopView"));
}

// The bin comes only when something is dragged.
TEST_F(BoardPlayTest, ACatThatIsFlungWithinAFrameLandsInTheBin) {
  Fill({3, 1});
  const engine::Vector2 cat = _game.Place(Hangar(0));
  _game.Press(cat);
  _game.Move(cat + engine::Vector2{0, 50});
  // The first drag is only there to learn the bin's place, which can't be asked for without a
  // drag. It is released where it began and changes nothing.
  const engine::Vector2 bin = _game.Place("trashbin");
  _game.Release(cat);
  ExpectQuiet();

  _game.Press(cat);
  const QPointF place(bin.X, bin.Y);
  // Both events go straight to the window, one right after the other, so no frame passes in which
  // the bin could appear before the release.
  for (const auto type : {QEvent::MouseMove, QEvent::MouseButtonRelease}) {
    QMouseEvent event(type, place, place, Qt::LeftButton, Qt::LeftButton, Qt::NoModifier);
    QCoreApplication::sendEvent(&_game.Game().Stage().Window(), &event);
  }
  ExpectQuiet();
  EXPECT_THAT(Board(), ElementsAre(0, 1, 0, 0, 0));
}

// Each case takes the board away while the cat is held over its equal, and gives it back before
// the finger is lifted. The drag must end at Begin: one that survived would merge at the release
// and leave 0, 2.
TEST_F(BoardPlayTest, WhatTakesTheBoardFromThePlayerTakesTheCatOutOfTheHand) {
  struct Case {
    const char* What;
    std::function<void()> Begin, End;
  };
  auto& touches = _game.Get<ui::IUiFilterService>();
  auto& state = _game.Get<board::GameContext>();
  const Case cases[] = {
      {"a window in front", [&] { ui::OpenWindow(Bus(), ui::WindowNames::UNIT_SHOP); },
       [&] { ui::BackWindow(Bus()); }},
      {"no touches", [&] { touches.BlockAll(true); }, [&] { touches.BlockAll(false); }},
      {"a boss fight", [&] { state.ReplaceGameState(board::EGameState::BossFight); },
       [&] { state.ReplaceGameState(board::EGameState::Game); }},
  };
  Fill({1, 1});
  const engine::Vector2 from = _game.Place(Hangar(0)), to = _game.Place(Hangar(1));
  for (const Case& each : cases) {
    SCOPED_TRACE(each.What);
    _game.Press(from);
    _game.Move(to);
    _game.Wait(0.1);
    each.Begin();
    // The finger is still down here, so the dragged picture, the borders and the bin must vanish
    // without a release.
    ExpectQuiet();
    each.End();
    _game.Release(to);
    ExpectQuiet();
    EXPECT_THAT(Board(), ElementsAre(1, 1, 0, 0, 0));
  }
}

TEST_F(BoardPlayTest, TheBoardStaysUntilAWindowHasTakenItsPlace) {
  // Fetched before the window opens. Afterwards the driver doesn't see the field any more, and
  // only the Qt item tells that it is still drawn behind the opening window.
  const QQuickItem* field = _game.Find("HangarsFieldView")->Item();
  ui::OpenWindow(Bus(), ui::WindowNames::LEVEL_UP);
  EXPECT_FALSE(_game.Sees("HangarsFieldView")) << "it can't be touched any more";
  EXPECT_TRUE(field->isVisible());
  _game.Wait(0.2);
  EXPECT_FALSE(field->isVisible());
  ui::BackWindow(Bus());
  // No Wait before this: on the way back the field has to be there at once and at full opacity.
  EXPECT_TRUE(field->isVisible() && field->opacity() == 1);
}

TEST_F(BoardPlayTest, BoxesFallWhereThereIsRoomAndOpenOnce) {
  Fill({1, 0, 0, 1, 2});
  // Three boxes for two free hangars: the third stays in the queue until the merge below frees
  // hangar 0.
  for (int i = 0; i < 3; ++i) _game.Get<board::IBoxService>().CreateBoxForQueue(1, board::EBoxType::Simple);
  _game.Wait(0.1);
  EXPECT_THAT(Board(), ElementsAre(1, Box, Box, 1, 2));
  _game.Drag(Hangar(4), Hangar(1));
  EXPECT_THAT(Board(), ElementsAre(1, Box, Box, 1, 2)) << "a cat and a box don't change places";
  const engine::Vector2 from = _game.Place(Hangar(0)), to = _game.Place(Hangar(3));
  _game.Press(from);
  _game.Move(to);
  _game.Release(to);
  // Asks the entity instead of the view, because it counts as occupied at once, before the box has
  // visibly landed.
  EXPECT_TRUE(Hangars()[0]->HasItemUid()) << "in the frame in which the merge has made room";
  _game.Wait(1);
  // A slip of 12 and a tap right after it both touch the box in hangar 1. It opens once and leaves
  // a cat of level 1.
  _game.DragBetween(_game.Place(Hangar(1)), _game.Place(Hangar(1)) + engine::Vector2{12, 0});
  _game.Tap(Hangar(1));
  _game.Wait(0.7);
  EXPECT_THAT(Board(), ElementsAre(Box, 1, Box, 2, 2));
}

// The merge by hand makes a 2 in hangar 2 and frees hangar 1 for the first box. The auto merge
// then takes that 2 away to the one in hangar 0 while its animation still runs, and the second box
// falls into hangar 2. What is left of the merge must not disturb the fall.
TEST_F(BoardPlayTest, ABoxFallsInUndisturbedWhereACatLeftInTheMiddleOfItsMerge) {
  Fill({2, 1, 1, 4, 5});
  for (int i = 0; i < 2; ++i) _game.Get<board::IBoxService>().CreateBoxForQueue(1, board::EBoxType::Simple);
  const engine::Vector2 from = _game.Place(Hangar(1)), to = _game.Place(Hangar(2));
  _game.Press(from);
  _game.Move(to);
  _game.Release(to);
  _game.Get<progress::CommandContext>().CreateEntity().IsExecuteAutoMerge(true);
  _game.Wait(0.4);
  EXPECT_EQ(_game.Get<board::HangarsFieldView>().DefaultCollection[2].Motion.State(), "Drop");
  ExpectQuiet();
  EXPECT_THAT(Board(), ElementsAre(3, Box, Box, 4, 5));
}

TEST_F(BoardPlayTest, BoxesOpenByThemselvesOnlyWhileThePlayerLooks) {
  Fill({2, Box, 3, Box, 4});
  ui::OpenWindow(Bus(), ui::WindowNames::UNIT_SHOP);
  _game.Wait(30);
  ui::BackWindow(Bus());
  // The 30 seconds behind the shop must not count: otherwise the boxes would open as soon as the
  // board is back.
  _game.Wait(0.2);
  EXPECT_THAT(Board(), ElementsAre(2, Box, 3, Box, 4));
  _game.Wait(13);
  EXPECT_THAT(Board(), ElementsAre(2, 1, 3, 1, 4));
}

TEST_F(BoardPlayTest, PairsMergeByThemselvesUnlessACatIsDragged) {
  const auto merge = [this] {
    _game.Get<progress::CommandContext>().CreateEntity().IsExecuteAutoMerge(true);
    // A quarter of a second is the middle of the run, so the picture shows the cats on their way.
    _game.Wait(0.25);
    _game.Picture(_game.Sees("HiddenItemImagesView") ? "running to each other" : "nothing");
    _game.Wait(1);
    // Merges give experience, and a new player level opens a window over the board. It has to go
    // before the board can be read.
    if (_game.Sees("LevelUpView")) ui::BackWindow(Bus());
    ExpectQuiet();
    return Board();
  };
  Fill({2, 5, 2, 5, 1});
  // The cat in the hand is the single 1, which has no partner. Holding any cat stops the pairs,
  // not just holding one of a pair.
  const engine::Vector2 cat = _game.Place(Hangar(4));
  _game.Press(cat);
  _game.Move(cat + engine::Vector2{0, 30});
  _game.Get<progress::CommandContext>().CreateEntity().IsExecuteAutoMerge(true);
  _game.Wait(0.5);
  EXPECT_THAT(Board(), ElementsAre(2, 5, 2, 5, 1));
  _game.Release({200, 95});
  EXPECT_THAT(merge(), ElementsAre(3, 6, 0, 0, 1, 0)) << "with the hangar of a new player level";
  // Added to 3, 6, 0, 0, 1, 0 this gives 3, 6, 3, 3, 1, 0. The first 3 takes the next one and
  // becomes a 4 in hangar 0; the third 3 is left over.
  Fill({0, 0, 3, 3, 0});
  EXPECT_THAT(merge(), ElementsAre(4, 6, 0, 3, 1, 0));
}

TEST_F(BoardPlayTest, ACatThatMergesUnderTheFingerStaysWhereItIs) {
  Fill({2, 2, 0});
  const engine::Vector2 cat = _game.Place(Hangar(0));
  // Pressed but not moved yet, so this isn't a drag and doesn't hold back the auto merge. The move
  // comes when the cat is already merging and must not pick it up.
  _game.Press(cat);
  _game.Get<progress::CommandContext>().CreateEntity().IsExecuteAutoMerge(true);
  _game.Wait(0.05);
  _game.Move(cat + engine::Vector2{0, 30});
  EXPECT_FALSE(_game.Sees("DragableHangarView.unit"));
  _game.Release(_game.Place(Hangar(2)));
  ExpectQuiet();
  EXPECT_THAT(Board(), ElementsAre(3, 0, 0, 0, 0));
}

TEST_F(BoardPlayTest, AFullBoardStandsAsItWasAfterTheGameWasKilled) {
  Fill({5, 4, 3, 2, 1});
  _game.Get<profile::PlayerProfileContext>().ReplacePlayerLevel(2);
  // Asks the driver for the context on every call, so after Restart it counts in the new game and
  // not in the old one.
  const auto waiting = [this] {
    return board::GetQueueBoxGroup(_game.Get<board::ItemContext>()).Entities().size();
  };
  for (int i = 0; i < 2; ++i) _game.Get<board::IBoxService>().CreateBoxForQueue(1, board::EBoxType::Gold);
  _game.Wait(11);
  const std::vector<int> before = Board();
  const size_t waitingBefore = waiting();
  _game.Restart();
  EXPECT_EQ(Board(), before);
  EXPECT_EQ(waiting(), waitingBefore);
  // Restored items just stand there: a hangar in any other state would be playing a drop or a
  // merge on loading.
  for (const auto& hangar : _game.Get<board::HangarsFieldView>().DefaultCollection)
    EXPECT_EQ(hangar->Motion.State(), "Idle");
}

TEST_F(BoardPlayTest, AnOfferOfAHangarStandsBehindTheLastOne) {
  Fill({1, 2, 3, 4, 5});
  EXPECT_FALSE(_game.Sees("buyButton"));
  auto& button = _game.Get<board::IHangarOfferButton>();
  int clicks = 0;
  {
    // The subscription ends with this block. The second tap hits a button that is still shown, but
    // nobody counts it.
    const engine::Subscription offer = button.ListenOfferButton([&clicks] { ++clicks; });
    button.SetActiveButton(true);
    _game.Wait(0.1);
    _game.Picture("offer");
    EXPECT_GT(_game.Place("buyButton").Y, _game.Place(Hangar(0)).Y);
    _game.Tap("buyButton");
  }
  _game.Tap("buyButton");
  EXPECT_EQ(clicks, 1);
  button.SetActiveButton(false);
  EXPECT_FALSE(_game.Sees("buyButton"));
}

// The common hangars are filled and the offer is switched on beforehand, to show that the fight
// hides both.
TEST_F(BoardPlayTest, ABossFightHasPlatformsOfItsOwnWhichFadeTogether) {
  Fill({1, 1});
  _game.Get<board::IHangarOfferButton>().SetActiveButton(true);
  const auto platforms = board::GetBossFightHangarGroup(_game.Get<board::HangarContext>()).Entities();
  for (board::HangarEntity* platform : platforms) {
    _game.Get<board::IHangarsService>().Occupy(
        *platform, _game.Get<board::IItemService>().CreateUnitByLevel(7), board::EItemAdditionType::Add);
  }
  _game.Get<board::GameContext>().ReplaceGameState(board::EGameState::BossFight);
  _game.Wait(1);
  _game.Picture("boss fight");
  EXPECT_EQ(_game.FindAll("HangarItemView").size(), platforms.size());
  EXPECT_FALSE(_game.Sees("buyButton"));

  const auto fading = _game.Get<engine::Tweens>().Play(
      _game.Get<board::IHangarVisualService>().FadeBossFightHangars({55, 105, 255}, 1));
  // Red falls to 55 within a second. Halfway, all pictures must be somewhere in between, and after
  // 1.1 seconds exactly at the end. Hangar and unit are checked alike, so neither can lag behind
  // the other.
  const auto expectRed = [this, &platforms](int least, int most) {
    for (const char* part : {"HangarItemView.hangarImage", "HangarItemView.itemSprite"}) {
      const std::vector<ui::Node*> pictures = _game.FindAll(part);
      EXPECT_EQ(pictures.size(), platforms.size());
      for (ui::Node* picture : pictures) {
        const int red = static_cast<ui::Image*>(picture)->Color()->R;
        EXPECT_TRUE(red >= least && red <= most) << part << " " << red;
      }
    }
  };
  _game.Wait(0.5);
  expectRed(60, 200);
  _game.Wait(0.6);
  expectRed(55, 55);

  auto& fighter = _game.Get<board::HangarsFieldView>().BossBattleCollection[0].Item;
  fighter.MainAttackParticleSystem.SetEmitting(true);
  fighter.MainAttackParticleSystem.SetScreenPosition({100, 250});
  EXPECT_EQ(fighter.MainAttackParticleSystem.ScreenPosition(), (engine::Vector2{100, 250}));
  _game.Picture("boss fight fading");
}

TEST_F(BoardPlayTest, IsReadableWithEveryNumberOfHangars) {
  for (const int count : {5, 13, 30, 60}) {
    std::vector<int> board(static_cast<size_t>(count));
    // Fills only the hangars that are new in this round. The five of a new game give 5 % 5 = 0, so
    // the first round starts at the front; the next ones start at 5, 13 and 30. The levels go 1,
    // 8, 15 and so on, and stay between 1 and 50.
    for (size_t i = Hangars().size() % static_cast<size_t>(count); i < board.size(); ++i)
      board[i] = static_cast<int>(i * 7 % 50) + 1;
    Fill(board);
    _game.Wait(0.2);
    _game.Picture(std::to_string(count));
    ExpectReadable(*_game.Find("HangarsFieldView")->Item());
    const engine::Vector2 last = _game.Place(Hangar(count - 1));
    EXPECT_LT(last.Y, 490) << "stays inside the track";
  }
}

}  // namespace
