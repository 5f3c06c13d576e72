/*
 * Tests the rules of the board without the user interface. A BoardWorld is set up from a list of
 * hangars: a unit's level, 0 for a free hangar, a negative level for a box. The tests call the
 * handlers a finger would call, or create command entities, and a Frame lets the systems work them
 * off; then the board is read back as such a list. Many tests are tables in which each case gets a
 * world of its own. Drag already includes the frames it needs, while Use and the direct handlers
 * wait for the next Frame.
 */
#include <gmock/gmock.h>

#include "features/board/HangarsSettings.h"
#include "features/board/inside/BoxesSettings.h"
#include "features/gamble/GambleSignals.h"
#include "features/profile/ProfileSignals.h"
#include "tests/features/board/BoardWorld.h"

namespace board {
namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;

// The player's best unit in a new world. Outside a boss fight, auto merge leaves two units of this
// level alone.
constexpr int Best = BoardWorld::BestLevel;

// Which of the common hangars show a border.
std::vector<int> Bordered(BoardWorld& world) {
  // One number per hangar, in the order of Board, so both lists can be compared place by place.
  std::vector<int> bordered;
  for (const HangarEntity* hangar : world.Hangars()) bordered.push_back(hangar->IsSameItem());
  return bordered;
}

TEST(BoardTest, ADraggedUnitShowsWhereItCanMergeAndMergesWhereItIsDropped) {
  BoardWorld world({1, 1, 2, 1, 0});
  // Noted before the drop, since hangar 3 is empty afterwards and couldn't tell which unit was
  // dragged.
  const core::Uid dragged = world.ItemUid(3);
  world.Finger.BeginDragHandler.Call(dragged, {});
  world.Frame();
  EXPECT_TRUE(world.Item(3)->IsDragging());
  EXPECT_THAT(Bordered(world), ElementsAre(1, 1, 0, 1, 0));

  Target target = world.OnItem(1);
  // The target goes in by pointer; the flick test passes null for a finger lifted over nothing.
  world.Finger.EndDragHandler.Call(dragged, &target);
  world.Frame();
  EXPECT_THAT(world.Board(), ElementsAre(1, 2, 2, 0, 0));
  EXPECT_THAT(Bordered(world), ElementsAre(0, 0, 0, 0, 0));
  EXPECT_EQ(world.Item(1)->AdditionType().Value, EItemAdditionType::Merge);
  // The merge uses up the dragged unit: it may not live on without a hangar.
  EXPECT_EQ(world.Contexts.Item.GetEntityWithItemUid(dragged), nullptr);
}

TEST(BoardTest, ADropDoesWhatItsTargetSays) {
  struct Case {
    const char* What;
    std::vector<int> Before;
    // A function, because a target carries ids that exist only once the world of its case has been
    // built.
    std::function<Target(BoardWorld&)> On;  // where the first unit is dropped
    std::vector<int> After;
  };
  const auto second = [](BoardWorld& world) { return world.OnItem(1); };
  // Using a unit sends it to the track, so the drop meets one that works. An equal unit still
  // merges with it, but another level doesn't swap.
  const auto workingSecond = [](BoardWorld& world) {
    world.Use(1);
    world.Frame();
    return world.OnItem(1);
  };
  const int highest = BoardWorld::HighestLevel();
  const Case cases[] = {
      {"an equal unit: merge", {3, 3}, second, {0, 4}},
      {"another level: swap", {3, 5}, second, {5, 3}},
      {"the highest level there is: no merge", {highest, highest}, second, {highest, highest}},
      {"an equal unit on the track: merge", {3, 3}, workingSecond, {0, 4}},
      {"another level on the track: nothing", {3, 5}, workingSecond, {3, 5}},
      {"a box: nothing", {3, -3}, second, {3, -3}},
      {"itself: nothing", {3, 3}, [](BoardWorld& world) { return world.OnItem(0); }, {3, 3}},
      {"a free hangar: move", {3, 0}, [](BoardWorld& world) { return world.OnHangar(1); }, {0, 3}},
      {"the trash bin: gone", {3, 3}, [](BoardWorld&) { return Target(EDragTargetType::TrashBin); }, {0, 3}},
      {"beside the board: nothing",
       {3, 3},
       [](BoardWorld&) { return Target(EDragTargetType::Empty); },
       {3, 3}},
  };
  for (const Case& each : cases) {
    SCOPED_TRACE(each.What);
    BoardWorld world(each.Before);
    world.Drag(0, each.On(world));
    EXPECT_EQ(world.Board(), each.After);
    // Whatever the target was, the drop must leave no drag, no borders and no unfinished command
    // or input entity, or the next drag would trip over them.
    EXPECT_FALSE(world.Contexts.Item.IsDragging());
    EXPECT_TRUE(GetSameHangarGroup(world.Contexts.Hangar).IsEmpty());
    EXPECT_EQ(world.Contexts.Command.Count() + world.Contexts.Input.Count(), 0);
  }
}

// The place on the track belongs to the unit that was merged away. It has to be given back, and
// the new unit in hangar 1 starts at rest.
TEST(BoardTest, AMergedUnitLeavesTheTrack) {
  BoardWorld world({3, 3});
  world.Use(1);
  world.Frame();
  EXPECT_EQ(world.Contexts.WorkingUnit.WorkingUnitsAmount().Value, 1);
  world.Drag(0, world.OnItem(1));
  EXPECT_EQ(world.Contexts.WorkingUnit.WorkingUnitsAmount().Value, 0);
  EXPECT_FALSE(world.Item(1)->IsWorkingItem());
}

TEST(BoardTest, UnitsWorkWhileTheTrackHasAPlaceForThem) {
  BoardWorld world({1, 2});
  // One place for two units: the second drop on the runway is refused and its unit stays in its
  // hangar.
  world.Contexts.WorkingUnit.ReplaceMaxWorkingPlacesAmount(1);
  world.Drag(0, {EDragTargetType::Runway});
  world.Drag(1, {EDragTargetType::Runway});
  EXPECT_TRUE(world.Item(0)->IsWorkingItem());
  EXPECT_FALSE(world.Item(0)->IsDragable());
  EXPECT_FALSE(world.Item(1)->IsWorkingItem());

  // Use works both ways: it sends a resting unit to the track and calls a working one back, which
  // makes it dragable again.
  world.Use(0);
  world.Frame();
  EXPECT_TRUE(world.Item(0)->IsDragable());
  EXPECT_FALSE(world.IsOnTrack(*world.Item(0)));
}

TEST(BoardTest, AUnitOfferedToTheGambleStaysWhereItIs) {
  BoardWorld world({4});
  std::vector<std::string> news;
  world.On<gamble::SignalUnitGambleOpened>([&](const gamble::SignalUnitGambleOpened& signal) {
    news.push_back("level " + std::to_string(signal.Value.ItemLevel().Value));
  });
  world.OnOpenWindow([&](const ui::SignalOpenWindow& window) { news.push_back(window.Name); });
  // The slot is a hangar of its own kind and not part of Board. Dropping on it only asks for the
  // gamble: the signal with the unit comes first, then the window, and the unit keeps its hangar.
  const HangarEntity* slot = world.Contexts.Hangar.GetGroup(HangarMatcher::GambleHangar).Single();
  world.Drag(0, {EDragTargetType::Hangar, slot->HangarUid().Value});
  EXPECT_THAT(news, ElementsAre("level 4", "UnitGamble"));
  EXPECT_THAT(world.Board(), ElementsAre(4));
}

TEST(BoardTest, ANewBestUnitIsAnnouncedOnce) {
  BoardWorld world({1, 1, 1, 1});
  // The best must be lower than the result of the first merge, 2, or nothing would be announced.
  world.Contexts.PlayerProfile.ReplaceMaxUnitLevel(1);
  // All listeners write into one list, so the order between the different signals is checked too.
  std::vector<std::string> news;
  world.On<profile::SignalAddExperience>([&] { news.push_back("experience"); });
  world.OnOpenWindow([&](const ui::SignalOpenWindow& window) { news.push_back(window.Name); });
  world.On<SignalNewUnitLevel>(
      [&](const SignalNewUnitLevel& signal) { news.push_back("new " + std::to_string(signal.Level)); });
  world.On<SignalNewUnitMerged>([&] { news.push_back("counted"); });
  world.On<SignalMergeUnit>(
      [&](const SignalMergeUnit& signal) { news.push_back(std::to_string(signal.Level)); });

  world.Drag(0, world.OnItem(1));
  EXPECT_THAT(news, ElementsAre("experience", "UnitUnlock", "new 2", "counted", "2"));
  EXPECT_EQ(world.Contexts.PlayerProfile.MaxUnitLevel().Value, 2);
  news.clear();
  // The second pair makes a 2 again, which equals the best by now: experience and the merge itself
  // are still reported, the window and the new level aren't.
  world.Drag(2, world.OnItem(3));
  EXPECT_THAT(news, ElementsAre("experience", "2"));
}

TEST(BoardTest, ASecondDragEndsTheFirstOnNothing) {
  BoardWorld world({1, 1, 2, 0});
  std::vector<std::string> errors;
  const engine::Subscription logging =
      engine::Log::Listen([&](const engine::LogEntry& entry) { errors.push_back(entry.Text); });
  const core::Uid first = world.ItemUid(0);
  const core::Uid second = world.ItemUid(2);
  world.Finger.BeginDragHandler.Call(first, {});
  world.Frame();
  // Begins while the first drag has no end yet. The first one is dropped on nothing with a single
  // error in the log, and the second takes over. Unit 2 has no equal, so only its own hangar shows
  // a border.
  world.Finger.BeginDragHandler.Call(second, {});
  world.Frame();
  EXPECT_THAT(errors, ElementsAre("[DragAndDropService] Some drag already has been created"));
  EXPECT_EQ(world.Contexts.Item.DraggingEntity(), world.Item(2));
  EXPECT_THAT(Bordered(world), ElementsAre(0, 0, 1, 0));

  Target target = world.OnHangar(3);
  world.Finger.EndDragHandler.Call(second, &target);
  world.Frame();
  EXPECT_THAT(world.Board(), ElementsAre(1, 1, 0, 2));
}

// Begin and end arrive before any frame, and the end even twice. The systems then find a drag that
// is already over and must neither start it late nor stumble over the second end.
TEST(BoardTest, AFlickWithinOneFrameLeavesNothingBehind) {
  BoardWorld world({1, 1});
  const core::Uid unit = world.ItemUid(0);
  world.Finger.BeginDragHandler.Call(unit, {});
  world.Finger.EndDragHandler.Call(unit, nullptr);
  world.Finger.EndDragHandler.Call(unit, nullptr);
  world.Frame();
  EXPECT_FALSE(world.Contexts.Item.IsDragging());
  EXPECT_THAT(Bordered(world), ElementsAre(0, 0));
  EXPECT_EQ(world.Contexts.Input.Count(), 0);
}

TEST(BoardTest, OnlyADraggingFingerMarksWhatItIsOver) {
  BoardWorld world({1, 2, 0, 0});
  IHoverView view;
  world.Get<IHoverService>().AddHoverView(view);
  // No drag has begun, so a pointer over a unit means nothing.
  view.PointerEnterHandler.Call(world.ItemUid(1), EHoverTargetType::Item);
  EXPECT_FALSE(world.Item(1)->IsHoveredItem());

  world.Finger.BeginDragHandler.Call(world.ItemUid(0), {});
  // No frame lies between the begin and this, so the mark must not depend on the systems having
  // seen the drag.
  view.PointerEnterHandler.Call(world.ItemUid(1), EHoverTargetType::Item);
  world.Frame();
  EXPECT_TRUE(world.Item(1)->IsHoveredItem()) << "also when the finger gets there in the first frame";
  view.PointerExitHandler.Call(world.ItemUid(1), EHoverTargetType::Item);
  EXPECT_FALSE(world.Item(1)->IsHoveredItem());
  view.PointerEnterHandler.Call(world.HangarUid(2), EHoverTargetType::Hangar);
  EXPECT_TRUE(world.Contexts.Hangar.IsHoveredHangar());
  // Hangar 2 is the first free one, so the box falls right under the finger. The hangar isn't free
  // any more and has to lose its mark, though the pointer never left it.
  world.Get<IBoxService>().CreateBoxForQueue(1, EBoxType::Simple);
  world.Frame();
  EXPECT_FALSE(world.Contexts.Hangar.IsHoveredHangar()) << "a box fell in";
  view.PointerEnterHandler.Call(world.HangarUid(3), EHoverTargetType::Hangar);
  // The finger is lifted over hangar 3 without a pointer exit, so the end of the drag itself has
  // to clear the mark.
  world.Finger.EndDragHandler.Call(world.ItemUid(0), nullptr);
  world.Frame();
  EXPECT_FALSE(world.Contexts.Hangar.IsHoveredHangar());
}

TEST(BoardTest, QueuedBoxesDropIntoTheFirstFreeHangars) {
  BoardWorld world({0, 1, 1, 0});
  // Levels 3 and 4 take the two free hangars in order. The 5 waits until the merge of the two
  // units frees hangar 1.
  for (int level : {3, 4, 5}) world.Get<IBoxService>().CreateBoxForQueue(level, EBoxType::Store);
  world.Frame();
  EXPECT_THAT(world.Board(), ElementsAre(-3, 1, 1, -4));
  world.Drag(1, world.OnItem(2));
  EXPECT_THAT(world.Board(), ElementsAre(-3, -5, 2, -4)) << "in the frame in which the merge made room";
}

TEST(BoardTest, ABoxOpensOnceHoweverOftenItIsTapped) {
  BoardWorld world({-3, 0});
  int opened = 0;
  world.On<SignalOpenBox>([&] { ++opened; });
  // Two taps before a frame and one after it, while the box is already opening: three in all, and
  // one opening.
  world.Use(0);
  world.Use(0);
  world.Frame();
  world.Use(0);
  world.Frame();
  EXPECT_THAT(world.Board(), ElementsAre(-3, 0)) << "while the lid comes off";
  // The box turns into its unit only when the view reports the end of the animation; until then
  // the board still reads -3.
  world.Field.FinishOpening();
  world.Frame();
  EXPECT_THAT(world.Board(), ElementsAre(3, 0));
  EXPECT_EQ(opened, 1);
}

TEST(BoardTest, BoxesOpenByThemselvesWhileThePlayerLooksAtTheBoard) {
  struct Case {
    const char* What;
    std::function<void(BoardWorld&)> Prepare;
    int Opening;
  };
  const Case cases[] = {
      {"on the board", [](BoardWorld&) {}, 2},
      {"another window", [](BoardWorld& world) { world.Window.Name = "CareerWindow"; }, 0},
      {"a tutorial", [](BoardWorld& world) { world.Contexts.Tutorial.IsTutorialActive(true); }, 0},
      {"a boss fight", [](BoardWorld& world) { world.Contexts.Game.ReplaceGameState(EGameState::BossFight); },
       0},
  };
  for (const Case& each : cases) {
    SCOPED_TRACE(each.What);
    BoardWorld world({-1, -2});
    // This box has no free hangar and stays in the queue. It must not open there, so the count is
    // 2 and not 3.
    world.Get<IBoxService>().CreateBoxForQueue(1, EBoxType::Simple);
    each.Prepare(world);
    // Twenty frames of a quarter second are 5 seconds. The animation is never finished here, so
    // the boxes that have started can still be counted as opening.
    for (int i = 0; i < 5 * 4; ++i) world.Frame(0.25);
    EXPECT_EQ(world.Contexts.Item.GetGroup(ItemMatcher::Opening).Count(), each.Opening);
  }
}

TEST(BoardTest, ABoxFallsFromTheSkyUnlessOneWaits) {
  struct Case {
    const char* What;
    std::function<void(BoardWorld&)> Prepare;
    int Waiting;
  };
  const Case cases[] = {
      {"an empty queue", [](BoardWorld&) {}, 1},
      {"one waits", [](BoardWorld& world) { world.Get<IBoxService>().CreateBoxForQueue(1, EBoxType::Gold); },
       1},
      {"switched off", [](BoardWorld& world) { world.Settings.Setting.DropBoxes = false; }, 0},
      {"a tutorial", [](BoardWorld& world) { world.Contexts.Tutorial.IsTutorialActive(true); }, 0},
  };
  for (const Case& each : cases) {
    SCOPED_TRACE(each.What);
    // The only hangar is taken, so a box from the sky has to stay in the queue, where it can be
    // counted.
    BoardWorld world({1});
    each.Prepare(world);
    // 120 frames of a quarter second make 30 seconds. A second box must not join one that waits,
    // however long it takes.
    for (int i = 0; i < 30 * 4; ++i) world.Frame(0.25);
    EXPECT_EQ(GetQueueBoxGroup(world.Contexts.Item).Count(), each.Waiting);
  }
}

TEST(BoardTest, ABoxNeverReachesThePlayersBestUnitByLuck) {
  struct Case {
    int Base;
    float HighChance;
    int Level;
  };
  // A chance of 1 takes the high step of 2 levels and one of -1 the low step of 1, so the draw
  // decides nothing. From 7 this gives 9 and 8. From 8 the low step gives 9, but the high one
  // would go too far: it is dropped altogether and not shortened, and the box stays at 8.
  for (const Case& each : {Case{7, 1, 9}, Case{7, -1, 8}, Case{8, 1, 8}, Case{8, -1, 9}}) {
    BoardWorld world({0});
    world.Get<BoxesSettings>().Boxes = {{Best, each.Base}};
    world.Get<BoxesChances>().Boxes = {{EBoxType::Simple, 0, each.HighChance, 1, 2}};
    EXPECT_EQ(world.Get<IBoxService>().CreateBoxForQueue(EBoxType::Simple).UnitModelId().Value, each.Level);
  }
}

// Goes through the hangars from the front: each unit takes the next equal one and the result
// stands in the front hangar. In 3, 3, 3 the first two make a 4 and the third is left over. Units
// that work or are at stake are passed over, so with the middle one at stake the first merges with
// the third: 4, 3, 0.
TEST(BoardTest, AutoMergePairsEachUnitWithTheNextEqualOne) {
  struct Case {
    const char* What;
    std::vector<int> Before;
    std::function<void(BoardWorld&)> Prepare;
    std::vector<int> After;
  };
  const auto nothing = [](BoardWorld&) {};
  const Case cases[] = {
      {"two pairs", {2, 5, 2, 5}, nothing, {3, 6, 0, 0}},
      {"three of a kind", {3, 3, 3}, nothing, {4, 0, 3}},
      {"a box between", {3, -3, 3}, nothing, {4, -3, 0}},
      {"the player's best", {Best, Best}, nothing, {Best, Best}},
      {"one works", {3, 3, 3}, [](BoardWorld& world) { world.Use(0), world.Frame(); }, {3, 4, 0}},
      {"one is at stake", {3, 3, 3}, [](BoardWorld& world) { world.Item(1)->IsInMinigame(true); }, {4, 3, 0}},
      {"a tutorial",
       {3, 3},
       [](BoardWorld& world) { world.Contexts.Tutorial.IsTutorialActive(true); },
       {3, 3}},
      {"a drag",
       {3, 3},
       [](BoardWorld& world) { world.Finger.BeginDragHandler.Call(world.ItemUid(0), {}); },
       {3, 3}},
      {"a boss fight",
       {3, 3},
       [](BoardWorld& world) { world.Contexts.Game.ReplaceGameState(EGameState::BossFight); },
       {3, 3}},
  };
  for (const Case& each : cases) {
    SCOPED_TRACE(each.What);
    BoardWorld world(each.Before);
    each.Prepare(world);
    // Three commands in one frame must leave the same board as one; a pair may not be merged again
    // by the next command.
    for (int i = 0; i < 3; ++i) world.Contexts.Command.CreateEntity().IsExecuteAutoMerge(true);
    world.Frame();
    EXPECT_EQ(world.Board(), each.After);
  }
}

TEST(BoardTest, ABossFightMergesOnItsPlatformsUpToItsOwnLimit) {
  BoardWorld world({3, 3});
  world.Contexts.Game.ReplaceGameState(EGameState::BossFight);
  world.Contexts.BossFight.ReplaceMaxUnitLevel(Best + 2);
  int experience = 0;
  world.On<profile::SignalAddExperience>([&] { ++experience; });
  const std::vector<HangarEntity*> platforms = GetBossFightHangarGroup(world.Contexts.Hangar).Entities();
  // Two pairs in turn: the two of the player's best merge into Best + 1 on the first platform,
  // while the two of Best + 2 are already at the limit of the fight and stay.
  const int levels[] = {Best, Best + 2, Best, Best + 2};
  for (size_t i = 0; i < std::size(levels); ++i) world.Fill(*platforms.at(i), levels[i]);
  world.Contexts.Command.CreateEntity().IsExecuteAutoMerge(true);
  world.Frame();
  EXPECT_EQ(world.ItemIn(*platforms[0])->ItemLevel().Value, Best + 1)
      << "here the player's best may merge too";
  EXPECT_EQ(world.ItemIn(*platforms[1])->ItemLevel().Value, Best + 2);
  EXPECT_EQ(world.ItemIn(*platforms[2]), nullptr);
  // A merge in the fight gives no experience, and the pair of 3 on the common board isn't touched.
  EXPECT_EQ(experience, 0);
  EXPECT_THAT(world.Board(), ElementsAre(3, 3));
}

TEST(BoardTest, TheBoardHasAsManyHangarsAsLevelAndBonusesGive) {
  struct Case {
    std::vector<int> Before;
    int Minimum, Maximum;
    double Bonus;
    std::vector<int> After;
  };
  // A minimum of 4 and a bonus of 2.7 give 6 hangars, the fraction is cut off; a maximum of 5 caps
  // that. When there are too many, free ones go from the back: of 0, 2, 0, 3, 0 the last and the
  // middle one, leaving 0, 2, 3. Occupied hangars stay, even above the number allowed.
  const Case cases[] = {
      {{1, 0, 0}, 4, 9, 2.7, {1, 0, 0, 0, 0, 0}},
      {{1, 0, 0}, 4, 5, 2.7, {1, 0, 0, 0, 0}},
      {{0, 2, 0, 3, 0}, 3, 9, 0, {0, 2, 3}},
      {{1, 2, 3}, 1, 9, 0, {1, 2, 3}},
  };
  for (const Case& each : cases) {
    BoardWorld world(each.Before);
    world.SetHangars(each.Minimum, each.Maximum);
    world.Contexts.Parameter.GetEntityWithType(economy::EParameterType::AdditionalHangars)
        ->ReplaceAdd(each.Bonus);
    world.Get<IHangarAmountService>().UpdateHangarsAmount();
    // The second call comes before a frame has carried out the first, and must not ask for the
    // same hangars again.
    world.Get<IHangarAmountService>().UpdateHangarsAmount();
    world.Frame();
    EXPECT_EQ(world.Board(), each.After);
  }
}

TEST(BoardTest, AHangarThatWasFilledInTheMeantimeIsKept) {
  BoardWorld world({1, 0});
  // The removal is asked for first, while the hangar is still free. The move in the same frame
  // fills it, and removing it then would take the unit along.
  world.Contexts.Command.CreateEntity().AddRemoveHangar(world.HangarUid(1));
  world.Contexts.Command.CreateEntity().AddMoveItem(world.ItemUid(0), world.HangarUid(1));
  world.Frame();
  EXPECT_THAT(world.Board(), ElementsAre(0, 1));
}

TEST(BoardTest, CommandsForWhatIsGoneDoNothing) {
  BoardWorld world({1, 1, 0});
  // An id that nothing in this small world has. Each command gets it once, those with two ids
  // partly in the first and partly in the second place.
  const core::Uid gone(1000);
  const core::Uid unit = world.ItemUid(0);
  auto& commands = world.Contexts.Command;
  commands.CreateEntity().AddMoveItem(gone, world.HangarUid(2));
  commands.CreateEntity().AddMoveItem(unit, gone);
  commands.CreateEntity().AddSwapItem(unit, gone);
  commands.CreateEntity().AddMergeUnit(gone, unit);
  commands.CreateEntity().AddUseItem(gone);
  commands.CreateEntity().AddRemoveItem(gone);
  commands.CreateEntity().AddRemoveHangar(gone);
  std::vector<std::string> errors;
  const engine::Subscription logging =
      engine::Log::Listen([&](const engine::LogEntry& entry) { errors.push_back(entry.Text); });
  world.Frame();
  EXPECT_THAT(world.Board(), ElementsAre(1, 1, 0));
  // The commands are used up even though they had no effect; one left over would be tried again in
  // each frame.
  EXPECT_EQ(commands.Count(), 0);
  EXPECT_THAT(errors, IsEmpty());
}

TEST(BoardTest, WhatIsBrokenInASaveDoesntKeepTheRestAway) {
  const int unknown = BoardWorld::HighestLevel() + 1;
  progress::PlayerMigratable save;
  save.Experience = "0";
  save.MaxUnitLevel = 7;
  save.Units = {{core::Uid(40), 7}, {core::Uid(41), unknown}};
  save.Boxs = {{core::Uid(42), unknown, EBoxType::Gold}};
  // Hangar 90 gets its 7. Unit 41 and box 42 have a level that doesn't exist, so hangars 91 and 93
  // come back free, and the entry without an id is dropped. The queued box then falls into the
  // first free hangar, 91, though it shares its id with unit 40.
  save.Hangars = {{core::Uid(90), core::Uid(40)},
                  {core::Uid(91), core::Uid(41)},
                  {},
                  {core::Uid(92)},
                  {core::Uid(93), core::Uid(42)}};
  save.BoxsQueue = {{core::Uid(40), 3, EBoxType::Gold}};
  save.Currencies = {{economy::ECurrencyType::Soft, "many"}};
  std::vector<std::string> errors;
  // Listens before the world is built, because the save is loaded during its construction.
  const engine::Subscription logging =
      engine::Log::Listen([&](const engine::LogEntry& entry) { errors.push_back(entry.Text); });
  BoardWorld world({}, &save);
  EXPECT_THAT(world.Board(), ElementsAre(7, -3, 0, 0, 0))
      << "the level gives a fifth hangar for the broken one";
  EXPECT_THAT(errors, Contains("[HangarsService] Game item Uid #41 for hangar Uid #91 does not exists"));
}

// There are two pairs, 0 with 2 and 1 with 3; the one that starts at the front is given, with the
// front unit as the origin.
TEST(BoardTest, TheTutorialGetsTheFirstPair) {
  BoardWorld world({1, 2, 1, 2});
  const auto pair = world.Get<IItemService>().GetTutorialMergeable();
  EXPECT_EQ(pair.OriginUnit, world.Item(0));
  EXPECT_EQ(pair.TargetUnit, world.Item(2));
}

}  // namespace
}  // namespace board
