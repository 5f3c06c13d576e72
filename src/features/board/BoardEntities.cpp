/*
 * Builds the entities of the board and the groups by which they are found. The matchers at the top
 * say which components make a box, a unit or a hangar; the Create functions add such components,
 * and the Get functions turn the matchers into groups without the destroyed. A component newly
 * required by a matcher must therefore also be added to the entities, or they drop out of the
 * groups.
 */
#include "features/board/BoardEntities.h"

namespace board {

namespace {

// A hangar isn't required here, since a box may also wait in the queue.
constexpr auto Box = ItemMatcher::AllOf(ItemMatcher::ItemUid, ItemMatcher::UnitModelId, ItemMatcher::BoxType,
                                        ItemMatcher::ItemType);
// CreateUnit doesn't add HangarUid and HangarIndex, so a new unit is in none of the unit groups
// until it gets a place.
constexpr auto Unit = ItemMatcher::AllOf(
    ItemMatcher::ItemUid, ItemMatcher::UnitModelId, ItemMatcher::ItemType, ItemMatcher::ItemLevel,
    ItemMatcher::ItemName, ItemMatcher::ItemUpgradeLevel, ItemMatcher::ItemPrice, ItemMatcher::UnitParameters,
    ItemMatcher::HangarUid, ItemMatcher::HangarIndex);

constexpr auto Hangar =
    HangarMatcher::AllOf(HangarMatcher::HangarUid, HangarMatcher::HangarType, HangarMatcher::Index);
constexpr auto DefaultHangar = HangarMatcher::AllOf(Hangar, HangarMatcher::DefaultHangar);
constexpr auto BattleHangar = HangarMatcher::AllOf(Hangar, HangarMatcher::BossBattleHangar);
// One of the two flags is enough: Battle and BossCommon hangars fit, Common and Gamble ones don't.
constexpr auto BossFightHangar =
    Hangar.AnyOf(HangarMatcher::BossBattleHangar, HangarMatcher::BossCommonHangar);

// Destroyed hangars can still exist as entities; they are left out here, so the getters below
// needn't do it.
ecs::Group<HangarEntity> All(HangarContext& hangars, const ecs::Matcher<HangarEntity>& which) {
  return hangars.GetGroup(which.NoneOf(HangarMatcher::Destroyed));
}
// Free means that the hangar has no ItemUid.
ecs::Group<HangarEntity> Free(HangarContext& hangars, const ecs::Matcher<HangarEntity>& which) {
  return hangars.GetGroup(which.NoneOf(HangarMatcher::Destroyed, HangarMatcher::ItemUid));
}
// Taken by value because it is changed: ItemUid joins the required components, while the rest of
// the matcher, such as the AnyOf of BossFightHangar, stays as it is.
ecs::Group<HangarEntity> Occupied(HangarContext& hangars, ecs::Matcher<HangarEntity> which) {
  which.All |= HangarMatcher::ItemUid.All;
  return All(hangars, which);
}

}  // namespace

ItemEntity& CreateUnit(ItemContext& items, const ItemVo& itemInfo, core::Uid uid) {
  return items.CreateEntity()
      .AddItemUid(uid)
      .AddUnitModelId(itemInfo.Id)
      .AddItemType(EGameItemType::Unit)
      .AddItemLevel(itemInfo.Level)
      .AddItemName(itemInfo.Name)
      .AddItemUpgradeLevel(itemInfo.UpgradeLevel)
      .AddItemPrice(itemInfo.Prices)
      .AddUnitParameters(itemInfo.Parameters)
      .IsDragable(true);
}

// A box gets no level, name or price, so the Unit matcher passes it over. Its place, in the queue
// or in a hangar, has to be added afterwards.
ItemEntity& CreateBox(ItemContext& items, int unitId, EBoxType type, core::Uid uid) {
  return items.CreateEntity().AddItemUid(uid).AddUnitModelId(unitId).AddBoxType(type).AddItemType(
      EGameItemType::Box);
}

ecs::Group<ItemEntity> GetUnitGroup(ItemContext& items) {
  return items.GetGroup(Unit.NoneOf(ItemMatcher::Destroyed));
}
// WorkingItem splits the placed units between this group and the idle one; no unit is in both.
ecs::Group<ItemEntity> GetWorkingUnitGroup(ItemContext& items) {
  return items.GetGroup(ItemMatcher::AllOf(ItemMatcher::WorkingItem, Unit).NoneOf(ItemMatcher::Destroyed));
}
ecs::Group<ItemEntity> GetIdleUnitGroup(ItemContext& items) {
  return items.GetGroup(Unit.NoneOf(ItemMatcher::Destroyed, ItemMatcher::WorkingItem));
}
// A box still marked QueueBox counts as queued even if it has a hangar, so it can't be in both box
// groups.
ecs::Group<ItemEntity> GetHangarBoxGroup(ItemContext& items) {
  return items.GetGroup(ItemMatcher::AllOf(Box, ItemMatcher::HangarUid, ItemMatcher::HangarIndex)
                            .NoneOf(ItemMatcher::Destroyed, ItemMatcher::QueueBox));
}
ecs::Group<ItemEntity> GetQueueBoxGroup(ItemContext& items) {
  return items.GetGroup(ItemMatcher::AllOf(ItemMatcher::QueueBox, Box).NoneOf(ItemMatcher::Destroyed));
}

// The flags repeat the type in a form that matchers can filter by, and at most one is true. Battle
// sets only IsBossBattleHangar, which puts the hangar among the boss battle ones and the boss
// fight ones.
HangarEntity& CreateHangar(HangarContext& hangars, core::Uid hangarUid, int index, EHangarType type) {
  return hangars.CreateEntity()
      .AddHangarUid(hangarUid)
      .AddIndex(index)
      .AddHangarType(type)
      .IsDefaultHangar(type == EHangarType::Common)
      .IsBossCommonHangar(type == EHangarType::BossCommon)
      .IsBossBattleHangar(type == EHangarType::Battle)
      .IsGambleHangar(type == EHangarType::Gamble);
}

ecs::Group<HangarEntity> GetHangarGroup(HangarContext& hangars) { return All(hangars, Hangar); }
ecs::Group<HangarEntity> GetFreeHangarGroup(HangarContext& hangars) { return Free(hangars, Hangar); }
ecs::Group<HangarEntity> GetOccupiedHangarGroup(HangarContext& hangars) { return Occupied(hangars, Hangar); }
ecs::Group<HangarEntity> GetDefaultHangarGroup(HangarContext& hangars) { return All(hangars, DefaultHangar); }
ecs::Group<HangarEntity> GetFreeDefaultHangarGroup(HangarContext& hangars) {
  return Free(hangars, DefaultHangar);
}
ecs::Group<HangarEntity> GetOccupiedDefaultHangarGroup(HangarContext& hangars) {
  return Occupied(hangars, DefaultHangar);
}
ecs::Group<HangarEntity> GetBossBattleHangarGroup(HangarContext& hangars) {
  return All(hangars, BattleHangar);
}
ecs::Group<HangarEntity> GetFreeBossBattleHangarGroup(HangarContext& hangars) {
  return Free(hangars, BattleHangar);
}
ecs::Group<HangarEntity> GetBossFightHangarGroup(HangarContext& hangars) {
  return All(hangars, BossFightHangar);
}
// Takes free Battle and BossCommon hangars together; GetFreeBossBattleHangarGroup has the Battle
// ones alone.
ecs::Group<HangarEntity> GetFreeBossFightHangarGroup(HangarContext& hangars) {
  return Free(hangars, BossFightHangar);
}
ecs::Group<HangarEntity> GetOccupiedBossFightHangarGroup(HangarContext& hangars) {
  return Occupied(hangars, BossFightHangar);
}
// CreateHangar doesn't set SameItem, so a new hangar isn't in this group.
ecs::Group<HangarEntity> GetSameHangarGroup(HangarContext& hangars) {
  return All(hangars, HangarMatcher::AllOf(Hangar, HangarMatcher::SameItem));
}

// Sorts its own list of pointers and leaves the group as it is: indices 2, 0, 1 come back as 0, 1,
// 2. Hangars with the same index come in no fixed order.
std::vector<HangarEntity*> InOrder(const ecs::Group<HangarEntity>& hangars) {
  std::vector<HangarEntity*> ordered = hangars.Entities();
  std::sort(ordered.begin(), ordered.end(),
            [](const HangarEntity* a, const HangarEntity* b) { return a->Index().Value < b->Index().Value; });
  return ordered;
}

// Without a state the answer is false, whichever state is asked for.
bool IsGameState(GameContext& game, EGameState state) {
  return game.HasGameState() && game.GameState().Value == state;
}

// The origin is what GetByOrigin later finds the drag by.
InputEntity& CreateDrag(InputContext& input, core::Uid originId, engine::Vector2 position) {
  return input.CreateEntity().IsDrag(true).AddOrigin(originId).AddPosition(position);
}

// An ended drag stays in this group until it is marked as destroyed.
ecs::Group<InputEntity> GetDragGroup(InputContext& input) {
  return input.GetGroup(InputMatcher::Drag.NoneOf(InputMatcher::Destroyed));
}

// Prefers a drag that is still going on and falls back on an ended one. It throws if the origin
// has neither, so callers must know that there is a drag.
InputEntity& GetByOrigin(InputContext& input, core::Uid originId) {
  InputEntity* found = nullptr;
  for (InputEntity& drag : GetDragGroup(input)) {
    // A match replaces the one found before only if that one has ended. Of ended, running, ended
    // the running one is kept; if all have ended, it is the last.
    if (drag.Origin().Value == originId && (!found || found->IsDragEnd())) found = &drag;
  }
  if (!found) throw std::runtime_error("[HangarExtension] There is no input entity with such origin id!");
  return *found;
}

}  // namespace board
