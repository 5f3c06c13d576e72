/*
 * Plays random moves on a BoardWorld and checks after each one that no unit was lost, doubled or
 * shown in the wrong place. The player keeps its own sum of what the board should be worth:
 * queueing a box adds to it, the trash bin takes from it, and no other move may change it. Check
 * works out the same sum from the entities and compares. Now and then the world is saved and built
 * anew, while the sum and the random generator carry on in the player. The seed is fixed, so a
 * failing move can be reached again.
 */
#include <gtest/gtest.h>

#include "features/board/IUpgradeItemService.h"
#include "tests/features/board/BoardWorld.h"

namespace board {
namespace {

// Merging, opening, moving and swapping keep it: a unit is worth two of the level below.
std::int64_t Worth(const ItemEntity& item) { return std::int64_t{1} << item.UnitModelId().Value; }

// Plays anything that a player, a timer or a skill could do, and also what they could only do at once.
class RandomPlayer {
 public:
  void Play() {
    // Boxes and drops have two cases each, so each comes up in two of nine moves and the others in
    // one of nine.
    switch (Number(9)) {
      case 0:
      case 1:
        QueueBox();
        break;
      case 2:
      case 3:
        Drop();
        break;
      case 4:
        Tap();
        break;
      case 5:
        _world->Field.FinishOpening();
        break;
      case 6:
        _world->Contexts.Command.CreateEntity().IsExecuteAutoMerge(true);
        break;
      case 7:
        CommandSeveralAtOnce();
        break;
      case 8:
        ChangeHangars();
        break;
    }
    _world->Frame();
    _world->Frame();  // shows the boxes that dropped at the end of the first
  }

  // Runs between frames, when all commands should be done. It walks the hangars first and collects
  // the items in them, then walks all items to find those that no hangar holds.
  void Check() {
    std::int64_t worth = 0;
    std::set<core::Uid> placed;
    for (const HangarEntity& hangar : GetHangarGroup(_world->Contexts.Hangar)) {
      const ItemEntity* item = _world->ItemIn(hangar);
      // Fails when a hangar still names an item that no longer exists.
      ASSERT_EQ(item != nullptr, hangar.HasItemUid());
      ASSERT_EQ(_world->Field.Items.at(hangar.HangarUid().Value),
                item ? item->ItemUid().Value : core::Uid::Empty);
      ASSERT_FALSE(hangar.IsSameItem());
      if (!item) continue;
      // The link is kept on both sides, so the item has to point back at this hangar. This also
      // catches one item standing in two hangars.
      ASSERT_EQ(item->HangarUid().Value, hangar.HangarUid().Value);
      ASSERT_EQ(item->HangarIndex().Value, hangar.Index().Value);
      ASSERT_FALSE(item->IsQueueBox());
      ASSERT_EQ(item->IsWorkingItem(), _world->IsOnTrack(*item));
      placed.insert(item->ItemUid().Value);
      worth += Worth(*item);
    }
    for (const ItemEntity& item : _world->Contexts.Item.GetGroup(ItemMatcher::ItemUid)) {
      // Exactly one of the two must hold: the item waits in the queue or it stands in a hangar.
      // Both or neither is an error.
      ASSERT_NE(item.IsQueueBox(), placed.count(item.ItemUid().Value) == 1) << item.ToString();
      if (item.IsQueueBox()) worth += Worth(item);
    }
    // Two units of level 3 are worth 8 + 8 = 16, as much as the one of level 4 that they merge
    // into, so a merge leaves the sum alone. A box counts as the unit inside it.
    ASSERT_EQ(worth, _worth);
    // A box may wait only while no hangar is free.
    ASSERT_TRUE(GetQueueBoxGroup(_world->Contexts.Item).IsEmpty() ||
                GetFreeDefaultHangarGroup(_world->Contexts.Hangar).IsEmpty());
    ASSERT_EQ(_world->Contexts.Command.Count() + _world->Contexts.Input.Count(), 0);
  }

  void SaveAndLoad() {
    const std::vector<std::string> before = Picture();
    const progress::PlayerMigratable save =
        _world->Get<core::Writer<progress::PlayerMigratable>>().Serialize();
    // The new world is complete before the old one is destroyed. The board is empty because the
    // hangars come from the save. Callbacks of boxes that were still opening go with the old
    // Field.
    _world = MakeWorld(0, &save);
    ASSERT_EQ(Picture(), before);
  }

  int BestLevel() { return _world->Contexts.PlayerProfile.MaxUnitLevel().Value; }

 private:
  // No box comes by itself: only what the player queues is counted.
  static std::unique_ptr<BoardWorld> MakeWorld(int hangars,
                                               const progress::PlayerMigratable* save = nullptr) {
    auto world = std::make_unique<BoardWorld>(std::vector<int>(hangars), save);
    world->Settings.Setting.DropBoxes = false;
    return world;
  }
  // From 0 to count - 1, so `count` must not be zero.
  int Number(size_t count) { return static_cast<int>(_random() % count); }
  ItemEntity* AnyItem() {
    const std::vector<ItemEntity*> units = GetUnitGroup(_world->Contexts.Item).Entities();
    const std::vector<ItemEntity*> boxes = GetHangarBoxGroup(_world->Contexts.Item).Entities();
    // Units and boxes are numbered as one list: with 3 units and 2 boxes, a pick of 4 is boxes[1].
    // The check for zero avoids a division by zero on a bare board, where the result is nullptr.
    const size_t pick = units.size() + boxes.size() == 0 ? 0 : _random() % (units.size() + boxes.size());
    if (pick < units.size()) return units[pick];
    return boxes.empty() ? nullptr : boxes[pick - units.size()];
  }
  core::Uid AnyHangar() {
    const std::vector<HangarEntity*> hangars = _world->Hangars();
    return hangars[static_cast<size_t>(Number(hangars.size()))]->HangarUid().Value;
  }

