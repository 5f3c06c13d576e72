/*
 * Plays the first two minutes through the interface and reads the best cat's level after each.
 * Every turn of Play makes one move, the first that is possible of closing a window, merging,
 * sending a cat out and buying, and then lets 0.6 seconds of game time pass. The moves find their
 * cats in the game's entities but carry them out by taps and drags on named views, so Place has to
 * translate a cat into the name of its view.
 */
#include <gtest/gtest.h>

#include "features/board/BoardEntities.h"
#include "features/economy/WorkingUnitContext.h"
#include "features/profile/PlayerProfileContext.h"
#include "tests/GameDriver.h"

namespace {

// Plays with the shipped settings as somebody does who sees the game for the first time: merges what is
// equal, sends the others to the track, and buys what the home screen offers.
class FirstMinutesTest : public testing::Test {
 protected:
  void Play(double seconds) {
    // The end is fixed at the start from the game's clock, so the waits inside a merge count
    // towards it too.
    for (const double end = _game.Clock().Seconds() + seconds; _game.Clock().Seconds() < end;) {
      if (!CloseWindow() && !Merge() && !SendOut()) _game.Tap("FastBuyButtonView");
      _game.Wait(0.6);
    }
  }
  int BestCat() { return _game.Get<profile::PlayerProfileContext>().MaxUnitLevel().Value; }

  GameDriver _game;

 private:
  bool CloseWindow() {
    for (const char* button : {"ContentUnlockedView.close", "LevelUpView.close", "UnitUnlockView.close"}) {
      if (!_game.Sees(button)) continue;
      _game.Tap(button);
      return true;
    }
    return false;
  }
  bool Merge() {
    std::map<int, board::ItemEntity*> seen;
    for (board::ItemEntity* cat : Cats()) {
      // emplace keeps the first cat of a level and returns it when a second one comes, which makes
      // the pair.
      const auto [other, isNew] = seen.emplace(cat->ItemLevel().Value, cat);
      if (isNew) continue;
      for (board::ItemEntity* one : {cat, other->second}) {
        // Either of the two may be out on the track. It is tapped first, and the wait below comes
        // before the drag.
        if (one->IsWorkingItem()) _game.Tap(Place(*one));
      }
      _game.Wait(0.3);
      _game.Drag(Place(*cat), Place(*other->second));
      return true;
    }
    return false;
  }
  bool SendOut() {
    auto& track = _game.Get<economy::WorkingUnitContext>();
    if (track.WorkingUnitsAmount().Value >= track.MaxWorkingPlacesAmount().Value) return false;
    for (const board::ItemEntity* cat : Cats()) {
      if (cat->IsWorkingItem()) continue;
      // The road runs just above the button.
      _game.DragBetween(_game.Place(Place(*cat)), _game.Place("FastBuyButtonView") - engine::Vector2{0, 45});
      return true;
    }
    return false;
  }

  std::vector<board::ItemEntity*> Cats() {
    std::vector<board::ItemEntity*> cats;
    for (board::ItemEntity& item :
         _game.Get<board::ItemContext>().GetGroup(board::ItemMatcher::HangarIndex)) {
      if (item.ItemType().Value == board::EGameItemType::Unit && !item.IsDestroyed()) cats.push_back(&item);
    }
    return cats;
  }
  std::string Place(const board::ItemEntity& cat) {
    // Views count from 0, while HangarIndex counts on from the first hangar's index. If that is 5,
    // the cat at 7 sits in HangarItemView#2.
    return "HangarItemView#" + std::to_string(cat.HangarIndex().Value - _firstHangar);
  }

  // Its initializer uses _game, so it has to be declared after it.
  const int _firstHangar =
      board::GetDefaultHangarGroup(_game.Get<board::HangarContext>()).Entities()[0]->Index().Value;
};

TEST_F(FirstMinutesTest, BringANewCatEveryHalfMinute) {
  Play(60);
  _game.Picture("one");
  EXPECT_GE(BestCat(), 4);
  Play(60);
  _game.Picture("two");
  EXPECT_GE(BestCat(), 5);
  EXPECT_LE(BestCat(), 8) << "too fast to enjoy each";
}

}  // namespace