  // All that a player would miss.
  std::vector<std::string> Picture() {
    std::vector<std::string> picture;
    for (const HangarEntity* hangar : _world->Hangars()) {
      const ItemEntity* item = _world->ItemIn(*hangar);
      picture.push_back(hangar->HangarUid().Value.ToString());
      if (!item) continue;
      picture.back() += item->HasBoxType() ? " box " : item->IsWorkingItem() ? " at work " : " unit ";
      picture.back() += item->ItemUid().Value.ToString() + " of " + std::to_string(item->UnitModelId().Value);
    }
    for (const ItemEntity& box : GetQueueBoxGroup(_world->Contexts.Item)) {
      // Waiting boxes are compared by their unit and their order, not by uid.
      picture.push_back("waiting " + std::to_string(box.UnitModelId().Value));
    }
    return picture;
  }

  void QueueBox() {
    // A sixth box may still join five, but no seventh.
    if (GetQueueBoxGroup(_world->Contexts.Item).Count() > 5) return;
    _worth += Worth(_world->Get<IBoxService>().CreateBoxForQueue(static_cast<EBoxType>(Number(3))));
  }

  void Drop() {
    const ItemEntity* unit = AnyItem();
    if (!unit || !unit->IsDragable()) return;
    // Copied now, because the unit may be gone after the frame below.
    const core::Uid uid = unit->ItemUid().Value;
    const auto type =
        static_cast<EDragTargetType>(Number(20) == 0 ? 3 : std::array{0, 1, 2, 2, 2, 4}[Number(6)]);
    // Taken off before the drop is handled, which is early enough because Check runs only after
    // the frames that end Play.
    if (type == EDragTargetType::TrashBin) _worth -= Worth(*unit);
    _target = {type, type == EDragTargetType::Hangar ? AnyHangar() : AnyItem()->ItemUid().Value};
    _world->Finger.BeginDragHandler.Call(uid, {});
    if (Number(4) > 0) _world->Frame();  // or a flick
    _world->Finger.EndDragHandler.Call(uid, type == EDragTargetType::Empty ? nullptr : &_target);
  }

  // A box several times, as impatient fingers do.
  void Tap() {
    const ItemEntity* item = AnyItem();
    if (!item || item->IsDragable()) return;
    for (int i = item->HasBoxType() ? Number(4) : 1; i > 0; --i) {
      _world->Contexts.Command.CreateEntity().AddUseItem(item->ItemUid().Value);
    }
  }

  void CommandSeveralAtOnce() {
    if (!AnyItem()) return;
    auto& commands = _world->Contexts.Command;
    // All picks see the board as it is before any of these commands runs, so later ones may name
    // items that earlier ones have moved or merged. Origin and target may even be the same item.
    for (int i = 0; i < 4; ++i) {
      const ItemEntity& origin = *AnyItem();
      const ItemEntity& target = *AnyItem();
      const core::Uid originUid = origin.ItemUid().Value;
      const core::Uid targetUid = target.ItemUid().Value;
      commands.CreateEntity().AddMoveItem(originUid, AnyHangar());
      commands.CreateEntity().AddSwapItem(originUid, targetUid);
      if (origin.HasItemLevel() && target.HasItemLevel() &&
          _world->Get<IUpgradeItemService>().CheckUnitsUpgrade(origin, target)) {
        commands.CreateEntity().AddMergeUnit(originUid, targetUid);
      }
    }
  }

  void ChangeHangars() {
    // From 6 to 15, which can be fewer than the items on the board; the sum must hold even then.
    const int hangars = 6 + Number(10);
    _world->SetHangars(hangars, hangars);
    _world->Get<IHangarAmountService>().UpdateHangarsAmount();
  }

  Target _target{EDragTargetType::Empty};  // a drop is handled in the frame after it
  std::unique_ptr<BoardWorld> _world = MakeWorld(12);
  std::mt19937 _random{20260101};
  std::int64_t _worth = 0;
};

TEST(RandomPlayTest, NothingIsLostOrMadeOfNothingInTenThousandMoves) {
  RandomPlayer player;
  for (int move = 0; move < 10'000; ++move) {
    SCOPED_TRACE("move " + std::to_string(move));
    player.Play();
    // Comes before Check, so that a freshly loaded world is checked as well.
    if (move % 250 == 0) player.SaveAndLoad();
    player.Check();
    // ASSERT leaves only the function it stands in, so the loop has to stop by itself.
    if (testing::Test::HasFatalFailure()) return;
  }
  // The world starts with this level as the best, so a run in which merging never got beyond it
  // fails here.
  EXPECT_GT(player.BestLevel(), BoardWorld::BestLevel) << "the play got somewhere";
}

}  // namespace
}  // namespace board
